#include "social/chat/PrivateChatPanel.h"
#include "app/AnalyticsManager.h"
#include "app/App.h"
#include "core/Constants.h"
#include "core/Strings.h"
#include "engine/QmlClass.h"
#include "protocol/FriendMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/WebSocketDataType.h"
#include "social/PlayerProfile.h"
#include "social/chat/ChatIndicatorLayout.h"
#include "social/chat/ChatInputLayout.h"
#include "social/chat/MessagesPageController.h"
#include "social/chat/ReportUserPopup.h"
#include "ui/AlertPopup.h"
#include "ui/AvatarView.h"
#include "ui/IndicatorLayout.h"

namespace {
constexpr double PROFILE_PAUSE = 2;
constexpr double TIMES_MOVE_ON = 20;        // seconds until the ages beside the messages are refreshed
constexpr qint64 NEWEST = 0;

QPointer<PrivateChatPanel> sOpenPanel;

template <class Request>
void Ask(QString Request::* key, const QString& uid)
{
    Request request;
    request.*key = uid;
    BaseUtilityController::SendWebSocketData(request);
}
}

// ---- It opens and closes

void PrivateChatPanel::Open(const ChatSession& session)
{
    IndicatorLayout::HideIndicator();
    if (sOpenPanel)
        sOpenPanel->HideImmediately();
    sOpenPanel = Create()->SetCancelable(true);
    sOpenPanel->SetData(session);
    sOpenPanel->Show(0.5);
}

void PrivateChatPanel::OnMessagesArrived(const std::shared_ptr<ChatSessionMessagesResponse>&, const ChatSession& session)
{
    if (MessagesPageController::EndOpening(session.pid)) {
        Open(session);
    } else if (sOpenPanel && sOpenPanel->mChatSession.pid == session.pid) {     // the chat is still open
        sOpenPanel->AddItems();
        sOpenPanel->EndPaging();
    }
}

void PrivateChatPanel::Hide(bool willItBeDestroyed)
{
    if (std::exchange(mIsClosing, true))
        return;
    if (sOpenPanel == this)
        sOpenPanel = nullptr;
    AnalyticsManager::Instance()->PanelOpen("private_chat_panel_close");
    mChatInput->SetFocus(false);
    Panel::Hide(willItBeDestroyed);
}

void PrivateChatPanel::HideImmediately(bool willItBeDestroyed)
{
    mIsClosing = true;
    Panel::HideImmediately(willItBeDestroyed);
}

void PrivateChatPanel::SetListeners()
{
    Panel::SetListeners();
    mChatInput->OnSend([this](const QString& text) { Send(MessageType::TEXT, text); });
    mChatInput->OnEmojiClicked([this](int number) { Send(MessageType::EMOTE, "", number); });
    btnOpenFriendProfile.OnClick([this] { OnChatItemClicked(mChatSession.pid); });
    WhenClicked(btnOpenOptions, [this] { OpenOptions(); });
    btnBlockedChat.OnClick([this] { AlertPopup::ShowMessage(txtBlockedChat.Text()); });
    WhenClicked(btnAcceptRequest, [this] { Ask(&AcceptChatSessionRequest::pid, mChatSession.pid); });
    WhenClicked(btnRejectRequest, [this] { Ask(&DeleteChatSessionRequest::pid, mChatSession.pid); });
    const ScrollView area = mChatListAdapter.List()->Area();
    area.OnScrolled([this] { AskForOlderMessages(); });
    // The keyboard and the emotes leave the list less room: the newest message stays in sight.
    connect(area.Item(), &QQuickItem::heightChanged, this, [this] { mChatListAdapter.MoveToBottom(); });
}

// ---- What it shows

void PrivateChatPanel::SetData(const ChatSession& session)
{
    mChatSession = session;
    mChatListAdapter.AddListener(this);
    txtFriendName.SetText(session.profile.nickname);
    avatarView->SetData(session.profile);
    AddItems();
    Tween::Repeat(this, TIMES_MOVE_ON, [this] { mChatListAdapter.UpdateItems(mChatListAdapter.GetItems()); });
    if (session.statusType == ChatSessionStatusType::BLOCKED)
        ShowBlocked();
}

void PrivateChatPanel::RefreshSession()
{
    if (const ChatSession* session = AppFriends::Instance()->GetChatSession(mChatSession.pid))
        mChatSession = *session;
    onlineDot.SetActive(mChatSession.profile.status == UserStatusType::ONLINE);
    requestContainer.SetActive(mChatSession.statusType == ChatSessionStatusType::NEW_SESSION);
}

