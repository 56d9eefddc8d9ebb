#include "engine/Palette.h"
#include "engine/CanvasController.h"
#include "engine/QmlClass.h"
#include "engine/Stage.h"
#include <QHash>
#include <QSet>
#include <cmath>

namespace {
constexpr QRgb NIGHT = 0xFF000F35, INK = 0xFF001F57, WHITE = 0xFFFFFFFF, PAPER = 0xFFFFF8E6;

const QHash<QRgb, QRgb> sRims = {
    {PAPER, 0xFFD9C08F}, {0xFFF3E6C8, 0xFFD9C08F}, {WHITE, 0xFFD9C08F}, {0xFFFFE32A, 0xFFC0971C}, {0xFF9DFF2A, 0xFF5DAA10},
    {0xFF4CB7FC, 0xFF1A78C2}, {0xFF0836E0, 0xFF041E86}, {0xFF702AFF, 0xFF441B95}, {0xFFCA2050, 0xFF7E223B},
    {0xFF0F3494, 0xFF031648}, {0xFF07226B, 0xFF031648},
    // leagues
    {0xFF74E02C, 0xFF418315}, {0xFFF3972B, 0xFFBF621E}, {0xFFBFD4EA, 0xFF7F97B8}, {0xFFFFC93C, 0xFFC0861C}, {0xFFFF8AD8, 0xFFB83E9A},
    // the category colours of server/data/bundles/category_icons.json; two are also a league's
    {0xFF0296EC, 0xFF0836E0}, {0xFF6F3DFF, 0xFF4B2BA4}, {0xFFC6C400, 0xFF706F00}, {0xFFFF4A75, 0xFFA72B48}, {0xFFC63DFF, 0xFF841DA5},
    {0xFF27ECCE, 0xFF1DA892}, {0xFF33D680, 0xFF189481}, {0xFF8FA3C4, 0xFF4C5F86},
};
// tiles with dark text. Their names in Theme: paper, sunk, chalk, you, right, sky
const QSet<QRgb> sInked = {PAPER, 0xFFF3E6C8, WHITE, 0xFFFFE32A, 0xFF9DFF2A, 0xFF4CB7FC};

double Luminance(const QColor& color)
{
    const auto linear = [](double part) { return part <= 0.04045 ? part / 12.92 : std::pow((part + 0.055) / 1.055, 2.4); };
    return 0.2126 * linear(color.redF()) + 0.7152 * linear(color.greenF()) + 0.0722 * linear(color.blueF());
}
}

QColor Palette::On(const QColor& surface)
{
    return QColor::fromRgb(Luminance(surface) > 0.19 ? NIGHT : WHITE);
}

QColor Palette::Under(const QColor& label)
{
    return QColor::fromRgb(Luminance(label) > 0.2 ? NIGHT : PAPER);
}

QColor Palette::Rim(const QColor& face)
{
    const auto rim = sRims.find(face.rgb());
    return rim != sRims.end() ? QColor::fromRgb(*rim) : face.darker(165);
}

QColor Palette::TextOn(const QColor& face)
{
    return sInked.contains(face.rgb()) ? QColor::fromRgb(INK) : On(face);
}

QColor Palette::Mix(const QColor& from, const QColor& to, double way)
{
    const auto mix = [way](float a, float b) { return float(qBound(0.0, a + (b - a) * way, 1.0)); };
    return QColor::fromRgbF(mix(from.redF(), to.redF()), mix(from.greenF(), to.greenF()), mix(from.blueF(), to.blueF()), mix(from.alphaF(), to.alphaF()));
}

QColor Palette::ColorAt(const Gradient& gradient, double place)
{
    const auto next = std::find_if(gradient.begin(), gradient.end(), [place](const auto& key) { return key.first > place; });
    if (next == gradient.begin() || next == gradient.end())
        return next == gradient.begin() ? gradient.first().second : gradient.last().second;
    const auto& [start, color] = *std::prev(next);
    return Mix(color, next->second, (place - start) / (next->first - start));
}

// Makes the radius a little smaller if need be: without a graphics card Qt draws lines through a round shape whose corners end in the
// first half of a pixel.
double ColorRules::corner(double radius) const
{
    const double scale = Stage::Canvas() ? Stage::Canvas()->scale() : 1;
    for (double smaller = std::floor(radius); smaller > qMax(0.0, radius - 8); --smaller) {
        const double part = smaller * scale - std::floor(smaller * scale);
        if (part >= 0.5 || part < 0.0001)
            return smaller;
    }
    return radius;
}

QML_CLASS(ColorRules)
#include "moc_Palette.cpp"
