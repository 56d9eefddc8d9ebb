#pragma once
#include <QColor>
#include <QImage>
#include <QSizeF>
#include <QString>
#include <functional>
#include <memory>

class QPainter;

// A picture that views show. Copying a Sprite is cheap: all copies share the picture's memory and texture.
// SVG pictures are drawn for the size at which they are shown, so they are always sharp.
class Sprite
{
public:
    Sprite() = default;
    explicit Sprite(const QImage& image, const QString& name = {});
    Sprite(QSizeF size, std::function<void(QPainter&)> paint, const QString& name = {});    // `paint` counts in canvas units and is called for each size anew

    bool IsNull() const { return !mData; }
    QString Name() const;
    QSizeF Size() const;                                            // in canvas units
    QImage Draw(QSize pixels, const QColor& tint = Qt::white) const;      // for a place of this size on the screen; the image's own size may differ

    Sprite Rounded(double radius) const;    // with round corners, which would take a view too long to cut in each frame
    Sprite Round() const;                   // the largest circle in the middle of the picture
    Sprite Grey() const;                    // for something that can't be used now

    bool operator==(const Sprite& other) const { return mData == other.mData; }

private:
    struct Data;
    explicit Sprite(Data data);
    std::shared_ptr<const Data> mData;
};

namespace Sprites {
// A picture of assets/Sprites by its path ("Modes/Classic"), an icon by its name ("coin"), or an emoji ("🦊"). A wrong name gives a
// null sprite and a warning.
Sprite Get(const QString& name);
}
