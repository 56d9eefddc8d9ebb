#pragma once
#include "engine/MovingSprite.h"
#include <QHash>
#include <optional>

class QCborMap;

// Pictures and moving pictures that the server sends after the game was built. Its parts are found by the names that the
// catalogues lead to ("avatar_12"); categories and emotes by their place in lists.
struct ContentBundle
{
    QHash<QString, Sprite> pictures;
    QList<MovingSprite> movingPictures;             // by name
    QList<Sprite> categoryIconSprites;
    QList<QColor> categoryColors;
    QList<QList<Sprite>> emotePacks;

    // A file that does not fit in every part is refused as a whole. Takes long, so that it may run on any thread.
    static std::optional<ContentBundle> Read(const QByteArray& file);

    static constexpr qsizetype LONGEST_FILE = 4 * 1024 * 1024;
};
