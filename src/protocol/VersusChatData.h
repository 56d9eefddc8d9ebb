#pragma once
#include "protocol/ChatData.h"

// The body of a message; which members are set depends on its kind. Pairs are in the order of `uids`.
struct MessageData
{
    QString body;                                       // TEXT; also sent with EMOTE and REACTION
    int emote_id = 0;                                   // EMOTE: its place in the pack, from 1
    int reaction_id = 0;
    int quick_msg_id = 0;
    std::optional<QList<int>> score;                    // the two players' final scores
    std::optional<QList<int>> h2h;                      // matches that they won against each other
    std::optional<QStringList> uids;
    int count = 0;                                      // ATTACK: how many obstacles were thrown

    // The same pairs with the signed-in player first.
    QList<int> GetScores() const;                       // empty when the message has none
    QList<int> GetHeadToHeadScores() const;
    void Check();
    static const RecordFields& Fields();
};

// A message in the chat of a one-to-one match. The server writes some of them: results, attacks, resignations, expiries.
struct VersusChatData
{
    QString id;
    int vs_match_id = 0;
    QString from_id;
    QString to_id;
    WireEnum<MessageType> type;
    int emote_pack = 0;                                 // the sender's
    MessageData data;
    int session_id = 0;
    qint64 created_at = 0;                              // server time

    QString GetDate() const;                            // the time of day, for the player to read
    static const RecordFields& Fields();

    // The lines that a chat shows, in the opposite order. Messages that cannot be shown are left out; a muted chat keeps
    // only what the server wrote.
    static QList<ChatData> ToChatDatas(const QList<VersusChatData>& messages, const std::optional<Player>& opponent, bool isMuted);
};
