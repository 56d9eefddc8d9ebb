/*
 * Runs whole game servers in the test process and checks what a town keeps when its server is
 * killed, restarted, shut out, or left alone for hours. Most tests that need a state on disk put
 * it in a temporary folder, then start a second server on that file, on a copy of it, or on a file
 * spoilt on purpose. A Peer plays the client. Time passes by raising levers.clockShift and calling
 * CatchUp, so no test sleeps through an hour. The disk flag and the two lists of events are shared
 * by the whole process, so a test has to reset what it uses.
 */
#include "Accounts.h"
#include "Clock.h"
#include "Connections.h"
#include "DuelSessions.h"
#include "Duels.h"
#include "Friends.h"
#include "Matches.h"
#include "ProfilePictures.h"
#include "Store.h"
#include "Town.h"
#include "fixture/FullDisk.h"
#include "fixture/Peer.h"
#include <QTemporaryDir>
#include <barrier>
#include <sys/syscall.h>
#include <thread>
#include <unistd.h>

// These two replace the system's functions. From a disk that has failed they read the first page of a file, and no other.
static bool hasDiskFailed = false;
constexpr off_t PAGE = 4096;

// Defined in the program itself, this is found before the C library's function of the same name,
// so libraries loaded by the test call it too. It has to use the raw system call, since calling
// pread64 by name would only come back here.
extern "C" ssize_t pread64(int file, void* to, size_t size, off64_t from)
{
    if (!hasDiskFailed || from < PAGE)
        return syscall(SYS_pread64, file, to, size, from);
    // A failed read is told as the kernel tells it: -1, with the reason in errno.
    errno = EIO;
    return -1;
}

extern "C" ssize_t read(int file, void* to, size_t size)
{
    // Seeking by 0 from the current position moves nothing and only tells where the next read
    // begins. With a healthy disk even this is skipped, and -1 sends the read straight on.
    const off_t from = hasDiskFailed ? lseek(file, 0, SEEK_CUR) : -1; // -1 for what is no file, such as a socket
    // A read that would cross the end of the first page is cut short there: at position 4000 at
    // most 96 bytes come back, and the next read, at 4096, fails.
    if (from < PAGE)
        return syscall(SYS_read, file, to, from < 0 ? size : std::min(size, size_t(PAGE - from)));
    errno = EIO;
    return -1;
}

namespace {
std::vector<std::pair<std::string, double>> rung; // what has happened, and at which time of the town's clock
// Handles the deadlines that tests plan under the name "ring". The text given with the plan is
// noted together with server.Now(), so the list shows which time the clock claims while it catches
// up.
const server::Deadlines deadlines{{"ring", [](GameServer& server, const json& about) {
    rung.emplace_back(about, server.Now());
    // Plans its own successor from server.Now(). This gives an even hourly row only if Now() is
    // the moment the deadline was due, even when it is handled much later.
    if (about == "every hour")
        server.clock->PlanAt(server.Now() + 3600, "ring", about);
}}};

std::vector<std::string> moved; // uids of the players who have come or gone
void NoteMove(GameServer&, server::Account& who)
{
    moved.push_back(who.uid);
}
// Coming and going share one handler, so a player who did both would be in the list twice.
const server::Events events{{"online", NoteMove}, {"offline", NoteMove}};

// A copy of the state as the server leaves it when it is killed: nothing has been closed.
QString Copy(const QTemporaryDir& folder, const QString& state)
{
    // The name is the same each time and QFile::copy never overwrites, so a test that copies twice
    // must delete both parts in between.
    const QString copy = folder.filePath("killed.db");
    // Recent changes may be in the -wal file alone, so a copy without it could lack them. The
    // store must still be open here, because SQLite removes that file when the last connection
    // closes properly.
    for (const char* part : {"", "-wal"})
        EXPECT_TRUE(QFile::copy(state + part, copy + part));
    return copy;
}

// Rewrites a state file in place. Call it only after the server has closed, so that the main file
// holds everything. The file is never truncated, so the damage must keep the length: a shorter
// result would leave the old tail behind.
void Damage(const QString& state, const std::function<void(QByteArray&)>& damage)
{
    QFile file(state);
    ASSERT_TRUE(file.open(QIODevice::ReadWrite));
    QByteArray town = file.readAll();
    damage(town);
    ASSERT_TRUE(file.seek(0) && file.write(town) == town.size());
}
}

