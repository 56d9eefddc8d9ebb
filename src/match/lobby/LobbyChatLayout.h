#pragma once
#include "core/BaseController.h"
#include "engine/Tween.h"
#include "match/lobby/LobbyChatListAdapter.h"

class ChatInputLayout;
struct LobbyMessage;

// What the people in a lobby say, and what happens there, in one list. Every line comes with a message from the server, the player's
// own words too.
class LobbyChatLayout : public BaseController, private IChatItemEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    void SetData(const LobbyData& lobby);       // fills the list anew, with the last messages
    void AddCountdown(FriendlyBetType bet, int categoryId);
    void AddWaitingForReady() { AddNotice(ChatDataType::WAITING_FOR_READY, {}); }

protected:
    void SetListeners() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;

private:
    void OnChatItemClicked(const QString& uid) override;
    void OnKeyboardHeightChanged();
    void AddMessage(const LobbyMessage& said);
    void AddNotice(ChatDataType type, const QString& text, const std::function<void(LobbyChatData&)>& fill = {});

    LobbyChatListAdapter mLobbyChatListAdapter{this, "rtScrollView"};
    View rtChat{this, "rtChat"};
    Widget<ChatInputLayout> mChatInput{this, "mChatInput"};
    LobbyData mLobby;                           // a copy that each new line updates: App's record no longer has a member who has just left
    TweenId mFriendListAnimationIndex = 0;
};
