#include "protocol/ApiManager.h"
#include "core/L.h"
#include "engine/Frame.h"
#include <QHttpMultiPart>
#include <QNetworkReply>

void ApiManager::Send(const std::shared_ptr<BaseRequest>& request)
{
    const QString url = request->GetUrl();
    const MethodType type = request->GetMethodType();
    if (url.isEmpty() || (type != MethodType::GET && type != MethodType::POST))
        return;
    L::E("API request sending: " + request->GetPath(), LogEnvType::PROD);

    QNetworkRequest exchange{QUrl(url)};
    QNetworkReply* reply = type == MethodType::GET ? mNetwork.get(exchange) : Post(exchange, request->GetPostParams());
    mSilence.Watch(reply, sTimeout);
    mActiveRequests.append(reply);
    QObject::connect(reply, &QNetworkReply::readyRead, reply, [=, this] {
        mLastPart = Frame::Time();
        if (reply->bytesAvailable() > LONGEST_ANSWER)
            reply->abort();
    });
    QObject::connect(reply, &QNetworkReply::finished, &mNetwork, [=, this] { Complete(reply, request); });
}

void ApiManager::CancelAll()
{
    const QList<QNetworkReply*> replies = mActiveRequests;
    for (QNetworkReply* reply : replies)
        reply->abort();
}

QNetworkReply* ApiManager::Post(const QNetworkRequest& request, const QList<PostParam>& params)
{
    const bool hasFile = std::any_of(params.cbegin(), params.cend(), [](const PostParam& param) { return !param.file.isEmpty(); });
    if (!hasFile) {
        QNetworkRequest form = request;
        form.setHeader(QNetworkRequest::ContentTypeHeader, "application/x-www-form-urlencoded");
        QByteArrayList fields;
        for (const PostParam& param : params)
            fields.append(QUrl::toPercentEncoding(param.name) + '=' + QUrl::toPercentEncoding(param.text));
        return mNetwork.post(form, fields.join('&'));
    }
    auto* form = new QHttpMultiPart(QHttpMultiPart::FormDataType);
    for (const PostParam& param : params) {
        const bool isFile = !param.file.isEmpty();
        QHttpPart part;
        part.setHeader(QNetworkRequest::ContentDispositionHeader,
            "form-data; name=\"" + param.name + '"' + (isFile ? "; filename=\"" + param.name + ".jpg\"" : QString()));
        part.setHeader(QNetworkRequest::ContentTypeHeader, isFile ? "image/jpeg" : "text/plain; charset=utf-8");
        part.setBody(isFile ? param.file : param.text.toUtf8());
        form->append(part);
    }
    QNetworkReply* reply = mNetwork.post(request, form);
    form->setParent(reply);
    return reply;
}

void ApiManager::Complete(QNetworkReply* reply, const std::shared_ptr<BaseRequest>& request)
{
    mActiveRequests.removeOne(reply);
    reply->deleteLater();

    // Errors below this one mean that the server wasn't reached.
    const bool isAnswered = reply->error() == QNetworkReply::NoError || reply->error() >= QNetworkReply::ContentAccessDenied;
    std::shared_ptr<BaseResponse> response;
    if (reply->error() == QNetworkReply::NoError) {
        QString text = QString::fromUtf8(reply->readAll());
        if (text.size() > 1 && text.startsWith('"'))
            text = text.sliced(1).chopped(1);
        response = request->ReadResponse(text);
    }
    const bool isRead = response != nullptr;
    if (!isRead) {
        // Listeners must hear that the request has ended, also when a hotspot has sent a page of its own in place of the answer.
        response = std::make_shared<BaseResponse>();
        response->error = reply->error() == QNetworkReply::NoError ? "unreadable answer" : reply->errorString();
    }
    response->mRequest = request;
    response->mApiMethod = request->GetApiMethod();
    response->SetStatusCode(isAnswered ? reply->attribute(QNetworkRequest::HttpStatusCodeAttribute).toInt() : 0);
    L::E("API response received: " + request->GetPath() + ' ' + QString::number(response->mStatusCode) + ' ' + response->error, LogEnvType::PROD);

    mListeners.ForEach([&](ApiListener* listener) { listener->OnApiResponseReceive(response->mApiMethod, response, isRead && response->IsSuccess()); });
}
