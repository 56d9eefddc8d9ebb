#pragma once
#include "protocol/Record.h"

// The base of all web socket messages. An object of this class itself is a message without content. To declare a message:
//
//     struct AnswerRequest : WebSocketData<AnswerRequest>
//     {
//         int answer = 0;
//         static const RecordFields& Fields();
//     };
//     FIELDS(AnswerRequest, answer)
//
// All listeners share a received message, as std::shared_ptr<BaseWebSocketData>.
struct BaseWebSocketData
{
    // Only in error replies: the content as JSON text, since it may not fit the message's own class. RawAs() reads it.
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

// A received message, or null: any message can come without content. It can only be read through a variable, so that the caller can
// check it for null first.
template <class T>
struct Received : std::shared_ptr<T>
{
    T& operator*() const& { return *this->get(); }
    T* operator->() const& { return this->get(); }
    T& operator*() const&& = delete;
    T* operator->() const&& = delete;
};

// The message as a T; null if there is none, or if it is of another class: if (const auto reply = As<LevelUpResponse>(data)) …
template <class T>
Received<T> As(const std::shared_ptr<BaseWebSocketData>& data) { return {std::dynamic_pointer_cast<T>(data)}; }

// The content of an error reply, read as any record or message.
template <IsRecord T>
std::optional<T> RawAs(const std::shared_ptr<BaseWebSocketData>& data)
{
    return data ? Json::Read<T>(data->raw, JsonSource::MESSAGE) : std::nullopt;
}
