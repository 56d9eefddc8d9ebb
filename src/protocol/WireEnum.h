#pragma once
#include <QString>
#include <array>
#include <string_view>

// Enumerations whose values are sent as texts. The texts stand beside the enumeration, one line for each value:
//
//     enum class FriendlyBetType { ICE_CREAM, PIZZA, COFFEE };
//     WIRE_STRINGS(FriendlyBetType,
//         {ICE_CREAM, "ice_cream"},
//         {PIZZA, "pizza"},
//         {COFFEE, "coffee"})
//
// A record holds such a value as WireEnum<FriendlyBetType>, which is used like the enumeration itself.
template <class E>
struct WireString
{
    E value;
    std::string_view text;
};

template <class E>
inline constexpr std::array<WireString<E>, 0> WIRE_STRINGS_OF{};

#define WIRE_STRINGS(Enum, ...)                                                                                        \
    template <>                                                                                                        \
    inline constexpr auto WIRE_STRINGS_OF<Enum> = [] {                                                                 \
        using enum Enum;                                                                                               \
        return std::to_array<WireString<Enum>>({__VA_ARGS__});                                                         \
    }();

namespace Extension {
// Null for a number that is no value of the enumeration.
template <class E>
QString GetDescription(E value)
{
    for (const WireString<E>& wire : WIRE_STRINGS_OF<E>) {
        if (wire.value == value)
            return wire.text.empty() ? QString("") : QString::fromLatin1(wire.text.data(), wire.text.size());
    }
    return {};
}

// The value with exactly this text. A missing or unknown text gives the lowest value that isn't negative.
template <class E>
E GetEnum(const QString& description)
{
    static_assert(!WIRE_STRINGS_OF<E>.empty(), "this enumeration has no wire strings");
    E lowest = WIRE_STRINGS_OF<E>[0].value;
    for (const WireString<E>& wire : WIRE_STRINGS_OF<E>) {
        if (!description.isNull() && description == QLatin1String(wire.text.data(), wire.text.size()))
            return wire.value;
        if (unsigned(wire.value) < unsigned(lowest))
            lowest = wire.value;
    }
    return lowest;
}
}

// A value as the text that is sent. An unknown text is kept, and reads as the lowest value. A null text means that nothing was set.
template <class E>
struct WireEnum
{
    using Value = E;
    QString text;

    WireEnum() = default;
    WireEnum(E value) : text(Extension::GetDescription(value)) {}
    operator E() const { return Extension::GetEnum<E>(text); }
};
