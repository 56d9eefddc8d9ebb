#pragma once
#include "protocol/WireEnum.h"
#include <QList>
#include <QMap>
#include <memory>
#include <nlohmann/json_fwd.hpp>
#include <optional>
#include <vector>

// Records are plain structs whose members are named like their JSON keys. One list of the members, in the order of the
// keys, is all that reading and writing needs.
//
//     struct Reward                                                     // Reward.h
//     {
//         int amount = 0;
//         WireEnum<ItemType> item_type;                                 // an enumeration that is sent as text
//         QList<int> range;
//         std::optional<Level> level;                                   // a record that can be absent
//         static const RecordFields& Fields();
//     };
//     FIELDS(Reward, amount, item_type, range, level)                   // Reward.cpp
//
// Where the key is no name in C++, write Key("1v1_limit", versusLimit) in the list. A member that is not in the list never
// leaves the client. `void Check()`, when a record has it, runs after each reading: there, numbers and lists from outside
// are made safe. A message of the socket derives from WebSocketData<Itself>, see BaseWebSocketData.h.
//
// Members can be bool, int, qint64, double, QString, WireEnum, an enumeration (sent as its number), another record, JsonText,
// QMap<QString, int>, and QList or std::optional of these; std::shared_ptr for a record that contains itself.

class RecordFields;

template <class T>
concept IsRecord = requires { T::Fields(); };

// An object that is kept as its JSON text.
struct JsonText
{
    QString text;
};

enum class JsonSource
{
    MESSAGE,        // null keeps the value that the record was made with
    STORED          // null replaces the member's value; for a number, which can't be null, the reading fails
};

enum class JsonTarget
{
    PAYLOAD,        // members that are null, 0 or false are left out
    STORED          // all members are written, and those in Stored() a second time under that key
};

// What a member is, without its C++ type. A std::optional counts as a list of at most one.
struct FieldType
{
    enum Kind { BOOL, INT, LONG, DOUBLE, TEXT, JSON, COUNTS, ENUM, RECORD, LIST, NULLABLE };

    Kind kind;
    const FieldType* element = nullptr;
    const RecordFields& (*fields)() = nullptr;
    qsizetype (*size)(const void*) = nullptr;
    void (*resize)(void*, qsizetype) = nullptr;
    void* (*at)(const void*, qsizetype) = nullptr;
    int (*toNumber)(const void*) = nullptr;
    void (*setNumber)(void*, int) = nullptr;
    void (*setName)(void*, const QString&) = nullptr;
};

// A member whose key isn't its name.
template <class M>
struct KeyedField
{
    const char* key;
    const M& member;
    bool isStoredOnly;
};

template <class M>
KeyedField<M> Key(const char* key, const M& member) { return {key, member, false}; }
// Stored records hold the member a second time, under this key. There an enumeration is written as its number.
template <class M>
KeyedField<M> Stored(const char* key, const M& member) { return {key, member, true}; }

class RecordFields
{
public:
    template <class T, class... Members>
    RecordFields(const char* name, const T* sample, [[maybe_unused]] const char* keys, const Members&... members) : mName(name)
    {
        if constexpr (requires(T& record) { record.Check(); })
            mCheck = [](void* record) { static_cast<T*>(record)->Check(); };
        [[maybe_unused]] const char* base = reinterpret_cast<const char*>(sample);
        (Add(base, keys, members), ...);
        Sort();
    }

    const char* Name() const { return mName; }
    // False when the value is no object or does not fit; the record may then be half filled.
    bool Read(const nlohmann::json& json, void* record, JsonSource source, int depth = 0) const;
    nlohmann::ordered_json Write(const void* record, JsonTarget target) const;
    // Every member as text: the fields of an HTTP form.
    QList<std::pair<QString, QString>> ToForm(const void* record) const;

private:
    struct Field
    {
        std::string key;
        std::ptrdiff_t offset;
        const FieldType* type;
        bool isStoredOnly;
    };

    template <class M>
    void Add(const char* base, const char*& keys, const M& member);
    template <class M>
    void Add(const char* base, const char*& keys, const KeyedField<M>& field);
    static std::string NextKey(const char*& keys);
    void Sort();

    const char* mName;
    void (*mCheck)(void*) = nullptr;
    std::vector<Field> mFields;
    std::vector<int> mSorted;       // positions in mFields, ascending by key
};

#define FIELDS(Class, ...)                                                                                             \
    const RecordFields& Class::Fields()                                                                                \
    {                                                                                                                  \
        struct Sample : Class                                                                                          \
        {                                                                                                              \
            RecordFields List() const { return {#Class, static_cast<const Class*>(this), #__VA_ARGS__ __VA_OPT__(,) __VA_ARGS__}; } \
        };                                                                                                             \
        static const RecordFields fields = Sample().List();                                                            \
        return fields;                                                                                                 \
    }

// JSON texts of whole records. Null when the text cannot be read.
namespace Json {
// The value is "discarded" if the text is no JSON, or if it is nested so deeply that recursive code would fill the stack.
nlohmann::json Parse(std::string_view text);
QString Write(const RecordFields& fields, const void* record, JsonTarget target);
bool Read(const RecordFields& fields, void* record, const QString& text, JsonSource source);

template <IsRecord T>
std::optional<T> Read(const QString& text, JsonSource source)
{
    std::optional<T> record(std::in_place);
    return Read(T::Fields(), &*record, text, source) ? std::move(record) : std::nullopt;
}
}

namespace ObjectExtension {
template <IsRecord T>
QString VXToJson(const T& record) { return Json::Write(T::Fields(), &record, JsonTarget::STORED); }
template <IsRecord T>
std::optional<T> VXFromJson(const QString& text) { return Json::Read<T>(text, JsonSource::MESSAGE); }
template <IsRecord T>
bool VXEquals(const T& record, const T& other) { return VXToJson(record) == VXToJson(other); }
}

#include "protocol/FieldType.h"
