#pragma once
#include "core/BaseController.h"
#include "core/Event.h"

// The root of a scene. It handles the back key: that closes the top cancelable layout, or returns to the previous scene if there is none.
class BaseSceneController : public BaseController
{
    Q_OBJECT
    QML_ANONYMOUS

public:
    inline static const Event<> SCENE_STARTED_EVENT;

    // The dialog or panel that lies on top, whether the back key closes it or not.
    static BaseLayout* GetTopCover();

protected:
    static void CloseCovers();                  // closes everything that the back key could close, without an animation

    void SetListeners() override;
    void OnStart() override;
    void OnUpdate() override;
    void OnBackPressed() override;
};
