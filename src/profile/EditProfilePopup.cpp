#include "profile/EditProfilePopup.h"
#include "app/AppConfig.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "core/Extension.h"
#include "core/Strings.h"
#include "economy/MissingGems.h"
#include "engine/QmlClass.h"
#include "profile/ProfilePanelNew.h"
#include "protocol/ProfileMessages.h"
#include "protocol/WebSocketManager.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr int SHORTEST_NAME = 3, LONGEST_NAME = 15, LONGEST_TEXT = 30;

std::optional<Strings> FindFault(const QString& name)
{
    const QString& present = AppPlayer::Instance()->GetMyUser().nickname;
    if (name.size() < SHORTEST_NAME)
        return Strings::LOGIN_SCENE_LOW_CHARACTER_COUNT_ALERT;
    if (name.size() > LONGEST_NAME)
        return Strings::LOGIN_SCENE_HIGH_CHARACTER_COUNT_ALERT;
    // The field begins with the present name in capitals: an untouched name must not cost gems.
    if (name == present || name == Extension::ToVXUpper(present))
        return Strings::LOGIN_SCENE_SAME_NAME_ALERT;
    return {};
}
}

void EditProfilePopup::Open(ProfilePanelNew* panel)
{
    EditProfilePopup* popup = Create()->SetCancelable(true);
    popup->mProfilePanelNew = panel;
    popup->Show();
}

void EditProfilePopup::SetListeners()
{
    Popup::SetListeners();
    ifNickname.Accept(Constants::GetNickNameRegexPattern(), LONGEST_TEXT);
    ifNickname.OnSubmit([this] { ifNickname.SetFocus(false); });
    WhenClicked(btnChangeNickname, [this] { ChangeNickname(); });
}

void EditProfilePopup::PrepareUi()
{
    Popup::PrepareUi();
    ifNickname.SetText(Extension::ToVXUpper(AppPlayer::Instance()->GetMyUser().nickname));
    txtNicknameChangeCost.SetText(QString::number(AppConfig::Instance()->GetParams().nickname_change_cost));
}

void EditProfilePopup::ChangeNickname()
{
    if (AppPlayer::Instance()->GetMyUser().gemCount < AppConfig::Instance()->GetParams().nickname_change_cost)
        return TellOfMissingGems();
    ChangeNicknameRequest request;
    request.value = ifNickname.Text().trimmed();
    if (const std::optional<Strings> fault = FindFault(request.value)) {
        AlertPopup::ShowMessage(GetString(*fault));
        return;
    }
    SendWebSocketData(request);
    if (WebSocketManager::Instance()->IsConnected())
        IndicatorLayout::Create()->Show();              // keeps the player from paying twice
}

void EditProfilePopup::TellOfMissingGems()
{
    MissingGems::Tell([popup = QPointer(this), panel = mProfilePanelNew] {
        if (panel)
            panel->Hide();
        if (popup)
            popup->Hide();
    });
}

void EditProfilePopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType != WebSocketDataType::CHANGE_NICKNAME_RESPONSE)
        return;
    IndicatorLayout::HideIndicator();
    AlertPopup::ShowMessage(GetString(Strings::NICKNAME_CHANGED_ALERT));
}

void EditProfilePopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::CHANGE_NICKNAME_RESPONSE)
        return;
    IndicatorLayout::HideIndicator();
    if (error == "insufficient_gem")
        TellOfMissingGems();
    else
        AlertPopup::ShowMessage(GetString(error == "same_name" ? Strings::LOGIN_SCENE_SAME_NAME_ALERT : Strings::API_ERROR_MESSAGE_UNKNOWN));
}

QML_CLASS(EditProfilePopup)
#include "moc_EditProfilePopup.cpp"
