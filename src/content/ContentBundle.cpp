#include "content/ContentBundle.h"
#include "engine/PictureFile.h"
#include <QBuffer>
#include <QCborArray>
#include <QCborMap>
#include <QImageReader>
#include <algorithm>
#include <cmath>

namespace {
constexpr qsizetype MOST_ENTRIES = 100, MOST_LAYERS = 12;
constexpr int LONGEST_SIDE = 1024;                      // of a picture, in pixels
constexpr qint64 MOST_PIXELS = 16 * 1024 * 1024;        // of all pictures together
constexpr double LARGEST = 2000;                        // any length in a moving picture

struct Misfit
{
};

void Check(bool isFine)
{
    if (!isFine)
        throw Misfit();
}

double Number(const QCborValue& value, double smallest, double largest)
{
    const double number = value.toDouble(NAN);
    Check(number >= smallest && number <= largest);
    return number;
}

double Number(const QCborValue& value, double smallest, double largest, double usual)
{
    return value.isUndefined() ? usual : Number(value, smallest, largest);
}

QPointF Pair(const QCborValue& value, double smallest, QSizeF largest)
{
    Check(value.isArray() && value.toArray().size() == 2);
    return {Number(value[0], smallest, largest.width()), Number(value[1], smallest, largest.height())};
}

QSizeF Size(const QCborValue& value, QSizeF largest)
{
    const QPointF size = Pair(value, 1, largest);
    return {size.x(), size.y()};
}

QColor Color(const QCborValue& value)
{
    const QColor color(value.toString());
    Check(color.isValid());
    return color;
}

// A list's elements, each read by `read`.
template <class Reader>
auto List(const QCborValue& list, Reader read)
{
    Check(list.isArray());
    QList<decltype(read(QCborValue()))> elements;
    for (const QCborValue value : list.toArray())
        elements.append(read(value));
    return elements;
}

Sprite ReadPicture(const QString& name, const QByteArray& file, qint64& pixelsLeft)
{
    QByteArray png = ToPlainPicture(file);
    QBuffer buffer(&png);
    QImageReader reader(&buffer, "png");
    reader.setAutoDetectImageFormat(false);
    const QSize size = reader.size();
    pixelsLeft -= qint64(size.width()) * size.height();
    Check(size.isValid() && std::max(size.width(), size.height()) <= LONGEST_SIDE && pixelsLeft >= 0);
    const Sprite picture(reader.read(), name);
    Check(!picture.IsNull());
    return picture;
}

MovingSprite::Motion ReadMotion(const QCborValue& value)
{
    static const QStringList MOTIONS{"", "turn", "sway", "float", "slide", "orbit", "pulse", "twinkle"};
    const qsizetype motion = MOTIONS.indexOf(value.toString());
    Check(motion >= 0);
    return MovingSprite::Motion(motion);
}

template <class PictureFinder>
MovingSprite ReadMovingPicture(const QString& name, const QCborMap& source, PictureFinder find)
{
    MovingSprite sprite;
    sprite.name = name;
    sprite.size = Size(source[QLatin1String("size")], {LARGEST, LARGEST});
    if (source.contains(QLatin1String("face"))) {
        sprite.face = Color(source[QLatin1String("face")]);
        sprite.rim = Color(source[QLatin1String("rim")]);
    }
    sprite.isCombined = source[QLatin1String("layout")].toString() == "combined";
    sprite.layers = List(source[QLatin1String("layers")], [&](const QCborValue& value) {
        MovingSprite::Layer layer;
        layer.text = value["text"].toString();
        if (layer.text.isEmpty()) {
            layer.picture = find(value["picture"]);
        } else {
            layer.color = Color(value["color"]);
            layer.fontSize = Number(value["font"], 8, 200);
        }
        layer.place = Pair(value["place"], 0, sprite.size);
        layer.size = Size(value["size"], sprite.size);
        layer.angle = Number(value["angle"], -360, 360, 0);
        layer.opacity = Number(value["opacity"], 0, 1, 1);
        layer.motion = ReadMotion(value["motion"]);
        if (layer.motion != MovingSprite::REST) {
            layer.time = Number(value["time"], 0.1, 3600);
            layer.start = Number(value["start"], 0, 1, 0);
            layer.amount = Number(value["amount"], 0, LARGEST, 0);
        }
        Check(QRectF({-1, -1}, sprite.size + QSizeF(2, 2)).contains(layer.Reach()));
        return layer;
    });
    Check(!sprite.layers.isEmpty() && sprite.layers.size() <= MOST_LAYERS);
    return sprite;
}

ContentBundle ReadAll(const QCborMap& source)
{
    Check(!source.isEmpty() && source.size() <= MOST_ENTRIES);
    ContentBundle bundle;
    qint64 pixelsLeft = MOST_PIXELS;
    for (const auto& [name, value] : source) {
        if (value.isByteArray())
            bundle.pictures[name.toString()] = ReadPicture(name.toString(), value.toByteArray(), pixelsLeft);
    }
    const auto find = [&bundle](const QCborValue& name) {
        const Sprite picture = bundle.pictures.value(name.toString());
        Check(!picture.IsNull());
        return picture;
    };
    for (const auto& [key, value] : source) {
        const QString name = key.toString();
        if (value.isMap())
            bundle.movingPictures.append(ReadMovingPicture(name, value.toMap(), find));
        else if (name == "categoryIconSprites")
            bundle.categoryIconSprites = List(value, find);
        else if (name == "categoryColors")
            bundle.categoryColors = List(value, Color);
        else if (name == "emotePacks")
            bundle.emotePacks = List(value, [&](const QCborValue& pack) { return List(pack, find); });
        else
            Check(value.isByteArray());
    }
    return bundle;
}
}

std::optional<ContentBundle> ContentBundle::Read(const QByteArray& file)
{
    if (file.size() > LONGEST_FILE)
        return {};
    QCborParserError error;
    const QCborValue source = QCborValue::fromCbor(file, &error);
    if (error.error != QCborError::NoError || !source.isMap())
        return {};
    try {
        return ReadAll(source.toMap());
    } catch (Misfit) {
        return {};
    }
}
