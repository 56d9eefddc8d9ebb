/*
 * Follows two players through friendship, chat, the league and a shared lobby. The tests send a
 * request as one player and check both the answer and what the other one hears, with names of
 * answers such as "blocked" standing for refusals. Most steps depend on the state left by earlier
 * ones: who are friends, who has blocked whom, who owns the lobby. Bots act when the clock catches
 * up, so tests that need them cut their wait or move time forward.
 */
#include "Clock.h"
#include "fixture/Peer.h"

namespace {
// Ann and Bob are two people. Bots only greet them.
struct ServerSocial : testing::Test
{
    void SetUp() override
    {
        ASSERT_TRUE(server.Listen());
        ann.SignUp("Ann");
        bob.SignUp("Bob");
        a = ann.account["uid"];
        b = bob.account["uid"];
    }
    // Takes both steps, since a request alone doesn't make a friendship. Tests use it where chat
    // must flow freely.
    void BecomeFriends()
    {
        ann.Ask("send_friend_request", {{"uid", b}}, "friend_request_sent");
        bob.Ask("accept_friend_request", {{"uid", a}}, "friend_request_accepted");
    }
    // Returns the whole answer, so tests can keep the new message's id. To expect a refusal, pass
    // its name as `answer`.
    json Write(Peer& from, const std::string& to, const std::string& text, const std::string& answer = "chat_msg_sent")
    {
        return from.Ask("send_chat_msg", {{"to_id", to}, {"type", "text"}, {"body", text}}, answer);
    }
    static json Session(Peer& of, const std::string& with)
    {
        const json sessions = of.Ask("get_chat_sessions", nullptr, "chat_sessions")["sessions"];
        const auto found = std::find_if(sessions.begin(), sessions.end(), [&](const json& session) { return session["pid"] == with; });
        // Gives null if there is no such chat, which is how a test sees that one was deleted.
        return found != sessions.end() ? *found : json();
    }

    GameServer server;
    Peer ann{server}, bob{server};
    std::string a, b;
};
}

TEST_F(ServerSocial, FriendsAreAskedFoundAndLost)
{
    const auto friends = [](Peer& peer) { return peer.Ask("get_friends", nullptr, "friends_data"); };
    const int before = friends(ann)["v"];
    const std::string shareId = ann.Ask("player_profile", {{"uid", b}}, "profile")["share_id"];
    // The id is sent in lower case to show that the search doesn't mind the case.
    EXPECT_EQ(ann.Ask("search_players", {{"id", QString::fromStdString(shareId).toLower().toStdString()}}, "search_players")["data"][0]["uid"], b);
    EXPECT_TRUE(ann.Ask("search_players", {{"id", "#nobody"}}, "search_players")["data"].empty());

    EXPECT_EQ(ann.Ask("send_friend_request", {{"uid", b}}, "friend_request_sent")["status"], "sent");
    EXPECT_EQ(bob.Hear("friend_request_received")["profile"]["nickname"], "Ann");
    EXPECT_EQ(friends(bob)["requests"][0]["uid"], a);
    ann.Ask("accept_friend_request", {{"uid", b}}, "request_not_found");   // Ann can't accept her own request
    ann.Ask("send_friend_request", {{"uid", b}}, "already_requested");
    EXPECT_EQ(bob.Ask("accept_friend_request", {{"uid", a}}, "friend_request_accepted")["profile"]["uid"], a);
    const json accepted = ann.Hear("friend_request_accepted");
    // "uid" is the one who accepted and "fid" the one who had asked.
    EXPECT_EQ(accepted["uid"], b);
    EXPECT_EQ(accepted["fid"], a);
    EXPECT_EQ(accepted["profile"]["uid"], b);
    // The version has risen by two between the request and its acceptance; the refused tries added
    // nothing.
    EXPECT_EQ(friends(ann)["v"], before + 2);

    bob.socket.close();
    EXPECT_EQ(ann.Hear("friend_status_changed"), (json{{"uid", b}, {"status", "offline"}}));
    ann.Ask("delete_friend", {{"uid", b}}, "friend_deleted");
    // Bob was away when Ann ended the friendship, so the news has to wait for him and reach him at
    // his next login.
    bob.Connect();
    bob.Ask("login", {{"uid", b}, {"token", bob.account["token"]}}, "friend_deleted");
}

