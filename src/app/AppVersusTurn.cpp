/*
 * Plays a running match forward from the server's replies: questions, answers, turns, rounds and
 * the end. Each reply may concern the open match in mVersusMatchData, its row in the list, or
 * both, and the two are updated separately because a match can go on while it isn't open. The
 * player's own points go through CountMyAnswer, while the other side's answers are written into
 * the round by RecordOpponentAnswer. Whose answer it was must be settled before the new turn is
 * stored. Rows are changed first and copied before the events are sent, and the end of a match
 * also updates the session that holds the score between the two players.
 */
#include "app/App.h"
#include "core/Extension.h"
#include "engine/Clock.h"
#include "protocol/User.h"

// A one-to-one match, move by move.

namespace {
qint64 Now()
{
    return qint64(Clock::GetServerTime());
}

// Adds the points to the daily chest, whatever screen is open by now.
void CountMyAnswer(const std::optional<VersusAnswer>& answer)
{
    if (!answer || answer->score <= 0)
        return;
    // Zero or missing points have returned above, so the user's record isn't touched for a wrong
    // answer.
    AppPlayer::Instance()->ChangeMyUser([&answer](User& me) { me.daily_chest.total_score += answer->score; });
    AppMatches::Instance()->AddToDeltaScore(answer->score);
}

void PassTurn(VersusListItemData& row, VersusPlayerSide turn)
{
    // The exchange stores the new value and returns the old one, so the profile is read only when
    // the turn passes from the player to the opponent, and not when it stays where it is.
    const bool wasMyTurn = std::exchange(row.is_my_turn, row.GetMyPlayerSide() == int(turn));
    if (wasMyTurn && !row.is_my_turn)
        App::Instance()->ReadProfileAgain();    // the answers of this turn count among the favorite categories
    // The limit is set in minutes and the time counts in seconds: 30 minutes add 1800. The
    // deadline starts anew even if the same side keeps the turn.
    row.exp_at = Now() + AppConfig::Instance()->GetParams().v1_turn_expires_after_min * 60;
}

void SetScores(VersusListItemData& row, const QList<int>& scores)
{
    // The scores are ordered by side, not by who is asking. With {3, 5}, a player on side 1 gets
    // my_score 5. The list needs an entry for both sides.
    row.my_score = scores[row.GetMyPlayerSide()];
    row.opponent_score = scores[row.GetOpponentPlayerSide()];
    row.updated_time = Now();
}
}

// ---- Questions

void AppVersus::HandleVersusGetNextQuestionResponse(const VersusGetNextQuestionResponse& reply)
{
    // Without a round there is nowhere to put the question, and last() below needs at least one.
    if (!mVersusMatchData || mVersusMatchData->rounds.isEmpty())
        return;
    if (VersusQuestion* extraLife = mVersusMatchData->GetMyOpenExtraLife()) {       // the extra question was asked for again, after an absence
        *extraLife = reply.question;
        // The assignment has replaced the whole question, so the mark must be set again. The
        // return keeps the extra question out of the round's own list.
        extraLife->mIsMyExtraLifeQuestion = true;
        return;
    }
    VersusRound* round = mVersusMatchData->GetCurrentRound();
    QList<VersusQuestion>& questions = (round ? *round : mVersusMatchData->rounds.last()).questions;
    // A question that comes twice replaces its first copy, which keeps the positions that
    // RecordOpponentAnswer uses as indexes.
    if (VersusQuestion* held = Extension::Find(questions, &VersusQuestion::id, reply.question.id))
        *held = reply.question;
    else
        questions.append(reply.question);
}

void AppVersus::HandleVersusUseExtraLifeResponse(const VersusUseExtraLifeResponse& reply)
{
    AppPlayer::Instance()->ChangeMyUser([this](User& me) {
        // The first use is free, so the old flag must be read before it is set below. Later uses
        // cost gems if that was the chosen payment: at a price of 10, 25 gems become 15, and 4
        // become 0.
        if (me.freeUsageData.extra_life_used && mExtraLifePayment == ExtraLifeUseType::GEM)
            me.gemCount = qMax(0, me.gemCount - AppConfig::Instance()->GetParams().v1_extra_life_cost_gem);
        me.freeUsageData.extra_life_used = true;
    });
    AppPlayer::Instance()->OnPriceBooked();
    // The extra question hangs on the player's own entry of the question that he answered last.
    // The payment above is booked even if the match is no longer open.
    const VersusQuestion* missed = mVersusMatchData ? mVersusMatchData->GetMyLastAnsweredQuestion() : nullptr;
    if (VersusPlayer* entry = missed ? const_cast<VersusPlayer*>(mVersusMatchData->MyEntry(*missed)) : nullptr) {
        entry->extra_life = std::make_shared<VersusQuestion>(reply.question);
        entry->extra_life->mIsMyExtraLifeQuestion = true;
    }
}

