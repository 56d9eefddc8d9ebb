/*
 * Draws or names the pictures that need no bundle: league dice, piles for the shop, and icons for
 * currencies, bets and boosters. The lists have no keys, so the position of a picture is its
 * meaning and the order must follow the enum or id that callers index with. Dice, piles and grey
 * boosters are made on first use and kept in static lists; the lists of plain icons are put
 * together anew at each call.
 */
#include "app/AppContent.h"
#include "engine/Palette.h"
#include <QPainter>

// The application object's pictures that are built into the game.

namespace {
// Ordered by booster id, starting at 1. An entry put in the middle would shift the pictures of all
// boosters after it.
const QStringList BOOSTERS{"🧊", "mud", "double", "💣", "🪞", "🌀", "✂️", "🤝", "🧹", "👀", "🌺", "🃏"};

// The league's die: as many pips as the league's number.
Sprite Die(int pips, const QColor& face)
{
    // The rim is drawn first and 8 lower, so that the face covers all of it but the lower edge.
    // That is why the canvas is 108 high and not 100.
    return Sprite({100, 108}, [=](QPainter& painter) {
        painter.setPen(Qt::NoPen);
        painter.setBrush(Palette::Rim(face));
        painter.drawRoundedRect(QRectF(0, 8, 100, 100), 22, 22);
        painter.setBrush(face);
        painter.drawRoundedRect(QRectF(0, 0, 100, 100), 22, 22);
        painter.setBrush(QColor("#001F57"));
        // The pips lie on a grid of three by three: −1, 0 and 1 become 24, 50 and 76.
        const auto draw = [&](int x, int y) { painter.drawEllipse(QPointF(50 + 26 * x, 50 + 26 * y), 10, 10); };
        // The steps add up: 5 is the centre and four corners, 6 the four corners and two at the
        // sides. 0 leaves the face empty. Only 0 to 6 come out right: 7 would show five pips.
        if (pips % 2 == 1)
            draw(0, 0);
        if (pips >= 2) {
            draw(-1, -1);
            draw(1, 1);
        }
        if (pips >= 4) {
            draw(-1, 1);
            draw(1, -1);
        }
        if (pips == 6) {
            draw(-1, 0);
            draw(1, 0);
        }
    });
}

struct Piece
{
    // The centre of the icon and the length of its side, on a canvas of 120 by 72.
    double x, y, size;
};

// Piles of one, three and five icons, for the larger and larger packs of the shop.
QList<Sprite> Piles(const QString& icon)
{
    // Later pieces cover earlier ones, so the large one in the middle stands last. Its place in
    // the first pile, {60, 36, 56}, runs from 32 to 88 across and from 8 to 64 down.
    static const QList<QList<Piece>> PILES{
        {{60, 36, 56}},
        {{30, 46, 42}, {90, 46, 42}, {60, 32, 52}},
        {{18, 50, 36}, {102, 50, 36}, {38, 28, 42}, {82, 28, 42}, {60, 42, 56}}};
    QList<Sprite> piles;
    for (const QList<Piece>& pile : PILES) {
        piles.append(Sprite({120, 72}, [pile, icon](QPainter& painter) {
            // Draws the icon at the size it will have on the screen, so that it isn't stretched.
            // At a scale of 2, a piece of 56 is drawn with 112 pixels.
            const double scale = painter.transform().m11();
            for (const Piece& piece : pile) {
                const QRectF place(piece.x - piece.size / 2, piece.y - piece.size / 2, piece.size, piece.size);
                painter.drawImage(place, Sprites::Get(icon).Draw((place.size() * scale).toSize()));
            }
        }));
    }
    return piles;
}

QList<Sprite> Named(const QStringList& names)
{
    QList<Sprite> sprites;
    for (const QString& name : names)
        sprites.append(Sprites::Get(name));
    return sprites;
}
}

QList<Sprite> AppContent::GetLeaguesSprites()
{
    static const QList<Sprite> sBadges = [] {
        QList<Sprite> badges;
        // The size before appending is the number of pips: the first colour gets an empty die, the
        // second one pip.
        for (const QColor& color : GetLeaguesColors())
            badges.append(Die(int(badges.size()), color));
        return badges;
    }();
    return sBadges;
}

QList<QColor> AppContent::GetLeaguesColors()
{
    // The colour in front takes index 0, so that the palette's leagues begin at 1.
    return QList<QColor>{"#8FA3C4"} + Palette::LEAGUES;
}

QList<Sprite> AppContent::GetCurrencySprites()
{
    return Named({"coin", "gem", "trophy", "ticket", "energy"});
}

QList<Sprite> AppContent::GetShopCoinSprites()
{
    static const QList<Sprite> sPiles = Piles("coin");
    return sPiles;
}

QList<Sprite> AppContent::GetShopGemSprites()
{
    static const QList<Sprite> sPiles = Piles("gem");
    return sPiles;
}

QList<Sprite> AppContent::GetShopTicketSprites()
{
    static const QList<Sprite> sPiles = Piles("ticket");
    return sPiles;
}

QList<Sprite> AppContent::GetFriendlyBetSprites()
{
    return Named({"🍦", "🍕", "☕"});
}

QList<Sprite> AppContent::GetIdleBoosterSprites()
{
    return Named(BOOSTERS);
}

QList<Sprite> AppContent::GetGreyBoosterSprites()
{
    static const QList<Sprite> sGrey = [] {
        QList<Sprite> sprites = GetIdleBoosterSprites();
        for (Sprite& sprite : sprites)
            sprite = sprite.Grey();
        return sprites;
    }();
    return sGrey;
}

Sprite AppContent::GetBoosterSprite(int boosterId)
{
    // Id 2 reads index 1, "mud". value() lets an id outside the list through without an error.
    return Sprites::Get(BOOSTERS.value(boosterId - 1));
}
