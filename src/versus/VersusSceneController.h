#pragma once
#include "core/BaseSceneController.h"

class VersusSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT
};
