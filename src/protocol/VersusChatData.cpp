/*
 * Turns the messages of a one-to-one chat into the lines that the chat shows. ToChatDatas()
 * filters the messages, finds the sender and lets FillLine() set the content by kind; for results,
 * that goes through the getters of MessageData, which put the signed-in player first. Those
 * getters index pairs without a size test, so MessageData::Check() has to run before them.
 */
#include "protocol/VersusChatData.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include "engine/Clock.h"
#include "protocol/Catalogues.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"
#include "protocol/VersusMatchData.h"

FIELDS(MessageData, body, emote_id, reaction_id, quick_msg_id, score, h2h, uids, count)
FIELDS(VersusChatData, id, vs_match_id, from_id, to_id, type, emote_pack, data, session_id, created_at)

namespace {
// The pair must have two elements.
QList<int> Swapped(const QList<int>& pair, bool isSwapped)
{
    return isSwapped ? QList<int>{pair[1], pair[0]} : pair;
}

// False when there is nothing to show.
bool FillLine(ChatData& line, const VersusChatData& message)
{
    const MessageData& data = message.data;
    switch (message.type) {
    case MessageType::TEXT:
        line.message = data.body;
        return true;
    case MessageType::EMOTE:
        line.message = data.body;
        line.emojiSprite = ClientState::Current().GetEmoteSprite(message.emote_pack, data.emote_id);
        // An emote without a sprite is left out, even if it has a body.
        return !line.emojiSprite.IsNull();
    case MessageType::REACTION:
        line.message = data.body;
        line.isSticker = true;
        line.emojiSprite = ClientState::Current().GetReactionSprite(data.reaction_id);
        return true;
    case MessageType::QUICK_MESSAGE:
        // The message carries just the phrase's id; an id that is not in the local list hides the
        // message.
        for (const QuickTextMessage& phrase : ClientState::Current().GetQuickMessageData().GetZindleQuickTextMessages()) {
            if (phrase.id == data.quick_msg_id) {
                line.message = phrase.title;
                return true;
            }
        }
        return false;
    case MessageType::ATTACK:
        line.attackCount = data.count;
        line.message = data.count < 1 ? LocalizationManager::GetString(Strings::VERSUS_LIST_ITEM_BOOSTER_NOT_USED)
                                      : LocalizationManager::GetString(Strings::VERSUS_LIST_ITEM_BOOSTER_USED, {QString::number(data.count)});
        return true;
    case MessageType::MATCH_RESULT:
    case MessageType::RESIGN:
    case MessageType::EXPIRE:
        line.scores = data.GetScores();
        line.h2h = data.GetHeadToHeadScores();
        return true;
    }
    return false;
}
}

QList<int> MessageData::GetScores() const
{
    // With uids {other, me}, a score of {3, 5} becomes {5, 3}. Without uids, the side in the
    // current match decides, and without a match the order stays.
    if (!score)
        return {};
    if (uids)
        return Swapped(*score, uids->first() != ClientState::Current().GetMyUser().uid);
    const auto match = ClientState::Current().GetVersusMatchData();
    return Swapped(*score, match && match->GetMyPlayerSide() == VersusPlayerSide::PLAYER_2);
}

QList<int> MessageData::GetHeadToHeadScores() const
{
    // Unlike GetScores(), this gives {0, 0} rather than an empty list when the pair is missing.
    return h2h ? Swapped(*h2h, !uids || uids->first() != ClientState::Current().GetMyUser().uid) : QList<int>{0, 0};
}

// A pair of the wrong length is dropped as a whole, since it cannot be told whose value is
// missing.
void MessageData::Check()
{
    const auto dropUnlessPair = [](auto& list) {
        if (list && list->size() != 2)
            list.reset();
    };
    emote_id = std::max(emote_id, 0);
    dropUnlessPair(score);
    dropUnlessPair(h2h);
    dropUnlessPair(uids);
}

QString VersusChatData::GetDate() const
{
    return LocalizationManager::GetLocalizationTimeString(qint64(Clock::FromServer(double(created_at))));
}

QList<ChatData> VersusChatData::ToChatDatas(const QList<VersusChatData>& messages, const std::optional<Player>& opponent, bool isMuted)
{
    const User& me = ClientState::Current().GetMyUser();
    QList<ChatData> lines;
    for (const VersusChatData& message : messages) {
        // Relies on the order in which MessageType declares its kinds: a kind placed before
        // MATCH_RESULT is hidden by muting.
        if (isMuted && message.type < MessageType::MATCH_RESULT)
            continue;
        ChatData line;
        line.type = MessageType(message.type);
        line.createdTime = message.created_at;
        // A sender who is neither of the two leaves the line's player at its default.
        if (message.from_id == me.uid)
            line.player = me.ToPlayer();
        else if (opponent && message.from_id == opponent->uid)
            line.player = *opponent;
        if (FillLine(line, message))
            lines.prepend(line);
    }
    return lines;
}
