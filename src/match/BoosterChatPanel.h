#pragma once
#include "core/BaseController.h"
#include "social/chat/ChatListAdapter.h"

class ChatInputLayout;

// Where a player types to the others of a match. With isOnlyKeyboard it is a line of text over the keyboard, which closes with
// the message; otherwise a page that also shows what everybody has said since the match began.
class BoosterChatPanel : public BaseController, public IChatItemEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static const Event<> CHAT_PANEL_CLOSED_EVENT;                            // the player is done: who owns the panel hides it

    void Show(double time = 0.5) override;
    void Hide(bool willItBeDestroyed = false) override;                            // the panel is only hidden: the argument is ignored
    void HideImmediately(bool willItBeDestroyed = false) override;
    void CloseKeyboard();
    void OnChatItemClicked(const QString& /*uid*/) override {}
    bool isOnlyKeyboard = false;

protected:
    void OnAwake() override;
    void SetListeners() override;
    void OnBackPressed() override;
    void OnPointerDown(QPointF worldPosition) override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void HandleMessage(const struct PlayerSentMatchMessageResponse& message);
    void ClearHistory();

    ChatListAdapter<> mChatListAdapter{this, "rtScrollView"};
    Widget<ChatInputLayout> mChatInput{this, "mChatInput"};
    Button btnCloseChat{this, "btnCloseChat"};
    View background{this, "background"};
    QList<ChatData> mChatDatas;                 // oldest first; the list shows them only without isOnlyKeyboard
    bool mIsChatDeactivated = true;             // the keyboard is meant to be closed
};
