#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class EmojiPanel;
struct ChatData;

// The lower edge of a chat: the line that the player types, and under it a drawer with his emotes. What is sent is shown when the
// server sends it back.
class ChatInputLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnSend(std::function<void(const QString& text)> action, double pause = 0)     // as long as the next text has to wait
    {
        mOnSend = std::move(action);
        mPause = pause;
    }
    // The drawer closes with an emote, or it stays for more of them until the player taps or writes elsewhere.
    void OnEmojiClicked(std::function<void(int number)> action, bool staysOpen = false);
    void SendMessage();
    // For a chat that is read again after a lost connection: what it still does not show then returns to the field.
    void OnShown(const ChatData& line);
    void OnReconnected();                                   // nothing is sent until it has been read, or a while has passed
    void OnChatRead();
    bool GiveBack();                                        // what is on its way, as it was refused. False: nothing
    void ForgetSent() { mOnTheirWay.clear(); }
    void SetInteractable(bool isInteractable);
    void SetFocus(bool isFocused) { aifChat.SetFocus(isFocused); }
    void ToggleEmojiPanel();

protected:
    void OnAwake() override;
    void OnUpdate() override;
    void OnPause() override;

private:
    void MoveEmojiPanel(bool isOpen);

    InputField aifChat{this, "aifChat"};
    Button btnSendMessage{this, "btnSendMessage"};
    Button btnOpenCloseEmojiPanel{this, "btnOpenCloseEmojiPanel"};
    Widget<EmojiPanel> mEmojiPanel{this, "mEmojiPanel"};
    View mSheet{this, "mSheet"};                            // the drawer
    std::function<void(const QString&)> mOnSend;
    QStringList mOnTheirWay;                                // what has not been shown yet; an emote is an empty text
    double mPause = 0;
    TweenId mEmojiPanelAnimationIndex = 0, mSendTimer = 0, mReadTimer = 0;
    bool mIsEmojiPanelOpen = false, mStaysOpen = false;
};
