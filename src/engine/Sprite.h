#pragma once
#include <QColor>
#include <QImage>
#include <QSizeF>
#include <QString>
#include <functional>
#include <memory>

class QPainter;

// A picture that views show: a cheap handle, and all handles on one picture share its memory and its texture.
// Icons and emoji are drawn for the size at which they are shown, so they are sharp everywhere.
class Sprite
{
public:
    Sprite() = default;
    explicit Sprite(const QImage& image, const QString& name = {});
    Sprite(QSizeF size, std::function<void(QPainter&)> paint, const QString& name = {});    // painted in canvas units, for each size anew

    bool IsNull() const { return !mData; }
    QString Name() const;
    QSizeF Size() const;                                            // in canvas units
    QImage Draw(QSize pixels, const QColor& tint = Qt::white) const;      // for a place of this size on the screen; it may be somewhat larger

    Sprite Rounded(double radius) const;    // cut once, here; a view can't cut at every frame
    Sprite Round() const;                   // the largest circle in its middle
    Sprite Grey() const;                    // of something that can't be used now

    bool operator==(const Sprite& other) const { return mData == other.mData; }

private:
    struct Data;
    explicit Sprite(Data data);
    std::shared_ptr<const Data> mData;
};

namespace Sprites {
// One of assets/Sprites by its path ("Modes/Classic"), an icon by its name ("coin"), or an emoji ("🦊"). A wrong name gives none, loudly.
Sprite Get(const QString& name);
}
