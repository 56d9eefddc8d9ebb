#include "versus/chat/ChatPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Extension.h"
#include "engine/QmlClass.h"
#include "protocol/VersusChatMessages.h"
#include "social/chat/ChatIndicatorLayout.h"
#include "social/chat/ChatInputLayout.h"
#include "ui/AvatarView.h"
#include "versus/attack/VersusUseBoostersPopup.h"
#include "versus/chat/VersusQuickChatLayout.h"

namespace {
constexpr double SEND_PAUSE = 1;
}

void ChatPanel::Open()
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    if (sInstance || !match)
        return;
    Create()->SetCancelable(true)->SetData(match)->Show();
}

void ChatPanel::OnAwake()
{
    Panel::OnAwake();
    sInstance = this;
}

void ChatPanel::Hide(bool willItBeDestroyed)
{
    if (std::exchange(mIsClosing, true))
        return;
    sInstance = nullptr;
    AnalyticsManager::Instance()->PanelOpen("private_chat_panel_close");
    mChatInput->SetFocus(false);
    Panel::Hide(willItBeDestroyed);
}

void ChatPanel::SetListeners()
{
    Panel::SetListeners();
    mChatInput->OnSend([this](const QString& text) {
        MessageData data;
        data.body = text;
        Send(MessageType::TEXT, data);
    }, SEND_PAUSE);
    mChatInput->OnEmojiClicked([this](int number) {
        MessageData data;
        data.emote_id = number;
        Send(MessageType::EMOTE, data);
    }, true);
    mQuickChat->OnChosen([this](MessageType type, const MessageData& data) { Send(type, data); });
    WhenClicked(btnRematch, [this] { SendMatchUpRequest(); });
    WhenClicked(btnOpenOptions, [this] {
        PrivateChatOptionsPopup::Create(View(this))->SetData(true, mIsChatMuted)->AddListener(this)->SetCancelable<PrivateChatOptionsPopup>(true)->Show();
    });
    const ScrollView area = mChatListAdapter.List()->Area();
    area.OnScrolled([this] { AskForOlderMessages(); });
    connect(area.Item(), &QQuickItem::heightChanged, this, [this] { mChatListAdapter.MoveToBottom(); });
}

// ---- What it shows

ChatPanel* ChatPanel::SetData(const std::shared_ptr<VersusMatchData>& match)
{
    mIsFormer = false;
    mMatchId = match->id;
    mSessionId = match->session_id;
    mIsExhausted = false;
    mIsChatEnable = true;
    mIsChatMuted = match->DidIMutedChat();
    mChatInput->ForgetSent();               // texts on their way were for another rival
    SetOpponent(match->opponent);
    mChatListAdapter.Reset(match->GetUnMutedChatDatas());
    MarkRead();
    CheckChatPanelIsEnable();
    return this;
}

ChatPanel* ChatPanel::SetData(const VersusSessionData& session, const QList<ChatData>& lines)
{
    mIsFormer = true;
    mMatchId = session.match_id;
    mSessionId = session.id;
    mIsChatMuted = VersusSessionData(session).DidIMutedChat();
    SetOpponent(session.opponent);
    mChatListAdapter.Reset(lines);
    RefreshLayoutForMute();
    mChatListAdapter.MoveToBottom();        // the rematch button leaves the list less room than the input line did
    return this;
}

void ChatPanel::SetOpponent(const std::optional<Player>& opponent)
{
    mOpponent = opponent.value_or(Player());
    txtTitle.SetText(Extension::ToVXUpper(mOpponent.nickname));
    avatarView->SetData(mOpponent);
    mChatListAdapter.SetOpponent(opponent);
}

std::shared_ptr<VersusMatchData> ChatPanel::Match() const
{
    const auto match = AppVersus::Instance()->GetVersusMatchData();
    return match && !mIsFormer && match->id == mMatchId ? match : nullptr;
}

void ChatPanel::RefreshLines()
{
    const auto match = Match();
    if (!match || mIsClosing)
        return;
    const QList<ChatData> lines = match->GetUnMutedChatDatas();
    if (mIsChatMuted != match->DidIMutedChat()) {
        mIsChatMuted = !mIsChatMuted;
        mIsExhausted = false;               // Reset removes the older messages that were loaded
        mChatListAdapter.Reset(lines);
    } else {
        for (const ChatData& line : mChatListAdapter.Follow(lines))
            mChatInput->OnShown(line);
        if (mChatListAdapter.GetItems().size() == lines.size())
            mIsExhausted = false;           // Follow may have reset the list, without the older messages
    }
    MarkRead();
    RefreshLayoutForMute();
}

