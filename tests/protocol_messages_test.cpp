#include "fixture/HeldRecords.h"
#include "protocol/AccountMessages.h"
#include "protocol/FriendMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SwipeMessages.h"
#include "protocol/VersusMessages.h"
#include "protocol/WebSocketDataType.h"
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>
#include <random>

using enum WebSocketDataType;
using namespace WebSocketDataTypes;

namespace {
template <class T>
T ReadAs(const char* text)
{
    const std::optional<T> message = ObjectExtension::VXFromJson<T>(text);
    EXPECT_TRUE(message) << text;
    return message.value_or(T());
}
}

TEST(MessageTable, FindsWhatIsSentByItsClass)
{
    EXPECT_EQ(ValueOfRequest(FindMatchRequest()), FIND_MATCH_REQUEST);
    EXPECT_EQ(ValueOfRequest(BaseWebSocketData()), GET_PROFILE_REQUEST);
    EXPECT_EQ(GetTypeString(GET_PROFILE_REQUEST), "my_profile");
    EXPECT_EQ(ValueOfRequest(CancelFindMatchResponse()), UNDEFINED);
}

TEST(MessageTable, FindsWhatArrivesByItsTexts)
{
    struct { std::string_view text; WebSocketDataType byType, byReply; } const CASES[] = {
        {"login_info", LOGIN_INFO_RESPONSE, UNDEFINED},
        {"LOGIN_INFO", UNDEFINED, UNDEFINED},
        {"login", UNDEFINED, LOGIN_INFO_RESPONSE},
        {"stop_finding", CANCEL_FIND_MATCH_RESPONSE, UNDEFINED},
        {"find_match", FIND_MATCH_RESPONSE, FIND_MATCH_RESPONSE},
        {"account_linked", SOCIAL_LINK_RESPONSE, UNDEFINED},
        {"social_link", UNDEFINED, SOCIAL_ALREADY_LINKED_RESPONSE},
        {"vs_answer", UNDEFINED, VERSUS_ANSWER_ERROR_RESPONSE},
        {"vs_attack", UNDEFINED, VERSUS_ATTACK_ERROR_RESPONSE},
        {"vs_matchup_request", UNDEFINED, VERSUS_MATCH_UP_REQUEST_ERROR_RESPONSE},
        {"vs_extra_life", VERSUS_USE_EXTRA_LIFE_RESPONSE, VERSUS_USE_EXTRA_LIFE_RESPONSE},
        {"vs_chat_mgs_received", VERSUS_CHAT_MESSAGE_RECEIVED_RESPONSE, UNDEFINED},
        {"undefined", UNDEFINED, UNDEFINED},
        {"", VERSUS_ANSWER_ERROR_RESPONSE, UNDEFINED},
        {{}, UNDEFINED, UNDEFINED},
    };
    for (const auto& [text, byType, byReply] : CASES) {
        EXPECT_EQ(ValueOfResponseByType(text), byType) << text;
        EXPECT_EQ(ValueOfResponseByReply(text), byReply) << text;
    }
}

TEST(MessageTable, ReadsAPayloadAsTheClassOfItsMessage)
{
    const auto data = As<PrivateChatMessageReceivedResponse>(Read(PRIVATE_CHAT_MESSAGE_SENT_RESPONSE, {{"body", "Selam"}}));
    ASSERT_TRUE(data);
    EXPECT_EQ(data->GetChatData().message, "Selam");
    EXPECT_FALSE(Read(UNDEFINED, nlohmann::json::object()));
    EXPECT_FALSE(Read(PROFILE_RESPONSE, {{"level", 3}}));
}

