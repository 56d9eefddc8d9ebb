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

// Searches the whole tree: a dialog may also lie within the page that has opened it.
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
        return;             // such a dialog also keeps the back key from what lies below it
    BaseLayout* layout = GetTopActivePopup();
    if (!layout) {
        OnBackPressed();
    } else if (!Tween::IsTweening(layout)) {    // a layout that is opening or closing ignores the back key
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
