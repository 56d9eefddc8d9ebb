#include "content/RemotePictures.h"
#include "app/AnalyticsManager.h"
#include "engine/Background.h"
#include "engine/PictureFile.h"
#include "engine/Tween.h"
#include <QPointer>

namespace {
constexpr qint64 LONGEST_FILE = 8 * 1024 * 1024, DISK_SPACE = 64 * 1024 * 1024;
constexpr int MEMORY_KILOBYTES = 48 * 1024;
constexpr int LONGEST_SIDE = 1080;          // in pixels; larger ones are made smaller
constexpr qint64 MOST_PIXELS = 16'000'000;
constexpr double PATIENCE = 15;             // seconds for several pictures together
constexpr double QUESTION_WIDTH = 968, QUESTION_RADIUS = 38;
}

RemotePictures::RemotePictures() : mFiles("Pictures", LONGEST_FILE, DISK_SPACE), mPictures(MEMORY_KILOBYTES)
{
}

Sprite RemotePictures::Find(const QString& address, Shape shape) const
{
    const Shapes* shapes = mPictures.object(address);
    return shapes ? shapes->at(shape) : Sprite();
}

void RemotePictures::Load(const QString& address, Shape shape, std::function<void(const Sprite&)> onDone)
{
    if (const Sprite picture = Find(address, shape); !picture.IsNull()) {
        onDone(picture);
        return;
    }
    auto& waiting = mWaiting[address];
    waiting.append([=, this] { onDone(Find(address, shape)); });
    if (waiting.size() > 1)
        return;
    if (const QByteArray kept = mFiles.GetKept(address); !kept.isEmpty())
        Read(address, kept, false);
    else
        mFiles.Download(address, [=, this](const QByteArray& file) { Read(address, file, true); });
}

void RemotePictures::Read(const QString& address, const QByteArray& file, bool isRemote)
{
    RunInBackground(this, [file] { return ReadPicture(file, LONGEST_SIDE, MOST_PIXELS); }, [=, this](const QImage& image) {
        if (!image.isNull()) {
            const Sprite picture(image, address);
            mPictures.insert(address, new Shapes{picture.Round(), picture.Rounded(QUESTION_RADIUS * image.width() / QUESTION_WIDTH)},
                int(image.sizeInBytes() / 1024) + 1);
            if (isRemote)
                mFiles.Keep(address, file);
        } else if (isRemote) {
            // An address may hold a secret in its query, user name or fragment: the log gets the rest.
            const QString place = QUrl(address).toString(QUrl::RemoveUserInfo | QUrl::RemoveQuery | QUrl::RemoveFragment);
            const QString error = file.isNull() ? "no answer" : file.isEmpty() ? "refused" : "no picture";
            AnalyticsManager::Instance()->LogEvent("ImageDownloadFailed", "Error: " + error + " URL: " + place);
        } else {
            mFiles.Forget(address);
        }
        for (const auto& done : mWaiting.take(address))
            done();
    });
}

void RemotePictures::LoadAll(const QStringList& addresses, Shape shape, std::function<void(bool)> onDone)
{
    struct Batch
    {
        qsizetype left;
        bool areAllThere = true;
        std::function<void(bool)> onDone;
        void Finish() { if (const auto done = std::exchange(onDone, {})) done(areAllThere); }
    };
    const auto batch = std::make_shared<Batch>(Batch{addresses.size(), true, std::move(onDone)});
    if (addresses.isEmpty())
        batch->Finish();
    for (const QString& address : addresses) {
        Load(address, shape, [batch](const Sprite& picture) {
            batch->areAllThere &= !picture.IsNull();
            if (--batch->left == 0)
                batch->Finish();
        });
    }
    if (batch->onDone) {
        Tween::Delay(this, PATIENCE, [batch] {
            batch->areAllThere = false;
            batch->Finish();
        });
    }
}

void RemotePictures::Show(const Image& image, const QString& address, Shape shape, std::function<void(bool)> onDone)
{
    Image view(View(image.Item()));         // a handle without an owner: the caller may be gone before the picture comes
    view.SetSprite(GetPlaceholder(shape));
    view.Await(address);
    Load(address, shape, [=](const Sprite& picture) {
        if (!picture.IsNull() && view.Awaited() == address)
            view.SetSprite(picture);
        if (onDone)
            onDone(!picture.IsNull());
    });
}

#include "moc_RemotePictures.cpp"
