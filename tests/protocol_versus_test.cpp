/*
 * Checks the rules of a two-player match and the JSON that carries it. A match is either built in
 * code from short answer patterns or read from JSON text, then placed in the record holder that
 * the fixture owns. Questions about "me" and "the opponent" take no argument for it: the model
 * finds the held match by itself, so a match must be held before its rounds, questions or messages
 * are asked. Later tests also fill the held sessions, rows and phrases, and one alters a payload
 * at random to see that whatever can be read can also be asked.
 */
#include "engine/Clock.h"
#include "fixture/HeldRecords.h"
#include "protocol/VersusChatMessages.h"
#include "protocol/VersusMessages.h"
#include "protocol/VersusQuestionMessages.h"
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>
#include <random>

namespace {
// A text that cannot be read is reported as a failure together with the text, but the test goes on
// with a default record, so the optional is never dereferenced while empty.
template <class T>
T Read(const QString& text)
{
    const std::optional<T> record = ObjectExtension::VXFromJson<T>(text);
    EXPECT_TRUE(record) << text.toStdString();
    return record.value_or(T());
}

// A duel in rounds of three questions. `Play` gets a text for each round, with a letter for each question: m, o or b if the player,
// the opponent or both have answered it, - if nobody has.
struct Versus : testing::Test
{
    // What a test puts in here is what the records see. Resetting the match or its opponent in
    // here changes the answers of messages and questions that were built earlier.
    HeldRecords client;