// Adds the messages in memory that aren't shown yet: older ones above, newer ones below.
void PrivateChatPanel::AddItems()
{
    RefreshSession();
    const QList<PrivateMessage>* messages = AppFriends::Instance()->GetPrivateChatMessages(mChatSession.pid);
    if (!messages) {
        if (!mChatIndicatorLayout->IsPageAwaited())
            AskForMessages(NEWEST);
        return;
    }
    const QList<ChatData> shown = mChatListAdapter.GetItems();
    const auto seam = std::find_if(messages->cbegin(), messages->cend(), [&shown](const PrivateMessage& message) { return !shown.isEmpty() && message.id == shown.first().id; });
    const bool isContinued = seam != messages->cend();
    const qsizetype older = isContinued ? seam - messages->cbegin() : 0;

    QList<ChatData> lines;
    for (const PrivateMessage& message : *messages)
        lines.append(GetLine(message));
    const QList<ChatData> newer = lines.sliced(isContinued ? older + shown.size() : 0);
    for (const ChatData& line : newer)
        mChatInput->OnShown(line);

    if (older > 0)
        mChatListAdapter.InsertRange(0, lines.first(older));
    if (isContinued) {
        for (const ChatData& line : newer)
            mChatListAdapter.AddItem(line);
    } else {
        mChatListAdapter.SetData(lines);
        mChatListAdapter.MoveToBottom();
    }
    if (!mChatSession.IsLastMessageRead())
        Ask(&SetLastReadMessageIdRequest::pid, mChatSession.pid);
}

ChatData PrivateChatPanel::GetLine(const PrivateMessage& message) const
{
    ChatData line = message.GetChatData();
    line.isPrivate = true;
    if (message.type != MessageType::TEXT)
        line.emojiSprite = AppContent::Instance()->GetEmoteSprite(message.emote_pack, message.quick_id);
    line.player.uid = message.from_id;
    line.player.customization = message.FromMe() ? AppPlayer::Instance()->GetMyUser().customization : mChatSession.profile.customization;
    return line;
}

void PrivateChatPanel::OnEventReceive(int e, const QVariantList& datas)
{
    Panel::OnEventReceive(e, datas);
    const auto isHis = [this](const QString& uid) { return uid == mChatSession.pid; };
    AppEvents::PRIVATE_CHAT_MESSAGE_SENT_EVENT.On(e, datas, [&](const PrivateMessage& message, bool) {
        if (isHis(message.to_id))
            AddItems();
    });
    AppEvents::PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT.On(e, datas, [&](const PrivateMessage& message, bool, const ChatSession&) {
        if (!isHis(message.from_id))
            return;
        AddItems();
        Unlock();
    });
    AppEvents::CHAT_SESSION_ACCEPTED_EVENT.On(e, datas, [&](const QString& uid) {
        if (!isHis(uid))
            return;
        mChatSession.statusType = ChatSessionStatusType::EXISTING_SESSION;
        RefreshSession();
        Unlock();
    });
    AppEvents::CHAT_SESSION_DELETED_EVENT.On(e, datas, [&](const QString& uid) {
        if (isHis(uid))
            Hide();
    });
    AppEvents::FRIENDS_STATUS_CHANGED_EVENT.On(e, datas, [this](const Friend&, UserStatusType) { RefreshSession(); });
    AppEvents::USER_BLOCKED_EVENT.On(e, datas, [&](const QString& uid) {
        if (isHis(uid) && mOptionPopup)
            mOptionPopup->SetIsBlocked(true);
    });
    AppEvents::USER_UNBLOCKED_EVENT.On(e, datas, [&](const QString& uid) {
        if (!isHis(uid))
            return;
        if (mOptionPopup)
            mOptionPopup->SetIsBlocked(false);
        Unlock();
    });
}

// ---- Older messages, and those that came while there was no connection

void PrivateChatPanel::AskForOlderMessages()
{
    if (mChatIndicatorLayout->IsPageAwaited() || !mChatListAdapter.IsNearTop())
        return;
    const ChatData& oldest = mChatListAdapter.GetItems().first();
    if (oldest.id != mChatSession.first_msg_id)
        AskForMessages(AppFriends::Instance()->GetPrivateChatMessages(mChatSession.pid) ? oldest.createdTime : NEWEST);
}

void PrivateChatPanel::AskForMessages(qint64 before)
{
    ReadChatMessagesRequest request;
    request.pid = mChatSession.pid;
    request.before_msg_at = before;
    SendWebSocketData(request);
    mChatIndicatorLayout->Show();
}

