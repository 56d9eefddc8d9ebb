/*
 * Tests the game server as its clients see it, and in places from inside through its accounts,
 * questions and results. A test builds its own server and calls Listen before a Peer reaches it
 * over HTTP or a WebSocket; the tests of scores and of question choice use the server's objects
 * without listening. Levers, set on the server or posted to it, shorten the waiting times, steer
 * the bots, shift the clock and spoil answers. Where no message tells that the other side has
 * acted, Wait holds the test until a condition is true.
 */
#include "Accounts.h"
#include "Clock.h"
#include "Connections.h"
#include "Questions.h"
#include "Results.h"
#include "fixture/Peer.h"
#include <QTcpSocket>
#include <QTemporaryDir>

TEST(Server, TheStartUpFindsEverythingItWaitsFor)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer peer(server);
    // The configuration comes from the balancer's port and names, as a string, the port on which
    // the game itself is served.
    const json config = peer.Get("config?platform=android&version=1", server.BalancerPort());
    EXPECT_EQ(config["port"], std::to_string(server.Port()));
    EXPECT_EQ(config["maintenance"], false);

    const json versions = peer.Get("versions?locale=TR");
    for (const std::string name : {"params", "categories", "products", "quick_msgs", "boosters", "emote_packs", "reactions",
                                   "cover_images", "leagues", "avatars", "trophy_road"}) {
        const json catalogue = peer.Get(name + "?locale=TR");
        EXPECT_FALSE(catalogue[name].empty()) << name;
        // A catalogue must carry the version that the list of versions announces, or a client
        // would never see its copy as current. The list calls one of them "category", though the
        // catalogue is named "categories".
        EXPECT_EQ(catalogue["v"], versions[name == "categories" ? "category" : name]) << name;
    }
    const json params = peer.Get("params?locale=TR")["params"];
    for (const auto& [type, version] : params["bundle_version_tr"][0].items()) {
        QString url = QString::fromStdString(params["bundle_url"]);
        // Fills the address template as a client does. The address is parsed only after the last
        // placeholder is gone, and mid(1) cuts the leading slash, as the other paths given to the
        // peer have none either.
        url.replace("{VERSION}", QString::number(version.get<int>())).replace("{PLATFORM}", "android").replace("{COUNTRY}", "TR");
        const std::string path = QUrl(url.replace("{TYPE}", QString::fromStdString(type))).path().mid(1).toStdString();
        EXPECT_FALSE(peer.Fetch(path).isEmpty()) << path;
    }

    const json profile = peer.SignUp("Ann");
    EXPECT_EQ(profile["nickname"], "Ann");
    EXPECT_EQ(profile["country"], "US");
    // A new player must be able to pay for a match at once.
    EXPECT_GT(profile["energy"], params["energy_match_cost"]);
    for (const auto& [request, answer] : std::map<std::string, std::string>{
             {"get_qod", "get_qod"}, {"get_vs_matches", "vs_matches"}, {"get_vs_sessions", "vs_match_sessions"},
             {"get_vs_match_requests", "vs_match_requests"}, {"get_leaderboard_data", "leaderboard_data"}, {"get_friends", "friends_data"}})
        EXPECT_TRUE(peer.Ask(request, nullptr, answer).is_object());
}

TEST(Server, AChangedFileCausesOneDownload)
{
    QTemporaryDir data;
    // Creates the folder of the file as well. ASSERT_TRUE returns from the function in which it
    // stands, so this lambda has to return nothing.
    const auto write = [&](const QString& name, const QByteArray& content) {
        QDir(data.path()).mkpath(QFileInfo(name).path());
        QFile file(data.filePath(name));
        ASSERT_TRUE(file.open(QIODevice::WriteOnly) && file.write(content) == content.size());
    };
    write("catalogues/params.json", R"({"params": {}})");
    write("bundles/avatars.json", R"({"avatar_1": "face 🦊"})");
    write("bundles/covers.json", R"({"cover_1": "sea"})");
    write("bundles/svg/face.svg", "<svg/>");
    write("bundles/svg/sea.svg", "<svg/>");

    GameServer server({}, data.path());
    ASSERT_TRUE(server.Listen());
    Peer peer(server);
    // Lists the names whose version differs. It walks through the names of the first state only,
    // and each of them must exist in the second, because reading a missing key of a constant json
    // is undefined.
    const auto changed = [](const json& before, const json& after) {
        std::vector<std::string> names;
        for (const auto& [name, version] : before.items())
            if (after[name] != version)
                names.push_back(name);
        return names;
    };
    const auto versions = [&] { return peer.Get("versions?locale=US"); };
    const auto bundles = [&] { return peer.Get("params?locale=US")["params"]["bundle_version_us"][0]; };

    const json versionsBefore = versions(), bundlesBefore = bundles();
    // Two requests with no change between them must agree; otherwise the comparisons below would
    // show differences that no file caused.
    EXPECT_EQ(versions(), versionsBefore);
    // There was no such file before, yet the name must have had a version already, since the
    // comparison looks only at names it knew. The two files count as one change of one catalogue.
    write("catalogues/avatars.json", R"({"avatars": [{"id": 1}]})");
    write("catalogues/avatars.tr.json", R"({"avatars": [{"id": 2}]})");
    EXPECT_EQ(changed(versionsBefore, versions()), std::vector<std::string>{"avatars"});
    // Only a drawing changes, not the list of covers that names it. The bundle's version has to
    // follow the content of its drawings too, and the bundle of avatars has to keep its own.
    write("bundles/svg/sea.svg", "<svg width='2'/>");
    EXPECT_EQ(changed(bundlesBefore, bundles()), std::vector<std::string>{"covers"});
}