    // The value of `params` is itself JSON inside a string, hence the escaped quotes. With three
    // questions a round, question 4 is the first of round two.
    Versus() { client.params = Read<ParamsData>(R"({"params":"{\"1v1_round_question_count\":3}","version":1})"); }

    // The order of `me` and `other` decides the sides: Play(rounds, "other", "me") puts me second.
    // Each call replaces the held match, so a reference from an earlier call must not be used
    // after the next one.
    VersusMatchData& Play(const QStringList& rounds, const QString& me = "me", const QString& other = "other")
    {
        client.match = std::make_shared<VersusMatchData>();
        VersusMatchData& match = *client.match;
        match.players = {me, other};
        match.current_round = int(rounds.size());
        // The opponent is "other" on whichever side they play. Tests reset this to get a match
        // without an opponent.
        match.opponent.emplace().uid = "other";
        for (const QString& text : rounds) {
            VersusRound& round = match.rounds.emplace_back();
            for (const QChar answered : text) {
                const bool isMine = answered == 'm' || answered == 'b', isTheirs = answered == 'o' || answered == 'b';
                VersusQuestion& question = round.questions.emplace_back();
                for (const bool isMe : {me == "me", me != "me"}) {
                    VersusPlayer& player = question.players.emplace_back();
                    player.userId = isMe ? "me" : "other";
                    player.side = VersusPlayerSide(question.players.size() - 1);
                    // An empty answer type is what marks a question as unanswered.
                    player.answer_type = (isMe ? isMine : isTheirs) ? "correct" : "";
                }
            }
        }
        return match;
    }
};
}

// Counts start at 1 and run on through the rounds: 5 is index 4, which is round 4 / 3 = 1,
// question 4 % 3 = 1. Two rounds hold six questions, so 7 is already outside, and INT_MIN is tried
// because taking one from it overflows.
TEST_F(Versus, QuestionsAreNumberedOverTheWholeMatch)
{
    VersusMatchData& match = Play({"bbb", "m--"});
    EXPECT_EQ(match.GetVersusQuestionByCount(1), &match.rounds[0].questions[0]);
    EXPECT_EQ(match.GetVersusQuestionByCount(3), &match.rounds[0].questions[2]);
    EXPECT_EQ(match.GetVersusQuestionByCount(5), &match.rounds[1].questions[1]);
    for (const int count : {INT_MIN, 0, 7, INT_MAX})
        EXPECT_FALSE(match.GetVersusQuestionByCount(count));
    EXPECT_TRUE(match.IsPastQuestion(4));
    EXPECT_TRUE(match.IsMyCurrentQuestion(5));
    EXPECT_FALSE(match.IsNextQuestion(5));
    EXPECT_TRUE(match.IsNextQuestion(6));
    // Being next is a matter of number, not of existence: 7 comes after my current question 5
    // though the match holds only six.
    EXPECT_TRUE(match.IsNextQuestion(7));
    EXPECT_EQ(match.GetMyCurrentQuestion(), match.GetVersusQuestionByCount(5));
    EXPECT_EQ(match.GetMyLastAnsweredQuestion(), match.GetVersusQuestionByCount(4));
}

TEST_F(Versus, TheCurrentQuestionFollowsTheLastAnsweredOne)
{
    struct { const char* round; int mine, theirs; } const CASES[] = {
        {"---", 4, 4}, {"", 4, 4}, {"bo-", 5, 6}, {"mmm", 7, 4}, {"--m", 7, 4}, {"bbb", 7, 7}};
    for (const auto& [round, mine, theirs] : CASES) {
        VersusMatchData& match = Play({"bbb", round});
        EXPECT_EQ(match.GetMyCurrentQuestionCount(), mine) << round;
        EXPECT_EQ(match.GetOppCurrentQuestionCount(), theirs) << round;
        // Counted from the start of round two, so a finished round gives 7 - 3 = 4, one past its
        // last question.
        EXPECT_EQ(match.GetMyCurrentQuestionCountByCurrentRound(), mine - 3) << round;
        // Without an opponent the count is 0, not 1. The next turn of the loop calls Play, which
        // brings the opponent back.
        match.opponent.reset();
        EXPECT_EQ(match.GetOppCurrentQuestionCount(), 0);
    }
    VersusMatchData& match = Play({"mmm"});
    EXPECT_FALSE(match.GetMyCurrentQuestion()) << "the next round has not come yet";
}

TEST_F(Versus, ARoundCountsOnceItIsOver)
{
    // Round three is still open, as neither player has answered all of its questions.
    VersusMatchData& match = Play({"bbb", "bbb", "mmo"});
    // The opponent's row comes first on purpose, so a row's index is not its side. Round one goes
    // to me by 20 to 10, round two is a 40 to 40 draw without a winner, and round three leans to
    // the opponent by 70 to 30.
    match.board = {{{10, 40, 70}, 120, 0, VersusPlayerSide::PLAYER_2}, {{20, 40, 30}, 90, 0, VersusPlayerSide::PLAYER_1}};
    EXPECT_EQ(match.GetWinnerSideByRound(0), VersusPlayerSide::PLAYER_1) << "each row of the board names its side";
    EXPECT_EQ(match.GetWinnerSideByRound(1), VersusPlayerSide::NONE);
    EXPECT_EQ(match.GetMyWinRoundCount(false), 1);
    EXPECT_EQ(match.GetOppWinRoundCount(false), 0);
    // The flag lets the running round count too, which adds the opponent's 70 to 30 lead.
    EXPECT_EQ(match.GetOppWinRoundCount(true), 1);
    EXPECT_EQ(match.GetLastFinishedRoundIndex(), 1);
    // Copying a fully answered round over the third one finishes it, so from here on just the
    // state decides whether it counts.
    match.rounds[2] = match.rounds[0];
    match.vs_state = VersusRoundState::EXTRA_LIFE;
    EXPECT_EQ(match.GetOppWinRoundCount(false), 0) << "the last answer may still be replaced";
    match.vs_state = VersusRoundState::ATTACK;
    EXPECT_EQ(match.GetOppWinRoundCount(false), 1);
    EXPECT_EQ(match.GetLastFinishedRoundIndex(), 2);

    // The points go to the last entry of the opponent's row, 70 + 5 = 75. The entries of the
    // finished rounds stay as they were.
    match.AddOppCurrentRoundScore(5);
    EXPECT_EQ(match.board[0].round_scores, (QList<int>{10, 40, 75}));
    EXPECT_EQ(match.GetMyBoardPlayer(), &match.board[1]);
}

TEST_F(Versus, TheFirstSideAttacksThisRoundTheSecondTheNext)
{
    EXPECT_EQ(Play({"bbb", "---"}).GetQuestionCountByQuestionIndexWhenAttack(0), 4);
    EXPECT_EQ(Play({"bbb", "---"}, "other", "me").GetQuestionCountByQuestionIndexWhenAttack(0), 7);
}

TEST_F(Versus, TheOpponentsPointsAndObstacles)
{
    VersusMatchData& match = Play({"bb-"}, "other", "me");
    VersusPlayer* theirs = match.rounds[0].questions[0].GetOppPlayer();
    ASSERT_EQ(theirs, &match.rounds[0].questions[0].players[0]);
    theirs->score = 30;
    theirs->obstacles = {1, 2};
    // The extra life is a whole question of its own, here a copy that also carries the obstacles
    // {1, 2}.
    theirs->extra_life = std::make_shared<VersusQuestion>(match.rounds[0].questions[0]);
    theirs->extra_life->players[0].extra_life.reset();
    theirs->extra_life->players[0].score = 20;
    EXPECT_TRUE(match.rounds[0].questions[0].IsOppExtraLifeUsedQuestion());
    EXPECT_FALSE(match.rounds[0].questions[0].IsMyExtraLifeUsedQuestion());
    EXPECT_EQ(match.GetOppScoreUntilQuestionCount(0), 0);
    // The opponent's own 30 points and the 20 of the extra life add up. A count beyond the last
    // question, such as 99, takes in the whole match.
    EXPECT_EQ(match.GetOppScoreUntilQuestionCount(1), 50);
    EXPECT_EQ(match.GetOppScoreUntilQuestionCount(99), 50);
    EXPECT_EQ(match.MyUsedObstaclesCount(), 2);

    // No joker counts have been set, so the list is filled up to two sides with zeros first. Mine
    // is at index 1 and goes below zero.
    match.rounds[0].DecreaseMyAvailableJokerCount();
    EXPECT_EQ(match.rounds[0].jokers, (QList<int>{0, -1}));

    match.opponent.reset();
    EXPECT_FALSE(match.rounds[0].questions[0].GetOppPlayer());
    EXPECT_EQ(match.MyUsedObstaclesCount(), 0);
}

TEST_F(Versus, WhoHasWonWhateverTheScores)
{
    VersusMatchData& match = Play({"bbb"}, "other", "me");
    // The second side, mine, has more points, yet the winner is the side the match names. With no
    // side named there is no winner, and the scores are not compared.
    match.score = {110, 120};
    match.winner_side = VersusPlayerSide::PLAYER_1;
    EXPECT_EQ(match.GetWinnerPlayer()->uid, "other");
    match.winner_side = VersusPlayerSide::NONE;
    EXPECT_FALSE(match.GetWinnerPlayer());

    match.end_type.text = "surrender";
    match.game_over_data = {{"other", 1, 2, 3, 4}, {"me", 5, 6, -7, 8}};
    EXPECT_EQ(match.GetSummaryData().end_type.text, "normal");
    EXPECT_EQ(match.GetSummaryData().GetMyDeltaTrophy(), -7);
    EXPECT_EQ(match.GetSummaryData().GetOppUid(), "other");
}

TEST_F(Versus, NumbersFromOutsideAreMadeSafe)
{
    // Each value here breaks a limit: one score for four players, a turn and a side that do not
    // exist, and a round number that overflows int once it is multiplied by three questions.
    client.match = std::make_shared<VersusMatchData>(Read<VersusMatchData>(R"({"players":["x","y","z","me"],"score":[7],"mutes":[],"turn":9,"current_round":2000000000,"winner_side":-4,
        "rounds":[{"questions":[{"answer":7,"options":["a"],"players":[{"side":5,"answer":99,"obstacles":[0,3,13,-1]}]}]}]})"));
    VersusMatchData& match = *client.match;
    const VersusQuestion& question = match.rounds[0].questions[0];
    EXPECT_EQ(question.answer, NO_OPTION);
    // The single option is filled up to the full number, so code that walks over all options can
    // index them.
    EXPECT_EQ(question.options.size(), OPTION_COUNT);
    EXPECT_EQ(question.players[0].answer, NO_OPTION);
    // Numbers outside the range are dropped one by one: 0, 13 and -1 go, and 3 stays.
    EXPECT_EQ(question.players[0].obstacles, (QList<int>{3}));
    EXPECT_EQ(match.turn, VersusPlayerSide::NONE);
    EXPECT_EQ(match.GetMyPlayerSide(), VersusPlayerSide::NONE) << "a fourth player has no side";
    match.players = {"me"};
    EXPECT_EQ(match.GetOppPlayerSide(), VersusPlayerSide::NONE) << "no opponent has been found yet";
    match.players.clear();
    EXPECT_EQ(match.GetMyPlayerSide(), VersusPlayerSide::NONE);
    // None of these calls may read beyond the lists of such a match.
    match.GetMyCurrentQuestion();
    match.GetOppCurrentQuestionCount();
    match.SetDidIMutedChat(true);
    match.rounds[0].SetMyAvailableJokerCount(3);
    EXPECT_EQ(match.GetMyWinRoundCount(true) + match.GetInstantBoosterUsedCount() + match.GetOppScoreUntilQuestionCount(5), 0);
    EXPECT_EQ(match.ToVersusListItemData().my_score, 0);
}

namespace {
// A complete match as the starting point for the altered ones. It nests lists, a null, an extra
// life and inbox messages, so that a change can land in many kinds of fields.
constexpr const char* MATCH = R"({"id":3,"session_id":4,"players":["me","other"],"score":[30,20],
        "board":[{"round_scores":[30],"total_score":30,"side":0},{"round_scores":[20],"side":1}],
        "rounds":[{"questions":[{"id":1,"options":["a","b","c"],"type":"text","answer":2,"players":[
            {"userId":"me","side":0,"answer":2,"answer_type":"correct","score":30,"obstacles":[1,4]},
            {"userId":"other","side":1,"answer":-1,"answer_type":"wrong","extra_life":{"id":2,"players":[{"side":1,"score":5}]}}]}],"jokers":[1,0]}],
        "turn":1,"vs_state":"question","current_round":1,"updated_at":1700000000,"turn_exp_at":null,"opponent":{"uid":"other"},
        "inbox":[{"type":"emote","emote_pack":1,"data":{"emote_id":2}},{"type":"vs_match","data":{"score":[1,2],"h2h":[3,4],"uids":["other","me"]}}],
        "mutes":[false,true],"instants":[1,0],"game_over_data":[{"uid":"me","delta_trophy":3}],"end_type":"normal"})";

