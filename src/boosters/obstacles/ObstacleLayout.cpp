#include "boosters/obstacles/ObstacleLayout.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"

bool ObstacleLayout::WentFingerDown() const
{
    return Input::WentPointerDownOn(View(parentItem()));
}

QML_CLASS(ObstacleLayout)
#include "moc_ObstacleLayout.cpp"
