#include "protocol/WebSocketReceivedData.h"
#include <nlohmann/json.hpp>

namespace {
using nlohmann::json;

// A view of the text, whose data() is null if the text is missing: an empty text is not the same.
std::string_view Text(const json& envelope, const char* key)
{
    const auto entry = envelope.find(key);
    return entry != envelope.end() && entry->is_string() ? std::string_view(entry->get_ref<const std::string&>()) : std::string_view();
}

// An error is told under the type of the reply in whose place it comes. If no single reply is known for the request, it is told under
// the type of the request.
WebSocketDataType TypeOfError(std::string_view request)
{
    const WebSocketDataType reply = WebSocketDataTypes::ValueOfResponseByReply(request);
    return reply == WebSocketDataType::UNDEFINED ? WebSocketDataTypes::ValueOfRequestByType(request) : reply;
}

// An error must be told even if its payload doesn't fit the class of the message. `raw` always holds the payload.
std::shared_ptr<BaseWebSocketData> ReadOfError(WebSocketDataType type, const json& payload)
{
    std::shared_ptr<BaseWebSocketData> data = WebSocketDataTypes::Read(type, payload);
    if (!data && type != WebSocketDataType::UNDEFINED)
        data = std::make_shared<BaseWebSocketData>();
    if (data)
        data->raw = QString::fromStdString(payload.dump());
    return data;
}
}

std::optional<WebSocketReceivedData> WebSocketReceivedData::Read(std::string_view frame, QString& failure)
{
    const json envelope = Json::Parse(frame);
    if (!envelope.is_object()) {
        failure = "not a message";
        return {};
    }
    const std::string_view error = Text(envelope, "e");
    const std::string_view name = Text(envelope, error.empty() ? "n" : "r");
    WebSocketReceivedData received{error.empty() ? WebSocketDataTypes::ValueOfResponseByType(name) : TypeOfError(name),
        nullptr, QString::fromUtf8(error.data(), qsizetype(error.size()))};

    const auto payload = envelope.find("d");
    if (payload != envelope.end() && !payload->is_null()) {
        if (payload->is_object())
            received.data = received.HasError() ? ReadOfError(received.dataType, *payload) : WebSocketDataTypes::Read(received.dataType, *payload);
        if (!received.data) {
            failure = "the payload does not fit \"" + QString::fromUtf8(name.data(), qsizetype(name.size())) + '"';
            return {};
        }
    }
    return received;
}