// Changes one value, anywhere in the payload.
void Alter(nlohmann::json& payload, std::mt19937& random)
{
    // Wrong types, numbers beyond int and beyond signed 64 bits, a number as text, a byte that is
    // not valid UTF-8, and lists that are too short or too long.
    static const nlohmann::json VALUES[] = {nullptr, -1, 0, 1, 7, INT_MAX, INT64_MIN, UINT64_MAX, 0.5, 1e300, true, "", "x", "3", "\xff",
        nlohmann::json::array(), nlohmann::json::object(), {nullptr}, {1, 2, 3, 4, 5}, {nlohmann::json::object(), nlohmann::json::object()}};
    nlohmann::json* value = &payload;
    // Walks down to a random value. The root is always left, so the payload stays an object with
    // its keys; below it, each step goes on with a chance of five in six until it meets a plain
    // value or an empty container.
    while (value->is_structured() && !value->empty() && (value == &payload || random() % 6))
        value = &*std::next(value->begin(), int(random() % value->size()));
    // Appends a list to itself as one more element: [1,0] becomes [1,0,[1,0]], which is both too
    // long and of a wrong type at its end.
    if (random() % 4 == 0 && value->is_array())
        value->insert(value->end(), *value);
    else
        *value = VALUES[random() % std::size(VALUES)];
}

