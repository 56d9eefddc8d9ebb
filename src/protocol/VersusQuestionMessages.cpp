/*
 * Names the wire fields of the question messages, and gives the next-turn and next-round answers
 * the Check() that passes their side through CheckSide() and brings their score to two entries.
 */
#include "protocol/VersusQuestionMessages.h"

FIELDS(VersusGetNextQuestionRequest, id)
FIELDS(VersusGetNextQuestionResponse, question, question_index)
FIELDS(VersusChangeQuestionRequest, user_id, match_id, qid)
FIELDS(VersusChangeQuestionResponse, question)
FIELDS(VersusUseExtraLifeRequest, accepted, match_id, with)
FIELDS(VersusUseExtraLifeResponse, question)
FIELDS(VersusAttackRequest, match_id, boosters)
FIELDS(VersusUseInstantBoosterRequest, match_id, b_id)
FIELDS(VersusUseInstantBoosterResponse, id, coin, gem, removed_option)
FIELDS(VersusAnswerRequest, answer, match_id)
FIELDS(VersusAnswerNextQuestionResponse, answer, question_index, is_expired, turn)
FIELDS(VersusAnswerNextStateResponse, answer, question_index, state, turn, coin, gem)
FIELDS(VersusAnswerNextTurnResponse, answer, turn, state, coin, gem, match_id, score)
FIELDS(VersusAnswerNextRoundResponse, answer, round, turn, coin, gem, match_id, score)
FIELDS(VersusAnswerQuestionExpiredResponse, answer, question_index, state, turn)
FIELDS(VersusAnswerGameOverResponse, match_id, state, answer, score, summary)

void VersusAnswerNextTurnResponse::Check()
{
    turn = CheckSide(turn);
    // resize() cuts a longer list and fills a shorter one with zeros: [7] becomes [7, 0], so both
    // sides can be indexed.
    score.resize(2);
}

void VersusAnswerNextRoundResponse::Check()
{
    turn = CheckSide(turn);
    // The same rule as for the next turn: an entry for each side, however many the message
    // brought.
    score.resize(2);
}