TEST(Server, ANewEveningBeginsWithOtherQuestions)
{
    QTemporaryDir folder;
    std::set<int> asked;
    int half = 0;
    // Both rounds use the same state file. The first server is destroyed at the end of its round,
    // before the second one opens the file.
    for (const bool isRestarted : {false, true}) {
        GameServer server(folder.filePath("state.db"));
        // Each evening takes half of the questions that the category offers, so there are enough
        // for two evenings without a repeat: of 41 questions, 20 and 20.
        if (!isRestarted)
            half = int(server.questions->Pick(1, 1000).size() / 2);
        // The insertion fails for an id that is in the set already, be it from the same evening or
        // the one before.
        for (const server::Question& question : server.questions->Pick(1, half))
            EXPECT_TRUE(asked.insert(question.source["id"].get<int>()).second);
    }
    // With nothing to pick, the loops above would pass without a single check.
    EXPECT_GT(half, 0);
}

TEST(Server, DevicesAndSocialAccountsFindTheirWayBackAfterARestart)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("state.json");
    json account;
    {
        // This server lives only within the block, so the next one has to know Ann from the state
        // file alone.
        GameServer server(state);
        ASSERT_TRUE(server.Listen());
        Peer ann(server);
        ann.SignUp("Ann", "&splatform=google&spid=7&sptoken=t");
        account = ann.account;
        EXPECT_EQ(account["token"].get<std::string>().size(), 16u);
        EXPECT_EQ(ann.Ask("claim_share_reward", nullptr, "share_reward_claimed")["amount"], 50);
    }

    GameServer server(state);
    ASSERT_TRUE(server.Listen());
    Peer ann(server), stranger(server);
    // A device gets an id and a token before it has a player. With these it asks whether its
    // device or its social account is known.
    const json prepared = ann.Post("pre_register", "");
    const std::string credentials = "id=" + prepared.value("uid", "") + "&token=" + prepared.value("token", "");
    EXPECT_EQ(ann.Post("check_device", credentials + "&device_id=Ann")["data"], account);
    EXPECT_EQ(ann.Post("check_device", credentials + "&device_id=Bob")["status"], "new_device");
    EXPECT_EQ(ann.Post("check_device", "id=x&token=y&device_id=Ann")["error"], "bad_credentials");
    EXPECT_EQ(ann.Post("check_social_account", "platform=google&pid=7&token=t")["data"], account);
    // The device is new, but the Google account belongs to Ann: instead of a second player, the
    // answer brings the account that exists.
    const json known = ann.Post("register", credentials + "&name=Ann&device_id=Bob&splatform=google&spid=7&sptoken=t");
    EXPECT_EQ(known["error"], "already_have_account");
    EXPECT_EQ(known["data"], account);

    stranger.Connect();
    stranger.Say("my_profile");
    stranger.Hear("not_signed_in");
    // The right uid with a wrong token is refused like unknown credentials.
    stranger.Say("login", {{"uid", account["uid"]}, {"token", "guess"}});
    stranger.Hear("bad_credentials");

    ann.account = account;
    ann.Connect();
    // 500 coins from the start and the 50 of the share reward, which were paid by the first
    // server.
    EXPECT_EQ(ann.SignIn()["coin"], 550);

    // Bob links the Google account with which Ann signs in: one of the two players keeps it.
    Peer bob(server);
    bob.SignUp("Bob");
    const json google{{"platform", "google"}, {"pid", "7"}, {"ptoken", "t"}};
    // The link is not moved yet. The answer shows who holds it, so that the player can choose.
    EXPECT_EQ(bob.Ask("social_link", google, "id_already_linked")["data"][0]["uid"], account["uid"]);
    json choice = google;
    // The uid in the choice names the player who keeps the Google account. Here it is Bob, so
    // Ann's list must be empty afterwards, although she can still sign in with her token.
    choice["uid"] = bob.account["uid"];
    EXPECT_EQ(bob.Ask("select_social_account", choice, "social_account_selected")["data"], bob.account);
    EXPECT_EQ(ann.SignIn()["social_logins"], json::array());
    EXPECT_EQ(bob.SignIn()["social_logins"][0], google);
    bob.Ask("social_unlink", {{"platform", "google"}}, "account_unlinked");

    const json moved = bob.Ask("change_country", {{"country", "TR"}}, "change_country");
    // The move to another country brings a new token, so the peer has to take over the new account
    // before it signs in again.
    EXPECT_NE(moved["token"], bob.account["token"]);
    bob.Say("change_country", {{"country", "US"}});
    bob.Hear("country_changed_already");
    bob.account = moved;
    EXPECT_EQ(bob.SignIn()["country"], "TR");
    bob.Ask("delete_account", nullptr, "delete_account");
    // These credentials were good until the deletion; now they must be worth as little as a guess.
    bob.Say("login", {{"uid", moved["uid"]}, {"token", moved["token"]}});
    bob.Hear("bad_credentials");
}

