#include "app/AppFriends.h"
#include "app/AppEvents.h"
#include "core/BaseUtilityController.h"
#include "core/Extension.h"
#include "engine/Clock.h"
#include "protocol/PrivateChatMessages.h"

namespace {
auto Find(const QList<PrivateMessage>& messages, const QString& id)
{
    return std::find_if(messages.cbegin(), messages.cend(), [&id](const PrivateMessage& message) { return message.id == id; });
}
}

// ---- The list of chats

const ChatSession* AppFriends::GetChatSession(const QString& uid) const
{
    return Extension::Find(mChatSessions, [&uid](const ChatSession& session) { return session.pid == uid || session.profile.uid == uid; });
}

int AppFriends::GetUnreadChatCount() const
{
    return int(std::count_if(mChatSessions.cbegin(), mChatSessions.cend(), [](const ChatSession& session) { return !session.IsLastMessageRead(); }));
}

void AppFriends::SetChatSessions(const QList<ChatSession>& sessions)
{
    mChatSessions = sessions;
    mLastChatSessionUpdate = Clock::GetServerTime();
    AppEvents::CHAT_SESSION_UPDATE_EVENT.Send();
}

void AppFriends::AskForChatSessions() const
{
    GetChatSessionsRequest request;
    if (!mChatSessions.isEmpty())
        request.before_timestamp = qint64(mLastChatSessionUpdate);
    BaseUtilityController::SendWebSocketData(request);
}

void AppFriends::OnChatSessions(const ChatSessionsResponse& reply)
{
    QList<ChatSession> sessions = reply.sessions;
    for (ChatSession& session : sessions)
        if (const ChatSession* held = GetChatSession(session.pid))
            session.statusType = held->statusType;
    SetChatSessions(sessions);
}

// Messages may have come while the connection was lost: each chat reads its newest ones again when it opens.
void AppFriends::ReconnectChats()
{
    const QStringList chats = mPrivateChatMessagesMap.keys();
    mInterruptedChats = QSet(chats.cbegin(), chats.cend());
    AskForChatSessions();
}

// ---- The messages

const QList<PrivateMessage>* AppFriends::GetPrivateChatMessages(const QString& uid) const
{
    const auto found = mPrivateChatMessagesMap.constFind(uid);
    return found == mPrivateChatMessagesMap.cend() || mInterruptedChats.contains(uid) ? nullptr : &*found;
}

// Adds a page of messages, which arrives newest first: the newest page, or one older than the messages in memory.
void AppFriends::OnSessionMessages(const std::shared_ptr<ChatSessionMessagesResponse>& reply)
{
    std::reverse(reply->msgs.begin(), reply->msgs.end());
    const QString pid = reply->profile.uid;
    ChatSession unknown;
    ChatSession* session = FindChatSession(pid);
    if (!session) {
        session = &unknown;
        session->pid = pid;
        session->profile = reply->profile;
    }
    session->profile.status = reply->profile.status;
    session->statusType = reply->status;

    QList<PrivateMessage>& held = mPrivateChatMessagesMap[pid];
    if (mInterruptedChats.remove(pid)) {
        // If the page doesn't reach back to the messages in memory, there may be more between: then only the page stays.
        const auto seam = reply->msgs.isEmpty() ? held.cend() : Find(held, reply->msgs.first().id);
        held.resize(seam == held.cend() ? 0 : seam - held.cbegin());
        held += reply->msgs;
    } else {
        QList<PrivateMessage> older = reply->msgs;
        older.removeIf([&held](const PrivateMessage& message) { return Find(held, message.id) != held.cend(); });
        held = older + held;
    }
    AppEvents::CHAT_SESSION_MESSAGES_RESPONSE_EVENT.Send(reply, ChatSession(*session));
}

// One message, from the other player or the server's echo of the player's own.
void AppFriends::OnChatMessage(const PrivateChatMessageReceivedResponse& reply, bool isMine)
{
    const PrivateMessage& message = reply.GetPrivateMessage();
    const QString pid = isMine ? message.to_id : message.from_id;
    ChatSession* session = FindChatSession(pid);
    const bool wasThere = session;
    if (!session) {
        ChatSession added;
        added.profile = reply.profile;
        added.pid = pid;
        added.first_msg_id = message.id;
        mChatSessions.append(added);
        session = &mChatSessions.last();
    }
    session->last_msg = message;
    session->last_msg_timestamp = message.created_at;
    if (isMine)
        session->last_read_msg_id = message.id;
    if (wasThere)
        session->statusType = ChatSessionStatusType::EXISTING_SESSION;

    // A chat that lacks its newest messages reads them when it opens.
    const auto held = mPrivateChatMessagesMap.find(pid);
    if (held != mPrivateChatMessagesMap.end() && !mInterruptedChats.contains(pid) && Find(*held, message.id) == held->cend())
        held->append(message);

    if (isMine)
        AppEvents::PRIVATE_CHAT_MESSAGE_SENT_EVENT.Send(message, wasThere);
    else
        AppEvents::PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT.Send(message, wasThere, ChatSession(*session));
}

void AppFriends::OnLastReadMessageSet(const SetLastReadMessageIdReponse& reply)
{
    if (ChatSession* session = FindChatSession(reply.pid); session && session->last_msg)
        session->last_read_msg_id = session->last_msg->id;
    SetChatSessions(mChatSessions);
}

// ---- The beginning and the end of a chat

void AppFriends::OnChatSessionDeleted(const ChatSessionDeletedResponse& reply)
{
    mChatSessions.removeIf([&reply](const ChatSession& session) { return session.pid == reply.pid; });
    mPrivateChatMessagesMap.remove(reply.pid);
    AppEvents::CHAT_SESSION_DELETED_EVENT.Send(reply.pid);
}

// Called when either of the two players has accepted the chat.
void AppFriends::OnChatSessionAccepted(const QString& uid)
{
    if (ChatSession* session = FindChatSession(uid))
        session->statusType = ChatSessionStatusType::EXISTING_SESSION;
    AppEvents::CHAT_SESSION_ACCEPTED_EVENT.Send(uid);
}