TEST(Town, EverythingOutlastsAKill)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    GameServer server(state);
    ASSERT_TRUE(server.Listen());
    EXPECT_FALSE(GameServer(state).Listen());           // two servers can't have the same town
    Peer ann(server);
    ann.SignUp("Ann");
    EXPECT_EQ(ann.Ask("claim_share_reward", nullptr, "share_reward_claimed")["amount"], 50);
    ann.SignIn();

    // The first server is still running and holds its own file; the copy has another path, so the
    // two don't shut each other out.
    GameServer next(Copy(folder, state));
    ASSERT_TRUE(next.Listen());
    const server::Account* known = next.accounts->Find(ann.account["uid"]);
    ASSERT_TRUE(known);
    EXPECT_EQ(known->token, ann.account["token"].get<std::string>());
    // The 500 coins of a new player and the 50 of the share reward.
    EXPECT_EQ(known->profile["coin"], 550);
    // Compares addresses: both ways of looking must lead to the same account object, not to two
    // equal ones.
    EXPECT_EQ(next.accounts->FindByDevice("Ann"), known);
}

TEST(Town, AMatchThatEndsWithTheServerCostsNothing)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    GameServer server(state);
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = 0.05;
    Peer ann(server);
    ann.SignUp("Ann");
    const std::string uid = ann.account["uid"];
    // Gives total_match a known value, so that the last check can tell that the broken-off match
    // was not counted.
    server.ChangeProfile(uid, {{"total_match", 1}, {"best_trophy", 500}});
    ann.Ask("find_match", {{"category", 1}}, "match_created");
    ann.Ask("ready_to_start", nullptr, "game_started");
    // The booster takes 30 of 500 coins, and the match has taken 5 of 25 energy. Both must really
    // be gone here, or finding them whole after the restart would prove nothing.
    EXPECT_EQ(ann.Ask("use_booster", {{"b_id", 7}}, "booster_used")["coin"], 470);
    EXPECT_EQ(ann.SignIn()["energy"], 20);

    GameServer next(Copy(folder, state));
    ASSERT_TRUE(next.Listen());
    EXPECT_EQ(next.accounts->Find(uid)->profile["energy"], 25);
    EXPECT_EQ(next.accounts->Find(uid)->profile["coin"], 500);
    EXPECT_EQ(next.accounts->Find(uid)->profile["total_match"], 1);
}

TEST(Town, ADamagedStateIsKeptAside)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db"), aside = state + ".damaged";
    // Both replacements are as long as what they replace, so the file keeps its size and only the
    // content of one page is lost.
    const std::pair<const char*, std::function<void(QByteArray&)>> cases[] = {
        {"its head", [](QByteArray& town) { town.replace(0, 4096, QByteArray(4096, 'x')); }},
        {"a page", [](QByteArray& town) { town.replace(4096, 4096, QByteArray(4096, '\0')); }}};
    for (const auto& [what, damage] : cases) {
        // The temporary server is gone at the end of the statement, which closes the file before
        // it is damaged. In the second round this opens the new town that the first round left
        // behind.
        EXPECT_TRUE(GameServer(state).Listen());
        ASSERT_FALSE(QFile::exists(aside)) << what;
        Damage(state, damage);
        EXPECT_TRUE(GameServer(state).Listen());
        // Checks that the damaged file was kept and also clears it away, since the next round
        // starts by demanding that none is there.
        EXPECT_TRUE(QFile::remove(aside)) << what;
    }
}

