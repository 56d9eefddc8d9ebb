#pragma once
#include "core/BaseLayout.h"
#include "engine/Tween.h"

class EmojiPanel;
struct ChatData;

// The lower edge of a chat: the field in which the player writes, and under it a drawer with his emotes. The chat shows a text only
// when the server has sent it back.
class ChatInputLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnSend(std::function<void(const QString& text)> action, double pause = 0)     // pause: seconds until the next text can be sent
    {
        mOnSend = std::move(action);
        mPause = pause;
    }
    // An emote closes the drawer. With `staysOpen` the drawer closes when the player taps elsewhere or writes.
    void OnEmojiClicked(std::function<void(int number)> action, bool staysOpen = false);
    void SendMessage();
    // After a lost connection the chat is read again. Texts that it still doesn't show were lost, and return to the field. For this the
    // chat calls OnShown for each new line, OnReconnected, and OnChatRead.
    void OnShown(const ChatData& line);
    void OnReconnected();                                   // nothing can be sent until OnChatRead, or for 10 s at most
    void OnChatRead();
    bool GiveBack();                                        // a text was refused: returns it to the field. False: none was on its way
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
    View mSheet{this, "mSheet"};                            // the drawer with the emotes
    std::function<void(const QString&)> mOnSend;
    QStringList mOnTheirWay;                                // sent, but not shown by the chat yet; an emote is an empty text
    double mPause = 0;
    TweenId mEmojiPanelAnimationIndex = 0, mSendTimer = 0, mReadTimer = 0;
    bool mIsEmojiPanelOpen = false, mStaysOpen = false;
};
