#pragma once
#include "core/BaseSceneController.h"

class LoginSceneController : public BaseSceneController
{
    Q_OBJECT
    QML_ELEMENT
};