// Damage inside single entries, unlike a lost page, must not cost the town: the server starts,
// answers, and does not put the file aside.
TEST(Town, OneChangedLetterStopsNobody)
{
    // Each replacement has the length of its original, so the database around it stays readable
    // and only the content turns to nonsense. Some spoil a key, some the name of a field, one the
    // JSON syntax itself, and 1e968 is a number beyond what a double can hold.
    const std::pair<const char*, const char*> cases[] = {{"plansnothing", "plansnothinx"}, {"\"at\"", "\"ax\""}, {"\"about\"", "\"aboux\""},
        {"friendsann", "friendsanx"}, {"\"fid\"", "\"fix\""}, {"\"fid\"", "\"fid!"}, {"\"status\"", "\"statux\""}, {"accountsbob", "accountsbox"},
        {"accountsabe", "accountzabe"}, {"\"profile\"", "\"profilx\""}, {"\"habits\"", "\"habitx\""}, {"\"rounds\"", "\"roundx\""},
        {"\"unseen\"", "\"unseex\""}, {"bob\",\"token\"", "box\",\"token\""}, {"\"token\"", "\"tokex\""}, {"\"updated_at\":17968", "\"updated_at\":1e968"},
        {"\"season_ends\"", "\"season_enxs\""}};
    for (const auto& [text, damaged] : cases) {
        SCOPED_TRACE(text);
        QTemporaryDir folder;
        const QString state = folder.filePath("town.db");
        {
            // This server lives in a scope of its own, so that it has closed and left everything
            // in town.db when Damage reads the file.
            GameServer server(state);
            ASSERT_TRUE(server.Listen());
            for (const char* uid : {"abe", "ann", "bob"})
                server.accounts->Create(uid, uid, "US", 1);
            server.Get<server::Friends>().Set(server, "ann", "bob", "accepted");
            server.Get<server::DuelSessions>().Begin(server.Get<server::Duels>().Create("random", {"ann", "bob"}));
            server.clock->PlanAt(server.Now(), "nothing", "at all");
        }
        Damage(state, [&](QByteArray& town) {
            // Without this check a text that is no longer in the file would make its case pass
            // with nothing damaged. It leaves only the lambda, not the test.
            ASSERT_TRUE(town.contains(text));
            // Replaces every occurrence of the text, not just the first.
            town.replace(text, damaged);
        });
        GameServer server(state);
        ASSERT_TRUE(server.Listen());
        // The plan was due at once, so it must be gone whether or not its entry was the spoilt
        // one. The end of the season must be planned in every case, even when that very entry was
        // damaged.
        EXPECT_TRUE(server.clock->Planned("nothing").empty());
        EXPECT_FALSE(server.clock->Planned("season_ends").empty());
        // at() throws if bob is missing. He must be there under his own uid and with a token, also
        // in the cases that spoil his key, his uid or the token's name.
        const server::Account& bob = server.accounts->All().at("bob");
        EXPECT_TRUE(bob.uid == "bob" && !bob.token.empty());
        server::Account& ann = *server.accounts->Find("ann");
        // The answers are not looked at; what counts is that no request stumbles over a
        // half-readable entry.
        for (const char* request : {"get_friends", "get_vs_matches", "get_vs_sessions"})
            server.Ask(ann, request, nullptr);
        for (const json* duel : server.Get<server::Duels>().Of("ann"))
            server.Ask(ann, "vs_match", {{"id", duel->at("id")}});
        EXPECT_FALSE(QFile::exists(state + ".damaged"));
    }
}