// What counts is that every call returns for any readable match; the caller drops the sum. Some
// calls also write to the match, so the later questions see the changed one.
int AskEverything(VersusMatchData& match)
{
    int sum = match.GetMyCurrentQuestionCount() + match.GetOppCurrentQuestionCount() + match.MyUsedObstaclesCount() + match.GetInstantBoosterUsedCount();
    // The same numbers serve as question counts and as indexes, hence values below, within and far
    // beyond the lists.
    for (const int i : {-1, 0, 1, 2, 99}) {
        sum += match.IsPastQuestion(i) + match.IsNextQuestion(i) + int(match.GetWinnerSideByRound(i)) + match.GetOppAnsweredQuestionCountByRound(i);
        sum += match.GetQuestionCountByQuestionIndexWhenAttack(i);
    }
    match.GetMyCurrentQuestion();
    match.GetMyLastAnsweredQuestion();
    match.AddOppCurrentRoundScore(1);
    match.SetDidIMutedChat(false);
    sum += match.GetMyWinRoundCount(true) + match.GetLastFinishedRoundIndex() + int(match.GetUnMutedChatDatas().size());
    return sum + match.GetWinnerPlayer().has_value() + match.ToVersusListItemData().my_score;
}
}

TEST_F(Versus, TheRulesStandAnyMatchThatCanBeRead)
{
    const nlohmann::json original = nlohmann::json::parse(MATCH);
    // The fixed seed gives the same sequence on each run, so a failure can be repeated.
    std::mt19937 random(1);
    int readable = 0;
    for (int i = 0; i < 2000; ++i) {
        nlohmann::json altered = original;
        // Makes one to three changes, as the loop still runs for zero.
        for (int changes = int(random() % 3); changes >= 0; --changes)
            Alter(altered, random);
        // A fresh match for each attempt, so that nothing is left over from a payload that failed
        // halfway. It has to be held before it is asked.
        client.match = std::make_shared<VersusMatchData>();
        if (VersusMatchData::Fields().Read(altered, &*client.match, JsonSource::MESSAGE)) {
            AskEverything(*client.match);
            ++readable;
        }
    }
    // Without this the test would also pass if nearly every payload were refused and nothing were
    // asked.
    EXPECT_GT(readable, 500);
}