namespace {
constexpr std::pair<WebSocketDataType, const char*> SAMPLES[] = {
    {VERSUS_GET_MATCH_RESPONSE, R"({"match":{"id":3,"session_id":4,"players":["me","other"],"score":[30,20],
        "board":[{"round_scores":[30],"total_score":30,"side":0},{"round_scores":[20],"side":1}],
        "rounds":[{"questions":[{"id":1,"options":["a","b","c"],"type":"text","answer":2,"players":[
            {"userId":"me","side":0,"answer":2,"answer_type":"correct","score":30,"obstacles":[1,4]},
            {"userId":"other","side":1,"answer":-1,"answer_type":"wrong","extra_life":{"id":2,"players":[{"side":1,"score":5}]}}]}],"jokers":[1,0]}],
        "turn":1,"vs_state":"question","current_round":1,"updated_at":1700000000,"turn_exp_at":null,"opponent":{"uid":"other"},
        "inbox":[{"type":"emote","emote_pack":1,"data":{"emote_id":2}},{"type":"vs_match","data":{"score":[1,2],"h2h":[3,4],"uids":["other","me"]}}],
        "mutes":[false,true],"instants":[1,0],"game_over_data":[{"uid":"me","delta_trophy":3}],"end_type":"normal"}})"},
    {PROFILE_RESPONSE, R"({"uid":"me","level":{"level":3,"xp":10},"last_league_reward":{"type":"gem","amount":5},"campaigns":[{"product_id":"a"}],
        "category_trophies":[{"category_id":2}],"customization":{"reactions":[1,2,3],"profile_img_type":2,"socials":{"instagram":"x"}},
        "inventory":[{"item_type":"avatar","item_id":7}],"no_ads_ends_at":-1,"chest":{"claims":1,"rewards":[{"amount":5,"range":[1,3]}]}})"},
    {MATCH_CREATED_RESPONSE, R"({"uid":"m","players":[{"uid":"me","effected_obstacles":[{"uid":"b","b_id":4,"joker":"me"}],"selected_boosters":[3],
        "used_items_count":{"1":2}}],"bet":100,"status":"inplay","play_time":15,"image_urls":["http://localhost/1.png"]})"},
    {NEXT_STATE_RESPONSE, R"({"id":"m","game_status":"booster","question":{"options":["a","b","c"],"answer":1},
        "summary":[{"uid":"me","answer":1,"c_answer":1,"joker_data":{"jokers":["me"],"score":5}}]})"},
    {GET_LEADERBOARD_DATA_RESPONSE, R"({"top_list":[{"uid":"me","rank":1,"profile":{"uid":"me"}}],"league_data":{"active":true,"league":3,"data":[{"uid":"me"}]}})"},
    {GET_SWIPE_LIST_RESPONSE, R"({"items":[{"list_order":-1,"reason":"superlike","user":{"uid":"b","favorite_categories":[{"category_id":2}]}}]})"},
};

// Puts something else in the place of one value, anywhere.
void Alter(nlohmann::json& payload, std::mt19937& random)
{
    static const nlohmann::json VALUES[] = {nullptr, -1, 0, 1, 7, INT_MAX, INT64_MIN, UINT64_MAX, 0.5, 1e300, true, "", "x", "3", "\xff",
        nlohmann::json::array(), nlohmann::json::object(), {nullptr}, {1, 2, 3, 4, 5}, {nlohmann::json::object(), nlohmann::json::object()}};
    nlohmann::json* value = &payload;
    while (value->is_structured() && !value->empty() && (value == &payload || random() % 6))
        value = &*std::next(value->begin(), int(random() % value->size()));
    if (random() % 4 == 0 && value->is_array())
        value->insert(value->end(), *value);
    else
        *value = VALUES[random() % std::size(VALUES)];
}

