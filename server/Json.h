#pragma once
#include <algorithm>
#include <climits>
#include <nlohmann/json.hpp>
#include <string>

namespace server {
using Json = nlohmann::ordered_json;

// These read a value that a client has sent. Clients leave out 0, false and null, and may send nonsense: a value that is missing or of
// another type reads as "", false or 0.
inline std::string Text(const Json& data, const char* key)
{
    const auto value = data.is_object() ? data.find(key) : data.end();
    return value != data.end() && value->is_string() ? value->get<std::string>() : std::string();
}

inline bool Flag(const Json& data, const char* key)
{
    const auto value = data.is_object() ? data.find(key) : data.end();
    return value != data.end() && *value == true;
}

// Some clients write whole numbers as 500.0.
inline int Number(const Json& data, const char* key)
{
    const auto value = data.is_object() ? data.find(key) : data.end();
    return value != data.end() && value->is_number() ? int(std::clamp<double>(value->get<double>(), INT_MIN, INT_MAX)) : 0;
}

inline void Add(Json& data, const char* key, int amount)
{
    data[key] = Number(data, key) + amount;
}
}