TEST_F(Versus, ListRowsAreSeenFromMySide)
{
    const auto reply = Read<VersusGetActiveMatchesResponse>(R"({"vs_matches":[
        {"id":1,"players":["other","me"],"score":[30,70],"turn":1,"vs_state":"extra_life","matchup_type":"random"},
        {"id":2,"players":["me"],"score":[5],"turn":1,"vs_state":"finished"}]})");
    const QList<VersusListItemData> rows = reply.GetVersusListItemDatas();
    ASSERT_EQ(rows.size(), 2);
    EXPECT_EQ(rows[0].type, VersusListItemType::ACTIVE_MATCH);
    EXPECT_EQ(rows[0].GetMyPlayerSide(), 1);
    EXPECT_EQ(rows[0].my_score, 70);
    EXPECT_EQ(rows[0].opponent_score, 30);
    EXPECT_TRUE(rows[0].is_my_turn);
    EXPECT_EQ(rows[0].matchup_type, VersusMatchupType::RANDOM);
    EXPECT_EQ(rows[1].type, VersusListItemType::FINISHED_MATCH);
    EXPECT_EQ(rows[1].GetMyPlayerSide(), 0);
    EXPECT_FALSE(rows[1].is_my_turn);
    EXPECT_TRUE(VersusGetActiveMatchesResponse().GetVersusListItemDatas().isEmpty());
}

