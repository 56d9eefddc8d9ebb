#include "profile/EditInstagramPopup.h"
#include "app/AppPlayer.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "core/SystemUtils.h"
#include "economy/MissingGems.h"
#include "engine/QmlClass.h"
#include "profile/ProfileCardLayout.h"
#include "profile/ProfilePanelNew.h"
#include "protocol/ProjectSettings.h"
#include "protocol/WebSocketDataType.h"
#include "protocol/WebSocketManager.h"
#include "ui/AlertPopup.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr int LONGEST_HANDLE = 30;
}

EditInstagramPopup* EditInstagramPopup::SetData(const User& user, ProfileCardLayout* card)
{
    mAlreadyExistingInstagramAccount = user.customization.socials.instagram;
    mProfileCardLayout = card;
    return this;
}

void EditInstagramPopup::SetListeners()
{
    Popup::SetListeners();
    ifInstaAcc.Accept(Constants::GetInstagramRegexPattern(), LONGEST_HANDLE);
    ifInstaAcc.OnChanged([this] { btnTry.SetActive(!GetAddress().isEmpty()); });
    ifInstaAcc.OnSubmit([this] { ifInstaAcc.SetFocus(false); });
    for (const Button& button : {btnAddInstaAcc, btnChangeInstaAcc})
        WhenClicked(button, [this] { SendChangeSocialRequest(); });
    WhenClicked(btnTry, [this] { SystemUtils::OpenURL(GetAddress()); });
}

void EditInstagramPopup::PrepareUi()
{
    Popup::PrepareUi();
    const bool isFirstTime = mAlreadyExistingInstagramAccount.isEmpty();
    btnAddInstaAcc.SetActive(isFirstTime);
    btnChangeInstaAcc.SetActive(!isFirstTime);
    ifInstaAcc.SetPlaceholder(isFirstTime ? GetString(Strings::PROFILE_PANEL_INSTA_POPUP_EMPTY_PLACEHOLDER) : QString());
    ifInstaAcc.SetText(mAlreadyExistingInstagramAccount);
    btnTry.SetActive(!GetAddress().isEmpty());
}

QString EditInstagramPopup::GetAddress() const
{
    const QString handle = ifInstaAcc.Text().trimmed();
    return ProjectSettings::GetInstagramUrl(handle.isEmpty() ? mAlreadyExistingInstagramAccount : handle);
}

void EditInstagramPopup::SendChangeSocialRequest()
{
    const QString handle = ifInstaAcc.Text().trimmed();
    if (!mAlreadyExistingInstagramAccount.isEmpty() && handle == mAlreadyExistingInstagramAccount) {
        AlertPopup::ShowMessage(GetString(Strings::LOGIN_SCENE_SAME_NAME_ALERT));
        return;
    }
    if (WebSocketManager::Instance()->IsConnected())
        IndicatorLayout::Create()->Show();
    AppPlayer::Instance()->ChangeSocials({handle});
}

void EditInstagramPopup::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Popup::OnWebSocketDataReceive(dataType, data);
    if (dataType != WebSocketDataType::CHANGE_SOCIALS_RESPONSE)
        return;
    IndicatorLayout::HideIndicator();
    AlertPopup::ShowMessage(GetString(Strings::PROFILE_PANEL_INSTA_POPUP_APPROVED_TEXT));
    if (mProfileCardLayout)
        mProfileCardLayout->SetData(AppPlayer::Instance()->GetMyUser());
    Hide();
}

void EditInstagramPopup::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Popup::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType != WebSocketDataType::CHANGE_SOCIALS_RESPONSE)
        return;
    IndicatorLayout::HideIndicator();
    if (error == "insufficient_gem")
        TellOfMissingGems();
    else
        AlertPopup::ShowMessage(GetString(error == "invalid_social_url" ? Strings::PROFILE_PANEL_INSTA_POPUP_INVALID_ID_ERROR : Strings::API_ERROR_MESSAGE_UNKNOWN));
}

void EditInstagramPopup::TellOfMissingGems()
{
    MissingGems::Tell([popup = QPointer(this)] {
        if (const Widget<ProfilePanelNew> panel(FindView("ProfilePanelNew")); panel)
            panel->Hide();                      // the profile would cover the shop
        if (popup)
            popup->Hide();
    });
}

QML_CLASS(EditInstagramPopup)
#include "moc_EditInstagramPopup.cpp"
