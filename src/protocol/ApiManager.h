#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "engine/SilenceLimit.h"
#include "protocol/ApiListener.h"
#include "protocol/BaseRequest.h"
#include <QNetworkAccessManager>

// Sends HTTP requests, several at the same time. When one ends, every listener is called once.
class ApiManager : public BaseManager<ApiManager>
{
public:
    void AddListener(ApiListener* listener) { mListeners.Add(listener); }
    void RemoveListener(ApiListener* listener) { mListeners.Remove(listener); }

    // Does nothing while the server's address isn't known: then no listener is called either.
    void Send(const std::shared_ptr<BaseRequest>& request);
    void CancelAll();
    double GetLastPart() const { return mLastPart; }                    // when data last came, in the time of Frame::Time()

    inline static int sTimeout = 20'000;                                // milliseconds without any data, after which a request ends
    inline static constexpr qint64 LONGEST_ANSWER = 16 * 1024 * 1024;

private:
    QNetworkReply* Post(const QNetworkRequest& request, const QList<PostParam>& params);
    void Complete(QNetworkReply* reply, const std::shared_ptr<BaseRequest>& request);

    ListenerList<ApiListener> mListeners;
    double mLastPart = -1'000;
    SilenceLimit mSilence;
    QNetworkAccessManager mNetwork;
    QList<QNetworkReply*> mActiveRequests;
};