TEST(Server, ARegistrationWhoseAnswerWasLostIsAnsweredAgain)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    // The avatar that the form asks for and the one that the profile gets. Avatar 2 is granted;
    // 21, 999 and an empty value end as avatar 0 and don't stop the registration.
    const struct { const char* wanted; int gets; } avatars[] = {{"2", 2}, {"21", 0}, {"999", 0}, {"", 0}};
    for (const auto& [wanted, gets] : avatars) {
        const json prepared = ann.Post("pre_register", "");
        const std::string form = "id=" + prepared.value("uid", "") + "&token=" + prepared.value("token", "") + "&name=Ann&country=US&avatar_id=" + wanted;
        const json answer = ann.Post("register", form);
        // The same form again must bring the same account, not a second player and not an error.
        EXPECT_EQ(ann.Post("register", form), answer);
        const std::string uid = answer["data"]["uid"];
        EXPECT_EQ(server.accounts->Find(uid)->profile["customization"]["avatar_id"], gets) << wanted;
        // After the deletion the form is refused. If the server still took it for a repeat, a late
        // request would bring back the player.
        server.accounts->Remove(uid);
        EXPECT_EQ(ann.Post("register", form)["error"], "bad_credentials") << "the deleted player does not come back";
    }
}

TEST(Server, TwoPlayersAndBotsPlayAMatchToItsEnd)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = 0.1;
    server.levers.playTime = 1;
    server.levers.boostTime = 1;
    server.levers.questions = 2;
    // Silent bots leave just the messages that the test causes: the chat message Ann hears below
    // must be Bob's.
    server.levers.botsThrow = server.levers.botsChat = 0;
    Peer ann(server), bob(server);
    ann.SignUp("Ann");
    json before = bob.SignUp("Bob");
    // With this record Bob may use booster 1, while booster 4 stays locked. His energy is not
    // touched, so the profile from the sign-up still serves for the comparison at the end.
    server.ChangeProfile(bob.account["uid"], {{"total_match", 1}, {"best_trophy", 500}});

    EXPECT_EQ(ann.Ask("find_match", {{"category", 2}}, "find_match")["player_count"], 5);
    bob.Ask("find_match", {{"category", 2}}, "find_match");
    const json match = ann.Hear("match_created");
    EXPECT_EQ(bob.Hear("match_created")["uid"], match["uid"]);
    EXPECT_EQ(match["players"].size(), 5u);
    ann.Say("ready_to_start");
    bob.Say("ready_to_start");

    const json started = bob.Hear("game_started");
    EXPECT_EQ(started["next_question_id"], 0);
    EXPECT_EQ(started["question"]["options"].size(), 3u);
    // The right answer comes only with the summary, as c_answer, when the question is over.
    EXPECT_FALSE(started["question"].contains("answer"));
    // One booster is for use during a question; the other has to wait for the booster phase.
    const json used = bob.Ask("use_booster", {{"to", bob.account["uid"]}, {"b_id", 7}}, "booster_used");
    // Booster 7 costs 30 of the 500 coins.
    EXPECT_EQ(used["coin"], 470);
    bob.Say("use_booster", {{"to", ann.account["uid"]}, {"b_id", 1}});
    bob.Hear("not_now");
    // Takes an option that is still there: if 2 was removed, (2 + 1) % 3 gives 0.
    const int option = (used["removed_option"].get<int>() + 1) % 3;
    const json answered = bob.Ask("answer", {{"answer", option}}, "answered");
    bob.Say("answer", {{"answer", option}});
    bob.Hear("cannot_answer");

    // Ann's connection breaks. She comes back into the match as it is by then.
    ann.socket.close();
    // Goes on only when the connection is really closed; the same socket is used again below.
    ASSERT_TRUE(Wait([&] { return ann.socket.state() == QAbstractSocket::UnconnectedState; }));
    const json boosters = bob.Hear("next_state");
    EXPECT_EQ(boosters["game_status"], "booster");
    EXPECT_EQ(boosters["next_question_id"], 1);
    std::map<std::string, int> scores;
    // The scores are kept to compare them with what Ann is told after her return.
    for (const json& entry : boosters["summary"]) {
        EXPECT_EQ(entry["is_correct"], entry["answer"] == entry["c_answer"]);
        scores[entry["uid"]] = entry["score"];
    }
    // Ann never answered, and her absence neither removes her from the summary nor earns her
    // points.
    EXPECT_EQ(scores[ann.account["uid"]], 0);
    ann.Connect();
    // The sign-in names the running match, which tells the client to ask for its data.
    EXPECT_EQ(ann.SignIn()["match_id"], match["uid"]);
    const json players = ann.Ask("get_match_data", nullptr, "match_data")["players"];
    for (const json& player : players)
        EXPECT_EQ(player["score"], scores[player["uid"]]);

    bob.Ask("use_booster", {{"to", ann.account["uid"]}, {"b_id", 4}}, "locked");   // a later step of the trophy road unlocks this booster
    bob.Ask("use_booster", {{"to", ann.account["uid"]}, {"b_id", 1}}, "booster_used");
    EXPECT_EQ(bob.Hear("next_state")["question"]["options"].size(), 3u);
    bob.Say("send_match_msg", {{"type", "emote"}, {"msg_id", 2}});
    EXPECT_EQ(ann.Hear("match_msgs_received")["uid"], bob.account["uid"]);
    const json results = bob.Hear("game_over");
    EXPECT_EQ(results["summary"].size(), 5u);
    const json after = bob.SignIn();
    EXPECT_EQ(after["match_id"], "");
    EXPECT_EQ(after["total_match"], 2);
    // A match costs 5 energy, and total_match went from 1 to 2.
    EXPECT_EQ(after["energy"], before["energy"].get<int>() - 5);
    for (const json& result : results["players"])
        if (result["uid"] == bob.account["uid"]) {
            // Bob began with no trophies, so what he has now is just what this match brought.
            EXPECT_EQ(after["trophy"], result["delta_trophy"]);
        }
}

