#pragma once
#include "core/BaseController.h"

// The root of a scene. It owns the back key: the top cancelable layout is closed, and without one the scene before starts.
class BaseSceneController : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

protected:
    void SetListeners() override;
    void OnUpdate() override;
    void OnBackPressed() override;
};
