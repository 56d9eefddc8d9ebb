#pragma once
#include "protocol/BaseRequest.h"
#include "protocol/WebSocketManager.h"
#include <map>

// Questions to the server that must not stay open for ever. Each has a time limit and a few tries with growing pauses. When one
// is given up, all are dropped and `onGivenUp` runs once: there the player learns of it.
//
// An answer counts once, and only while its question is open, so nothing that was asked before Drop() is heard any more.
// The owner passes on what it hears from the HTTP client and the socket.
class GuardedCalls
{
public:
    GuardedCalls(QObject* owner, std::function<void()> onGivenUp) : mOwner(owner), mOnGivenUp(std::move(onGivenUp)) {}

    // Over HTTP. With `onRefused` an answer with an error is an answer too.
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

    // Over the socket; the request is a message or, without payload, its name. With `onRefused` an error is an answer too.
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

    // Anything else that can fail. It is over with Drop().
    int Try(std::function<void()> tryIt);
    void Fail(int call, bool isAnswered = false);
    bool WasAnswered() const { return mWasAnswered; }       // what has been given up: then it is not the player's internet
    static QString Explain(bool isAnswered);                // to the player, why something has been given up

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
        QList<std::shared_ptr<BaseRequest>> requests;       // one for each try: also a late answer to an earlier one is welcome
        int tries = 0;
        double sentAt = 0;                                  // the last try, in the time of the frames
        int timer = 0;                                      // the time limit, or the pause before the next try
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
