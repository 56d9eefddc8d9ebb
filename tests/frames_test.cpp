// How the messages of the server are read in the socket's thread: whole ones, spoilt ones, and how fast.
#include "Accounts.h"
#include "fixture/LocalServer.h"
#include "protocol/WebSocketReceivedData.h"
#include <QElapsedTimer>
#include <QRandomGenerator>
#include <QTest>
#include <QWebSocket>
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace {
using nlohmann::json;

// Checks with each call that a reason is given exactly when nothing could be read, so the tests
// below check this for all their frames.
std::optional<WebSocketReceivedData> Read(const std::string& frame)
{
    QString failure;
    const auto received = WebSocketReceivedData::Read(frame, failure);
    EXPECT_EQ(failure.isEmpty(), received.has_value());
    return received;
}

// All messages that a player gets from the sign-in to the end of a match.
std::vector<std::string> RecordMatch()
{
    LocalServer server;
    server.levers.searchTime = server.levers.playTime = server.levers.boostTime = 0.2;
    server.levers.botsThrow = server.levers.botsChat = 1;
    const server::Account& account = server.accounts->Create("ann", "Ann", "TR", 1);
    // Declared before the socket, whose callback writes to them, so that they are destroyed after
    // it.
    std::vector<std::string> frames;
    bool isOver = false;
    QWebSocket socket;
    const auto say = [&](const std::string& name, const json& data = nullptr) { socket.sendTextMessage(QString::fromStdString(json{{"d", data}, {"n", name}}.dump())); };
    QObject::connect(&socket, &QWebSocket::connected, [&] { say("login", {{"uid", account.uid}, {"token", account.token}}); });
    QObject::connect(&socket, &QWebSocket::textMessageReceived, [&](const QString& text) {
        frames.push_back(text.toStdString());
        // The messages drive the match: login_info brings the requests and the search,
        // match_created brings ready_to_start, and game_started and next_state bring an answer,
        // right or wrong. A frame without n gets an empty name here and is only recorded.
        const std::string name = json::parse(frames.back()).value("n", "");
        if (name == "login_info") {
            for (const char* request : {"my_profile", "get_qod", "get_vs_matches", "get_vs_sessions", "get_vs_match_requests", "get_leaderboard_data", "get_friends"})
                say(request);
            say("find_match", {{"category", 1}});
        } else if (name == "match_created") {
            say("ready_to_start");
        } else if (name == "game_started" || name == "next_state") {
            say("answer", {{"answer", 1}});
        } else if (name == "game_over") {
            isOver = true;
        }
    });
    socket.open(QString("ws://127.0.0.1:%1/ws").arg(server.Port()));
    // Waiting runs the event loop, without which the socket would deliver nothing. After a minute
    // the test fails but goes on with the frames it has.
    EXPECT_TRUE(QTest::qWaitFor([&] { return isOver; }, 60'000));
    return frames;
}

// A payload with all keys of its message, an entry in each list, and a value wherever null would do.
json FullPayload(WebSocketDataType type)
{
    // Reading an empty object and writing it back yields the keys of its class with null or empty
    // values, which are then filled. An object put in at one depth shows its own keys only in the
    // next round, hence the five rounds.
    json payload = json::object();
    for (int depth = 0; depth < 5; ++depth) {
        const auto data = WebSocketDataTypes::Read(type, payload);
        payload = json::parse(Json::Write(data->Class(), data.get(), JsonTarget::STORED).toStdString());
        // A named copy, because payload changes in the loop and items() only refers to the object
        // it is called on.
        const json places = payload.flatten();
        for (const auto& [place, value] : places.items()) {
            const json::json_pointer pointer(place);
            // flatten() gives null for empty lists and objects too. An empty list shall get an
            // entry, but an empty object is already a value and is skipped.
            if (!value.is_null() || payload[pointer].is_object())
                continue;
            // The first filling that the reader accepts is kept. The object is tried first, so
            // that a nested class is found before a plain value. An empty list becomes [{}] or, if
            // that is refused, ["1"] and so on; if nothing fits, the place stays as it is.
            for (const json& filling : {json::object(), json("1"), json(1), json::array({1})}) {
                json filled = payload;
                filled[pointer] = payload[pointer].is_array() ? json::array({filling}) : filling;
                if (WebSocketDataTypes::Read(type, filled)) {
                    payload = std::move(filled);
                    break;
                }
            }
        }
    }
    return payload;
}

// A frame for each message of the server, and one for the refusal of each request.
std::vector<std::string> FramesOfEveryMessage()
{
    std::vector<std::string> frames;
    for (int i = int(WebSocketDataType::LOGIN_REQUEST); i < int(WebSocketDataType::COUNT); ++i) {
        const std::string name = WebSocketDataTypes::GetTypeString(WebSocketDataType(i)).toStdString();
        // Relies on the order of the enum: the requests come before MAINTENANCE_RESPONSE, the
        // messages from there on. A name without a response type gets null as its data, since an
        // unknown name with an object would be dropped.
        const bool isError = i < int(WebSocketDataType::MAINTENANCE_RESPONSE);
        const WebSocketDataType type = isError ? WebSocketDataTypes::ValueOfResponseByReply(name) : WebSocketDataTypes::ValueOfResponseByType(name);
        const json payload = type == WebSocketDataType::UNDEFINED ? json() : FullPayload(type);
        frames.push_back(json{{isError ? "r" : "n", name}, {"e", isError ? "refused" : ""}, {"d", payload}}.dump());
    }
    return frames;
}

// The same frame with one to three faults.
std::string Spoil(std::string frame, QRandomGenerator& random)
{
    static const std::string VALUES[] = {"null", "-1", "0", "1.5", "99999999999999999999999", "-9223372036854775808", "1e308", "true", "\"\"", "\"x\"", "[]",
        "{}", "[null]", "[[1,2,3],4]", "{\"uid\":7}", "\"\\ud83d\\ude00\"", "\"\\u0000\"", "2147483648", std::string(5000, '['), "[1,1,1,1,1,1,1,1,1,1,1,1,1,1]"};
    // One to three faults, as the upper bound is excluded. An empty frame ends the loop early,
    // since it has no place left to spoil.
    for (int faults = random.bounded(1, 4); faults > 0 && !frame.empty(); --faults) {
        const size_t at = random.bounded(quint32(frame.size())), length = random.bounded(40);
        switch (random.bounded(8)) {
        case 0: frame.resize(at); break;
        case 1: frame[at] = char(random.bounded(256)); break;
        case 2: frame.erase(at, length); break;
        case 3: frame.insert(at, frame.substr(at, length)); break;
        default:                                            // another value for one of the keys
            // Replaces what lies between a colon and the next comma or closing bracket: in
            // {"e":"x","d":7} with at 0 the colon is at 4 and the comma at 8, so 3 characters go.
            // Of a nested object with several keys only the start is replaced, which can spoil the
            // JSON as well.
            if (const size_t colon = frame.find(':', at); colon != std::string::npos)
                frame.replace(colon + 1, frame.find_first_of(",}]", colon) - colon - 1, VALUES[random.bounded(int(std::size(VALUES)))]);
        }
    }
    return frame;
}
}

TEST(Frames, EveryMessageIsReadOrDropped)
{
    // A filled n decides the type even beside an r; an empty n leaves it to r.
    const struct
    {
        const char* frame;
        // Empty if the frame must be dropped. UNDEFINED is something else: the frame is read
        // though its name is unknown, which works only without data.
        std::optional<WebSocketDataType> type{};
        bool hasData = false;
        const char* error = "";
    } cases[] = {
        {R"({"n":"find_match","d":{"energy":3},"x":1})", WebSocketDataType::FIND_MATCH_RESPONSE, true},
        {R"({"r":"my_profile","n":"find_match","e":null,"d":null})", WebSocketDataType::FIND_MATCH_RESPONSE},
        {R"({"n":"account_linked","d":{}})", WebSocketDataType::SOCIAL_LINK_RESPONSE, true},
        {R"({"r":"vs_answer","n":"","e":"match_not_active","d":null})", WebSocketDataType::VERSUS_ANSWER_ERROR_RESPONSE, false, "match_not_active"},
        {R"({"r":"find_match","e":"not_enough_energy"})", WebSocketDataType::FIND_MATCH_RESPONSE, false, "not_enough_energy"},
        {R"({"r":"swipe_action","e":"insufficient_gem","d":{"gem":7}})", WebSocketDataType::SWIPE_ACTION_RESPONSE, true, "insufficient_gem"},
        {R"({"r":"find_match","e":"x","d":{"energy":[]}})", WebSocketDataType::FIND_MATCH_RESPONSE, true, "x"},
        {R"({"r":"search_players","e":"too_short"})", WebSocketDataType::SEARCH_PLAYERS_REQUEST, false, "too_short"},
        {R"({"r":"select_avatar","e":"x","d":{"avatar_id":[]}})", WebSocketDataType::CHANGE_AVATAR_REQUEST, true, "x"},
        {R"({"n":"unheard_of"})", WebSocketDataType::UNDEFINED},
        {R"({"r":"unheard_of","e":"x"})", WebSocketDataType::UNDEFINED, false, "x"},
        {R"({"n":"unheard_of","d":{}})"},
        {R"({"r":"unheard_of","e":"x","d":{}})"},
        {R"({"n":"find_match","d":[]})"},
        {R"({"n":"find_match","d":"{}"})"},
        {R"({"r":"find_match","e":"x","d":7})"},
        {R"({"n":"find_match","d":{"energy":{}}})"},
        {R"({"n":"find_match")"},
        {"[]"},
        {""},
        {"\xFF\xFE{}"},
    };
    for (const auto& c : cases) {
        SCOPED_TRACE(c.frame);
        const auto received = Read(c.frame);
        // Ends the test on a difference, as *c.type below needs a value.
        ASSERT_EQ(received.has_value(), c.type.has_value());
        if (received) {
            EXPECT_EQ(received->dataType, *c.type);
            EXPECT_EQ(received->data != nullptr, c.hasData);
            EXPECT_EQ(received->error, c.error);
        }
    }
    const auto refused = Read(R"({"r":"swipe_action","e":"insufficient_gem","d":{"gem":7}})");
    EXPECT_EQ(refused->data->raw, R"({"gem":7})");
}

// For a thorough run build with sanitizers and set the environment variable FRAMES=100000.
TEST(Frames, SpoiltFramesDoNoHarm)
{
    std::vector<std::string> frames = FramesOfEveryMessage();
    for (const std::string& frame : frames)
        EXPECT_TRUE(Read(frame)) << frame;
    const std::vector<std::string> match = RecordMatch();
    frames.insert(frames.end(), match.begin(), match.end());

    // The fixed seed gives the same faults for the same frames.
    QRandomGenerator random(1);
    // Text that is not a number counts as 0, and then the first check at the end fails.
    const int count = qEnvironmentVariable("FRAMES", "3000").toInt();
    int readable = 0;
    for (int i = 0; i < count; ++i) {
        const auto received = Read(Spoil(frames[size_t(i) % frames.size()], random));
        readable += received.has_value();
        // Writing the data again touches the values that were read, so a bad one can show up here
        // too.
        if (received && received->data)
            Json::Write(received->data->Class(), received->data.get(), JsonTarget::STORED);
    }
    // With 3000 frames more than 300 and fewer than 2700 must be readable. Otherwise the faults
    // would be too heavy to get past the parser or too light to test the refusals.
    EXPECT_GT(readable, count / 10);
    EXPECT_LT(readable, count * 9 / 10);
}

TEST(Frames, AreReadNearlyAsFastAsTheirJson)
{
    const std::vector<std::string> frames = RecordMatch();
    QStringList texts;                                  // in the type in which the socket gives them
    for (const std::string& frame : frames)
        texts.append(QString::fromStdString(frame));
    qint64 parsing = std::numeric_limits<qint64>::max(), reading = parsing;
    size_t objects = 0;
    for (int round = 0; round < 200; ++round) {         // parsing and reading take turns; the fastest round of each counts, as other programs slow down the rest
        QElapsedTimer timer;
        timer.start();
        for (const std::string& frame : frames)
            objects += json::parse(frame).size();
        parsing = std::min(parsing, timer.nsecsElapsed());
        timer.start();
        // The conversion from QString counts as part of the reading, since the socket delivers
        // that type.
        for (const QString& text : texts)
            objects += Read(text.toStdString()).has_value();
        reading = std::min(reading, timer.nsecsElapsed());
    }
    EXPECT_GT(objects, 0u);
    EXPECT_LT(reading, 3 * parsing);
    printf("%zu frames: parsing %lld us, reading %lld us, %.2f times that\n", frames.size(), parsing / 1000, reading / 1000, double(reading) / parsing);
}
