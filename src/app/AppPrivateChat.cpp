#include "app/App.h"
#include "engine/Clock.h"
#include "protocol/PrivateChatMessages.h"

ChatSession* App::FindChatSession(const QString& pid)
{
    const auto found = std::find_if(mChatSessions.begin(), mChatSessions.end(), [&pid](const ChatSession& session) { return session.pid == pid || session.profile.uid == pid; });
    return found == mChatSessions.end() ? nullptr : &*found;
}

void App::SetChatSessions(const QList<ChatSession>& sessions)
{
    mChatSessions = sessions;
    mLastChatSessionUpdate = qint64(Clock::GetEpochTimeSec());
    SendEvent(CHAT_SESSION_UPDATE_EVENT);
}

const QList<PrivateMessage>* App::GetPrivateChatMessages(const QString& uid) const
{
    const auto found = mPrivateChatMessagesMap.constFind(uid);
    return found == mPrivateChatMessagesMap.cend() ? nullptr : &*found;
}

// A page of older messages, which arrives newest first.
void App::OnSessionMessages(const std::shared_ptr<ChatSessionMessagesResponse>& reply)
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
    SendEvent(CHAT_SESSION_MESSAGES_RESPONSE_EVENT, reply, ChatSession(*session));
}

// One message, from the other player or the server's echo of the player's own.
void App::OnChatMessage(const PrivateChatMessageReceivedResponse& reply, bool isMine)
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
        SendEvent(PRIVATE_CHAT_MESSAGE_SENT_EVENT, message, wasThere);
    else
        SendEvent(PRIVATE_CHAT_MESSAGE_RECEIVED_EVENT, message, wasThere, ChatSession(*session));
}

void App::OnLastReadMessageSet(const SetLastReadMessageIdReponse& reply)
{
    const QList<PrivateMessage> messages = mPrivateChatMessagesMap.value(reply.pid);
    if (ChatSession* session = FindChatSession(reply.pid); session && !messages.isEmpty())
        session->last_read_msg_id = messages.last().id;
    SetChatSessions(mChatSessions);
}

void App::OnChatSessionDeleted(const ChatSessionDeletedResponse& reply)
{
    const ChatSession* session = FindChatSession(reply.pid);
    if (!session)
        return;
    mChatSessions.removeAt(session - mChatSessions.constData());
    mPrivateChatMessagesMap.remove(reply.pid);
    SendEvent(CHAT_SESSION_DELETED_EVENT, reply.pid);
}

void App::OnChatSessionAccepted(const ChatSessionAcceptedResponse& reply)
{
    if (ChatSession* session = FindChatSession(reply.pid)) {
        session->statusType = ChatSessionStatusType::EXISTING_SESSION;
        SendEvent(CHAT_SESSION_ACCEPTED_EVENT, reply.pid);
    }
}
