/*
 * Turns the question-of-the-day messages into records and cleans up what the server sent. The
 * Check() methods run right after a reading: one turns the seconds left into a closing time on the
 * server's clock, the other bounds options and answer. The getters then work from those values and
 * convert them for the rest of the client.
 */
#include "protocol/QodMessages.h"
#include "engine/Clock.h"
#include "protocol/ClientState.h"
#include "protocol/Params.h"

FIELDS(QodQuestionData, id, difficulty, lang, type, text, options, answer, img_url, order, play_time, ttl)
FIELDS(GetQodDataResponse, Key("next_qod", data.next_qod), Key("played_count", data.played_count), Key("remaning_qod", data.remaning_qod),
    Key("remaning_ttl", data.remaning_ttl), Key("is_available", data.is_available), Key("question_count", data.question_count))
FIELDS(QuestionOfTheDayResponse, question, ticket)
FIELDS(QuestionOfTheDayAnswerRequest, id, answer)
FIELDS(QuestionOfTheDayAnswerResponse, isTrue, rewardIndex)
FIELDS(QuestionOfTheDayClaimRewardResponse, amount, content_type)
FIELDS(GetQodRewardedListRequest)
FIELDS(QodRewardedListResponse, list)

double QodData::GetSecondsOpen() const
{
    constexpr int TOO_LATE = 5;
    // With 30 seconds left at server time 1000, closes_at is 1030. At 1010 this gives 15, and from
    // 1025 on 0.
    return remaning_qod ? qMax(0.0, closes_at - TOO_LATE - Clock::GetServerTime()) : 0;
}

void GetQodDataResponse::Check()
{
    data.closes_at = data.remaning_qod ? Clock::GetServerTime() + data.remaning_ttl : 0;
}

void QodQuestionData::Check()
{
    constexpr int MOST_OPTIONS = 10;
    if (options.size() > MOST_OPTIONS)
        options.resize(MOST_OPTIONS);
    // This must follow the cut: of 12 options ten remain, so answer 11 becomes NO_OPTION.
    answer = CheckOption(answer, int(options.size()));
}

// The copy's answer stays 0; the right option is only in question.answer.
Question QuestionOfTheDayResponse::GetQodQuestion() const
{
    Question shown;
    shown.id = question.id;
    shown.img_url = question.img_url;
    shown.options = question.options;
    shown.text = question.text;
    shown.difficulty = QuestionDifficulty(question.difficulty);
    shown.type = QuestionType(question.type);
    return shown;
}

int QuestionOfTheDayAnswerResponse::GetRewardIndex() const
{
    return ChosenReward(ClientState::Current().GetParamsData().GetParams().qod_rewards, rewardIndex);
}

Reward QuestionOfTheDayClaimRewardResponse::GetReward() const
{
    Reward reward;
    reward.amount = amount;
    reward.content_type = VXContentType(content_type);
    return reward;
}
