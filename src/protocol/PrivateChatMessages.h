#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/PrivateChat.h"
#include "protocol/SharedEnums.h"

// Messages of the private chats. `pid` is the other player.

struct GetChatSessionsRequest : WebSocketData<GetChatSessionsRequest>
{
    qint64 before_timestamp = 0;                        // server time at which the sessions were last stored; 0: never
    static const RecordFields& Fields();
};

struct ChatSessionsResponse : WebSocketData<ChatSessionsResponse>
{
    QList<ChatSession> sessions;
    static const RecordFields& Fields();
};

struct SendPrivateChatMessageRequest : WebSocketData<SendPrivateChatMessageRequest>
{
    QString to_id;
    WireEnum<MessageType> type;
    int quick_id = 0;                                   // an emote's place in its pack, from 1
    QString body;
    static const RecordFields& Fields();
};

// A message from another player, or the server's copy of the player's own message. `profile` is the other player's.
struct PrivateChatMessageReceivedResponse : WebSocketData<PrivateChatMessageReceivedResponse>
{
    PrivateMessage message;
    Friend profile;
    const PrivateMessage& GetPrivateMessage() const { return message; }
    ChatData GetChatData() const { return message.GetChatData(); }
    void Check() { message.type = MessageType(message.type); }
    static const RecordFields& Fields();
};

// A page of a conversation.
struct ReadChatMessagesRequest : WebSocketData<ReadChatMessagesRequest>
{
    QString pid;
    qint64 before_msg_at = 0;                           // time of the oldest message shown; 0: the newest page
    static const RecordFields& Fields();
};

struct ChatSessionMessagesResponse : WebSocketData<ChatSessionMessagesResponse>
{
    QList<PrivateMessage> msgs;                         // newest first
    Friend profile;
    WireEnum<ChatSessionStatusType> status;
    static const RecordFields& Fields();
};

// Tells the server that the player has read everything up to the newest message.
struct SetLastReadMessageIdRequest : WebSocketData<SetLastReadMessageIdRequest>
{
    QString pid;
    static const RecordFields& Fields();
};

struct SetLastReadMessageIdReponse : WebSocketData<SetLastReadMessageIdReponse>
{
    QString pid;
    WireEnum<SocketDataStatus> status;
    static const RecordFields& Fields();
};

struct AcceptChatSessionRequest : WebSocketData<AcceptChatSessionRequest>
{
    QString pid;
    static const RecordFields& Fields();
};

struct ChatSessionAcceptedResponse : WebSocketData<ChatSessionAcceptedResponse>
{
    QString pid;
    WireEnum<SocketDataStatus> status;
    static const RecordFields& Fields();
};

// The other player accepted a conversation that the signed-in player had begun.
struct ChatRequestAcceptedResponse : WebSocketData<ChatRequestAcceptedResponse>
{
    QString uid;
    static const RecordFields& Fields();
};

// Also rejects a new conversation.
struct DeleteChatSessionRequest : WebSocketData<DeleteChatSessionRequest>
{
    QString pid;
    static const RecordFields& Fields();
};

struct ChatSessionDeletedResponse : WebSocketData<ChatSessionDeletedResponse>
{
    QString pid;
    WireEnum<SocketDataStatus> status;
    static const RecordFields& Fields();
};