TEST(Server, AWinnerIsPaidForThePointsThatTheBarLights)
{
    GameServer server;
    std::vector<server::Score> scores;
    // Everyone gets the same score in each round, so the place follows from the order in this
    // list: Ann is first, Cem third.
    for (const char* uid : {"ann", "bob", "cem", "dan", "eda"})
        scores.push_back({server.accounts->Create(uid, uid, "US", 1).uid, 0});
    // Score, number of questions, and the coins of the first and the third place. Both places get
    // the same bonus on top of 250 and 100: nothing for 99 points in 5 questions, 20 for 100, 80
    // for 293 points in 3 questions, and 100 for 700 in 5. The figures fit 20 coins for each full
    // fifth of 100 points a question, up to five fifths: 293 of 300 fills four.
    const struct { int score, questions, first, third; } cases[] = {
        {0, 5, 250, 100}, {99, 5, 250, 100}, {100, 5, 270, 120}, {293, 3, 330, 180}, {700, 5, 350, 200}};
    for (const auto& c : cases) {
        for (server::Score& score : scores)
            score.score = c.score;
        const json results = server::Results(server, scores, 1, 500, c.questions);
        EXPECT_EQ(results[0]["delta_coin"], c.first) << c.score;
        EXPECT_EQ(results[2]["delta_coin"], c.third) << c.score;
        EXPECT_EQ(results[3]["delta_coin"], 0) << c.score;
        // The sum that can be multiplied is that of the last match. It is replaced each time and
        // doesn't grow over the rounds.
        EXPECT_EQ(server.accounts->Find("ann")->profile["multipliable"], c.first) << c.score;
    }
}

TEST(Server, ALossEndsAStreak)
{
    GameServer server;
    // A reference to the living profile, so each round sees what the match before has written. It
    // has to stay valid when Bob's account is added.
    const json& ann = server.accounts->Create("ann", "Ann", "US", 1).profile;
    server.accounts->Create("bob", "Bob", "US", 1);
    // Bob always has 5 points, so 9 is a win for Ann and 0 a loss. The streak runs 1, 2, 0, 1,
    // while the best one stays at 2 after the loss.
    const struct { int score, streak, best; } matches[] = {{9, 1, 1}, {9, 2, 2}, {0, 0, 2}, {9, 1, 2}};
    for (const auto& match : matches) {
        server::Results(server, {{"ann", match.score}, {"bob", 5}}, 1, 200, 5);
        // The profile and its record of the category must tell the same.
        for (const json& record : {ann, ann["category_trophies"][0]}) {
            EXPECT_EQ(record["win_streak"], match.streak);
            EXPECT_EQ(record["best_win_streak"], match.best);
        }
    }
}

