#pragma once
#include "engine/Sprite.h"
#include "protocol/Player.h"

// The kinds of messages of all chats.
enum class MessageType { TEXT, EMOTE, QUICK_MESSAGE, REACTION, MATCH_RESULT, ATTACK, RESIGN, EXPIRE };
WIRE_STRINGS(MessageType,
    {TEXT, "text"},
    {EMOTE, "emote"},
    {QUICK_MESSAGE, "quick_msg"},
    {REACTION, "reaction"},
    {MATCH_RESULT, "vs_match"},
    {ATTACK, "vs_attack"},
    {RESIGN, "vs_resign"},
    {EXPIRE, "vs_expire"})

// What the server writes into a chat when a match is over.
constexpr bool IsResult(MessageType type)
{
    return type == MessageType::MATCH_RESULT || type == MessageType::RESIGN || type == MessageType::EXPIRE;
}

// What every chat message of a match or a lobby carries.
struct ChatMessageKeys
{
    WireEnum<MessageType> type;
    QString text;
    int msg_id = 0;                             // emote number from 1 within the sender's pack, reaction id, or id of a quick text
    void Check();
};

// One line of a chat, as the row shows it. Every chat turns its own messages into these.
struct ChatData
{
    QString uid;                                // the sender
    WireEnum<MessageType> type;
    QString text;                               // as it was sent
    int msg_id = 0;                             // emote number from 1 within `emote_pack`, or reaction id
    int emote_pack = 0;
    QString id;
    Player player;                              // the sender
    QString message;                            // what the row shows
    Sprite emojiSprite;                         // picture of an emote or a reaction
    qint64 createdTime = 0;
    bool isSticker = false;                     // the picture is a reaction
    bool isPrivate = false;                     // the row shows the message's age in place of the sender's name
    QList<int> scores;                          // match results: the player's own first
    QList<int> h2h;                             // matches won against each other: the player's own first
    int myVersusPlayerIndex = 0;
    int attackCount = 0;
    bool IsMe() const;

    // Takes over a message from a match or a lobby. Returns false if there is nothing to show, as for an emote that the sender's pack
    // doesn't have.
    bool SetMessage(const Player& sender, const ChatMessageKeys& said);
};
