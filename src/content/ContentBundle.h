#pragma once
#include "engine/MovingSprite.h"
#include <QHash>
#include <optional>

class QCborMap;

// Pictures and moving pictures that the server sends after the game was built. A picture is found by the name that its id
// gives ("avatar_12"), a category's or an emote's by its place in a list.
struct ContentBundle
{
    QHash<QString, Sprite> pictures;
    QList<MovingSprite> movingPictures;             // found by their `name`
    QList<Sprite> categoryIconSprites;
    QList<QColor> categoryColors;
    QList<QList<Sprite>> emotePacks;

    // Refuses the whole file if any part of it is wrong. Takes long: any thread may call it.
    static std::optional<ContentBundle> Read(const QByteArray& file);

    static constexpr qsizetype LONGEST_FILE = 4 * 1024 * 1024;
};
