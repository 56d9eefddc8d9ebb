#include "social/chat/ChatInputLayout.h"
#include "app/App.h"
#include "engine/Input.h"
#include "engine/QmlClass.h"
#include "protocol/ChatData.h"
#include "social/chat/EmojiPanel.h"
#include <QGuiApplication>
#include <QInputMethod>

namespace {
constexpr double ANSWER_TIME_LIMIT = 10;
}

void ChatInputLayout::OnAwake()
{
    BaseLayout::OnAwake();
    btnSendMessage.OnClick([this] {
        SendMessage();
        if (mStaysOpen && mIsEmojiPanelOpen)
            MoveEmojiPanel(false);
    });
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

void ChatInputLayout::OnEmojiClicked(std::function<void(int)> action, bool staysOpen)
{
    mStaysOpen = staysOpen;
    mEmojiPanel->OnEmojiClicked([this, action](int number) {
        action(number);
        mOnTheirWay.append("");
        if (!mStaysOpen)
            ToggleEmojiPanel();
    }, staysOpen);
}

// A tap elsewhere closes the drawer. The two buttons beside the field close it when clicked: on the press they would slide away from the
// finger.
void ChatInputLayout::OnUpdate()
{
    BaseLayout::OnUpdate();
    if (!mStaysOpen || !mIsEmojiPanelOpen || !Input::WentPointerDown())
        return;
    const QPointF finger = Input::PressPosition();
    if (!mSheet.Contains(finger) && !btnOpenCloseEmojiPanel.Contains(finger) && !btnSendMessage.Contains(finger)) {
        Input::SpendTouch();
        MoveEmojiPanel(false);
    }
}

void ChatInputLayout::SendMessage()
{
    const QString text = aifChat.Text();
    if (text.isEmpty() || !App::Instance()->IsLoggedIn() || Tween::IsTweening(mReadTimer) || Tween::IsTweening(mSendTimer))
        return;
    mOnSend(text);
    mSendTimer = Tween::Delay(this, mPause, [] {});
    mOnTheirWay.append(text);
    aifChat.SetText("");
}

void ChatInputLayout::OnShown(const ChatData& line)
{
    if (line.player.IsMyPlayer())
        mOnTheirWay.removeOne(line.message);
}

void ChatInputLayout::OnReconnected()
{
    Tween::Cancel(mReadTimer);
    mReadTimer = Tween::Delay(this, ANSWER_TIME_LIMIT, [this] {
        if (App::Instance()->IsLoggedIn())      // without a connection the texts wait for the next OnReconnected
            GiveBack();
    });
}

void ChatInputLayout::OnChatRead()
{
    if (Tween::IsTweening(mReadTimer))
        GiveBack();
}

bool ChatInputLayout::GiveBack()
{
    Tween::Cancel(mReadTimer);
    const bool isAny = !mOnTheirWay.isEmpty();
    mOnTheirWay.removeAll("");
    if (!mOnTheirWay.isEmpty()) {
        QGuiApplication::inputMethod()->commit();       // keeps the word that is still being typed
        aifChat.SetText((std::exchange(mOnTheirWay, {}).join(' ') + ' ' + aifChat.Text()).trimmed());
    }
    return isAny;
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
    if (!Tween::IsTweening(mEmojiPanelAnimationIndex))
        MoveEmojiPanel(!mIsEmojiPanelOpen);
}

void ChatInputLayout::MoveEmojiPanel(bool isOpen)
{
    mIsEmojiPanelOpen = isOpen;
    if (isOpen)
        SetFocus(false);
    Tween::Cancel(mEmojiPanelAnimationIndex);
    const double middle = mSheet.GetHeight() / 2;
    mEmojiPanelAnimationIndex = Tween::MoveY(mSheet, isOpen ? middle : -middle, 0.3);
}

QML_CLASS(ChatInputLayout)
#include "moc_ChatInputLayout.cpp"
