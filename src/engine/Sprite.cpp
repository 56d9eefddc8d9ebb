#include "engine/Sprite.h"
#include <QCache>
#include <QFile>
#include <QHash>
#include <QPainter>
#include <QPainterPath>
#include <QSvgRenderer>
#include <atomic>

namespace {
constexpr int CACHED_KILOBYTES = 32 * 1024;
constexpr int EMOJI_FONT_SIZE = 109, EMOJI_PIXELS = 136;       // at this font size the emoji font's own pictures aren't scaled

struct Key
{
    int id;
    QSize size;
    QRgb tint;

    bool operator==(const Key&) const = default;
    friend size_t qHash(const Key& key, size_t seed) { return qHashMulti(seed, key.id, key.size.width(), key.size.height(), key.tint); }
};

QCache<Key, QImage> sDrawn(CACHED_KILOBYTES);
std::atomic<int> sLastId = 0;       // sprites are also made on other threads, but only drawn on the main one

QImage Canvas(QSize pixels)
{
    QImage image(pixels, QImage::Format_ARGB32_Premultiplied);
    image.fill(Qt::transparent);
    return image;
}

QImage Scaled(const QImage& image, QSize pixels)
{
    return image.size() == pixels ? image : image.scaled(pixels, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
}

QImage Tinted(QImage image, const QColor& tint)
{
    QImage colored = image;
    QPainter painter(&colored);
    painter.setCompositionMode(QPainter::CompositionMode_Multiply);
    painter.fillRect(colored.rect(), QColor(tint.rgb()));
    painter.setCompositionMode(QPainter::CompositionMode_DestinationIn);       // makes the transparent parts transparent again, which fillRect has coloured
    painter.drawImage(0, 0, image);
    painter.fillRect(colored.rect(), QColor(0, 0, 0, tint.alpha()));
    return colored;
}

QImage DrawEmoji(const QString& text)
{
    QFont font("Noto Color Emoji");
    font.setPixelSize(EMOJI_FONT_SIZE);
    QImage image = Canvas({EMOJI_PIXELS, EMOJI_PIXELS});
    QPainter painter(&image);
    painter.setFont(font);
    painter.drawText(image.rect(), Qt::AlignCenter, text);
    return image;
}
}

struct Sprite::Data
{
    QString name;
    QSizeF size;
    std::function<QImage(QSize)> draw;
    QSize stored;                       // pixels of a stored image; empty if `draw` draws for each size
    int id = ++sLastId;

