#include "GameServer.h"
#include <QFile>
#include <QNetworkAccessManager>
#include <QNetworkReply>
#include <QTemporaryDir>
#include <QTest>
#include <QWebSocket>
#include <gtest/gtest.h>
#include <nlohmann/json.hpp>

namespace {
using Json = nlohmann::ordered_json;

// A player as the server sees one: plain HTTP and a plain web socket.
struct Peer
{
    explicit Peer(GameServer& server) : server(server)
    {
        QObject::connect(&socket, &QWebSocket::textMessageReceived, &socket, [this](const QString& text) {
            heard.append(Json::parse(text.toStdString(), nullptr, false));
        });
    }

    QByteArray Fetch(const std::string& path, const QByteArray& form = {}, int port = 0)
    {
        QNetworkRequest request(QUrl(QString::fromStdString("http://" + server.Host() + ":" + std::to_string(port ? port : server.Port()) + "/" + path)));
        request.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
        QNetworkReply* reply = form.isNull() ? http.get(request) : http.post(request, form);
        EXPECT_TRUE(QTest::qWaitFor([=] { return reply->isFinished(); }, 5000)) << path;
        reply->deleteLater();
        return reply->readAll();
    }
    Json Get(const std::string& path, int port = 0) { return Json::parse(Fetch(path, {}, port).toStdString(), nullptr, false); }
    Json Post(const std::string& path, const std::string& form) { return Json::parse(Fetch(path, QByteArray::fromStdString(form)).toStdString(), nullptr, false); }

    void Connect()
    {
        socket.open(QUrl(QString::fromStdString("ws://" + server.Host() + ":" + std::to_string(server.Port()) + "/ws")));
        EXPECT_TRUE(QTest::qWaitFor([this] { return socket.state() == QAbstractSocket::ConnectedState; }, 5000));
    }
    void Say(const std::string& name, const Json& data = nullptr)
    {
        socket.sendTextMessage(QString::fromStdString(Json{{"d", data}, {"n", name}}.dump()));
    }
    // The payload of the next message of that name; messages before it count as heard.
    Json Hear(const std::string& name)
    {
        Json found;
        EXPECT_TRUE(QTest::qWaitFor([&] {
            while (!heard.isEmpty()) {
                const Json message = heard.takeFirst();
                if (message.value("n", "") == name || message.value("e", "") == name) {
                    found = message["d"];
                    return true;
                }
            }
            return false;
        }, 5000)) << name;
        return found;
    }
    Json Ask(const std::string& name, const Json& data, const std::string& answer)
    {
        Say(name, data);
        return Hear(answer);
    }

    // The road of a new player up to his profile.
    Json SignUp(const std::string& name, const std::string& more = {})
    {
        const Json prepared = Post("pre_register", "");
        account = Post("register", "id=" + prepared.value("uid", "") + "&token=" + prepared.value("token", "") + "&name=" + name
                                       + "&device_id=" + name + "&country=US&avatar_id=2" + more)["data"];
        Connect();
        return SignIn();
    }
    Json SignIn()
    {
        Ask("login", {{"uid", account["uid"]}, {"token", account["token"]}}, "login_info");
        return Ask("my_profile", nullptr, "profile");
    }

    GameServer& server;
    QNetworkAccessManager http;
    QWebSocket socket;
    QList<Json> heard;
    Json account;
};
}

TEST(Server, TheStartUpFindsEverythingItWaitsFor)
{
    GameServer server;
    ASSERT_TRUE(server.Listen());
    Peer peer(server);
    const Json config = peer.Get("config?platform=android&version=1", server.BalancerPort());
    EXPECT_EQ(config["port"], std::to_string(server.Port()));
    EXPECT_EQ(config["maintenance"], false);

    const Json versions = peer.Get("versions?locale=TR");
    for (const std::string name : {"params", "categories", "products", "quick_msgs", "boosters", "emote_packs", "reactions",
                                   "cover_images", "leagues", "avatars", "trophy_road"}) {
        const Json catalogue = peer.Get(name + "?locale=TR");
        EXPECT_FALSE(catalogue[name].empty()) << name;
        EXPECT_EQ(catalogue["v"], versions[name == "categories" ? "category" : name]) << name;
    }
    const Json params = peer.Get("params?locale=TR")["params"];
    for (const auto& [type, version] : params["bundle_version_tr"][0].items()) {
        QString url = QString::fromStdString(params["bundle_url"]);
        url.replace("{VERSION}", QString::number(version.get<int>())).replace("{PLATFORM}", "android").replace("{COUNTRY}", "TR");
        const std::string path = QUrl(url.replace("{TYPE}", QString::fromStdString(type))).path().mid(1).toStdString();
        EXPECT_FALSE(peer.Fetch(path).isEmpty()) << path;
    }

    const Json profile = peer.SignUp("Ann");
    EXPECT_EQ(profile["nickname"], "Ann");
    EXPECT_EQ(profile["country"], "US");
    EXPECT_GT(profile["energy"], params["energy_match_cost"]);
    for (const auto& [request, answer] : std::map<std::string, std::string>{
             {"get_qod", "get_qod"}, {"get_vs_matches", "vs_matches"}, {"get_vs_sessions", "vs_match_sessions"},
             {"get_vs_match_requests", "vs_match_requests"}, {"get_leaderboard_data", "leaderboard_data"}, {"get_friends", "friends_data"}})
        EXPECT_TRUE(peer.Ask(request, nullptr, answer).is_object());
}
