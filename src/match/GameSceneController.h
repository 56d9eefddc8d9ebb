#pragma once
#include "core/BaseSceneController.h"

class GameSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT
};
