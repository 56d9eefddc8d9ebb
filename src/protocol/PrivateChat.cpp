/*
 * Converts private messages into chat lines and decides from the sender and the last read id
 * whether a conversation has something unread.
 */
#include "protocol/PrivateChat.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"

FIELDS(PrivateMessage, id, from_id, to_id, type, quick_id, body, created_at, emote_pack)
FIELDS(ChatSession, uid, pid, profile, last_msg, first_msg_id, last_read_msg_id, last_msg_timestamp)

bool PrivateMessage::FromMe() const
{
    return from_id == ClientState::Current().GetMyUser().uid;
}

ChatData PrivateMessage::GetChatData() const
{
    ChatData line;
    line.uid = from_id;
    line.id = id;
    line.message = body;
    line.type = MessageType(type);
    line.msg_id = quick_id;
    line.createdTime = created_at;
    line.emote_pack = emote_pack;
    return line;
}

bool ChatSession::IsLastMessageRead() const
{
    // A conversation without messages counts as read, and this test must come first because the
    // others dereference last_msg.
    return !last_msg || last_msg->id == last_read_msg_id || last_msg->FromMe();
}
