#pragma once
#include "protocol/ChatData.h"

// NEW_SESSION: the other player began, and the signed-in player has not accepted yet.
enum class ChatSessionStatusType { EXISTING_SESSION, NEW_SESSION, BLOCKED };
WIRE_STRINGS(ChatSessionStatusType,
    {EXISTING_SESSION, "existing_session"},
    {NEW_SESSION, "new_session"},
    {BLOCKED, "blocked"})

struct PrivateMessage
{
    QString id{""};
    QString from_id{""};
    QString to_id{""};
    WireEnum<MessageType> type = MessageType::TEXT;
    int quick_id = 0;                                   // an emote's place in its pack, from 1
    QString body;
    qint64 created_at = 0;                              // server time
    int emote_pack = 0;

    bool FromMe() const;
    ChatData GetChatData() const;
    static const RecordFields& Fields();
};

// The conversation with one other player.
struct ChatSession
{
    QString uid;
    QString pid;                                        // the other player
    Friend profile;
    std::optional<PrivateMessage> last_msg;
    QString first_msg_id;                               // the oldest message there is
    QString last_read_msg_id;
    qint64 last_msg_timestamp = 0;
    ChatSessionStatusType statusType = ChatSessionStatusType::EXISTING_SESSION;     // set by the client

    bool IsLastMessageRead() const;                     // the signed-in player's own messages count as read
    static const RecordFields& Fields();
};
