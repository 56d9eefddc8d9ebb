/*
 * Keeps calls to the server open until they are answered, given up or dropped. Begin() registers a
 * call and Send() makes one try under a timer; Fail() either schedules the next Send() or gives up
 * everything. Answers are matched to a call by request object or message type, and the call leaves
 * the map before its callback runs.
 */
#include "protocol/GuardedCalls.h"
#include "core/LocalizationManager.h"
#include "core/Strings.h"
#include "engine/Frame.h"
#include "protocol/ApiManager.h"

namespace {
constexpr double TIME_LIMIT = 10;       // seconds without any data from the server
constexpr double LONGEST_WAIT = 60;     // seconds for one answer, even while other data keeps coming
constexpr int TRIES = 3;
constexpr double FIRST_PAUSE = 1;       // seconds before the second try; doubled for the third
}

int GuardedCalls::Try(std::function<void()> tryIt)
{
    Call call;
    call.tryIt = std::move(tryIt);
    return Begin(std::move(call));
}

int GuardedCalls::Begin(Call call)
{
    // Ids start at 1, since Find() returns 0 for "none", and aren't reused after Drop(), so a late
    // Fail() can't hit a newer call.
    const int id = ++mLastId;
    mCalls[id] = std::move(call);
    Send(id);
    return id;
}

void GuardedCalls::Send(int id)
{
    Call& call = mCalls.at(id);
    ++call.tries;
    call.isPausing = false;
    call.sentAt = Frame::Time();
    // The timer starts before the sending: if tryIt calls Fail() at once, a timer started
    // afterwards would replace that of the pause.
    Await(id, TIME_LIMIT);
    if (!call.makeRequest)
        return call.tryIt();
    call.requests.append(call.makeRequest());
    ApiManager::Instance()->Send(call.requests.last());
}

// As long as data keeps coming, an answer gets more time: on a slow line a second request would only delay it further.
void GuardedCalls::Await(int id, double seconds)
{
    mCalls.at(id).timer = Tween::Delay(mOwner, seconds, [this, id] {
        const double lastPart = std::max(WebSocketManager::Instance()->GetLastPart(), ApiManager::Instance()->GetLastPart());
        // Sent at 100 with the last data at 107, the check at 110 waits 7 more seconds; at 160 it
        // ends in any case.
        const double rest = std::min(lastPart + TIME_LIMIT, mCalls.at(id).sentAt + LONGEST_WAIT) - Frame::Time();
        rest > 0 ? Await(id, rest) : Fail(id);
    });
}

void GuardedCalls::Fail(int id, bool isAnswered)
{
    const auto found = mCalls.find(id);
    // A second failure of the same try arrives during the pause and must not count again.
    if (found == mCalls.end() || found->second.isPausing)
        return;
    Call& call = found->second;
    Tween::Cancel(call.timer);
    if (call.tries == TRIES) {
        // Drop() destroys `call`, and runs before the callback so that calls started there
        // survive.
        Drop();
        mWasAnswered = isAnswered;
        mOnGivenUp();
        return;
    }
    call.isPausing = true;
    // The pause is 1 second after the first try and 2 after the second.
    call.timer = Tween::Delay(mOwner, FIRST_PAUSE * (1 << (call.tries - 1)), [this, id] { Send(id); });
}

QString GuardedCalls::Explain(bool isAnswered)
{
    return LocalizationManager::GetString(isAnswered ? Strings::API_ERROR_MESSAGE_UNKNOWN : Strings::INTERNET_CONNECTION_FAILED);
}

void GuardedCalls::Drop()
{
    // The timers look up their id with at(), so none may outlive its call.
    for (const auto& [id, call] : mCalls)
        Tween::Cancel(call.timer);
    mCalls.clear();
}

GuardedCalls::Call GuardedCalls::Close(int id)
{
    // The id must be open, as an empty node has no mapped().
    Call call = std::move(mCalls.extract(id).mapped());
    Tween::Cancel(call.timer);
    return call;
}

int GuardedCalls::Find(WebSocketDataType type) const
{
    for (const auto& [id, call] : mCalls) {
        // Calls over HTTP and from Try() have no onMessage and are skipped; among several matches
        // the oldest wins.
        if (call.onMessage && (call.answer == type || call.request == type))
            return id;
    }
    return 0;
}

void GuardedCalls::OnResponse(const std::shared_ptr<BaseResponse>& response, bool isSuccess)
{
    // Closing or failing a call changes mCalls, so the loop has to end at the first match.
    for (const auto& [id, call] : mCalls) {
        if (!call.requests.contains(response->mRequest))
            continue;
        const BaseResponse& answer = *response;
        const bool isRefused = !isSuccess && typeid(answer) != typeid(BaseResponse);      // a mere BaseResponse: no answer came
        if (isSuccess)
            Close(id).onResponse(answer);
        else if (isRefused && call.onRefusal)
            Close(id).onRefusal(answer);
        else if (call.requests.last() == response->mRequest)
            Fail(id, response->mApiErrorType != ApiErrorType::NO_CONNECTION);
        return;
    }
}

void GuardedCalls::OnMessage(WebSocketDataType type, const std::shared_ptr<BaseWebSocketData>& data)
{
    // A message without data leaves the call open, and its time limit keeps running.
    if (const int id = Find(type); id && data)
        Close(id).onMessage(*data);
}

void GuardedCalls::OnError(WebSocketDataType type)
{
    const int id = Find(type);
    if (!id)
        return;
    if (mCalls.at(id).onRefused)
        Close(id).onRefused();
    else
        Fail(id, true);
}
