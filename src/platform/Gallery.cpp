/*
 * Lets the player choose a picture file and hands over the decoded image. PickImage() gets the
 * path from the system's dialog or from the replacement. Read() then loads the file in the
 * background, under a waiting indicator, and passes the result on.
 */
#include "platform/Gallery.h"
#include "engine/Background.h"
#include "engine/PictureFile.h"
#include "engine/Stage.h"
#include "ui/IndicatorLayout.h"
#include <QFile>
#include <QFileDialog>
#include <QQuickWindow>
#include <QStandardPaths>

namespace {
constexpr int LONGEST_SIDE = 2560;          // in pixels
constexpr qint64 MOST_PIXELS = 256'000'000; // more than any phone's camera makes

void Read(const QString& path, std::function<void(const QImage&)> onPicked)
{
    IndicatorLayout::ShowUntilHidden();
    const auto read = [path] {
        QFile file(path);
        return file.open(QFile::ReadOnly) ? ReadPicture(file.readAll(), LONGEST_SIDE, MOST_PIXELS) : QImage();
    };
    RunInBackground(Stage::Window(), read, [onPicked = std::move(onPicked)](const QImage& picture) {
        IndicatorLayout::HideIndicator();
        // A file that couldn't be opened or decoded gives a null image and ends here. The
        // indicator is hidden before this check, so it goes in both cases.
        if (!picture.isNull())
            onPicked(picture);
    });
}
}

void Gallery::PickImage(std::function<void(const QImage&)> onPicked)
{
    if (sReplacement)
        return Read(sReplacement(), std::move(onPicked));
    auto* dialog = new QFileDialog(nullptr, {}, QStandardPaths::writableLocation(QStandardPaths::PicturesLocation), "*.jpg *.jpeg *.png *.webp *.gif");
    // show() doesn't wait for the choice, so the dialog outlives this method and deletes itself
    // when it is closed.
    dialog->setAttribute(Qt::WA_DeleteOnClose);
    dialog->setFileMode(QFileDialog::ExistingFile);
    dialog->setWindowModality(Qt::ApplicationModal);
    dialog->winId();                        // makes the dialog's window, which the next line keeps above the game's
    dialog->windowHandle()->setTransientParent(Stage::Window());
    QObject::connect(dialog, &QFileDialog::fileSelected, Stage::Window(), [onPicked = std::move(onPicked)](const QString& path) { Read(path, onPicked); });
    dialog->show();
}
