/*
 * Holds the field lists of questions, rounds and answers, the lookups of the player's own side,
 * and the checks that bring received values into range. The lookups go through the match that
 * ClientState has open, so their results depend on that shared state and not just on the object
 * asked. The Check() methods change their object in place and should run before sides are used as
 * list indexes or scores are summed.
 */
#include "protocol/VersusQuestion.h"
#include "protocol/ClientState.h"
#include "protocol/User.h"
#include "protocol/VersusMatchData.h"

FIELDS(VersusPlayer, userId, answer, obstacles, score, side, extra_life, answer_type, shown_at)
FIELDS(VersusQuestion, id, difficulty, img_url, options, text, type, answer, category, player_answer, answer_type, players)
FIELDS(VersusRound, questions, winner, round, jokers)
FIELDS(VersusBoardPlayer, round_scores, total_score, result, side)
FIELDS(VersusAnswer, correct, score, answer, correct_answer, op_answer, extra_life)
FIELDS(VersusRoundUsedBoosterData, q_index, ids)

namespace {
VersusPlayerSide MySide()
{
    const auto match = ClientState::Current().GetVersusMatchData();
    return match ? match->GetMyPlayerSide() : VersusPlayerSide::NONE;
}
}

// A number that is no known side, such as 7, becomes NONE.
VersusPlayerSide CheckSide(VersusPlayerSide side)
{
    return side == VersusPlayerSide::PLAYER_1 || side == VersusPlayerSide::PLAYER_2 ? side : VersusPlayerSide::NONE;
}

// Compares uids, so unlike the side lookups it needs no open match.
bool VersusPlayer::IsMyPlayer() const
{
    return userId == ClientState::Current().GetMyUser().uid;
}

void VersusPlayer::Check()
{
    answer = CheckOption(answer);
    score = CheckScore(score);
    side = CheckSide(side);
    // Unknown ids are taken out and later ones move up: if the first of two is unknown,
    // GetBooster1() returns the second.
    obstacles.removeIf([](int id) { return BoosterType::GetById(id) == BoosterType::NONE; });
}

// Null without an open match, so callers have to test the result. The cast lets them change the
// entry, which MyEntry() returns as const.
VersusPlayer* VersusQuestion::GetMyPlayer()
{
    const auto match = ClientState::Current().GetVersusMatchData();
    return match ? const_cast<VersusPlayer*>(match->MyEntry(*this)) : nullptr;
}

VersusPlayer* VersusQuestion::GetOppPlayer()
{
    const auto match = ClientState::Current().GetVersusMatchData();
    return match ? const_cast<VersusPlayer*>(match->OppEntry(*this)) : nullptr;
}

bool VersusQuestion::IsMyExtraLifeUsedQuestion()
{
    const VersusPlayer* player = GetMyPlayer();
    return player && player->extra_life;
}

bool VersusQuestion::IsOppExtraLifeUsedQuestion()
{
    const VersusPlayer* player = GetOppPlayer();
    return player && player->extra_life;
}

void VersusQuestion::Check()
{
    // A short list is filled up with empty strings and a long one is cut, so there are always
    // OPTION_COUNT entries to index.
    options.resize(OPTION_COUNT);
    answer = CheckOption(answer);
}

bool VersusRound::IsMyPlayerWinner() const
{
    return winner == MySide();
}

int VersusRound::MyAvailableJokerCount() const
{
    // value() gives 0 for a missing entry; NONE is index 2, past the two sides.
    return jokers.value(int(MySide()));
}

void VersusRound::SetMyAvailableJokerCount(int count)
{
    // The list may have arrived too short for indexing. With [3], PLAYER_2 and a count of 1, it
    // grows to [3, 0] and ends as [3, 1]. Without a side nothing is set.
    jokers.resize(2);
    if (MySide() != VersusPlayerSide::NONE)
        jokers[int(MySide())] = count;
}

void VersusRound::Check()
{
    winner = CheckSide(winner);
}

void VersusBoardPlayer::Check()
{
    side = CheckSide(side);
    for (int& score : round_scores)
        score = CheckScore(score);
}

void VersusAnswer::Check()
{
    score = CheckScore(score);
    answer = CheckOption(answer);
    correct_answer = CheckOption(correct_answer);
    op_answer = CheckOption(op_answer);
}