TEST(Server, BoostersCostWhatTheirPricesSayAndAJokerPays)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = 0.1;
    server.levers.playTime = 2;
    // The bots are always right, so there is someone from whom a joker can bring points.
    server.levers.botsRight = 1;
    server.levers.botsThrow = 0;        // the bots use no jokers of their own
    Peer ann(server);
    ann.SignUp("Ann");
    const std::string me = ann.account["uid"];
    // Few coins and gems, so that the prices soon reach their limits: 100 - 30 = 70 after booster
    // 7, and 70 - 60 = 10 after booster 9.
    server.ChangeProfile(me, {{"total_match", 1}, {"best_trophy", 500}, {"coin", 100}, {"gem", 5}});
    ann.Ask("find_match", {{"category", 1}}, "find_match");
    ann.Hear("match_created");
    ann.Ask("ready_to_start", nullptr, "game_started");

    const auto use = [&](int booster) { return ann.Ask("use_booster", {{"to", me}, {"b_id", booster}}, "booster_used"); };
    const json cut = use(7);
    EXPECT_EQ(cut["coin"], 70);
    EXPECT_EQ(use(9)["coin"], 10);
    // Booster 10 costs 80 coins, for which two gems could stand. With one gem and 10 coins it is
    // refused, and the answer shows that the coins are untouched.
    server.ChangeProfile(me, {{"gem", 1}});
    const json refused = ann.Ask("use_booster", {{"to", me}, {"b_id", 10}}, "insufficient_gold");
    EXPECT_EQ(refused["coin"], 10);
    EXPECT_EQ(refused["b_id"], 10);
    server.ChangeProfile(me, {{"gem", 2}});
    const json peek = use(10); // 80 coins: two gems stand for them, and the 10 coins stay
    EXPECT_EQ(peek["coin"], 10);
    EXPECT_EQ(peek["gem"], 0);
    use(12); // the first joker is free

    // Ann gives the option that booster 7 took away, so her points have to come from the joker.
    ann.Ask("answer", {{"answer", cut["removed_option"]}}, "answered");
    const json summary = ann.Hear("next_state")["summary"];
    // The entry of the player whose answer the joker borrowed is the one with joker_data, which
    // lists those who used him.
    const auto lender = std::find_if(summary.begin(), summary.end(), [](const json& entry) { return entry.contains("joker_data"); });
    ASSERT_NE(lender, summary.end());
    EXPECT_EQ((*lender)["joker_data"]["jokers"], json::array({me}));
    const json players = ann.Ask("get_match_data", nullptr, "match_data")["players"];
    for (const json& player : players)
        if (player["uid"] == me) {
            EXPECT_EQ(player["score"], (*lender)["score"]);
        }
}

TEST(Server, RefusesWhatCannotBe)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    // One energy less than a match costs, and a share reward that has been claimed as often as
    // allowed.
    server.ChangeProfile(ann.account["uid"], {{"energy", 4}, {"total_match", 1}, {"share_reward_claim_cnt", 3}});

    const json refused = ann.Ask("find_match", {{"category", 1}}, "not_enough_energy");
    EXPECT_EQ(refused["energy"], 4);
    EXPECT_TRUE(refused.contains("last_energy_at"));
    // 4 + 5 = 9 energy, of the 25 that are the most one can buy.
    EXPECT_EQ(ann.Ask("claim_video_energy_reward", nullptr, "video_energy_reward_claimed")["amount"], 5);
    EXPECT_EQ(ann.Ask("buy_energy", nullptr, "bought_energy")["gem"], 34); // 16 energy are missing, for a gem each; they are sold in pairs
    EXPECT_EQ(ann.Ask("buy_energy", nullptr, "energy_already_full")["energy"], 25);
    ann.Ask("find_match", {{"category", 1}}, "find_match");
    ann.Ask("stop_finding", nullptr, "stop_finding");
    ann.Ask("claim_rate_reward", nullptr, "rate_rewarded");
    ann.Ask("rate_question", {{"qid", 7}, {"is_possitive", true}}, "rate_question");
    // Only a part of the customization is given. The avatar must survive, which the sign-in below
    // shows: nested objects are merged, not replaced.
    server.ChangeProfile(ann.account["uid"], {{"multipliable", 150}, {"customization", {{"cover_image", 2}}}});
    EXPECT_EQ(ann.Ask("claim_multiplier_reward", nullptr, "claim_multiplier_rewarded")["amount"], 150);
    EXPECT_EQ(ann.SignIn()["customization"]["avatar_id"], 2);
    // The map is walked in the order of its keys, not as written here, so none of these refusals
    // may depend on another. Each comes without data.
    for (const auto& [request, error] : std::map<std::string, std::string>{
             {"claim_multiplier_reward", "nothing_to_multiply"}, {"claim_rate_reward", "rate_rewarded_already"}, {"claim_share_reward", "limit_reached"}, {"get_match_data", "match_not_found"},
             {"join_lobby", "lobby_not_found"}, {"answer", "match_not_found"}, {"nonsense", "unknown_request"}})
        EXPECT_EQ(ann.Ask(request, nullptr, error), nullptr);
    // Frames that are empty, no object, without a proper name, or with data of the wrong type.
    // None of them may end the connection, so the sign-in after them still gets its answer.
    for (const QString frame : {"", "[]", "{\"n\": 5}", "{\"n\": \"find_match\", \"d\": [1]}", "{\"n\": \"join_lobby\", \"d\": {\"uid\": 7}}"})
        ann.socket.sendTextMessage(frame);
    EXPECT_EQ(ann.SignIn()["nickname"], "Ann");
}