void ChatPanel::MarkRead() const
{
    if (AppVersus::Instance()->MarkChatRead(mMatchId))
        AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

void ChatPanel::RefreshLayoutForMute()
{
    mChatListAdapter.List()->Area().SetActive(!mIsChatMuted);
    goDisabledChatInfo.SetActive(mIsChatMuted);
    goEnabledChatInfo.SetActive(!mIsChatMuted && mChatListAdapter.GetItems().isEmpty());
    mChatInput.SetActive(!mIsFormer && !mIsChatMuted && mIsChatEnable);
    btnRematch.SetActive(mIsFormer && !mIsRematchSent);
    btnOpenOptions.SetActive(!mIsFormer);
}

// After a duel the two can still write to each other for a while.
void ChatPanel::CheckChatPanelIsEnable()
{
    Tween::Cancel(mDisableTimer);
    const auto match = Match();
    if (match && match->IsMatchFinished()) {
        const double left = AppConfig::Instance()->GetParams().zindle_chat_disable_time + double(match->updated_at) - App::Instance()->GetServerTime();
        mIsChatEnable = left > 0;
        if (mIsChatEnable)
            mDisableTimer = Tween::Delay(this, left, [this] {
                mIsChatEnable = false;
                RefreshLayoutForMute();
            });
    }
    RefreshLayoutForMute();
}

// ---- Messages and events

void ChatPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    if (e == VersusUseBoostersPopup::VERSUS_MY_ATTACK_MESSAGE_EVENT)
        RefreshLines();
    AppEvents::CHALLENGES_ENDED_EVENT.On(e, datas, [this] {
        mIsRematchSent = false;
        RefreshLayoutForMute();
    });
    AppEvents::VERSUS_MATCH_DATA_CHANGED_EVENT.On(e, datas, [this] {
        const auto match = AppVersus::Instance()->GetVersusMatchData();
        if (match->id == mMatchId)
            RefreshLines();
        else if (!mIsClosing)
            SetData(match);
    });
}

void ChatPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    switch (dataType) {
    case WebSocketDataType::VERSUS_MY_CHAT_MESSAGE_SENT_RESPONSE:
    case WebSocketDataType::VERSUS_CHAT_MESSAGE_RECEIVED_RESPONSE:
    case WebSocketDataType::VERSUS_SWITCH_MUTE_CHAT_RESPONSE:
        RefreshLines();
        break;
    case WebSocketDataType::VERSUS_GET_MESSAGES_RESPONSE:
        if (const auto page = As<VersusGetMessagesResponse>(data); page && page->session_id == mSessionId && mChatIndicatorLayout->IsPageAwaited()) {
            const QList<ChatData> lines = page->GetChatDatas(mOpponent);
            mIsExhausted = lines.isEmpty();
            if (!mIsExhausted)
                mChatListAdapter.InsertRange(0, lines);
            mChatIndicatorLayout->Hide();
        }
        break;
    case WebSocketDataType::VERSUS_ANSWER_GAME_OVER_RESPONSE:
        CheckChatPanelIsEnable();
        break;
    case WebSocketDataType::LOGIN_INFO_RESPONSE:
        mChatInput->OnReconnected();
        break;
    case WebSocketDataType::VERSUS_GET_MATCH_RESPONSE:
        mChatInput->OnChatRead();
        break;
    default:
        break;
    }
}

void ChatPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::VERSUS_GET_MESSAGES_RESPONSE) {
        mChatIndicatorLayout->Hide();
    } else if (dataType == WebSocketDataType::VERSUS_GET_MATCH_RESPONSE) {
        mChatInput->OnChatRead();
    } else if (dataType == WebSocketDataType::VERSUS_MY_CHAT_MESSAGE_SENT_RESPONSE) {
        mChatInput->GiveBack();
        if (error == "no_active_match") {
            mIsChatEnable = false;
            RefreshLayoutForMute();
        }
    }
}

void ChatPanel::OnWebSocketDisconnect()
{
    mChatIndicatorLayout->Hide();
}

// ---- Older messages

void ChatPanel::AskForOlderMessages()
{
    if (mIsExhausted || mChatIndicatorLayout->IsPageAwaited() || !mChatListAdapter.IsNearTop())
        return;
    VersusGetMessagesRequest request;
    request.sid = mSessionId;
    request.before_msg_at = mChatListAdapter.GetItems().first().createdTime;
    SendWebSocketData(request);
    mChatIndicatorLayout->Show();
}

// ---- Writing

void ChatPanel::Send(MessageType type, const MessageData& data)
{
    VersusSendChatMessageRequest request;
    request.vs_match_id = mMatchId;
    request.type = type;
    request.data = data;
    SendWebSocketData(request);
    if (type == MessageType::EMOTE)
        AnalyticsManager::Instance()->LogEvent("versus_chat_panel", "emoji_" + QString::number(data.emote_id));
    else if (type == MessageType::REACTION)
        AnalyticsManager::Instance()->LogEvent("chat_panel", "sticker_" + QString::number(data.reaction_id));
    else if (type == MessageType::QUICK_MESSAGE)
        AnalyticsManager::Instance()->LogEvent("booster_panel", "quick_chat_" + QString::number(data.quick_msg_id));
}

void ChatPanel::OnMuteButtonClicked()
{
    VersusSwitchMuteChatRequest request;
    request.id = mMatchId;
    SendWebSocketData(request);
}

void ChatPanel::SendMatchUpRequest()
{
    mIsRematchSent = AppFriends::Instance()->Challenge(mOpponent.uid);
    RefreshLayoutForMute();
}

QML_CLASS(ChatPanel)
#include "moc_ChatPanel.cpp"
