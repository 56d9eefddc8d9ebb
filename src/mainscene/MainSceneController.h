#pragma once
#include "core/BaseSceneController.h"

class MainSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT
};
