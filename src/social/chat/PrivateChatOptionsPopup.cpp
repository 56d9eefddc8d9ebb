#include "social/chat/PrivateChatOptionsPopup.h"
#include "core/LocalizedText.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"

PrivateChatOptionsPopup* PrivateChatOptionsPopup::Create(const View& parent)
{
    return FromTemplate<PrivateChatOptionsPopup>("Prefabs/Popups/PrivateChatOptionsPopup", parent)->SetData(false, false);
}

PrivateChatOptionsPopup* PrivateChatOptionsPopup::SetData(bool isVersusChat, bool isMuted)
{
    for (const Button& button : {btnDeleteChat, btnBlock, btnReport})
        button.SetActive(!isVersusChat);
    btnMute.SetActive(isVersusChat);
    LocalizedText::SetType(btnMute, isMuted ? Strings::PRIVATE_CHAT_PANEL_UNMUTE : Strings::PRIVATE_CHAT_PANEL_MUTE);
    return this;
}

PrivateChatOptionsPopup* PrivateChatOptionsPopup::AddListener(IPrivateChatOptionsEvents* listener)
{
    mListener = listener;
    return this;
}

PrivateChatOptionsPopup* PrivateChatOptionsPopup::SetIsBlocked(bool blocked)
{
    LocalizedText::SetType(btnBlock, blocked ? Strings::PRIVATE_CHAT_PANEL_UNBLOCK : Strings::PRIVATE_CHAT_PANEL_BLOCK);
    return this;
}

void PrivateChatOptionsPopup::SetListeners()
{
    MenuPopup::SetListeners();
    const auto connect = [this](const Button& button, void (IPrivateChatOptionsEvents::*choice)()) {
        SetChoice(button, [this, choice] {
            PlaySound(Audio::BUTTON_CLICK);
            if (mListener)
                (mListener->*choice)();
        });
    };
    connect(btnDeleteChat, &IPrivateChatOptionsEvents::OnDeleteChatButtonClicked);
    connect(btnBlock, &IPrivateChatOptionsEvents::OnBlockButtonClicked);
    connect(btnReport, &IPrivateChatOptionsEvents::OnReportButtonClicked);
    connect(btnMute, &IPrivateChatOptionsEvents::OnMuteButtonClicked);
}

QML_CLASS(PrivateChatOptionsPopup)
#include "moc_PrivateChatOptionsPopup.cpp"
