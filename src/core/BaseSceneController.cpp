#include "core/BaseSceneController.h"
#include "core/Panel.h"
#include "core/Popup.h"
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

// A dialog may also lie in the page that has opened it.
static BaseLayout* FindTopCover(const View& parent)
{
    const QList<View> views = parent.Children();
    for (auto view = views.rbegin(); view != views.rend(); ++view) {
        if (!view->IsActive())
            continue;
        if (BaseLayout* within = FindTopCover(*view))
            return within;
        if (qobject_cast<BasePopup*>(view->Item()) || qobject_cast<BasePanel*>(view->Item()))
            return static_cast<BaseLayout*>(view->Item());
    }
    return nullptr;
}

BaseLayout* BaseSceneController::GetTopCover()
{
    return FindTopCover(GetSafeArea());
}

void BaseSceneController::OnUpdate()
{
    if (!Input::WentBackKeyDown())
        return;
    const auto* dialog = qobject_cast<BasePopup*>(GetTopCover());
    if (dialog && !dialog->IsCancelable())
        return;             // nor does the key reach what lies below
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