int AskEverything(VersusMatchData& match)
{
    int sum = match.GetMyCurrentQuestionCount() + match.GetOppCurrentQuestionCount() + match.MyUsedObstaclesCount() + match.GetInstantBoosterUsedCount();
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

// MESSAGE_ROUNDS asks for more of them.
TEST(MessageTable, AlteredPayloadsHarmNothing)
{
    HeldRecords client;
    std::mt19937 random(1);
    const int rounds = std::max(500, qEnvironmentVariableIntValue("MESSAGE_ROUNDS"));
    int readable = 0;
    for (int i = 0; i < rounds; ++i) {
        for (const auto& [type, text] : SAMPLES) {
            nlohmann::json payload = nlohmann::json::parse(text);
            ASSERT_TRUE(Read(type, payload)) << text;
            for (int changes = int(random() % 3); changes >= 0; --changes)
                Alter(payload, random);
            const std::shared_ptr<BaseWebSocketData> data = Read(type, payload);
            readable += bool(data);
            if (const auto match = As<VersusGetVersusMatchResponse>(data)) {
                client.match = match->match;
                AskEverything(*client.match);
            }
        }
    }
    EXPECT_GT(readable, rounds) << "most changes leave the rest of the message alive";
}

TEST(Profile, APendingLeagueRewardIsNotInTheBalances)
{
    struct { const char* type; int gem, coin; } const CASES[] = {{"gem", 450, 900}, {"coin", 500, 850}, {"ticket", 500, 900}, {"novelty", 500, 850}};
    for (const auto& [type, gem, coin] : CASES) {
        const auto reply = ReadAs<GetProfileResponse>(
            qPrintable(QString(R"({"gem":500,"coin":900,"country":" tr ","last_league_reward":{"type":"%1","amount":50},"chest":{"claims":2}})").arg(type)));
        const User user = reply.GetUser();
        EXPECT_EQ(user.gemCount, gem) << type;
        EXPECT_EQ(user.coinCount, coin) << type;
        EXPECT_EQ(user.country, "TR");
        EXPECT_EQ(user.daily_chest.claims, 2);
    }
    EXPECT_EQ(ReadAs<GetProfileResponse>(R"({"gem":500})").GetUser().gemCount, 500);
}

TEST(PrivateChat, KnowsWhatHasBeenRead)
{
    const HeldRecords client;
    struct { const char* session; bool isRead; } const CASES[] = {
        {R"({})", true},
        {R"({"last_msg":{"id":"7","from_id":"other"},"last_read_msg_id":"6"})", false},
        {R"({"last_msg":{"id":"7","from_id":"other"},"last_read_msg_id":"7"})", true},
        {R"({"last_msg":{"id":"7","from_id":"me"},"last_read_msg_id":"6"})", true},
    };
    for (const auto& [session, isRead] : CASES)
        EXPECT_EQ(ReadAs<ChatSession>(session).IsLastMessageRead(), isRead) << session;
    EXPECT_EQ(ReadAs<PrivateMessage>(R"({"type":"novelty"})").GetChatData().type.text, "text");
    EXPECT_EQ(ReadAs<PrivateMessage>(R"({"type":"vs_match"})").GetChatData().type.text, "vs_match");
}

TEST(FriendMessage, AnUnknownStatusIsNobodys)
{
    EXPECT_EQ(ReadAs<FriendStatusChangedResponse>(R"({"uid":"a","status":"ingame"})").status, UserStatusType::INGAME);
    EXPECT_TRUE(ReadAs<FriendStatusChangedResponse>(R"({"uid":"a","status":"asleep"})").uid.isEmpty());
}

TEST(Swipe, ADislikeIsALikeThatIsNotTrue)
{
    SwipeActionRequest swipe;
    swipe.reason = SwipeActionType::LIKE;
    swipe.to_id = "a";
    EXPECT_EQ(swipe.ToJson(), R"({"reason":"like","to_id":"a"})");
    swipe.val = true;
    EXPECT_EQ(swipe.ToJson(), R"({"reason":"like","val":true,"to_id":"a"})");
    EXPECT_FALSE(ReadAs<SwipeActionResponse>(R"({"existing_match":-1})").IsThereAnExistingMatch());
    EXPECT_TRUE(ReadAs<SwipeActionResponse>(R"({"match_up":true})").IsThereAnExistingMatch());
}

TEST(Payload, AnEmptyTextIsSentAndAnUnsetOneIsNot)
{
    SendPrivateChatMessageRequest emote;
    emote.to_id = "a";
    emote.type = MessageType::EMOTE;
    emote.quick_id = 1;
    emote.body = "";
    EXPECT_EQ(emote.ToJson(), R"({"to_id":"a","type":"emote","quick_id":1,"body":""})");
    EXPECT_EQ(SelectProfileRequest().ToJson(), "{}");
    EXPECT_EQ(GetChatSessionsRequest().ToJson(), "{}");
}