    // Halves the stored size as long as it stays large enough: a picture shown at less than half its size would flicker and fray.
    QSize Fitting(QSize pixels) const
    {
        if (stored.isEmpty())
            return pixels;
        QSize fitting = stored;
        while (fitting.width() >= 2 * pixels.width() && fitting.height() >= 2 * pixels.height() && fitting.width() > 1 && fitting.height() > 1)
            fitting /= 2;
        return fitting;
    }
};

Sprite::Sprite(Data data) : mData(std::make_shared<Data>(std::move(data)))
{
}

Sprite::Sprite(const QImage& image, const QString& name)
{
    if (image.isNull())
        return;
    const QImage ready = image.convertToFormat(image.hasAlphaChannel() ? QImage::Format_ARGB32_Premultiplied : QImage::Format_RGB32);
    *this = Sprite(Data{name, ready.deviceIndependentSize(), [ready](QSize pixels) { return Scaled(ready, pixels); }, ready.size()});
}

Sprite::Sprite(QSizeF size, std::function<void(QPainter&)> paint, const QString& name)
    : Sprite(Data{name, size, [size, paint = std::move(paint)](QSize pixels) {
        QImage image = Canvas(pixels);
        QPainter painter(&image);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.scale(pixels.width() / size.width(), pixels.height() / size.height());
        paint(painter);
        return image;
    }, {}})
{
}

QString Sprite::Name() const
{
    return mData ? mData->name : QString();
}

QSizeF Sprite::Size() const
{
    return mData ? mData->size : QSizeF();
}

QImage Sprite::Draw(QSize pixels, const QColor& tint) const
{
    if (!mData || pixels.isEmpty())
        return {};
    const QSize size = mData->Fitting(pixels);
    const Key key{mData->id, size, tint.rgba()};
    if (const QImage* drawn = sDrawn.object(key))
        return *drawn;
    const QImage image = tint == QColor(Qt::white) ? mData->draw(size) : Tinted(Draw(pixels), tint);
    sDrawn.insert(key, new QImage(image), int(image.sizeInBytes() / 1024) + 1);
    return image;
}

Sprite Sprite::Rounded(double radius) const
{
    if (!mData)
        return {};
    Data cut = *mData;
    cut.id = ++sLastId;
    cut.draw = [draw = mData->draw, size = mData->size, radius](QSize pixels) {
        QImage image = Canvas(pixels);
        QPainter painter(&image);
        painter.setRenderHint(QPainter::Antialiasing);
        painter.setPen(Qt::NoPen);
        painter.setBrush(draw(pixels));
        painter.drawRoundedRect(image.rect(), radius * pixels.width() / size.width(), radius * pixels.height() / size.height());
        return image;
    };
    return Sprite(std::move(cut));
}

Sprite Sprite::Round() const
{
    if (!mData)
        return {};
    const double side = std::min(mData->size.width(), mData->size.height());
    Data middle = *mData;
    middle.id = ++sLastId;
    middle.size = {side, side};
    if (!mData->stored.isEmpty())
        middle.stored = QSize(1, 1) * std::min(mData->stored.width(), mData->stored.height());
    middle.draw = [draw = mData->draw, size = mData->size, side](QSize pixels) {
        const QSize whole = (size * (pixels.width() / side)).toSize();
        return draw(whole).copy((whole.width() - pixels.width()) / 2, (whole.height() - pixels.height()) / 2, pixels.width(), pixels.height());
    };
    return Sprite(std::move(middle)).Rounded(side / 2);
}

Sprite Sprite::Grey() const
{
    if (!mData)
        return {};
    Data grey = *mData;
    grey.id = ++sLastId;
    grey.draw = [draw = mData->draw](QSize pixels) {
        QImage image = draw(pixels).convertToFormat(QImage::Format_ARGB32);
        for (int y = 0; y < image.height(); ++y) {
            auto* line = reinterpret_cast<QRgb*>(image.scanLine(y));
            for (QRgb* pixel = line; pixel < line + image.width(); ++pixel) {
                const int light = qGray(*pixel);
                *pixel = qRgba(light * 72 / 100 + 20, light * 80 / 100 + 28, std::min(255, light * 92 / 100 + 40), qAlpha(*pixel));
            }
        }
        return image.convertToFormat(QImage::Format_ARGB32_Premultiplied);
    };
    return Sprite(std::move(grey));
}

Sprite Sprites::Get(const QString& name)
{
    static QHash<QString, Sprite> sLoaded;
    if (name.isEmpty())
        return {};
    Sprite& sprite = sLoaded[name];
    if (!sprite.IsNull())
        return sprite;

    const QString path = ":/Brainwisp/Sprites/" + name, icon = ":/Brainwisp/Sprites/Icons/" + name + ".svg";
    const QString drawing = QFile::exists(icon) ? icon : path + ".svg";
    if (QFile::exists(drawing)) {
        const auto renderer = std::make_shared<QSvgRenderer>(drawing);
        const QSizeF size = renderer->defaultSize();
        sprite = Sprite(size, [renderer, size](QPainter& painter) { renderer->render(&painter, QRectF(QPointF(), size)); }, name);
    } else if (name.at(0).unicode() > 0x2000) {
        sprite = Sprite(DrawEmoji(name), name);
    } else {
        sprite = Sprite(QImage(path + ".png"), name);
        if (sprite.IsNull())
            qWarning("There is no sprite '%s'", qPrintable(name));
    }
    return sprite;
}
