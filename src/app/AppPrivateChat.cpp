#include "app/AppFriends.h"
#include "app/AppEvents.h"
#include "engine/Clock.h"
#include "protocol/PrivateChatMessages.h"

ChatSession* AppFriends::FindChatSession(const QString& pid)
{
    const auto found = std::find_if(mChatSessions.begin(), mChatSessions.end(), [&pid](const ChatSession& session) { return session.pid == pid || session.profile.uid == pid; });
    return found == mChatSessions.end() ? nullptr : &*found;
}

void AppFriends::SetChatSessions(const QList<ChatSession>& sessions)
{
    mChatSessions = sessions;
    mLastChatSessionUpdate = qint64(Clock::GetEpochTimeSec());
    AppEvents::CHAT_SESSION_UPDATE_EVENT.Send();
}

const QList<PrivateMessage>* AppFriends::GetPrivateChatMessages(const QString& uid) const
{
    const auto found = mPrivateChatMessagesMap.constFind(uid);
    return found == mPrivateChatMessagesMap.cend() ? nullptr : &*found;
}

// A page of older messages, which arrives newest first.
void AppFriends::OnSessionMessages(const std::shared_ptr<ChatSessionMessagesResponse>& reply)
{
    std::reverse(reply->msgs.begin(), reply->msgs.end());
    const QString pid = reply->profile.uid;
    ChatSession unknown;
    ChatSession* session = FindChatSession(pid);
    if (!session) {
        session = &unknown;
        session->pid = pid;
        session->profile.uid = pid;
        session->profile.customization = reply->profile.customization;
        session->profile.nickname = reply->profile.nickname;
    }
    session->profile.status = reply->profile.status;
    session->statusType = reply->status;
    if (!reply->msgs.isEmpty())
        mPrivateChatMessagesMap[pid] = reply->msgs + mPrivateChatMessagesMap.value(pid);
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
        if (isMine)
            added.last_read_msg_id = message.id;
        mChatSessions.append(added);
        session = &mChatSessions.last();
    }
    session->last_msg = message;
    session->last_msg_timestamp = message.created_at;
    if (wasThere)
        session->statusType = ChatSessionStatusType::EXISTING_SESSION;

    // A known conversation whose messages were never loaded gets them whole when it is opened.
    if (mPrivateChatMessagesMap.contains(pid) || !wasThere || isMine)
        mPrivateChatMessagesMap[pid].append(message);

    if (isMine)
        AppEvents::PRIVATE_CHAT_MESSAGE_SENT_EVENT.Send(message, wasThere);
    else
        AppEvents::PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT.Send(message, wasThere, ChatSession(*session));
}

void AppFriends::OnLastReadMessageSet(const SetLastReadMessageIdReponse& reply)
{
    const QList<PrivateMessage> messages = mPrivateChatMessagesMap.value(reply.pid);
    if (ChatSession* session = FindChatSession(reply.pid); session && !messages.isEmpty())
        session->last_read_msg_id = messages.last().id;
    SetChatSessions(mChatSessions);
}

void AppFriends::OnChatSessionDeleted(const ChatSessionDeletedResponse& reply)
{
    const ChatSession* session = FindChatSession(reply.pid);
    if (!session)
        return;
    mChatSessions.removeAt(session - mChatSessions.constData());
    mPrivateChatMessagesMap.remove(reply.pid);
    AppEvents::CHAT_SESSION_DELETED_EVENT.Send(reply.pid);
}

void AppFriends::OnChatSessionAccepted(const ChatSessionAcceptedResponse& reply)
{
    if (ChatSession* session = FindChatSession(reply.pid)) {
        session->statusType = ChatSessionStatusType::EXISTING_SESSION;
        AppEvents::CHAT_SESSION_ACCEPTED_EVENT.Send(reply.pid);
    }
}
