/*
 * Runs the API client against servers on this machine and checks what its listeners are told.
 * Caller sends a request through the ApiManager singleton and spins the event loop until an answer
 * arrives; RawServer lives in that same loop, so it can reply only while a test waits. A RawServer
 * points ProjectSettings at its own port when constructed, so it must exist before the request is
 * sent. The server address and ApiManager::sTimeout are shared by the whole process, which is why
 * they are put back after use. The last test checks token encryption without any network.
 */
#include "core/LocalizationManager.h"
#include "engine/Device.h"
#include "fixture/LocalServer.h"
#include "protocol/ApiManager.h"
#include "protocol/ApiMessages.h"
#include "protocol/CatalogueMessages.h"
#include "protocol/ProjectSettings.h"
#include <QElapsedTimer>
#include <QTcpServer>
#include <QTcpSocket>
#include <QTemporaryDir>
#include <QTest>
#include <gtest/gtest.h>

namespace {
// Sends a request and waits for its answer, which may be an error.
struct Caller : ApiListener
{
    std::shared_ptr<BaseResponse> response;
    bool isSuccess = false;
    int count = 0;

    // The manager is handed a bare `this`, so the destructor has to take it out again before the
    // object is gone.
    Caller() { ApiManager::Instance()->AddListener(this); }
    ~Caller() override { ApiManager::Instance()->RemoveListener(this); }

    // The method is ignored: whichever request ends last overwrites `response` and `isSuccess`,
    // while `count` adds up all of them.
    void OnApiResponseReceive(ApiMethod, const std::shared_ptr<BaseResponse>& baseResponse, bool isItsSuccess) override
    {
        response = baseResponse;
        isSuccess = isItsSuccess;
        ++count;
    }

