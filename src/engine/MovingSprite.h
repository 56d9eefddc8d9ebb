#pragma once
#include "engine/Sprite.h"
#include <QList>
#include <QRectF>

// A picture of a few layers, some of them moving without end. A MovingPicture shows it.
// Places and sizes are those of the whole picture at its own size, counted from its upper left corner.
struct MovingSprite
{
    enum Motion { REST, TURN, SWAY, FLOAT, SLIDE, ORBIT, PULSE, TWINKLE };

    struct Layer
    {
        Sprite picture;
        QString text;               // in place of a picture: the key of a text of the game …
        QColor color;               // … and how it looks
        double fontSize = 0;
        QPointF place;              // of its middle
        QSizeF size;
        double angle = 0;           // clockwise
        double opacity = 1;
        Motion motion = REST;
        double time = 0;            // seconds of one round
        double start = 0;           // where in the round it begins, 0 to 1
        double amount = 0;          // how far it goes: degrees, distance or share

        struct Pose
        {
            QPointF offset;
            double angle, scale = 1, opacity;
        };
        Pose At(double seconds) const;
        QRectF Reach() const;       // all that it ever covers, but for the corners of what turns
    };

    QString name;
    QSizeF size;
    QColor face, rim;               // of the tile under it; none for most
    bool isCombined = false;        // on the card that sells several products at once
    QList<Layer> layers;            // from the back to the front

    bool IsNull() const { return layers.isEmpty(); }
};
