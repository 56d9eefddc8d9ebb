/*
 * Lists the wire fields of the private chat requests and responses. Most go by their members'
 * names, but a received message is flat: keys such as from_id and body sit beside profile and are
 * bound to members of the nested message.
 */
#include "protocol/PrivateChatMessages.h"

FIELDS(GetChatSessionsRequest, before_timestamp)
FIELDS(ChatSessionsResponse, sessions)
FIELDS(SendPrivateChatMessageRequest, to_id, type, quick_id, body)
FIELDS(PrivateChatMessageReceivedResponse, Key("id", message.id), Key("from_id", message.from_id), Key("to_id", message.to_id),
    Key("type", message.type), Key("quick_id", message.quick_id), Key("body", message.body), Key("created_at", message.created_at),
    profile, Key("emote_pack", message.emote_pack))
FIELDS(ReadChatMessagesRequest, pid, before_msg_at)
FIELDS(ChatSessionMessagesResponse, msgs, profile, status)
FIELDS(SetLastReadMessageIdRequest, pid)
FIELDS(SetLastReadMessageIdReponse, pid, status)
FIELDS(AcceptChatSessionRequest, pid)
FIELDS(ChatSessionAcceptedResponse, pid, status)
FIELDS(ChatRequestAcceptedResponse, uid)
FIELDS(DeleteChatSessionRequest, pid)
FIELDS(ChatSessionDeletedResponse, pid, status)
