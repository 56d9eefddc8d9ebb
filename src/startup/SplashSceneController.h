#pragma once
#include "core/BaseSceneController.h"

class SplashSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT
};