TEST_F(Versus, ARowShowsTheLastMessageOfItsSession)
{
    VersusMatchData& match = Play({"b--"});
    match.session_id = 4;
    const auto message = [](MessageType type, const QString& body) {
        VersusChatData data;
        data.type = type;
        data.data.body = body;
        return data;
    };
    // The newest message comes first. The resignation is passed over as it is no chat message,
    // which makes "new" the last one.
    match.inbox = {message(MessageType::RESIGN, "r"), message(MessageType::TEXT, "new"), message(MessageType::TEXT, "old")};
    EXPECT_EQ(match.GetLastVersusChatData(), &match.inbox[1]);
    // The match names session 4, but no such session is held yet, so the row has no message to
    // show.
    EXPECT_FALSE(match.ToVersusListItemData().GetLastChatData());
    match.inbox[1].from_id = "other";

    VersusSessionData& session = client.sessions.emplace_back();
    session.id = 4;
    session.last_msg = message(MessageType::EMOTE, "before");
    // Making the row also writes to the held session: its last message "before" gives way to the
    // newer text from the inbox, sender included.
    const VersusListItemData row = match.ToVersusListItemData();
    EXPECT_EQ(row.GetLastChatData()->data.body, "new");
    EXPECT_EQ(row.GetLastChatData()->from_id, "other");
    EXPECT_EQ(session.last_msg->type, MessageType::TEXT);

    EXPECT_EQ(session.GetActiveOrLastMatchId(), -1);
    // Three finished matches, 12 to 14, each created later than the one before. The newest wins
    // until 13 becomes active, as an active match goes before any later finished one.
    client.rows = {row, row, row};
    for (int i = 0; i < 3; ++i) {
        client.rows[i].match_id = 12 + i;
        client.rows[i].created_time = i;
        client.rows[i].type = VersusListItemType::FINISHED_MATCH;
    }
    EXPECT_EQ(session.GetActiveOrLastMatchId(), 14);
    client.rows[1].type = VersusListItemType::ACTIVE_MATCH;
    EXPECT_EQ(session.GetActiveOrLastMatchId(), 13);
}

