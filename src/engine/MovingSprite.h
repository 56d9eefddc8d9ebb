#pragma once
#include "engine/Sprite.h"
#include <QList>
#include <QRectF>

// A picture of a few layers, some of which move for ever. A MovingPicture shows it.
// Places and sizes are those of the picture at its own `size`, relative to its upper left corner.
struct MovingSprite
{
    enum Motion { REST, TURN, SWAY, FLOAT, SLIDE, ORBIT, PULSE, TWINKLE };

    struct Layer
    {
        Sprite picture;
        QString text;               // instead of `picture`: the key of one of the game's texts
        QColor color;               // of the text
        double fontSize = 0;
        QPointF place;              // of the layer's middle
        QSizeF size;
        double angle = 0;           // clockwise
        double opacity = 1;
        Motion motion = REST;
        double time = 0;            // seconds of one round of the motion
        double start = 0;           // share of the round that is over at the start, 0 to 1
        double amount = 0;          // how far the motion goes: degrees for SWAY, a share for PULSE and TWINKLE, a distance for the others

        struct Pose
        {
            QPointF offset;
            double angle, scale = 1, opacity;
        };
        Pose At(double seconds) const;
        QRectF Reach() const;       // all that the layer covers during its motion, except for the corners of a turned picture
    };

    QString name;
    QSizeF size;
    QColor face, rim;               // colours of the tile on which the picture lies; most pictures leave them to the template
    bool isCombined = false;        // for the card that sells several products at once
    QList<Layer> layers;            // from the back to the front

    bool IsNull() const { return layers.isEmpty(); }
};