TEST(Town, PhotosAreSeenAfterTheTownHasMoved)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    GameServer server(state);
    ASSERT_TRUE(server.Listen());
    server::Account& ann = server.accounts->Create("ann", "Ann", "US", 1);
    const server::Account& bob = server.accounts->Create("bob", "Bob", "US", 1);
    server.Get<server::Friends>().Set(server, "ann", "bob", "accepted");
    server.Get<server::ProfilePictures>().Take(ann, "a photo");
    ASSERT_TRUE(server.Get<server::ProfilePictures>().Judge(ann));
    // Here no client asks for anything, so the test itself has the changes written before it
    // copies the file.
    server.store->Write();
    const int known = bob.profile["friends_version"];

    GameServer next(Copy(folder, state));
    ASSERT_TRUE(next.Listen());
    const std::string photo = next.accounts->Find("ann")->profile["customization"]["profile_url"];
    // Both servers listen at once and so have different addresses. The stored photo must point to
    // the new one, or clients would ask a server that has gone.
    ASSERT_TRUE(photo.starts_with(next.Url() + '/')) << photo;
    EXPECT_EQ(Peer(next).Fetch(photo.substr(next.Url().size() + 1)), "a photo");
    // The new address changes what ann's friends see of her, so bob's version goes up, by exactly
    // one.
    EXPECT_EQ(next.accounts->Find("bob")->profile["friends_version"], known + 1);
}

TEST(Town, AFullDiskIsNoDamage)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    {
        const FullDisk full;
        // Whether the start succeeds is left open. It only matters that lack of space is not taken
        // for a damaged file.
        GameServer(state).Listen();
    }
    EXPECT_FALSE(QFile::exists(state + ".damaged"));
    EXPECT_TRUE(GameServer(state).Listen());
}

TEST(Town, ADiskThatFailsIsNoDamage)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    EXPECT_TRUE(GameServer(state).Listen());
    hasDiskFailed = true;
    // The first page can still be read, so the file looks like a database, but the rest gives
    // errors. The store must refuse to open and leave the file where it is. EXPECT goes on after a
    // failure, so the flag is reset in any case; an ASSERT here would leave the disk failed for
    // later tests.
    EXPECT_FALSE(server::Store(state).IsOpen());
    hasDiskFailed = false;
    EXPECT_FALSE(QFile::exists(state + ".damaged"));
    EXPECT_TRUE(GameServer(state).Listen());
}

TEST(Town, AFullDiskStoresNoHalfOfAChange)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    server::Store store(state);
    server::Table<json> table(store, "purses");
    table.Add("ann", "500");
    store.Write();
    // Counts what a restart would find, by opening a copy while the store itself stays open. Both
    // parts of the copy are deleted afterwards, so that Copy can use the name again.
    const auto count = [&] {
        const QString copy = Copy(folder, state);
        server::Store found(copy);
        const size_t size = server::Table<json>(found, "purses").All().size();
        for (const char* part : {"", "-wal"})
            QFile::remove(copy + part);
        return size;
    };

    table.Add("bob", std::string(8'000'000, 'x'));      // too much to wait in memory for the end of the transaction
    table.Add("cem", "500");
    {
        const FullDisk full(1'000'000);
        store.Write();
    }
    // Only ann is there. Even the small entry for cem is missing, because it belongs to the same
    // write as the one for bob that didn't fit.
    EXPECT_EQ(count(), 1u);
    // Nothing is added again, so this succeeds only if the store has kept the changes of the
    // failed write.
    store.Write();
    EXPECT_EQ(count(), 3u);
}

TEST(Town, ASecondServerKnowsWhyItHasToStepBack)
{
    QTemporaryDir folder;
    const QString state = folder.filePath("town.db");
    GameServer first(state);
    ASSERT_TRUE(first.Listen());
    // The second server meets a town in use, while the third has a path whose folder doesn't
    // exist. Both fail to listen, but only the first case may be reported as the town being
    // elsewhere.
    GameServer second(state), lost(folder.filePath("no folder/town.db"));
    EXPECT_FALSE(second.Listen() || lost.Listen());
    EXPECT_TRUE(second.store->IsElsewhere());
    EXPECT_FALSE(lost.store->IsElsewhere());
}

TEST(Town, OneOfTwoServersThatStartAtTheSameMomentGetsIt)
{
    QTemporaryDir folder;
    const server::Store first(folder.filePath("first.db"));     // Qt prepares its databases at the first use, which must not be in two threads at once
    for (int round = 0; round < 20; ++round) {
        // Used twice in each round: first to let both threads open the file at the same moment,
        // then to keep the winner's store alive until the loser has tried. Without the second wait
        // both could succeed, one after the other.
        std::barrier both(2);
        std::atomic<int> open = 0;
        const auto start = [&] {
            both.arrive_and_wait();
            const server::Store store(folder.filePath("town.db"));
            open += store.IsOpen();
            both.arrive_and_wait();     // keeps the file until the other has given up
        };
        std::thread one(start), other(start);
        one.join();
        other.join();
        EXPECT_EQ(open, 1) << round;
    }
}