TEST_F(Versus, RemainingHoursAreAllTheHoursLeft)
{
    Clock::SetServerDelta(-5000);       // the server is ahead
    // Time is rounded to whole seconds, then cut to hours: 7199.6 becomes 7200 and 2 hours, 7199.4
    // becomes 7199 and 1. Hours do not wrap at a day, so 90,000 seconds are 25. The result stays
    // between 1, even when the time is over, and 1,000,000.
    struct { double seconds; int hours; } const CASES[] = {{7199.6, 2}, {7199.4, 1}, {90'000, 25}, {36'000, 10}, {-50, 1}, {1e18, 1'000'000}};
    for (const auto& [seconds, hours] : CASES) {
        VersusListItemData row;
        row.exp_at = 2'000'000'000;
        // A known time is set first, so that whatever the clock adds to it can be measured as the
        // zone.
        Clock::SetSource([&] { return 1'000'000'000; });
        // The device's time zone is part of the client's time.
        const double zone = Clock::GetEpochTimeSec() - 1'000'000'000;
        // The zone is taken off because the clock adds it again, and the server is 5000 seconds
        // ahead. Server time thus comes out as the expiry less `seconds`.
        Clock::SetSource([&, zone] { return 2'000'000'000 - 5000 - seconds - zone; });
        EXPECT_EQ(row.GetRemainingHours(), hours) << seconds;
    }
    // The clock is shared by the whole program and its source still refers to this test's table,
    // so both settings must be undone before the test ends.
    Clock::SetSource({});
    Clock::SetServerDelta(0);
}

TEST_F(Versus, TheChatShowsWhatCanBeShown)
{
    client.phrases = Read<QuickMessageData>(R"({"QuickTextMessages":[{"id":7,"title":"Battle!","modes":["battle"]},{"id":8,"title":"Good game","modes":["zindle"]}]})");
    // Newest first, while the chat lists the oldest first. Of eleven messages seven are shown: the
    // phrase of the other mode and the last three emotes are left out.
    const auto reply = Read<VersusGetMessagesResponse>(R"({"msgs":[
        {"type":"vs_match","data":{"score":[3,5],"h2h":[2,7],"uids":["other","me"]}},
        {"type":"vs_resign","data":{"score":[3]}},
        {"type":"vs_attack","data":{"count":2}},
        {"type":"quick_msg","data":{"quick_msg_id":8}},
        {"type":"quick_msg","data":{"quick_msg_id":7}},
        {"type":"reaction","data":{"reaction_id":4}},
        {"type":"emote","emote_pack":5,"data":{"emote_id":5}},
        {"type":"emote","emote_pack":2,"data":{"emote_id":6}},
        {"type":"emote","emote_pack":2,"data":{"emote_id":0}},
        {"type":"emote","emote_pack":10,"data":{"emote_id":1}},
        {"type":"novelty","from_id":"other","data":{"body":"first"},"vs_match_id":3}]})");
    EXPECT_EQ(reply.GetMatchId(), 3);
    Player other;
    other.uid = "other";
    other.nickname = "Deniz";
    const QList<ChatData> lines = reply.GetChatDatas(other);
    ASSERT_EQ(lines.size(), 7);
    EXPECT_EQ(lines[0].message, "first");
    EXPECT_EQ(lines[0].type.text, "text");
    EXPECT_EQ(lines[0].player.nickname, "Deniz");
    EXPECT_EQ(lines[1].emojiSprite.Name(), "5") << "the last emote of pack 5";
    EXPECT_EQ(lines[2].emojiSprite.Name(), "sticker_4");
    EXPECT_TRUE(lines[2].isSticker);
    EXPECT_EQ(lines[3].message, "Good game");
    EXPECT_EQ(lines[4].attackCount, 2);
    EXPECT_TRUE(lines[5].scores.isEmpty()) << "half a result is not shown";
    EXPECT_EQ(lines[5].h2h, (QList<int>{0, 0}));
    // The uids name the opponent first, so both pairs are turned round to put my number in front.
    EXPECT_EQ(lines[6].scores, (QList<int>{5, 3}));
    EXPECT_EQ(lines[6].h2h, (QList<int>{7, 2}));

    VersusMatchData& match = Play({"---"}, "other", "me");
    match.inbox = reply.msgs;
    EXPECT_EQ(match.GetUnMutedChatDatas().size(), 7);
    match.SetDidIMutedChat(true);
    EXPECT_EQ(match.GetUnMutedChatDatas().size(), 3) << "without the opponent's messages the server's lines are left";

    MessageData data;
    data.score = {3, 5};
    EXPECT_EQ(data.GetScores(), (QList<int>{5, 3})) << "without uids, the sides of the match on screen count";
    client.match.reset();
    EXPECT_EQ(data.GetScores(), (QList<int>{3, 5}));
}

TEST_F(Versus, RequestsSayNoMoreThanTheyMust)
{
    VersusUseExtraLifeRequest decline;
    decline.match_id = 5;
    decline.with = ExtraLifeUseType::AD;
    // Fields left at their default are not written. The texts are compared exactly, so the order
    // of the keys matters as well.
    EXPECT_EQ(decline.ToJson(), R"({"match_id":5,"with":"ad"})");

    VersusAttackRequest attack;
    attack.boosters = {{0, {1, 4}}, {1, {}}};
    // The question index 0 is a default and is left out, whereas an empty list of ids is still
    // written.
    EXPECT_EQ(attack.ToJson(), R"({"boosters":[{"ids":[1,4]},{"q_index":1,"ids":[]}]})");

    VersusSendChatMessageRequest message;
    message.type = MessageType::TEXT;
    message.data.body = "Selam";
    EXPECT_EQ(message.ToJson(), R"({"type":"text","data":{"body":"Selam"}})");

    EXPECT_EQ(VersusGetActiveMathesRequest().ToJson(), "{}");
    EXPECT_EQ(VersusGetSessionsRequest().ToJson(), "{}");
}

TEST_F(Versus, WhatAnswersAnInvitation)
{
    // Both parts must fit: the match-up has to be an invitation, and its status has to be a
    // decision. A timeout is none, and accepting a random match answers no invitation.
    struct { const char* type; const char* status; bool isAnswer; } const CASES[] = {
        {"invite", "accept", true}, {"invite", "reject", true}, {"invite", "timeout", false}, {"random", "accept", false}};
    for (const auto& [type, status, isAnswer] : CASES)
        EXPECT_EQ(Read<MatchUpResponse>(QString(R"({"type":"%1","status":"%2"})").arg(type, status)).IsInvitationAnswer(), isAnswer) << type << status;
}
