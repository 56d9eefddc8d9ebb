#pragma once
#include "protocol/Record.h"

// What every message of the socket derives from; by itself it is a message without content. To declare a message:
//
//     struct AnswerRequest : WebSocketData<AnswerRequest>
//     {
//         int answer = 0;
//         static const RecordFields& Fields();
//     };
//     FIELDS(AnswerRequest, answer)
//
// Received messages are shared by everybody who hears them and are handed around as std::shared_ptr<BaseWebSocketData>.
struct BaseWebSocketData
{
    // Error replies only: what came with the error, as the message's own class may be unable to hold it. See RawAs().
    QString raw;

    virtual ~BaseWebSocketData() = default;
    // Identifies the class of the message: one object for each class.
    virtual const RecordFields& Class() const { return Fields(); }
    QString ToJson() const { return Json::Write(Class(), dynamic_cast<const void*>(this), JsonTarget::PAYLOAD); }
    static const RecordFields& Fields();
};

template <class T>
struct WebSocketData : BaseWebSocketData
{
    const RecordFields& Class() const override { return T::Fields(); }
};

// Null when the payload does not fit the class.
template <class T>
std::shared_ptr<BaseWebSocketData> ReadWebSocketData(const nlohmann::json& payload)
{
    const auto data = std::make_shared<T>();
    return T::Fields().Read(payload, data.get(), JsonSource::MESSAGE) ? data : nullptr;
}

// A message that may be missing: every one can come without content. So it can't be read before it has a name to ask for.
template <class T>
struct Received : std::shared_ptr<T>
{
    T& operator*() const& { return *this->get(); }
    T* operator->() const& { return this->get(); }
    T& operator*() const&& = delete;
    T* operator->() const&& = delete;
};

// The message as what it is; null when it is another one, or none: if (const auto reply = As<LevelUpResponse>(data)) …
template <class T>
Received<T> As(const std::shared_ptr<BaseWebSocketData>& data) { return {std::dynamic_pointer_cast<T>(data)}; }

// The content of an error reply, read as any record or message.
template <IsRecord T>
std::optional<T> RawAs(const std::shared_ptr<BaseWebSocketData>& data)
{
    return data ? Json::Read<T>(data->raw, JsonSource::MESSAGE) : std::nullopt;
}
