#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/VersusSessionData.h"

// Messages about the chats of one-to-one matches, and the sessions to which the chats belong.

struct VersusSendChatMessageRequest : WebSocketData<VersusSendChatMessageRequest>
{
    int vs_match_id = 0;
    WireEnum<MessageType> type;
    MessageData data;
    static const RecordFields& Fields();
};

// The server's copy of the player's own message.
struct VersusMyChatMessageSentResponse : WebSocketData<VersusMyChatMessageSentResponse>
{
    int vs_match_id = 0;
    QString from_id;
    WireEnum<MessageType> type;
    int emote_pack = 0;
    MessageData data;
    qint64 created_at = 0;
    VersusChatData GetChatData() const;                 // without session and time
    static const RecordFields& Fields();
};

struct VersusChatMessageReceivedResponse : WebSocketData<VersusChatMessageReceivedResponse>
{
    int match_id = 0;
    QString from_id;
    WireEnum<MessageType> type;
    int emote_pack = 0;
    MessageData data;
    int session_id = 0;
    qint64 created_at = 0;
    VersusChatData GetChatData() const;
    static const RecordFields& Fields();
};

// A page of a session's chat.
struct VersusGetMessagesRequest : WebSocketData<VersusGetMessagesRequest>
{
    int sid = 0;
    qint64 before_msg_at = 0;                           // time of the oldest message shown; 0: the newest page
    static const RecordFields& Fields();
};

struct VersusGetMessagesResponse : WebSocketData<VersusGetMessagesResponse>
{
    QList<VersusChatData> msgs;
    int session_id = 0;
    QList<ChatData> GetChatDatas(const std::optional<Player>& oppPlayer) const { return VersusChatData::ToChatDatas(msgs, oppPlayer, false); }
    int GetMatchId() const { return msgs.isEmpty() ? 0 : msgs.last().vs_match_id; }
    static const RecordFields& Fields();
};

// Turns the player's mute of a match's chat on or off.
struct VersusSwitchMuteChatRequest : WebSocketData<VersusSwitchMuteChatRequest>
{
    int id = 0;                                         // the match
    static const RecordFields& Fields();
};

// ---- Sessions

struct VersusGetSessionsRequest : WebSocketData<VersusGetSessionsRequest>
{
    QString value;
    static const RecordFields& Fields();
};

struct VersusGetSessionsResponse : WebSocketData<VersusGetSessionsResponse>
{
    QList<VersusSessionData> sessions;
    static const RecordFields& Fields();
};

struct GetVsSessionRequest : WebSocketData<GetVsSessionRequest>
{
    int id = 0;
    static const RecordFields& Fields();
};

struct GetVsSessionResponse : WebSocketData<GetVsSessionResponse>
{
    VersusSessionData session;
    static const RecordFields& Fields();
};