TEST_F(ServerSocial, NoMessageIsLostOrDoubledOverPages)
{
    BecomeFriends();
    // 45 messages, 30 of them within one second.
    std::vector<std::string> sent;
    for (int i = 0; i < 45; ++i) {
        // Messages 0 to 9 get a second each, 10 to 39 share shift 110, and 40 to 44 have 140 to
        // 144. If a page ends among the thirty, a time cut to whole seconds couldn't tell which of
        // them have been read.
        server.levers.clockShift = 100 + (i < 10 ? i : i < 40 ? 10 : i);
        sent.push_back(Write(i % 2 ? ann : bob, i % 2 ? b : a, "no. " + std::to_string(i))["id"]);
    }
    const json session = Session(ann, b);
    EXPECT_EQ(session["first_msg_id"], sent.front());
    EXPECT_EQ(session["last_msg"]["id"], sent.back());

    std::vector<std::string> read;
    json request{{"pid", b}};
    while (read.size() < sent.size()) {
        const json page = ann.Ask("read_chat_session_msgs", request, "session_msgs")["msgs"];
        // An empty page would never bring the loop to its end, so the test stops here.
        ASSERT_FALSE(page.empty());
        for (const json& message : page)
            read.push_back(message["id"]);
        // Pages run from new to old, so the last message of one is the limit for the next. That is
        // also why the list is reversed before it is compared.
        request["before_msg_at"] = page.back()["created_at"];
    }
    std::reverse(read.begin(), read.end());
    EXPECT_EQ(read, sent);

    ann.Ask("set_last_read_msg_id", {{"pid", b}}, "set_last_read_msg_id");
    EXPECT_EQ(Session(ann, b)["last_read_msg_id"], sent.back());
    ann.Ask("delete_chat_session", {{"pid", b}}, "chat_session_deleted");
    EXPECT_EQ(Session(ann, b), json());
    // Deleting clears the chat for Ann alone. When Bob writes again, hers starts anew at that
    // message and the old ones stay away.
    EXPECT_EQ(Session(bob, a)["first_msg_id"], sent.front());
    const std::string fresh = Write(bob, a, "still there?")["id"];
    EXPECT_EQ(Session(ann, b)["first_msg_id"], fresh);
}

TEST_F(ServerSocial, StrangersAskBeforeTheyTalk)
{
    Write(ann, b, "hello");
    // A stranger has one message until the other accepts the chat.
    Write(ann, b, "hm", "waiting_opponent_response");
    EXPECT_EQ(bob.Ask("read_chat_session_msgs", {{"pid", a}}, "session_msgs")["status"], "new_session");
    bob.Ask("accept_chat_session", {{"pid", a}}, "accepted");
    EXPECT_EQ(ann.Hear("chat_request_accepted")["uid"], b);
    Write(ann, b, "nice to meet you");

    bob.Ask("block_user", {{"uid", a}}, "user_blocked");
    Write(ann, b, "hm", "blocked");
    EXPECT_EQ(bob.SignIn()["blockeds"], json::array({a}));
    bob.Ask("unblock_user", {{"uid", a}}, "user_unblocked");
    bob.Ask("report_user", {{"reported_id", a}, {"report_type", "chat"}}, "user_reported");

    BecomeFriends();
    Write(ann, b, "friends!");
    ann.Ask("delete_friend", {{"uid", b}}, "friend_deleted");
    // Once a friendship has ended, the chat that Bob accepted earlier no longer lets Ann write
    // either.
    Write(ann, b, "hm", "not_friend");
}

TEST_F(ServerSocial, ANewPlayerIsNotAlone)
{
    const json known = ann.Ask("get_friends", nullptr, "friends_data")["friends"];
    // The first of these is needed below, so the test stops if they are missing.
    ASSERT_EQ(known.size(), 4u);
    const json old = ann.Ask("get_chat_sessions", nullptr, "chat_sessions")["sessions"][0];
    EXPECT_NE(old["last_msg"]["id"], old["last_read_msg_id"]);
    EXPECT_EQ(old["last_msg"]["id"], old["first_msg_id"]);      // the chat holds the bot's message, and none in Ann's name

    server.levers.botsWait = 0;
    const std::string friendly = known[0]["uid"];
    Write(ann, friendly, "Hi!");
    // With no wait left, this is when the bot's answer is due.
    server.clock->CatchUp();
    EXPECT_EQ(ann.Hear("chat_msg_received")["from_id"], friendly);

    server.levers.clockShift = 700;
    server.clock->CatchUp();
    ann.Hear("chat_msg_received");              // from a stranger
    EXPECT_EQ(ann.Ask("get_friends", nullptr, "friends_data")["requests"].size(), 2u);
}

