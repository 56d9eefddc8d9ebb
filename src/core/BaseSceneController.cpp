#include "core/BaseSceneController.h"
#include "core/ScenesManager.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"

void BaseSceneController::SetListeners()
{
    BaseController::SetListeners();
    ScenesManager::Instance()->AddListener(this);
}

void BaseSceneController::OnStart()
{
    BaseController::OnStart();
    SendEvent(SCENE_STARTED_EVENT);
}

void BaseSceneController::OnUpdate()
{
    if (!Input::WentBackKeyDown())
        return;
    BaseLayout* layout = GetTopActivePopup();
    if (!layout) {
        OnBackPressed();
    } else if (!Tween::IsTweening(layout)) {    // one that is coming or going doesn't hear the key
        layout->OnBackPressed();
        layout->Hide(true);
    }
}

void BaseSceneController::CloseCovers()
{
    while (BaseLayout* cover = GetTopActivePopup()) {
        cover->Hide();
        cover->HideImmediately();
    }
}

void BaseSceneController::OnBackPressed()
{
    ScenesManager::Instance()->StartPreviousScene();
}

QML_CLASS(BaseSceneController)
#include "moc_BaseSceneController.cpp"