TEST(Town, WhatFellDueWhileTheServerWasOffHappensInItsOrder)
{
    QTemporaryDir folder;
    // The list is shared by the process and may hold entries from before.
    rung.clear();
    double start;
    {
        GameServer server(folder.filePath("town.db"));
        ASSERT_TRUE(server.Listen());
        start = server.Now();
        server.clock->PlanAt(start + 9000, "ring", "once");
        server.clock->PlanAt(start + 3600, "ring", "every hour");
        server.clock->PlanAt(start + 60, "ring", "never");
        server.clock->Cancel("ring", "never");
        server.clock->PlanAt(start + 20000, "ring", "later");
        server.clock->CatchUp();
        EXPECT_TRUE(rung.empty());
        // At start + 4000 only the hourly deadline of start + 3600 is due. It rings once and plans
        // itself for start + 7200.
        server.levers.clockShift = 4000;
        server.clock->CatchUp();
        ASSERT_EQ(rung.size(), 1u);
    }
    GameServer server(folder.filePath("town.db"));
    // The shift is stored with the town and is already back before Listen, so the clock doesn't
    // jump backwards at a restart.
    EXPECT_EQ(server.levers.clockShift, 4000);
    // Now the deadlines up to start + 11000 are due: 7200, 9000 and 10800. The one at 10800 is
    // planned only while the one at 7200 is handled, yet must come after 9000. Those at 14400 and
    // 20000 stay in the future.
    server.levers.clockShift = 11000;
    ASSERT_TRUE(server.Listen());
    const std::vector<std::pair<std::string, double>> expected{
        {"every hour", start + 3600}, {"every hour", start + 7200}, {"once", start + 9000}, {"every hour", start + 10800}};
    EXPECT_EQ(rung, expected);
}

TEST(Town, WhatIsSaidToSomebodyWhoIsAwayWaitsFiveMinutes)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.botsWait = 1e6;
    Peer ann(server);
    ann.SignUp("Ann");
    const std::string uid = ann.account["uid"];
    // Waits until the server has noticed the closed connection; before that it would still take
    // the player for online and not keep the messages.
    const auto leave = [&] {
        ann.socket.close();
        ASSERT_TRUE(Wait([&] { return !server.connections->IsOnline(uid); }));
        ann.heard.clear();
    };

    leave();
    // Sent at 0, 200 and 400 is the login: this message is 400 seconds old by then and dropped,
    // the next one 200 seconds and delivered. The step of a match is just as young as the latter
    // but isn't kept at all.
    server.Send(uid, "friend_deleted", {{"uid", "old"}});
    server.levers.clockShift = 200;
    server.Send(uid, "friend_deleted", {{"uid", "new"}});
    server.SendStep(uid, "next_state", {{"id", "m"}});
    server.levers.clockShift = 400;
    ann.Connect();
    ann.Say("login", {{"uid", uid}, {"token", ann.account["token"]}});
    // Serves as an end mark: once its answer is there, whatever had been waiting has arrived
    // before it. That makes three messages: the login, the newer deletion and this answer.
    ann.Say("get_qod");
    EXPECT_TRUE(Wait([&] { return !ann.heard.isEmpty() && ann.heard.last()["n"] == "get_qod"; }));
    ASSERT_EQ(ann.heard.size(), 3);
    EXPECT_EQ(ann.heard[0]["n"], "login_info");
    EXPECT_EQ(ann.heard[1]["d"]["uid"], "new");
}