TEST_F(ServerSocial, ASeasonEndsWithItsRewardsToldOnce)
{
    server.ChangeProfile(a, {{"total_vs", 5}, {"trophy", 5000}, {"season_trophies", 5000}, {"gem", 50}});
    BecomeFriends();
    const json before = ann.Ask("get_leaderboard_data", nullptr, "leaderboard_data");
    EXPECT_GT(before["top_list"].size(), 50u);
    EXPECT_GT(before["top_list"][0]["trophy"], before["top_list"][40]["trophy"]);
    // The four bots that every new player knows, Bob, and Ann herself.
    EXPECT_EQ(before["friends_list"].size(), 6u);
    EXPECT_EQ(before["league_data"]["data"][0]["uid"], a);
    // Ranks in the table count from 0, while the reward below counts from 1: the same first place
    // is 0 here and 1 there.
    EXPECT_EQ(before["league_data"]["data"][0]["rank"], 0);
    for (const json& row : before["league_data"]["data"])
        EXPECT_LE(row["delta_trophy"], row["trophy"]);

    // The league's "time" is the moment of its end, so this lands one second after it.
    server.levers.clockShift = before["league_data"]["time"].get<double>() - server.Now() + 1;
    const json profile = ann.SignIn();
    EXPECT_EQ(profile["last_league_reward"], (json{{"rank", 1}, {"league", 1}, {"type", "gem"}, {"amount", 20}, {"item_id", 0}}));
    // The 50 gems from the start and the 20 of the reward.
    EXPECT_EQ(profile["gem"], 70);
    EXPECT_EQ(profile["league"], 2);
    EXPECT_FALSE(ann.SignIn().contains("last_league_reward"));
    EXPECT_EQ(ann.Ask("get_leaderboard_data", nullptr, "leaderboard_data")["league_data"]["league"], 2);
}

TEST_F(ServerSocial, FriendsPlayFromTheirLobbyAndComeBackToIt)
{
    // Short times and a single question let a whole match run within the test.
    server.levers.playTime = server.levers.boostTime = 0.05;
    server.levers.questions = 1;
    server.levers.botsWait = 0;
    const json lobby = ann.Ask("create_lobby", nullptr, "lobby_created");
    // A second request returns the lobby that Ann already has.
    EXPECT_EQ(ann.Ask("create_lobby", nullptr, "lobby_created")["id"], lobby["id"]);
    ann.Ask("start_match_lobby", nullptr, "not_enough_users");

    const std::string bot = ann.Ask("get_friends", nullptr, "friends_data")["friends"][0]["uid"];
    BecomeFriends();
    ann.Ask("invite_lobby", {{"uids", {b, bot}}}, "invite_lobby");
    EXPECT_EQ(bob.Hear("invited_lobby"), (json{{"from", a}, {"lobby", lobby["id"]}}));
    // The bot follows the invitation by itself, whereas Bob has to join.
    EXPECT_EQ(ann.Hear("user_joined_lobby")["data"]["uid"], bot);
    bob.Ask("join_lobby", {{"uid", lobby["id"]}}, "lobby_data");
    bob.Ask("change_lobby_bet", {{"bet", "pizza"}}, "not_owner");
    bob.Ask("invite_lobby", {{"uids", {a}}}, "not_owner");
    // A guest may only suggest a category; changing it, the bet or the list of guests is up to the
    // owner.
    bob.Ask("suggest_lobby_category", {{"id", 4}}, "category_suggested");
    ann.Ask("change_lobby_category", {{"id", 4}}, "category_changed");
    ann.Ask("change_lobby_bet", {{"bet", "pizza"}}, "lobby_bet_changed");
    bob.Ask("send_msg_lobby", {{"type", "text"}, {"text", "Go!"}}, "lobby_msgs_received");

    const json match = ann.Ask("start_match_lobby", nullptr, "match_created");
    EXPECT_EQ(match["players"].size(), 3u);
    EXPECT_EQ(match["friendly_bet"], "pizza");
    EXPECT_EQ(match["category"], 4);
    // Doesn't wait for an answer, because the game starts only when Bob is ready too.
    ann.Say("ready_to_start");
    bob.Ask("ready_to_start", nullptr, "game_started");
    EXPECT_EQ(bob.Ask("join_lobby", {{"uid", lobby["id"]}}, "lobby_data")["status"], "inplay");
    bob.Hear("game_over");
    const json room = bob.Ask("join_lobby", {{"uid", lobby["id"]}}, "lobby_data");
    // After the match the lobby is open again and has kept its messages and its category.
    EXPECT_EQ(room["status"], "not_started");
    EXPECT_EQ(room["last_msgs"][0]["text"], "Go!");
    EXPECT_EQ(room["category"], 4);

    ann.Ask("start_match_lobby", nullptr, "match_created");
    ann.Ask("leave_lobby", nullptr, "leave_data");
    EXPECT_EQ(bob.Hear("owner_changed")["uid"], b);
    bob.Ask("ready_to_start", nullptr, "game_started");         // the match doesn't wait for Ann
    ann.Ask("find_match", {{"category", 1}}, "find_match");     // Ann may play elsewhere
}
