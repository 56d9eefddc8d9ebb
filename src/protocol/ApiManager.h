#pragma once
#include "core/BaseManager.h"
#include "engine/ListenerList.h"
#include "engine/SilenceLimit.h"
#include "protocol/ApiListener.h"
#include "protocol/BaseRequest.h"
#include <QNetworkAccessManager>

// The client of what goes over HTTP. Requests run side by side; each ends with one call to every listener.
class ApiManager : public BaseManager<ApiManager>
{
public:
    void AddListener(ApiListener* listener) { mListeners.Add(listener); }
    void RemoveListener(ApiListener* listener) { mListeners.Remove(listener); }

    // Nothing is sent, and nobody told, while the server's address is not known.
    void Send(const std::shared_ptr<BaseRequest>& request);
    void CancelAll();
    double GetLastPart() const { return mLastPart; }                    // when something of an answer came, in the time of the frames

    inline static int sTimeout = 20'000;                                // milliseconds in which nothing comes or goes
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
