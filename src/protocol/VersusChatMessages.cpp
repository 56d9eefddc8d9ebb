/*
 * Sets up the field tables of the chat and session messages and converts the two kinds of incoming
 * chat message into VersusChatData. Both conversions give the common form that the rest of the
 * chat code works with; members that a message does not carry keep their defaults.
 */
#include "protocol/VersusChatMessages.h"

FIELDS(VersusSendChatMessageRequest, vs_match_id, type, data)
FIELDS(VersusMyChatMessageSentResponse, vs_match_id, from_id, type, emote_pack, data, created_at)
FIELDS(VersusChatMessageReceivedResponse, match_id, from_id, type, emote_pack, data, session_id, created_at)
FIELDS(VersusGetMessagesRequest, sid, before_msg_at)
FIELDS(VersusGetMessagesResponse, msgs, session_id)
FIELDS(VersusSwitchMuteChatRequest, id)
FIELDS(VersusGetSessionsRequest, value)
FIELDS(VersusGetSessionsResponse, sessions)
FIELDS(GetVsSessionRequest, id)
FIELDS(GetVsSessionResponse, session)

VersusChatData VersusMyChatMessageSentResponse::GetChatData() const
{
    // The id and to_id stay empty as well.
    VersusChatData message;
    message.vs_match_id = vs_match_id;
    message.from_id = from_id;
    message.type = MessageType(type);
    message.emote_pack = emote_pack;
    message.data = data;
    return message;
}

VersusChatData VersusChatMessageReceivedResponse::GetChatData() const
{
    VersusChatData message;
    // This message calls the match match_id, while the player's own copy says vs_match_id.
    message.vs_match_id = match_id;
    message.from_id = from_id;
    message.type = MessageType(type);
    message.emote_pack = emote_pack;
    message.data = data;
    message.session_id = session_id;
    message.created_at = created_at;
    return message;
}
