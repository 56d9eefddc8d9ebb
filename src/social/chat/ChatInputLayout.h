#pragma once
#include "core/BaseLayout.h"

class EmojiPanel;

// The lower edge of a chat: the line that the player types, and under it a drawer with his emotes. What is sent is shown when the
// server sends it back.
class ChatInputLayout : public BaseLayout
{
    Q_OBJECT
    QML_ELEMENT

public:
    void OnSend(std::function<bool(const QString& text)> action) { mOnSend = std::move(action); }      // whether it went out; otherwise it stays in the field
    void OnEmojiClicked(std::function<void(int number)> action, bool closes = true);       // the drawer
    void SendMessage();
    void GiveBack(const QString& text);                     // one that did not arrive
    void SetInteractable(bool isInteractable);
    void SetFocus(bool isFocused) { aifChat.SetFocus(isFocused); }
    void ToggleEmojiPanel();
    bool IsEmojiPanelOpen() const { return mIsEmojiPanelOpen; }

protected:
    void OnAwake() override;
    void OnPause() override;

private:
    InputField aifChat{this, "aifChat"};
    Button btnSendMessage{this, "btnSendMessage"};
    Button btnOpenCloseEmojiPanel{this, "btnOpenCloseEmojiPanel"};
    Widget<EmojiPanel> mEmojiPanel{this, "mEmojiPanel"};
    View mSheet{this, "mSheet"};                            // the drawer
    std::function<bool(const QString&)> mOnSend;
    int mEmojiPanelAnimationIndex = 0;
    bool mIsEmojiPanelOpen = false;
};
