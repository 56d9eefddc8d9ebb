#pragma once
#include <QColor>

// Every part of the trophy road has the colours of its question category; parts without a category have quiet colours.
namespace TrophyRoadLook
{
QColor GetLaneColor(int category);
QColor GetBoxColor(int category);           // of the boxes with the rewards, beside the lane
}
