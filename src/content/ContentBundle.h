#pragma once
#include "engine/MovingSprite.h"
#include <QHash>
#include <optional>

class QCborMap;

// Pictures and moving pictures that the server sends after the game was built. A picture is found by a name with its id, such as
// "avatar_12"; pictures of categories and emotes by their place in a list.
struct ContentBundle
{
    QHash<QString, Sprite> pictures;
    QList<MovingSprite> movingPictures;             // found by their `name`
    QList<Sprite> categoryIconSprites;
    QList<QColor> categoryColors;
    QList<QList<Sprite>> emotePacks;

    // Refuses the whole file if any part of it is wrong. Takes long: call it on a background thread.
    static std::optional<ContentBundle> Read(const QByteArray& file);

    static constexpr qsizetype LONGEST_FILE = 4 * 1024 * 1024;
};
