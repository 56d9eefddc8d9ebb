#pragma once
#include "core/Panel.h"
#include "engine/Tween.h"
#include "protocol/PrivateChat.h"
#include "social/chat/ChatListAdapter.h"
#include "social/chat/PrivateChatOptionsPopup.h"

class AvatarView;
class ChatIndicatorLayout;
class ChatInputLayout;
struct ChatSessionMessagesResponse;

// The conversation with one other player. It shows the messages that AppFriends has in memory, and asks the server for older ones
// while the player scrolls up.
//
// Each scene that can open this panel passes two events on to Open and OnMessagesArrived: see MainSceneController::OnEventReceive.
class PrivateChatPanel : public Panel<PrivateChatPanel>, public IChatItemEvents, public IPrivateChatOptionsEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    static void Open(const ChatSession& session);
    static void OnMessagesArrived(const std::shared_ptr<ChatSessionMessagesResponse>& page, const ChatSession& session);

    void Hide(bool willItBeDestroyed = true) override;
    void HideImmediately(bool willItBeDestroyed = true) override;

    void OnChatItemClicked(const QString& uid) override;
    void OnDeleteChatButtonClicked() override;
    void OnBlockButtonClicked() override;
    void OnReportButtonClicked() override;
    void OnMuteButtonClicked() override {}

protected:
    void SetListeners() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;
    void OnEventReceive(int e, const QVariantList& datas) override;

private:
    void SetData(const ChatSession& session);
    void RefreshSession();
    void AddItems();
    ChatData GetLine(const PrivateMessage& message) const;

    void AskForOlderMessages();
    void AskForMessages(qint64 before);
    void EndPaging();

    void Send(MessageType type, const QString& text, int emote = 0);
    void OnRefused(const QString& error);
    void Lock(const QString& reason);
    void Unlock();
    void ShowBlocked();
    void OpenOptions();

    ChatListAdapter<> mChatListAdapter{this, "rtScrollView"};
    Widget<ChatIndicatorLayout> mChatIndicatorLayout{this, "mChatIndicatorLayout"};
    Widget<ChatInputLayout> mChatInput{this, "mChatInput"};
    Widget<AvatarView> avatarView{this, "avatarView"};
    View onlineDot{this, "onlineDot"};
    Label txtFriendName{this, "txtFriendName"};
    Label txtBlocked{this, "txtBlocked"};
    View imgHeaderBack{this, "imgHeaderBack"};
    Button btnOpenFriendProfile{this, "btnOpenFriendProfile"};
    Button btnOpenOptions{this, "btnOpenOptions"};
    Button btnBlockedChat{this, "btnBlockedChat"};      // lies over the input line while the player may not write
    Label txtBlockedChat{this, "txtBlockedChat"};       // the reason why he may not
    View requestContainer{this, "requestContainer"};    // shown when somebody unknown has written
    Button btnAcceptRequest{this, "btnAcceptRequest"};
    Button btnRejectRequest{this, "btnRejectRequest"};

    ChatSession mChatSession;
    QPointer<PrivateChatOptionsPopup> mOptionPopup;
    bool mIsClosing = false;
    TweenId mProfileTimer = 0;
};
