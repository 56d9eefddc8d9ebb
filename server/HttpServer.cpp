/*
 * Answers the HTTP requests of both the game's server and its balancer, and lets web sockets in at
 * "/ws". `handleRequest` takes a fault from the levers if one is due, gets the answer from
 * `Answer`, stores the changes, and then sends, spoils, delays or withholds the answer. `Answer`
 * tries photos, then the registered calls, then the files of the catalogues. `Fields` gives the
 * calls one JSON object, in whichever format the request came.
 */
#include "HttpServer.h"
#include "Catalogues.h"
#include "GameServer.h"
#include "ProfilePictures.h"
#include "Store.h"
#include <QHttpServerRequest>
#include <QHttpServerResponder>
#include <QPointer>
#include <QRegularExpression>
#include <QTcpServer>
#include <QTcpSocket>
#include <QUrlQuery>

namespace server {
namespace {
// The fields of a form that may contain files ("multipart/form-data").
Json Parts(const QByteArray& form, const QByteArray& boundary)
{
    // The "\\b" keeps `filename="..."` from matching, since there is no word boundary inside that
    // word.
    static const QRegularExpression NAME("\\bname=\"([^\"]*)\"");
    Json fields = Json::object();
    // The first boundary stands at the very start of the form, without a line break before it.
    // With one added, it is found like the others.
    const QByteArray body = "\r\n" + form, edge = "\r\n--" + boundary;
    qsizetype start = body.indexOf(edge), end;
    // A part reaches from one boundary to the next. What follows the last boundary is the end mark
    // and is never taken as a part.
    while (start >= 0 && (end = body.indexOf(edge, start + 1)) >= 0) {
        const QByteArray part = body.sliced(start, end - start);
        const qsizetype head = part.indexOf("\r\n\r\n");
        // An empty line ends the part's headers, and its 4 bytes are skipped: with `head` 50 the
        // content starts at 54. A part without it, or without a name, is passed over.
        if (const auto name = NAME.match(part.left(head)); head >= 0 && name.hasMatch())
            fields[name.captured(1).toStdString()] = part.sliced(head + 4).toStdString();
        start = end;
    }
    return fields;
}

Json Fields(const QHttpServerRequest& request)
{
    const QByteArray type = request.value("content-type"), boundary = "boundary=";
    if (type.startsWith("multipart/form-data") && type.contains(boundary))
        return Parts(request.body(), type.mid(type.indexOf(boundary) + boundary.size()).replace('"', ""));
    // Broken JSON throws, and `Answer` turns that into an "error". Unlike the forms below, JSON
    // keeps the types of its values.
    if (request.body().startsWith('{'))
        return Json::parse(request.body().toStdString());
    Json fields = Json::object();
    // In a form "+" means a space, which QUrlQuery doesn't decode. A real plus comes as "%2B" and
    // is decoded only later, so it survives.
    const QString body = QString::fromUtf8(request.body()).replace('+', "%20");
    // The body comes second, so its value wins if a key is also in the query.
    for (const QUrlQuery& query : {request.query(), QUrlQuery(body)})
        for (const auto& [key, value] : query.queryItems(QUrl::FullyDecoded))
            fields[key.toStdString()] = value.toStdString();
    return fields;
}
}

HttpServer::HttpServer(GameServer& server, bool isBalancer) : mServer(server), mIsBalancer(isBalancer)
{
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
    addWebSocketUpgradeVerifier(this, [](const QHttpServerRequest& request) {
        using Verdict = QHttpServerWebSocketUpgradeResponse;
        return request.url().path() == "/ws" ? Verdict::accept() : Verdict::deny();
    });
#endif
}

bool HttpServer::Listen(const QHostAddress& address, quint16 port)
{
    auto* door = new QTcpServer(this);
    if (!door->listen(address, port))
        return false;
    bind(door);
    return true;
}

bool HttpServer::handleRequest(const QHttpServerRequest& request, Asker asker)
{
    // Without the slash in front, "/config" becomes "config", the form in which calls, faults and
    // `asked` name it.
    const std::string path = request.url().path().mid(1).toStdString();
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    // False hands the request to `missingHandler`, which closes the connection.
    if (!request.value("upgrade").isEmpty())
        return path == "ws";
    const QPointer<QTcpSocket> socket = asker;
    const auto responder = std::make_shared<QHttpServerResponder>(makeResponder(request, asker));
#else
    QPointer<QTcpSocket> socket; // null: the client has already disconnected
    // The socket isn't passed in here, so it is looked up among the server's children by the
    // client's port.
    for (QTcpSocket* each : findChildren<QTcpSocket*>())
        if (each->peerPort() == request.remotePort())
            socket = each;
    const auto responder = std::make_shared<QHttpServerResponder>(std::move(asker));
#endif

    // Only `Refuse` keeps the call from running. With the other faults it has its full effect, and
    // just the answer suffers.
    const auto fault = mServer.TakeFault(path);
    HttpAnswer answer;
    if (fault && fault->kind == Levers::Fault::Refuse)
        answer.body = QByteArray::fromStdString(Json{{"error", fault->error}}.dump());
    else
        answer = Answer(path, request);
    if (answer.status != 404)
        ++mServer.asked[path];
    if (fault && fault->kind == Levers::Fault::Garble)
        answer.body.truncate(answer.body.size() / 2);
    else if (fault && fault->kind == Levers::Fault::Replace)
        answer.body = QByteArray::fromStdString(fault->text);

    mServer.store->Write(); // stores what the request has changed, before it is answered
    // The answer may go out later, so `socket` is checked when it is sent, not now. The responder
    // can only be moved, but `After` takes a `std::function`, which must be copyable, so it is
    // shared.
    const auto send = [answer, responder, socket] {
        if (socket)
            responder->write(answer.body, answer.type, QHttpServerResponder::StatusCode(answer.status));
    };
    // If `Close` finds no socket, the last branch runs, and there `send` does nothing. After
    // `Drop` nothing is sent at all.
    if (fault && fault->kind == Levers::Fault::Delay)
        mServer.After(fault->seconds, this, send);
    else if (fault && fault->kind == Levers::Fault::Close && socket)
        socket->disconnectFromHost();
    else if (!fault || fault->kind != Levers::Fault::Drop)
        send();
    return true;
}

void HttpServer::missingHandler(const QHttpServerRequest&, [[maybe_unused]] Asker asker)
{
#if QT_VERSION < QT_VERSION_CHECK(6, 8, 0)
    asker->disconnectFromHost(); // the request was for a web socket at another path than "/ws"
#endif
}

HttpAnswer HttpServer::Answer(const std::string& path, const QHttpServerRequest& request) const
{
    // The balancer knows only "config", and the other server everything but that.
    if (mIsBalancer != (path == "config"))
        return {{}, "text/plain", 404};
    if (path.starts_with("photos/"))
        return mServer.Get<ProfilePictures>().File(path.substr(7));
    const auto* call = HttpCalls::Find(path);
    if (!call)
        return mServer.catalogues->File(QString::fromStdString(path));
    // Levers are for people at this machine, not for web pages open on it. A page can change a lever only by a request with an origin or
    // a query.
    const bool isPage = !request.value("origin").isEmpty() || request.url().hasQuery();
    if (path == "levers" && (isPage || !request.remoteAddress().isLoopback()))
        return {{}, "text/plain", 403};
    Json answer;
    // An exception becomes an answer with "error" in its body. The data of a refusal goes along if
    // it is an object, as only then a key can be added to it.
    try {
        answer = (*call)(mServer, Fields(request));
    } catch (const Refusal& refusal) {
        answer = refusal.data.is_object() ? refusal.data : Json::object();
        answer["error"] = refusal.error;
    } catch (const std::exception& error) {
        answer = {{"error", error.what()}};
    }
    // Bytes that aren't valid UTF-8 would make `dump` throw, here outside of the `try`. They are
    // replaced instead.
    return {QByteArray::fromStdString(answer.dump(-1, ' ', false, Json::error_handler_t::replace))};
}
}
