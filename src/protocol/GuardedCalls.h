#pragma once
#include "engine/Tween.h"
#include "protocol/BaseRequest.h"
#include "protocol/WebSocketManager.h"
#include <map>

// Requests to the server that must not stay open for ever. Each has a time limit and a few tries with growing pauses. When a request is
// given up, all others are dropped, and `onGivenUp` is called once, to tell the player.
//
// An answer counts once, and only while its request is open: after Drop() no answer to an earlier request counts any more.
// The owner must pass on what it hears from the HTTP client and the socket, to OnResponse, OnMessage and OnError.
class GuardedCalls
{
public:
    GuardedCalls(QObject* owner, std::function<void()> onGivenUp) : mOwner(owner), mOnGivenUp(std::move(onGivenUp)) {}

    // Sends a request over HTTP. An answer with an error calls `onRefused`; without that it counts as a failed try.
    template <class Response, class Request>
    void Fetch(const Request& request, std::function<void(const Response&)> onAnswer, std::function<void(const Response&)> onRefused = {})
    {
        Call call;
        call.makeRequest = [request] { return std::make_shared<Request>(request); };
        call.onResponse = [onAnswer](const BaseResponse& response) { onAnswer(static_cast<const Response&>(response)); };
        if (onRefused)
            call.onRefusal = [onRefused](const BaseResponse& response) { onRefused(static_cast<const Response&>(response)); };
        Begin(std::move(call));
    }

    // Sends a request over the socket: a message, or only its WebSocketDataType if it has no payload. An error calls `onRefused`; without
    // that it counts as a failed try.
    template <class Message, class Request>
    void Ask(const Request& request, WebSocketDataType answer, std::function<void(const Message&)> onAnswer, std::function<void()> onRefused = {})
    {
        Call call;
        call.tryIt = [request] { WebSocketManager::Instance()->Send(request); };
        if constexpr (std::is_same_v<Request, WebSocketDataType>)
            call.request = request;
        else
            call.request = WebSocketDataTypes::ValueOfRequest(request);
        call.answer = answer;
        call.onMessage = [onAnswer](const BaseWebSocketData& data) { onAnswer(static_cast<const Message&>(data)); };
        call.onRefused = std::move(onRefused);
        Begin(std::move(call));
    }

    // Calls `tryIt` for anything else that can fail, and again after each Fail() with the returned number. The call stays open until Drop().
    int Try(std::function<void()> tryIt);
    void Fail(int call, bool isAnswered = false);
    bool WasAnswered() const { return mWasAnswered; }       // the call that was given up had got an answer: the player's internet works
    static QString Explain(bool isAnswered);                // the text that tells the player why a call was given up

    bool IsOpen(int call) const { return mCalls.contains(call); }
    bool IsEveryAnswerIn() const { return mCalls.empty(); }
    void Drop();

    void OnResponse(const std::shared_ptr<BaseResponse>& response, bool isSuccess);
    void OnMessage(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>& data);
    void OnError(WebSocketDataType type);

private:
    struct Call
    {
        std::function<void()> tryIt;
        std::function<std::shared_ptr<BaseRequest>()> makeRequest;
        std::function<void(const BaseResponse&)> onResponse, onRefusal;
        std::function<void(const BaseWebSocketData&)> onMessage;
        std::function<void()> onRefused;
        WebSocketDataType request = WebSocketDataType::UNDEFINED, answer = WebSocketDataType::UNDEFINED;
        QList<std::shared_ptr<BaseRequest>> requests;       // one for each try: a late answer to an earlier try counts, too
        int tries = 0;
        double sentAt = 0;                                  // the last try, in the time of Frame::Time()
        TweenId timer = 0;                                  // the time limit, or the pause before the next try
        bool isPausing = false;
    };

    int Begin(Call call);
    void Send(int id);
    void Await(int id, double seconds);
    Call Close(int id);
    int Find(WebSocketDataType type) const;

    QObject* mOwner;
    std::function<void()> mOnGivenUp;
    std::map<int, Call> mCalls;
    int mLastId = 0;
    bool mWasAnswered = false;
};