    template <class Response, class Request>
    std::shared_ptr<Response> Call(const Request& request)
    {
        // Must come before Send, or the answer to an earlier Call would end the wait at once.
        response = nullptr;
        ApiManager::Instance()->Send(std::make_shared<Request>(request));
        // A timeout marks the test as failed but does not stop it; Call then returns null, as it
        // also does when the answer is of another type than Response.
        EXPECT_TRUE(QTest::qWaitFor([this] { return response != nullptr; }, 60'000));
        return std::dynamic_pointer_cast<Response>(response);
    }
};

struct HttpTest : testing::Test
{
    // A fresh folder for each test keeps a settings.ini written by one from reaching the next.
    void SetUp() override { Device::SetDataFolder(folder.path()); }
    void TearDown() override { ProjectSettings::SetApiUrlAndPort({}, {}); }
    QTemporaryDir folder;
};

// Answers the next request with the bytes in `answer`. If they are "close", it closes the connection.
struct RawServer : QTcpServer
{
    // `heard` gathers the bytes of all connections and is not emptied between requests.
    QByteArray answer, heard;

    RawServer()
    {
        // Without a port given, the system picks a free one, so serverPort() is valid only after
        // this call.
        listen(QHostAddress::LocalHost);
        ProjectSettings::SetApiUrlAndPort("127.0.0.1", QString::number(serverPort()));
        connect(this, &QTcpServer::newConnection, this, [this] {
            // The socket is a child of the server: it is deleted along with it, and findChildren
            // can find it.
            QTcpSocket* socket = nextPendingConnection();
            connect(socket, &QTcpSocket::readyRead, this, [=, this] {
                heard += socket->readAll();
                // A request may arrive in several pieces, each raising readyRead. The exchange
                // empties `answer`, so only the first piece is answered; "close" stays set, so a
                // repeated attempt is closed too. An empty `answer` leaves the client waiting.
                if (answer == "close")
                    socket->disconnectFromHost();
                else
                    socket->write(std::exchange(answer, {}));
            });
        });
    }
};

QByteArray Answer(const QByteArray& status, const QByteArray& body)
{
    return "HTTP/1.1 " + status + "\r\nContent-Length: " + QByteArray::number(body.size()) + "\r\n\r\n" + body;
}
}

TEST_F(HttpTest, AnAccountIsMadeThroughTheRealServer)
{
    const LocalServer server;
    Caller caller;
    ApiManager::Instance()->Send(std::make_shared<GetVersionsRequest>());       // fails, as the server's address is not known yet

    const auto config = caller.Call<GetServerConfigResponse>(GetServerConfigRequest());
    ASSERT_TRUE(config && caller.isSuccess);
    ProjectSettings::SetApiUrlAndPort(config->ip, config->port);
    EXPECT_EQ(ProjectSettings::GetWebSocketUrl(), QString("ws://127.0.0.1:%1/ws").arg(server.Port()));

    const auto prepared = caller.Call<PrepareRegisterResponse>(PrepareRegisterRequest());
    RegisterRequest request;
    request.id = prepared->uid;
    request.token = prepared->token;
    // Holds a non-ASCII letter and characters with a meaning of their own in URL encoding, so a
    // mistake in escaping would show when the name comes back.
    request.name = "Ayşe & Co + 1%";
    request.device_id = "a phone";
    request.country = "TR";
    ASSERT_TRUE(request.SetEncToken(ProjectSettings::ENCRYPTION_TOKEN_KEY(), prepared->token));
    const auto account = caller.Call<RegisterResponse>(request);
    ASSERT_TRUE(account && account->data);
    EXPECT_EQ(account->data->name, request.name);

    // Only id and token are new; the rest, device_id included, stays. The server reports an error,
    // yet still sends the data of the first account.
    const auto next = caller.Call<PrepareRegisterResponse>(PrepareRegisterRequest());
    request.id = next->uid;
    request.token = next->token;
    const auto again = caller.Call<RegisterResponse>(request);
    EXPECT_FALSE(caller.isSuccess);
    EXPECT_EQ(again->GetMessage(), SuccessResponseErrorType::ALREADY_HAVE_ACCOUNT);
    ASSERT_TRUE(again->data);
    EXPECT_EQ(again->data->uid, account->data->uid);
    // The five Calls make up the whole count, so the GetVersionsRequest sent at the start must not
    // add a sixth.
    EXPECT_EQ(caller.count, 5);
}

TEST_F(HttpTest, EveryEndIsTold)
{
    const struct Case
    {
        const char* name;
        QByteArray answer;
        int status;
        ApiErrorType type;
        // Empty means success is expected. Text starting with "API" is a key to be translated
        // first; other text, such as "bad_credentials", must arrive just as the server sent it.
        QString message;
    } cases[] = {
        {"fine", Answer("200 OK", R"({"country":"TR","new":1})"), 200, ApiErrorType::SERVER, {}},
        {"in quotes", Answer("200 OK", R"("{"country":"TR"}")"), 200, ApiErrorType::SERVER, {}},
        {"refused", Answer("200 OK", R"({"error":"bad_credentials"})"), 200, ApiErrorType::SERVER, "bad_credentials"},
        {"a hotspot's page", Answer("200 OK", "<html>Sign in</html>"), 200, ApiErrorType::SERVER, "API_ERROR_MESSAGE_UNKNOWN"},
        {"nothing in it", Answer("200 OK", ""), 200, ApiErrorType::SERVER, "API_ERROR_MESSAGE_UNKNOWN"},
        {"wrong types", Answer("200 OK", R"({"country":{}})"), 200, ApiErrorType::SERVER, "API_ERROR_MESSAGE_UNKNOWN"},
        {"not allowed", Answer("401 Unauthorized", "{}"), 401, ApiErrorType::AUTH_FAILURE, "API_ERROR_MESSAGE_AUTH_FAILURE"},
        {"too late", Answer("408 Request Timeout", "{}"), 408, ApiErrorType::TIMEOUT, "API_ERROR_MESSAGE_TIMEOUT"},
        {"broken", Answer("500 Internal Server Error", R"({"country":"TR"})"), 500, ApiErrorType::UNKNOWN, "API_ERROR_MESSAGE_UNKNOWN"},
        {"closed", "close", 0, ApiErrorType::NO_CONNECTION, "API_ERROR_MESSAGE_NO_CONNECTION"},
        {"silent", "", 0, ApiErrorType::NO_CONNECTION, "API_ERROR_MESSAGE_NO_CONNECTION"},
        {"too long", Answer("200 OK", QByteArray(ApiManager::LONGEST_ANSWER + 1'000'000, ' ')), 0, ApiErrorType::NO_CONNECTION, "API_ERROR_MESSAGE_NO_CONNECTION"},
    };
    const int timeout = ApiManager::sTimeout;
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        // Only the "silent" case has an empty answer and has to run into the timeout, so 50 ms
        // keeps it short.
        ApiManager::sTimeout = c.answer.isEmpty() ? 50 : timeout;
        RawServer server;
        server.answer = c.answer;
        Caller caller;
        // Asking for BaseResponse lets errors of whatever type through the cast; the country is
        // looked at only after success.
        const auto response = caller.Call<BaseResponse>(CheckCountryRequest());
        ASSERT_TRUE(response);
        EXPECT_EQ(response->mStatusCode, c.status);
        EXPECT_EQ(response->mApiErrorType, c.type);
        EXPECT_EQ(caller.isSuccess, c.message.isEmpty());
        if (const auto country = std::dynamic_pointer_cast<CheckCountryResponse>(response); country && caller.isSuccess)
            EXPECT_EQ(country->country, "TR");
        else
            EXPECT_EQ(response->GetErrorMessage(), c.message.startsWith("API") ? LocalizationManager::GetString(c.message) : c.message);
    }
    ApiManager::sTimeout = timeout;
}

TEST_F(HttpTest, APictureGoesOutAsFile)
{
    RawServer server;
    server.answer = Answer("200 OK", R"({"profile_upload_state":"pending"})");
    Caller caller;
    UploadProfileRequest request;
    request.id = "u1";
    request.token = "session";
    request.profileImage = QImage(64, 64, QImage::Format_RGB32);
    // A new QImage has undefined pixels until it is filled.
    request.profileImage.fill(Qt::red);
    const auto response = caller.Call<UplooadProfileResponse>(request);
    ASSERT_TRUE(response);
    EXPECT_EQ(response->profile_upload_state, ProfileUploadState::PENDING);
    EXPECT_TRUE(server.heard.contains("name=\"token\"\r\n"));
    EXPECT_TRUE(server.heard.contains("filename=\"avatar.jpg\""));
    // These are the bytes a JPEG starts with, so the picture was really encoded and not just named
    // so.
    EXPECT_TRUE(server.heard.contains("\xFF\xD8\xFF"));
}

// Qt sends at most six requests to a host at the same time; the seventh waits.
TEST_F(HttpTest, ARequestWaitsForItsTurnBehindSlowAnswers)
{
    const int timeout = std::exchange(ApiManager::sTimeout, 2000);
    RawServer server;
    Caller caller;
    for (int i = 0; i < 7; ++i)
        ApiManager::Instance()->Send(std::make_shared<CheckCountryRequest>());
    const auto sockets = [&] { return server.findChildren<QTcpSocket*>(); };
    ASSERT_TRUE(QTest::qWaitFor([&] { return server.heard.count("GET ") == 6; }, 60'000));
    // With no Content-Length, the body lasts until the connection closes, so the answer can be
    // drawn out at will.
    for (QTcpSocket* socket : sockets())
        socket->write("HTTP/1.1 200 OK\r\n\r\n{");
    QElapsedTimer time;
    time.start();
    // 3000 ms is longer than the timeout of 2000 ms. A space about every 20 ms keeps the six
    // answers moving, so neither they nor the waiting seventh may be given up.
    while (time.elapsed() < 3000) {
        for (QTcpSocket* socket : sockets())
            socket->write(" ");
        QTest::qWait(20);
    }
    EXPECT_EQ(caller.count, 0);
    // Set before the sockets close, because the seventh request goes out as soon as one of the six
    // makes room. Those six end as an object holding only spaces.
    server.answer = Answer("200 OK", R"({"country":"TR"})");
    for (QTcpSocket* socket : sockets()) {
        socket->write("}");
        socket->disconnectFromHost();
    }
    EXPECT_TRUE(QTest::qWaitFor([&] { return caller.count == 7; }, 60'000));
    EXPECT_TRUE(caller.isSuccess);
    ApiManager::sTimeout = timeout;
}

TEST_F(HttpTest, CancelledRequestsEndAtOnce)
{
    // It has no answer set, so it never replies and the quick end has to come from CancelAll.
    const RawServer server;
    Caller caller;
    ApiManager::Instance()->Send(std::make_shared<CheckCountryRequest>());
    ApiManager::Instance()->CancelAll();
    EXPECT_TRUE(QTest::qWaitFor([&] { return caller.count == 1; }, 60'000));
    EXPECT_EQ(caller.response->mApiErrorType, ApiErrorType::NO_CONNECTION);
}

TEST_F(HttpTest, SettingsComeFromOutside)
{
    qputenv("BRAINWISP_ENV_TYPE", "");
    EXPECT_EQ(ProjectSettings::ENV_TYPE(), ProjectSettings::EnvType::PROD);
    // ENV_TYPE was already read once without this file, so the checks below also show that the
    // earlier result is not kept.
    QFile file(folder.filePath("settings.ini"));
    ASSERT_TRUE(file.open(QIODevice::WriteOnly));
    file.write("ENV_TYPE=DEV\nBALANCER_BASE_URL_DEV=dev.example\nIS_TESTING_ENABLED=1\n");
    file.close();
    EXPECT_EQ(GetServerConfigRequest().GetUrl(), "http://dev.example:17878/config?locale=" + LocalizationManager::GetLanguageCode());
    EXPECT_TRUE(ProjectSettings::IS_TESTING_ENABLED());
    // The environment outranks the file: LOCAL wins although settings.ini still says DEV.
    qputenv("BRAINWISP_ENV_TYPE", "LOCAL");
    qputenv("BRAINWISP_BALANCER_PORT_LOCAL", "");
    EXPECT_EQ(GetServerConfigRequest().GetUrl(), "http://127.0.0.1:7979/config?locale=" + LocalizationManager::GetLanguageCode());
    EXPECT_EQ(ProjectSettings::GetWebSocketUrl(), "");
}

// Only the first 16 bytes of the token are encrypted, so "XYZ" changes nothing, and the result is
// 16 decimal byte values joined by commas.
TEST(TokenEncryption, IsWhatTheServerExpects)
{
    // printf 0123456789abcdef | openssl enc -aes-128-ecb -nopad -K 7369787465656e206c6574746572732e | od -An -tu1
    EXPECT_EQ(ProjectSettings::EncryptToken("sixteen letters.", "0123456789abcdefXYZ"), "48,88,106,239,86,226,87,69,68,5,71,34,74,198,187,231");
    // Nine bytes do not fill a block of 16, so the result is empty.
    EXPECT_EQ(ProjectSettings::EncryptToken("sixteen letters.", "too short"), QString());
    // These are 16 characters but 17 bytes in UTF-8, so a cut after 16 bytes would split the last
    // letter.
    EXPECT_EQ(ProjectSettings::EncryptToken("sixteen letters.", "0123456789abcdeş"), QString());
    EXPECT_EQ(ProjectSettings::EncryptToken("", "0123456789abcdef"), QString());
}