TEST(Server, ALobbyIsFoundByItsKeyAndKeepsThePlacesForAWhile)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    std::vector<std::unique_ptr<Peer>> peers;
    // Ten players fill the lobby, and the eleventh is there to be refused.
    for (int i = 0; i < 11; ++i)
        peers.emplace_back(std::make_unique<Peer>(server))->SignUp("P" + std::to_string(i));
    const json lobby = peers[0]->Ask("create_lobby", nullptr, "lobby_created");
    const QString key = QString::fromStdString(lobby["access_key"]);
    EXPECT_EQ(key, key.toLower());
    // The key works in capitals too, though it is given out in small letters. After player i has
    // joined there are i + 1, as the owner has place 0.
    for (int i = 1; i < 10; ++i)
        EXPECT_EQ(peers[i]->Ask("join_lobby", {{"uid", key.toUpper().toStdString()}}, "lobby_data")["players"].size(), i + 1u);
    // The id works as well as the key: the refusal is for the full lobby, not for an unknown one.
    peers[10]->Ask("join_lobby", {{"uid", lobby["id"]}}, "max_users");
    EXPECT_EQ(peers[1]->SignIn()["lobby_id"], lobby["id"]);
    peers[0]->Ask("leave_lobby", nullptr, "leave_data");
    // The ownership goes to the one who joined next.
    EXPECT_EQ(peers[1]->Hear("owner_changed")["uid"], peers[1]->account["uid"]);

    peers[1]->socket.close();
    peers[2]->socket.close();
    // Of 11 connections two are closed. The server must have noticed both before the clock jumps,
    // or the players would not count as offline.
    EXPECT_TRUE(Wait([&] { return server.connections->Online().size() == 9; }));
    server.levers.clockShift = 200;
    server.clock->CatchUp(); // the owner has been offline for too long, and so has the player who would follow him
    peers[1]->Connect();
    // Player 1 has lost the ownership, but not yet his place.
    EXPECT_EQ(peers[1]->SignIn()["lobby_id"], lobby["id"]);
    peers[1]->Ask("leave_lobby", nullptr, "leave_data");
    // Now the place of player 2 runs out as well, since he never came back.
    server.levers.clockShift = 400;
    // What player 3 heard from the beginning, and about whom. The ownership goes from 1 to 3, past
    // player 2, who was offline too. Player 1 left by himself, player 2 was removed.
    const std::vector<std::pair<std::string, int>> told{
        {"user_left_lobby", 0}, {"owner_changed", 1}, {"owner_changed", 3}, {"user_left_lobby", 1}, {"user_left_lobby", 2}};
    for (const auto& [message, peer] : told)
        EXPECT_EQ(peers[3]->Hear(message)["uid"], peers[peer]->account["uid"]);
}

// The client takes each frame for a sign that the connection is alive. A frame may end within a character.
TEST(Server, ALongAnswerComesInShortFrames)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    const std::string uid = ann.SignUp("Ann")["uid"];
    // Characters of two, three and four bytes in UTF-8, 13 bytes in each round and 26000 in all,
    // so the cuts between frames fall at changing places within them.
    const QString name = QString("şğİ’😀").repeated(2000);
    server.ChangeProfile(uid, {{"nickname", name.toStdString()}});
    qsizetype longest = 0;
    QObject::connect(&ann.socket, &QWebSocket::textFrameReceived, &ann.socket, [&](const QString& frame) { longest = qMax(longest, frame.size()); });
    // The message put together again must equal the name, which fails if a character is damaged at
    // a cut.
    EXPECT_EQ(ann.Ask("my_profile", nullptr, "profile")["nickname"], name.toStdString());
    EXPECT_LT(longest, 2000);
}

