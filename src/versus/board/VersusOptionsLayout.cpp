#include "versus/board/VersusOptionsLayout.h"
#include "app/AppEvents.h"
#include "app/AppVersus.h"
#include "core/Strings.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "protocol/WebSocketDataType.h"
#include "ui/AlertPopup.h"

void VersusOptionsLayout::SetListeners()
{
    BaseController::SetListeners();
    WhenClicked(btnOpenOptions, [this] { OpenPopup(); });
    WhenClicked(btnHide, [this] { HidePopup(); });
    WhenClicked(btnResign, [this] { AskToResign(); });
}

void VersusOptionsLayout::PrepareUi()
{
    BaseController::PrepareUi();
    HidePopup();
    CheckOptionButtonCanBeClicked();
}

void VersusOptionsLayout::OnEventReceive(int e, const QVariantList& datas)
{
    BaseController::OnEventReceive(e, datas);
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] { CheckOptionButtonCanBeClicked(); });
}

void VersusOptionsLayout::CheckOptionButtonCanBeClicked()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    btnOpenOptions.SetInteractable(match && !match->IsMatchFinished() && match->opponent);
    if (!btnOpenOptions.IsInteractable())
        HidePopup();
}

// ---- The menu

void VersusOptionsLayout::OpenPopup()
{
    mIsPopupOpen = true;
    cgPopup.SetActive(true);
    Tween::Scale(cgPopup, 1, 0.3).Ease(QEasingCurve::OutQuint);
    Tween::Alpha(cgPopup, 1, 0.2);
}

void VersusOptionsLayout::HidePopup()
{
    mIsPopupOpen = false;
    Tween::CancelAll(cgPopup.Item());
    cgPopup.SetScale(0);
    cgPopup.SetAlpha(0);
    cgPopup.SetActive(false);
}

void VersusOptionsLayout::OnUpdate()
{
    BaseController::OnUpdate();
    const QPointF finger = Input::PressPosition();
    if (mIsPopupOpen && Input::WentPointerDown() && !imgMenu.Contains(finger) && !btnOpenOptions.Contains(finger)) {
        Input::SpendTouch();
        HidePopup();
    }
}

// ---- Giving up

void VersusOptionsLayout::AskToResign()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (!match)
        return;
    // Keeps the id, as another duel may be open when the player answers.
    AlertPopup::Ask(GetString(Strings::VERSUS_PANEL_RESIGN_ALERT_MESSAGE), [this, id = match->id] {
        AppVersus::Instance()->SendResignRequest(id);
        HidePopup();
    });
}

void VersusOptionsLayout::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    BaseController::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::VERSUS_RESIGN_GAME_RESPONSE)
        return;
    static const QHash<QString, Strings> sMessages{
        {"match_not_found", Strings::VERSUS_PANEL_RESIGN_MATCH_NOT_FOUND_ERROR},
        {"cannot_resign", Strings::VERSUS_PANEL_RESIGN_CANNOT_RESIGN_ERROR},
        {"not_a_member", Strings::VERSUS_PANEL_RESIGN_NOT_A_MEMBER_ERROR},
        {"match_not_active", Strings::VERSUS_PANEL_RESIGN_MATCH_NOT_ACTIVE_ERROR}};
    if (const auto message = sMessages.constFind(error); message != sMessages.cend())
        AlertPopup::ShowMessage(GetString(*message));
}

QML_CLASS(VersusOptionsLayout)
#include "moc_VersusOptionsLayout.cpp"
