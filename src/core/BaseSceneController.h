#pragma once
#include "core/BaseController.h"
#include "core/Event.h"

// The root of a scene. It owns the back key: the top cancelable layout is closed, and without one the scene before starts.
class BaseSceneController : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    inline static const Event<> SCENE_STARTED_EVENT;

    // The dialog or panel that lies on top, whether the back key closes it or not.
    static BaseLayout* GetTopCover();

protected:
    static void CloseCovers();                  // whatever the back key could close, at once

    void SetListeners() override;
    void OnStart() override;
    void OnUpdate() override;
    void OnBackPressed() override;
};