TEST(Server, LeversSpoilWhatTheyName)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    const int version = ann.Get("versions")["params"];
    // With nth 2 the fault strikes the second request for a country; the first and the third are
    // answered as usual.
    const json levers = ann.Post("levers", R"({"maintenance": true, "min_version": "9.0", "missing_bundles": ["covers"],
                                                "fault": {"name": "country", "kind": "refuse", "error": "no", "nth": 2}})");
    EXPECT_EQ(levers["maintenance"], true);
    EXPECT_EQ(ann.Get("config", server.BalancerPort())["maintenance"], true);
    EXPECT_EQ(ann.Get("params")["params"]["min_android_version"], "9.0");
    // The levers changed the content of the parameters, so their version has to change too, or
    // clients would keep the old ones.
    EXPECT_NE(ann.Get("versions")["params"], version);
    EXPECT_EQ(ann.Get("country?locale=TR")["country"], "TR");
    EXPECT_EQ(ann.Get("country")["error"], "no");
    EXPECT_EQ(ann.Get("country?locale=tr")["country"], "TR");

    ann.SignUp("Ann");
    using Fault = Levers::Fault;
    // One request each without an answer, with an unreadable one, with one that is 0.2 seconds
    // late, and one that ends the connection. The last is used further down.
    server.levers.faults = {{"get_friends", Fault::Drop}, {"get_qod", Fault::Garble}, {"get_vs_matches", Fault::Delay, 1, 0.2}, {"my_profile", Fault::Close}};
    for (const char* request : {"get_friends", "get_qod", "get_vs_matches", "get_leaderboard_data"})
        ann.Say(request);
    ann.Hear("vs_matches"); // delayed, but still before the answer to the later request
    ann.Hear("leaderboard_data");
    server.levers.faults.push_back({"get_qod", Fault::Refuse, 2, 0, "later"}); // the second request; the answer to the first has the same name, but doesn't count
    ann.Ask("get_qod", nullptr, "get_qod");
    ann.Ask("get_qod", nullptr, "later");
    // A pushed message reaches the client without a request of its own.
    ann.Post("levers", R"({"push": {"n": "maintenance", "d": {"ends_at": 5}}})");
    EXPECT_EQ(ann.Hear("maintenance")["ends_at"], 5);
    const auto isGone = [&] { return ann.socket.state() == QAbstractSocket::UnconnectedState; };
    ann.Say("my_profile");
    EXPECT_TRUE(Wait(isGone));

    // The connection breaks with the last message of a match.
    server.levers.searchTime = server.levers.playTime = server.levers.boostTime = 0.05;
    server.levers.questions = 1;
    // Replaces the whole list, so that none of the earlier faults can strike during the match.
    server.levers.faults = {{"game_over", Fault::Close}};
    ann.Connect();
    ann.SignIn();
    ann.Ask("find_match", {{"category", 1}}, "match_created");
    ann.Say("ready_to_start");
    EXPECT_TRUE(Wait(isGone));
    ann.Connect();
    // The match is over for the server, even though its last message was lost; the sign-in must
    // not lead back into it.
    EXPECT_EQ(ann.SignIn()["match_id"], "");
}

// A game that waits long for the answer to its sign-in sends the request again.
TEST(Server, NewsComesOnceThoughTheSignInIsRepeated)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    const std::string uid = ann.SignUp("Ann")["uid"];
    ann.socket.close();
    // The message has to be sent while the server knows that Ann is offline, so that it is kept
    // for her next sign-in.
    ASSERT_TRUE(Wait([&] { return !server.connections->IsOnline(uid); }));
    server.Send(uid, "friend_deleted", {{"uid", "bob"}});
    // The late answer gives the second sign-in time to arrive before the first is answered.
    server.levers.faults = {{.name = "login", .kind = Levers::Fault::Delay, .seconds = 0.5}};
    ann.Connect();
    ann.heard.clear();
    for (int i = 0; i < 2; ++i)
        ann.Say("login", {{"uid", uid}, {"token", ann.account["token"]}});
    // Answers keep the order of the requests. When the profile is here, both sign-ins are done and
    // the count is final.
    ann.Say("my_profile");
    const auto count = [&](const char* name) { return std::count_if(ann.heard.begin(), ann.heard.end(), [&](const json& message) { return message["n"] == name; }); };
    ASSERT_TRUE(Wait([&] { return count("profile") == 1; }));
    EXPECT_EQ(count("friend_deleted"), 1);
}

TEST(Server, WebPagesPullNoLevers)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.SignUp("Ann");
    QNetworkRequest request(QUrl(QString::fromStdString(server.Url() + "/levers")));
    // A browser lets any page send a post of this type to another address without asking there
    // first. The Origin header shows that it comes from a page.
    request.setHeader(QNetworkRequest::ContentTypeHeader, "text/plain");
    request.setRawHeader("Origin", "http://page.example");
    QNetworkReply* reply = ann.http.post(request, R"({"maintenance": true})");
    // The reply must be complete before the check, or the lever might only be pulled later.
    ASSERT_TRUE(Wait([=] { return reply->isFinished(); }));
    EXPECT_FALSE(server.levers.maintenance);
    // Had the address closed the connections, the sign-in below would fail.
    ann.Get("levers?close=1"); // a page can ask for this address as for a picture
    EXPECT_EQ(ann.SignIn()["nickname"], "Ann");
}