// Reads the match again when it lacks this question, and after each answer of player 2: a joker earns what the other side earns with
// the same question, and player 2 answers last.
void AppVersus::RecordOpponentAnswer(const VersusAnswer& answer, int questionIndex)
{
    VersusMatchData& match = *mVersusMatchData;
    if (!match.opponent)
        return;
    match.AddOppCurrentRoundScore(answer.score);
    VersusRound* round = match.GetCurrentRound();
    // The index is worked out by the callers from counts and can fall outside the questions held
    // here. Then only the round score is added, and the match is read again.
    const bool isHeld = round && questionIndex >= 0 && questionIndex < round->questions.size();
    if (!isHeld || match.GetOppPlayerSide() == VersusPlayerSide::PLAYER_2)
        SendGetVersusMatchRequest();
    if (!isHeld)
        return;
    VersusPlayer* entry = round->questions[questionIndex].GetOppPlayer();
    if (entry && answer.extra_life) {
        // The other side's extra question may never have been sent to this device. An empty one is
        // made to hold the answer, so that it doesn't overwrite the missed answer of the original
        // question.
        if (!entry->extra_life)
            entry->extra_life = std::make_shared<VersusQuestion>();
        // GetOppPlayer needs entries to search. The pair is the opponent's entry, with his id and
        // side, and one for this player without a chosen option.
        if (entry->extra_life->players.isEmpty()) {
            VersusPlayer own;
            own.userId = entry->userId;
            own.side = entry->side;
            VersusPlayer other;
            other.side = match.GetMyPlayerSide();
            other.answer = NO_OPTION;
            entry->extra_life->players = {own, other};
        }
        entry = entry->extra_life->GetOppPlayer();
    }
    if (!entry)
        return;
    entry->score = answer.score;
    entry->answer_type = Extension::GetDescription(answer.correct ? AnswerType::CORRECT : AnswerType::WRONG);
    entry->answer = answer.op_answer;
}

void AppVersus::HandleVersusAnswerNextQuestionResponse(const VersusAnswerNextQuestionResponse& reply)
{
    const auto match = mVersusMatchData;
    if (!match)
        return App::Instance()->ReadProfileAgain();     // the player left right after an answer: his record has its points
    // Asked before turn takes its new value below. An own answer only adds points here, while the
    // opponent's is written into the round.
    if (match->IsMyTurn())
        CountMyAnswer(reply.answer);
    else if (reply.answer)
        RecordOpponentAnswer(*reply.answer, match->GetOppCurrentQuestionCountByCurrentRound() - (reply.answer->extra_life ? 2 : 1));
    match->turn = reply.turn;
    match->vs_state = VersusRoundState::QUESTION;
    SetVersusMatchData(match);
}

void AppVersus::HandleVersusAnswerNextStateResponse(const VersusAnswerNextStateResponse& reply)
{
    const auto match = mVersusMatchData;
    // Needs the state from before this reply, which is overwritten further down. The balances are
    // taken over only when the attack leads on to a question.
    const bool isMyAttack = !match || (reply.turn == match->GetMyPlayerSide() && match->vs_state == VersusRoundState::ATTACK);      // without a match, the player may have left it after the attack
    if (isMyAttack && reply.state == VersusRoundState::QUESTION)
        AppPlayer::Instance()->SetBalances(reply.coin, reply.gem);      // the attack is paid
    if (!match)
        return App::Instance()->ReadProfileAgain();
    if (reply.turn == match->GetMyPlayerSide()) {
        CountMyAnswer(reply.answer);
    } else if (reply.answer && (reply.state == VersusRoundState::ATTACK || reply.state == VersusRoundState::EXTRA_LIFE)) {
        RecordOpponentAnswer(*reply.answer, match->GetOppCurrentQuestionCountByCurrentRound() - (reply.answer->extra_life ? 2 : 1));
    }
    match->turn = reply.turn;
    match->vs_state = reply.state;
    SetVersusMatchData(match);
}