TEST(Town, WhomOneHasMetIsMetAgain)
{
    QTemporaryDir folder;
    std::string uid, token, rival;
    json result;
    {
        GameServer server(folder.filePath("town.db"));
        ASSERT_TRUE(server.Listen());
        server.levers.searchTime = server.levers.playTime = server.levers.boostTime = 0.05;
        server.levers.questions = 1;
        Peer ann(server);
        ann.SignUp("Ann");
        uid = ann.account["uid"];
        token = ann.account["token"];
        const json match = ann.Ask("find_match", {{"category", 3}}, "match_created");
        for (const json& player : match["players"])
            if (player["uid"] != uid) {
                // Ends up with the last player who isn't ann; any of them would do.
                rival = player["uid"];
                EXPECT_EQ(server::Status(server, rival), "ingame");
            }
        ann.Say("ready_to_start");
        result = ann.Hear("game_over")["players"];
        EXPECT_NE(server::Status(server, rival), "ingame");
    }

    GameServer server(folder.filePath("town.db"));
    ASSERT_TRUE(server.Listen());
    Peer ann(server);
    // Filled in by hand, so that the new peer signs in as the player known from before instead of
    // signing up.
    ann.account = {{"uid", uid}, {"token", token}};
    ann.Connect();
    ann.SignIn();
    const json history = ann.Ask("get_match_history", nullptr, "match_history")["history"];
    ASSERT_EQ(history.size(), 1u);
    EXPECT_EQ(history[0]["category"], 3);
    EXPECT_EQ(history[0]["winner"], result[0]["uid"]);
    EXPECT_EQ(history[0]["profiles"].size(), 5u);
    const json profile = ann.Ask("player_profile", {{"uid", rival}}, "profile");
    EXPECT_EQ(profile["uid"], rival);
    // What a player sees of others must not include their logins.
    EXPECT_FALSE(profile.contains("social_logins"));
    EXPECT_EQ(ann.Ask("player_profile", {{"share_id", profile["share_id"]}}, "profile")["uid"], rival);
}

TEST(Town, LivesOnWhileNobodyLooks)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    // Adds up a number over all accounts. With a yes-or-no question it counts those that say yes,
    // and with a constant 1 all of them.
    const auto count = [&](const std::function<int(const server::Account&)>& of) {
        int sum = 0;
        for (const auto& [uid, account] : server.accounts->All())
            sum += of(account);
        return sum;
    };
    const auto isAwake = [&](const server::Account& bot) { return server::Status(server, bot.uid) == "online"; };
    const auto matches = [](const server::Account& bot) { return bot.profile["total_won"].get<int>(); };
    EXPECT_GT(count([](const server::Account&) { return 1; }), 75);
    EXPECT_GT(count(isAwake), 10);
    const int won = count(matches);
    std::map<std::string, int> experience;
    for (const auto& [uid, account] : server.accounts->All())
        experience[uid] = account.profile["level"]["xp"];
    // The start of the server may already have noted some moves; only those of the coming day
    // count.
    moved.clear();
    server.levers.clockShift = 86400;
    server.clock->CatchUp();
    // The day has 86400 seconds, so 144 more wins are one for every 600 seconds, and exactly that
    // many although the whole day is caught up in one go.
    EXPECT_EQ(count(matches), won + 144);
    EXPECT_GT(count([&](const server::Account& bot) { return bot.profile["level"]["xp"] > experience[bot.uid]; }), 70);     // not only bots that were awake before
    EXPECT_GT(count(isAwake), 10);
    EXPECT_FALSE(moved.empty());
    EXPECT_EQ(std::set(moved.begin(), moved.end()).size(), moved.size());       // at most one event for each player, however often he has come and gone
}

TEST(Town, NobodyGoesToSleepInTheMiddleOfAMatch)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = 0.05;
    server.levers.players = 10;
    Peer ann(server);
    ann.SignUp("Ann");
    ann.Ask("find_match", {{"category", 1}}, "match_created");
    // Keeps a reference into the server's matches, so the match must last to the end of the test.
    // Ann never says that she is ready.
    const server::Match& match = *server.Get<server::Matches>().Of(ann.account["uid"]);
    // Goes through five hours in steps of 1800 seconds and looks after each one, so that a bot
    // that dozed off and woke again in between has more chances to be noticed.
    for (int halfHours = 1; halfHours <= 10; ++halfHours) {
        server.levers.clockShift = 1800 * halfHours;
        server.clock->CatchUp();
        for (const server::Seat& seat : match.Seats())
            ASSERT_EQ(seat.player["active"], true);
    }
}

