#pragma once
#include "protocol/BaseWebSocketData.h"
#include "protocol/Question.h"
#include "protocol/Reward.h"

// The question of the day. It has up to ten options.

// Whether and when the player can answer a question of the day. Times are the server's.
struct QodData
{
    double next_qod = 0;                        // when the next question becomes available
    int played_count = 0;                       // in this period
    bool remaning_qod = false;                  // the player has begun a question that is still open
    int remaning_ttl = 0;                       // seconds that were left for the open question when the server sent this
    bool is_available = false;                  // the question of the day is offered at all
    int question_count = 0;                     // allowed in a period
    double closes_at = 0;                       // when the open question closes, noted by the client; 0: there was none

    double GetSecondsOpen() const;              // how long the player can still go on with the open question; 0 without one
    bool IsOld() const { return closes_at > 0 && GetSecondsOpen() <= 0; }       // the open question has ended, or is about to: ask the server again
};

struct QodQuestionData
{
    int id = 0;
    WireEnum<QuestionDifficulty> difficulty;
    QString lang;
    WireEnum<QuestionType> type;
    QString text;
    QStringList options;
    int answer = 0;                             // the right option
    QString img_url;
    int order = 0;
    int play_time = 0;                          // seconds to answer
    int ttl = 0;                                // seconds until the question is closed
    void Check();
    static const RecordFields& Fields();
};

struct GetQodDataResponse : WebSocketData<GetQodDataResponse>
{
    QodData data;
    void Check();
    static const RecordFields& Fields();
};

struct QuestionOfTheDayResponse : WebSocketData<QuestionOfTheDayResponse>
{
    QodQuestionData question;
    int ticket = 0;                             // the balance after paying
    Question GetQodQuestion() const;            // for the screens that show any question
    static const RecordFields& Fields();
};

struct QuestionOfTheDayAnswerRequest : WebSocketData<QuestionOfTheDayAnswerRequest>
{
    int id = 0;
    int answer = 0;
    static const RecordFields& Fields();
};

struct QuestionOfTheDayAnswerResponse : WebSocketData<QuestionOfTheDayAnswerResponse>
{
    bool isTrue = false;
    int rewardIndex = 0;                        // see GetRewardIndex()
    int GetRewardIndex() const;                 // the card, always one of Params::qod_rewards
    static const RecordFields& Fields();
};

struct QuestionOfTheDayClaimRewardResponse : WebSocketData<QuestionOfTheDayClaimRewardResponse>
{
    int amount = 0;
    WireEnum<VXContentType> content_type;
    Reward GetReward() const;
    static const RecordFields& Fields();
};

struct GetQodRewardedListRequest : WebSocketData<GetQodRewardedListRequest>
{
    static const RecordFields& Fields();
};

struct QodRewardedListResponse : WebSocketData<QodRewardedListResponse>
{
    QList<int> list;
    static const RecordFields& Fields();
};
