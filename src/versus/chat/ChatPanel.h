#pragma once
#include "core/Panel.h"
#include "engine/Tween.h"
#include "protocol/Player.h"
#include "social/chat/PrivateChatOptionsPopup.h"
#include "versus/chat/VersusChatListAdapter.h"

class AvatarView;
class ChatIndicatorLayout;
class ChatInputLayout;
class VersusQuickChatLayout;
struct MessageData;
struct VersusMatchData;
struct VersusSessionData;

// The chat with a rival: the chat of the open duel, or the old chat of former duels, which can only be read.
class ChatPanel : public Panel<ChatPanel>, public IPrivateChatOptionsEvents
{
    Q_OBJECT
    QML_ELEMENT

public:
    inline static QPointer<ChatPanel> sInstance;            // the open panel; null: none
    static void Open();                                     // opens the chat of the open duel

    ChatPanel* SetData(const std::shared_ptr<VersusMatchData>& match);
    ChatPanel* SetData(const VersusSessionData& session, const QList<ChatData>& lines);

    void Hide(bool willItBeDestroyed = true) override;
    void OnEventReceive(int e, const QVariantList& datas) override;
    void OnMuteButtonClicked() override;
    void OnDeleteChatButtonClicked() override {}
    void OnBlockButtonClicked() override {}
    void OnReportButtonClicked() override {}

protected:
    void OnAwake() override;
    void SetListeners() override;
    void OnWebSocketDisconnect() override;
    void OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data) override;
    void OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error) override;

private:
    std::shared_ptr<VersusMatchData> Match() const;         // null for the chat of former duels
    void SetOpponent(const std::optional<Player>& opponent);
    void RefreshLines();
    void MarkRead() const;
    void RefreshLayoutForMute();
    void CheckChatPanelIsEnable();

    void AskForOlderMessages();

    void Send(MessageType type, const MessageData& data);
    void SendMatchUpRequest();

    VersusChatListAdapter mChatListAdapter{this, "srChatList"};
    Widget<ChatIndicatorLayout> mChatIndicatorLayout{this, "mChatIndicatorLayout"};
    Widget<ChatInputLayout> mChatInput{this, "mChatInput"};
    Widget<VersusQuickChatLayout> mQuickChat{this, "mQuickChat"};
    Widget<AvatarView> avatarView{this, "avatarView"};
    Label txtTitle{this, "txtTitle"};
    View goEnabledChatInfo{this, "goEnabledChatInfo"};      // shown until somebody writes
    View goDisabledChatInfo{this, "goDisabledChatInfo"};    // shown while the chat is muted
    Button btnOpenOptions{this, "btnOpenOptions"};
    Button btnRematch{this, "btnRematch"};

    int mMatchId = 0, mSessionId = 0;
    Player mOpponent;
    bool mIsFormer = false;
    bool mIsRematchSent = false;
    bool mIsChatMuted = false;
    bool mIsChatEnable = true;          // the two can write; after a duel only for a while
    bool mIsExhausted = false;          // the server has no older messages
    bool mIsClosing = false;
    TweenId mDisableTimer = 0;
};