TEST(Town, RivalsAreOfOneCountryAndCanDuelLater)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.searchTime = 0.05;
    server.levers.players = 10;
    Peer ann(server), efe(server);
    ann.SignUp("Ann");
    efe.SignUp("Efe");
    // Has to come before the search, which goes by the country in the profile.
    server.ChangeProfile(efe.account["uid"], {{"country", "TR"}});
    ann.Say("find_match", {{"category", 1}});
    efe.Say("find_match", {{"category", 1}});
    for (const auto& [peer, country] : {std::pair(&ann, "US"), {&efe, "TR"}}) {
        const json players = peer->Hear("match_created")["players"];
        // Both look for the same category at the same time. Ten players each, all of the right
        // country, show that they weren't put together and that the other seats were filled from
        // their own country.
        EXPECT_EQ(players.size(), 10u);
        for (const json& player : players)
            EXPECT_EQ(server.accounts->Find(player["uid"])->profile["country"], country);
    }
}

TEST(Town, BotsAskLikePlayersAndCanBeHurried)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server::Town& town = server.Get<server::Town>();
    server::Account& bot = *town.Opponents(1, 0, "US")[0];
    const int coins = bot.profile["coin"];
    // Planned 600 seconds ahead while the clock stands still, so the first CatchUp must not pay
    // anything yet.
    town.LetAsk(bot, 600, "claim_share_reward");
    town.LetAsk(bot, 600, "get_match_data");        // refused
    server.clock->CatchUp();
    EXPECT_EQ(bot.profile["coin"], coins);
    // Makes the waiting requests due now, without moving the clock. The reward adds 50 and the
    // refused request changes nothing.
    town.Hurry(bot.uid);
    server.clock->CatchUp();
    EXPECT_EQ(bot.profile["coin"], coins + 50);
    // With this lever at 0 the 600 seconds shrink to nothing, so the next CatchUp already carries
    // out the request.
    server.levers.botsWait = 0;
    town.LetAsk(bot, 600, "claim_share_reward");
    server.clock->CatchUp();
    EXPECT_EQ(bot.profile["coin"], coins + 100);
}

TEST(Town, FriendsPlayForNothingButTheirStake)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    server.levers.playTime = server.levers.boostTime = 0.05;
    server.levers.questions = 1;
    Peer ann(server);
    const json before = ann.SignUp("Ann");
    std::vector<server::Account*> room = server.Get<server::Town>().Opponents(9, 0, "US");
    // Nine bots and ann make the ten players of the match.
    room.push_back(server.accounts->Find(ann.account["uid"]));
    server.ChangeProfile(ann.account["uid"], {{"total_match", 1}});
    server.Get<server::Matches>().Begin(1, room, "pizza");
    const json match = ann.Hear("match_created");
    EXPECT_EQ(match["players"].size(), 10u);
    EXPECT_EQ(match["is_friendly"], true);
    EXPECT_EQ(match["friendly_bet"], "pizza");
    ann.Say("ready_to_start");
    const json results = ann.Hear("game_over")["players"];
    // The results are in order of rank: the first gains 1 of the stake and the tenth loses 9.
    EXPECT_EQ(results[0]["delta_friendly_bet"], 1);
    EXPECT_EQ(results[9]["delta_friendly_bet"], -9);
    const json after = ann.SignIn();
    // Compared with the profile from before the match. total_match isn't in the list, as the test
    // itself has changed it.
    for (const char* kept : {"energy", "coin", "trophy", "total_won", "level", "category_trophies"})
        EXPECT_EQ(after[kept], before[kept]) << kept;
}