TEST(Server, StrangersTakeNoRoom)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    ann.Connect();
    ann.Ask("nonsense", nullptr, "not_signed_in");
    ann.Get("nonsense");
    // Neither a request before the sign-in nor an unknown address may leave a trace in this list,
    // which strangers could otherwise let grow.
    EXPECT_TRUE(server.asked.empty());

    // The header of a frame of many megabytes
    QTcpSocket socket;
    socket.connectToHost(QHostAddress::LocalHost, server.Port());
    // The handshake is written by hand, because a finished WebSocket client would not send a
    // frame's header without its content.
    socket.write("GET /ws HTTP/1.1\r\nHost: a\r\nUpgrade: websocket\r\nConnection: Upgrade\r\nSec-WebSocket-Version: 13\r\n"
                 "Sec-WebSocket-Key: MDEyMzQ1Njc4OWFiY2RlZg==\r\n\r\n");
    // Peeking leaves the bytes in the buffer. The frame may follow only when the answer to the
    // handshake is complete.
    ASSERT_TRUE(Wait([&] { return socket.peek(1000).endsWith("\r\n\r\n"); }));
    // No content follows the header and the mask, so the server has to decide by the announced
    // length alone.
    socket.write(QByteArray::fromHex("81ff0000000010000000") + "mask");
    EXPECT_TRUE(Wait([&] { return socket.state() == QAbstractSocket::UnconnectedState; }));
    // 0x03F1 is 1009, the WebSocket close code for a message that is too big.
    EXPECT_TRUE(socket.readAll().contains("\x03\xf1")) << "closed for the size of the frame, not for its silence";
}

TEST(Server, ABeginnersFirstMudComesAlone)
{
    // Chance plays a part in what the bots do, so one match would prove little.
    for (int match = 0; match < 6; ++match) {
        GameServer server;
        ASSERT_TRUE(server.Listen());
        server.levers.searchTime = server.levers.playTime = server.levers.boostTime = 0.1;
        server.levers.botsThrow = 1;
        Peer ann(server);
        ann.SignUp("Ann");
        ann.Ask("find_match", {{"category", 1}}, "match_created");
        ann.Say("ready_to_start");
        // The first change of state opens the booster phase; what is thrown is collected until the
        // next change ends it.
        ann.Hear("next_state");
        json thrown = json::array();
        bool isOver = false;
        EXPECT_TRUE(Wait([&] {
            // Stops at the change of state and leaves later messages alone, as boosters of the
            // next phase don't count.
            while (!isOver && !ann.heard.isEmpty()) {
                const json message = ann.heard.takeFirst();
                isOver = message["n"] == "next_state";
                if (message["n"] == "booster_used" && message["d"]["to"] == ann.account["uid"])
                    thrown.push_back(message["d"]["b_id"]);
            }
            return isOver;
        }));
        // Exactly one booster hits Ann, and it is number 2, although the lever makes the bots
        // throw as much as they can.
        EXPECT_EQ(thrown, json::array({2}));
    }
}

TEST(Server, AMatchGoesOnWhenAPlayerDeletesHisAccount)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = server.levers.boostTime = 0.1;
    server.levers.playTime = 1;
    server.levers.questions = 2;
    // The bots keep throwing, so they may also have to deal with a player who no longer has an
    // account.
    server.levers.botsThrow = 1;
    Peer ann(server), bob(server);
    ann.SignUp("Ann");
    bob.SignUp("Bob");
    ann.Say("find_match", {{"category", 1}});
    bob.Ask("find_match", {{"category", 1}}, "match_created");
    bob.Say("ready_to_start");
    ann.Hear("match_created");
    ann.Ask("ready_to_start", nullptr, "game_started");
    // The account goes in the middle of the first question, with another question to come.
    ann.Ask("delete_account", nullptr, "delete_account");
    // All five places are still in the results, the deleted player's among them.
    EXPECT_EQ(bob.Hear("game_over")["players"].size(), 5u);
}

TEST(Server, BotsThrowWhatTheLeverNamesAndMudAtBeginners)
{
    // 0 names no kind, and then a beginner is to meet booster 2. The others are kinds that the
    // lever orders.
    for (const int kind : {0, 1, 8, 10}) {
        GameServer server;
        ASSERT_TRUE(server.Listen());
        server.levers.searchTime = server.levers.playTime = server.levers.boostTime = 0.1;
        server.levers.botsThrowKind = kind;
        server.levers.botsThrow = 1e-9;         // hardly any other booster
        Peer ann(server);
        ann.SignUp("Ann");
        ann.Ask("find_match", {{"category", 1}}, "match_created");
        ann.Say("ready_to_start");
        const json used = ann.Hear("booster_used");
        EXPECT_EQ(used["b_id"], kind ? kind : 2);
        // Only for 0 and 1 must Ann be the target; for 8 and 10 the test leaves open at whom they
        // are aimed.
        if (kind < 2) {
            EXPECT_EQ(used["to"], ann.account["uid"]);
        }
    }
}