void AppVersus::HandleAnswerQuestionExpiredResponse(const VersusAnswerQuestionExpiredResponse& reply)
{
    const auto match = mVersusMatchData;
    if (!match)
        return;
    if (!match->IsMyTurn()) {
        // If the opponent let the time run out, there may be no answer at all. A wrong one with 0
        // points and no option is recorded in its place, and a given one keeps its extra-life
        // mark, which decides the index.
        VersusAnswer missed = reply.answer.value_or(VersusAnswer());
        missed.correct = false;
        missed.score = 0;
        missed.op_answer = NO_OPTION;
        RecordOpponentAnswer(missed, match->GetOppCurrentQuestionCountByCurrentRound() - (missed.extra_life ? 2 : 1));
    }
    match->vs_state = reply.state;
    match->turn = reply.turn;
    SetVersusMatchData(match);
}

// ---- Turns and rounds

void AppVersus::HandleVersusAnswerNextTurnResponse(const VersusAnswerNextTurnResponse& reply)
{
    if (const auto match = mVersusMatchData; match && match->id == reply.match_id) {
        // The turn has just passed on, so the side named in the reply is the one that didn't
        // answer. If it isn't the player's side, the answer was his own.
        if (reply.turn != match->GetMyPlayerSide()) {
            CountMyAnswer(reply.answer);
            TryShowInterstitialForZindleGame(false);
        } else if (reply.answer) {
            // A turn ends with the last question of the round: with 3 questions in a round, that
            // is index 2.
            RecordOpponentAnswer(*reply.answer, AppConfig::Instance()->GetParams().v1_round_question_count - 1);
        }
        match->turn = reply.turn;
        match->vs_state = reply.state;
        match->updated_at = Now();
        SetVersusMatchData(match);
    }
    VersusListItemData* row = GetActiveRow(reply.match_id);
    if (!row)
        return;
    PassTurn(*row, reply.turn);
    SetScores(*row, reply.score);
    // Listeners may change the list while the event is sent, so the second event uses a copy and
    // not the row.
    const VersusListItemData told = *row;
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
    if (told.is_my_turn)
        AppEvents::VERSUS_MATCH_YOUR_TURN_EVENT.Send(told);
}

void AppVersus::HandleVersusAnswerNextRoundResponse(const VersusAnswerNextRoundResponse& reply)
{
    if (const auto match = mVersusMatchData; match && match->id == reply.match_id) {
        match->turn = reply.turn;
        if (match->GetMyPlayerSide() == VersusPlayerSide::PLAYER_2)
            TryShowInterstitialForZindleGame(false);
        // The reply names the new round but brings no questions, so the open match is read as a
        // whole.
        SendGetVersusMatchRequest();                    // reads the new round
    }
    VersusListItemData* row = GetActiveRow(reply.match_id);
    if (!row)
        return;
    if (row->GetMyPlayerSide() == int(VersusPlayerSide::PLAYER_2))
        AppPlayer::Instance()->SetBalances(reply.coin, reply.gem);      // the player has attacked and paid
    // Checked before PassTurn changes is_my_turn, so the event is sent only if the turn is new to
    // the player. Its listeners may change the list, so the row is looked up again.
    if (row->GetMyPlayerSide() == int(reply.turn) && !row->is_my_turn) {
        AppEvents::VERSUS_MATCH_YOUR_TURN_EVENT.Send(*row);
        row = GetActiveRow(reply.match_id);
    }
    row->round = reply.round;
    PassTurn(*row, reply.turn);
    SetScores(*row, reply.score);
    const VersusListItemData changed = *row;
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
    if (changed.session_id < 1)
        return;
    // If the session isn't held, it is read from the server. Otherwise the last scores are brought
    // up to date here without another request.
    VersusSessionData* session = GetVersusSessionData(changed.session_id);
    if (!session)
        return SendGetSessionRequest(changed.session_id);
    session->OpponentLastScore() = changed.opponent_score;
    session->MyLastScore() = changed.my_score;
    session->updated_at = changed.updated_time;
    AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
}

// ---- The end