void PrivateChatPanel::EndPaging()
{
    mChatIndicatorLayout->Hide();
    mChatInput->OnChatRead();
}

void PrivateChatPanel::OnWebSocketDisconnect()
{
    mChatIndicatorLayout->Hide();
}

void PrivateChatPanel::OnWebSocketDataReceive(WebSocketDataType dataType, const std::shared_ptr<BaseWebSocketData>& data)
{
    Panel::OnWebSocketDataReceive(dataType, data);
    if (dataType == WebSocketDataType::LOGIN_INFO_RESPONSE) {
        mChatInput->OnReconnected();
        AskForMessages(NEWEST);
    }
}

// ---- Writing

void PrivateChatPanel::Send(MessageType type, const QString& text, int emote)
{
    SendPrivateChatMessageRequest request;
    request.to_id = mChatSession.pid;
    request.type = type;
    request.body = text;
    request.quick_id = emote;
    SendWebSocketData(request);
}

void PrivateChatPanel::OnWebSocketErrorDataReceived(const std::shared_ptr<BaseWebSocketData>& data, WebSocketDataType dataType, const QString& error)
{
    Panel::OnWebSocketErrorDataReceived(data, dataType, error);
    if (dataType == WebSocketDataType::READ_CHAT_MESSAGES_REQUEST)
        EndPaging();
    else if (dataType == WebSocketDataType::PRIVATE_CHAT_MESSAGE_SENT_RESPONSE)
        OnRefused(error);
}

void PrivateChatPanel::OnRefused(const QString& error)
{
    if (!mChatInput->GiveBack())    // written in another chat, or refused before with the same reason
        return;
    if (error == "waiting_opponent_response")
        Lock(GetString(Strings::WAITING_FOR_OPPONENT_RESPONSE));
    else if (error == "not_friend")
        Lock(GetString(Strings::PRIVATE_CHAT_PANEL_NOT_FRIEND));
    else if (error == "blocked")
        ShowBlocked();
    else
        return;
    AlertPopup::ShowMessage(txtBlockedChat.Text());
}

void PrivateChatPanel::Lock(const QString& reason)
{
    mChatInput->SetInteractable(false);
    txtBlockedChat.SetText(reason);
    btnBlockedChat.SetActive(true);
}

void PrivateChatPanel::Unlock()
{
    mChatInput->SetInteractable(true);
    btnBlockedChat.SetActive(false);
    txtBlocked.Parent().SetActive(false);
    imgHeaderBack.SetColor(Constants::BASE_BLUE_COLOR);
}

void PrivateChatPanel::ShowBlocked()
{
    const QString text = GetString(Strings::PRIVATE_CHAT_PANEL_BLOCKED, mChatSession.profile.nickname);
    Lock(text);
    txtBlocked.SetText(text);
    txtBlocked.Parent().SetActive(true);
    imgHeaderBack.SetColor(Constants::BASE_RED_COLOR);
}

// ---- The other player

void PrivateChatPanel::OnChatItemClicked(const QString& uid)
{
    if (uid == AppPlayer::Instance()->GetMyUser().uid || Tween::IsTweening(mProfileTimer))
        return;
    mProfileTimer = Tween::Delay(this, PROFILE_PAUSE, [] {});
    PlayerProfile::Ask(uid);
}

void PrivateChatPanel::OpenOptions()
{
    mOptionPopup = PrivateChatOptionsPopup::Create(View(this))
        ->AddListener(this)
        ->SetIsBlocked(AppPlayer::Instance()->GetMyUser().blockeds.contains(mChatSession.pid))
        ->SetCancelable<PrivateChatOptionsPopup>(true);
    mOptionPopup->Show();
}

void PrivateChatPanel::OnDeleteChatButtonClicked()
{
    Ask(&DeleteChatSessionRequest::pid, mChatSession.pid);
}

void PrivateChatPanel::OnBlockButtonClicked()
{
    if (AppPlayer::Instance()->GetMyUser().blockeds.contains(mChatSession.pid))
        Ask(&UnBlockUserRequest::uid, mChatSession.pid);
    else
        Ask(&BlockUserRequest::uid, mChatSession.pid);
}

void PrivateChatPanel::OnReportButtonClicked()
{
    ReportUserPopup::Create(GetSafeArea())->SetCancelable(true)->SetData(mChatSession.pid)->Show();
}

QML_CLASS(PrivateChatPanel)
#include "moc_PrivateChatPanel.cpp"
