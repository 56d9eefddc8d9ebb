/*
 * Checks how messages are matched to their types, read from JSON into their classes and written
 * back. A type is found in three ways: by a request's class, by the text of an arriving message,
 * and by the name of the request that an error replies to. Reading then picks the class that goes
 * with the type. The remaining tests take one message each and check what the game makes of its
 * fields, especially of values that are unknown or left out.
 */
#include "fixture/HeldRecords.h"
#include "protocol/FriendMessages.h"
#include "protocol/MatchMessages.h"
#include "protocol/PrivateChatMessages.h"
#include "protocol/ProfileMessages.h"
#include "protocol/SwipeMessages.h"
#include "protocol/WebSocketDataType.h"
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

using enum WebSocketDataType;
using namespace WebSocketDataTypes;

namespace {
template <class T>
T ReadAs(const char* text)
{
    const std::optional<T> message = ObjectExtension::VXFromJson<T>(text);
    EXPECT_TRUE(message) << text;
    // A text that can't be read is reported above, and the default record lets the test go on
    // without touching an empty optional.
    return message.value_or(T());
}
}

TEST(MessageTable, FindsWhatIsSentByItsClass)
{
    EXPECT_EQ(ValueOfRequest(FindMatchRequest()), FIND_MATCH_REQUEST);
    // The plain base class stands for the profile request, which has no fields of its own to send.
    EXPECT_EQ(ValueOfRequest(BaseWebSocketData()), GET_PROFILE_REQUEST);
    EXPECT_EQ(GetTypeString(GET_PROFILE_REQUEST), "my_profile");
    // A response is no request, so its class is not found here even though its type exists.
    EXPECT_EQ(ValueOfRequest(CancelFindMatchResponse()), UNDEFINED);
}

TEST(MessageTable, FindsWhatArrivesByItsTexts)
{
    // Each row gives the type expected when the text is a message's own type, and the one expected
    // when it names the request being replied to. "login" is only a request, "login_info" only a
    // response, and "find_match" is both. Capital letters don't match.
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
    // The message that the player sent is read with the same class as one that was received, so
    // this cast succeeds.
    const auto data = As<PrivateChatMessageReceivedResponse>(Read(PRIVATE_CHAT_MESSAGE_SENT_RESPONSE, {{"body", "Selam"}}));
    ASSERT_TRUE(data);
    EXPECT_EQ(data->GetChatData().message, "Selam");
    EXPECT_FALSE(Read(UNDEFINED, nlohmann::json::object()));
    // The level is a record in a profile, so a bare 3 doesn't fit and the whole message is
    // refused.
    EXPECT_FALSE(Read(PROFILE_RESPONSE, {{"level", 3}}));
}

TEST(Profile, BecomesAUser)
{
    // The server's names differ from the user's: "gem" fills gemCount and "chest" fills
    // daily_chest. The country loses its spaces and becomes upper case.
    const User user = ReadAs<GetProfileResponse>(R"({"gem": 500, "country": " tr ", "last_league_reward": {"type": "gem", "amount": 50}, "chest": {"claims": 2}})").GetUser();
    EXPECT_EQ(user.gemCount, 500);
    EXPECT_EQ(user.country, "TR");
    EXPECT_EQ(user.daily_chest.claims, 2);
}

TEST(PrivateChat, KnowsWhatHasBeenRead)
{
    // The sessions below are judged by who is signed in, so this object has to live until the end
    // of the test.
    const HeldRecords client;
    // A chat without a last message counts as read. Message 7 from the other player is unread
    // while the mark is at 6, but the same message from the player is read regardless of the mark.
    struct { const char* session; bool isRead; } const CASES[] = {
        {R"({})", true},
        {R"({"last_msg":{"id":"7","from_id":"other"},"last_read_msg_id":"6"})", false},
        {R"({"last_msg":{"id":"7","from_id":"other"},"last_read_msg_id":"7"})", true},
        {R"({"last_msg":{"id":"7","from_id":"me"},"last_read_msg_id":"6"})", true},
    };
    for (const auto& [session, isRead] : CASES)
        EXPECT_EQ(ReadAs<ChatSession>(session).IsLastMessageRead(), isRead) << session;
    // A type that the game doesn't know is shown as plain text.
    EXPECT_EQ(ReadAs<PrivateMessage>(R"({"type":"novelty"})").GetChatData().type.text, "text");
    EXPECT_EQ(ReadAs<PrivateMessage>(R"({"type":"vs_match"})").GetChatData().type.text, "vs_match");
}

TEST(FriendMessage, AnUnknownStatusIsNobodys)
{
    EXPECT_EQ(ReadAs<FriendStatusChangedResponse>(R"({"uid":"a","status":"ingame"})").status, UserStatusType::INGAME);
    // The reading succeeds, as ReadAs checks, but the uid is emptied, so the change finds no
    // friend to apply to.
    EXPECT_TRUE(ReadAs<FriendStatusChangedResponse>(R"({"uid":"a","status":"asleep"})").uid.isEmpty());
}

TEST(Swipe, ADislikeIsALikeThatIsNotTrue)
{
    SwipeActionRequest swipe;
    swipe.reason = SwipeActionType::LIKE;
    swipe.to_id = "a";
    // A dislike goes out as a like without "val", because false is a default and defaults are left
    // out.
    EXPECT_EQ(swipe.ToJson(), R"({"reason":"like","to_id":"a"})");
    swipe.val = true;
    EXPECT_EQ(swipe.ToJson(), R"({"reason":"like","val":true,"to_id":"a"})");
    // -1 means that there is no match; the other message tells of one by a flag instead of an id.
    EXPECT_FALSE(ReadAs<SwipeActionResponse>(R"({"existing_match":-1})").IsThereAnExistingMatch());
    EXPECT_TRUE(ReadAs<SwipeActionResponse>(R"({"match_up":true})").IsThereAnExistingMatch());
}

TEST(Payload, AnEmptyTextIsSentAndAnUnsetOneIsNot)
{
    SendPrivateChatMessageRequest emote;
    emote.to_id = "a";
    emote.type = MessageType::EMOTE;
    emote.quick_id = 1;
    // An empty string differs from a null one: this body is written, while the requests below,
    // with nothing set, give "{}".
    emote.body = "";
    EXPECT_EQ(emote.ToJson(), R"({"to_id":"a","type":"emote","quick_id":1,"body":""})");
    EXPECT_EQ(SelectProfileRequest().ToJson(), "{}");
    EXPECT_EQ(GetChatSessionsRequest().ToJson(), "{}");
}
