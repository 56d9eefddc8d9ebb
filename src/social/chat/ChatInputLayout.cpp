#include "social/chat/ChatInputLayout.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "engine/Tween.h"
#include "social/chat/EmojiPanel.h"

void ChatInputLayout::OnAwake()
{
    BaseLayout::OnAwake();
    btnSendMessage.OnClick([this] { SendMessage(); });
    aifChat.OnSubmit([this] { SendMessage(); });
    btnOpenCloseEmojiPanel.OnClick([this] { ToggleEmojiPanel(); });
    Input::OnKeyboardHeightChanged(this, [this] {
        if (mIsEmojiPanelOpen && Input::KeyboardHeight() > 0)
            ToggleEmojiPanel();
    });
}

void ChatInputLayout::OnPause()
{
    BaseLayout::OnPause();
    SetFocus(false);
}

void ChatInputLayout::OnEmojiClicked(std::function<void(int)> action, bool closes)
{
    mEmojiPanel->OnEmojiClicked([this, action, closes](int number) {
        action(number);
        if (closes)
            ToggleEmojiPanel();
    });
}

void ChatInputLayout::SendMessage()
{
    if (!aifChat.Text().isEmpty() && mOnSend(aifChat.Text()))
        aifChat.SetText("");
}

void ChatInputLayout::GiveBack(const QString& text)
{
    aifChat.SetText((text + ' ' + aifChat.Text()).trimmed());
}

void ChatInputLayout::SetInteractable(bool isInteractable)
{
    if (!isInteractable)
        SetFocus(false);
    setEnabled(isInteractable);
}

void ChatInputLayout::ToggleEmojiPanel()
{
    PlaySound(Audio::BUTTON_CLICK);
    if (Tween::IsTweening(mEmojiPanelAnimationIndex))
        return;
    mIsEmojiPanelOpen = !mIsEmojiPanelOpen;
    if (mIsEmojiPanelOpen)
        SetFocus(false);
    const double middle = mSheet.GetHeight() / 2;
    mEmojiPanelAnimationIndex = Tween::MoveY(mSheet, mIsEmojiPanelOpen ? middle : -middle, 0.3);
}

QML_CLASS(ChatInputLayout)
#include "moc_ChatInputLayout.cpp"