// Who gave up or let his turn run out has lost, whatever the scores.
static VersusPlayerSide GetWinner(const VersusAnswerGameOverResponse& reply, int mySide, bool isMyTurn, bool hasResigned)
{
    const auto mine = VersusPlayerSide(mySide), others = VersusPlayerSide(1 - mySide);
    if (reply.summary.end_type == VersusGameEndType::RESIGN)
        return hasResigned ? others : mine;
    if (reply.summary.end_type == VersusGameEndType::EXPIRE)
        return isMyTurn ? others : mine;
    return reply.score[0] == reply.score[1] ? VersusPlayerSide::NONE : reply.score[0] > reply.score[1] ? VersusPlayerSide::PLAYER_1 : VersusPlayerSide::PLAYER_2;
}

void AppVersus::HandleVersusAnswerGameOverResponse(const VersusAnswerGameOverResponse& reply)
{
    const bool hasResigned = reply.match_id == mResigned;
    // Booked before the match or the row is looked for, so the summary counts even if neither is
    // held.
    AppMatches::Instance()->BookDuel(reply.summary);
    if (const auto match = mVersusMatchData; match && match->id == reply.match_id) {
        // The turn isn't changed by this reply, so it still tells who gave the last answer.
        if (reply.answer && match->IsMyTurn()) {
            CountMyAnswer(reply.answer);
            TryShowInterstitialForZindleGame(true);
        } else if (reply.answer && match->GetCurrentRound()) {
            RecordOpponentAnswer(*reply.answer, int(match->GetCurrentRound()->questions.size()) - 1);
        }
        // The comparison gives 1 for player 2 and 0 otherwise, which is the number that GetWinner
        // expects.
        match->winner_side = GetWinner(reply, match->GetMyPlayerSide() == VersusPlayerSide::PLAYER_2, match->IsMyTurn(), hasResigned);
        match->vs_state = VersusRoundState::GAME_OVER;
        match->score = reply.score;
        match->updated_at = Now();
        match->SetSummaryData(reply.summary);
        SetVersusMatchData(match);
    }
    VersusListItemData* row = GetActiveRow(reply.match_id);
    if (!row)
        return;
    // The row has its own turn flag, so the winner can be found without the match being open.
    // SetScores further down leaves that flag alone.
    row->winner_side = GetWinner(reply, row->GetMyPlayerSide(), row->is_my_turn, hasResigned);
    row->type = VersusListItemType::FINISHED_MATCH;
    SetScores(*row, reply.score);
    // The copy outlives changes to the list by listeners. The challenge and the session are
    // settled before the events, so that listeners see the new totals.
    const VersusListItemData ended = *row;
    ForgetChallenge(ended);
    CountResult(ended);
    AppEvents::VERSUS_MATCH_ENDED_EVENT.Send(ended);
    AppEvents::VERSUS_SESSION_DATA_CHANGED_EVENT.Send();
    AppEvents::VERSUS_LIST_DATA_CHANGED_EVENT.Send();
}

// The player may have challenged the rival to this duel. Now that it is over, another challenge can follow.
void AppVersus::ForgetChallenge(const VersusListItemData& ended)
{
    if (!ended.opponent)
        return;
    AppFriends::Instance()->EndChallenge(ended.opponent->uid);
    // Clears the request mark in each row with this opponent, and leaves it as it was in rows with
    // another opponent or none.
    for (VersusListItemData& other : mVersusListItems)
        other.is_request_sent &= !other.opponent || other.opponent->uid != ended.opponent->uid;
}

// Counts the match in the two players' score against each other. A draw changes nothing.
void AppVersus::CountResult(const VersusListItemData& row)
{
    if (row.session_id <= 0)
        return;
    VersusSessionData* session = row.opponent ? GetVersusSessionData(row.opponent->uid) : nullptr;
    // A session that isn't held is read from the server instead of being counted here.
    if (!session)
        return SendGetSessionRequest(row.session_id);
    // Both calls return references, so the increment changes the session itself. The last scores
    // and the time below are stored after a draw too.
    if (row.winner_side != VersusPlayerSide::NONE)
        ++(int(row.winner_side) == row.GetMyPlayerSide() ? session->MyH2hScore() : session->OpponentH2hScore());
    session->OpponentLastScore() = row.opponent_score;
    session->MyLastScore() = row.my_score;
    session->updated_at = row.updated_time;
}
