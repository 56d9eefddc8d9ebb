/*
 * Converts between JSON and plain structs by walking a table of keys, offsets and member types, so
 * no struct needs code of its own. Json::Read scans and parses the text, RecordFields::Read pairs
 * keys with members, and ReadValue fills each one, coming back to RecordFields::Read for nested
 * records. Writing takes the same path through RecordFields::Write and WriteValue. A value that
 * doesn't fit makes the whole chain return false, with the members before it already changed.
 */
#include "protocol/Record.h"
#include <algorithm>
#include <bitset>
#include <cmath>
#include <nlohmann/json.hpp>

namespace {
using nlohmann::json;
using nlohmann::ordered_json;

// Limits against hostile messages. Records nested too deeply would fill the stack. A long list of empty records would fill the memory,
// since each takes a thousand times as much as its text.
constexpr int MAX_DEPTH = 32, MAX_ELEMENTS = 50'000;

QString ToText(const std::string& text) { return QString::fromUtf8(text.data(), text.size()); }

// Reads a number or flag that came as text. Null for any other text.
json FromText(const std::string& text)
{
    const QByteArray word = QByteArray::fromStdString(text).trimmed().toLower();
    if (word == "true" || word == "false")
        return word == "true";
    bool isNumber = false;
    if (const qint64 whole = word.toLongLong(&isNumber); isNumber)
        return whole;
    const double real = word.toDouble(&isNumber);
    return isNumber && std::isfinite(real) ? json(real) : json();
}

// Values beyond the range of Number are clamped, not wrapped: 3000000000 read into an int gives
// 2147483647. Fractions and flags are refused. Text takes one extra round through FromText, which
// never returns text, so the recursion ends there.
template <class Number>
bool ReadWhole(const json& value, Number& number)
{
    using Limits = std::numeric_limits<Number>;
    // Has to come before the next test, since is_number_integer() is also true for unsigned
    // values, and one above the qint64 maximum would turn negative there.
    if (value.is_number_unsigned()) {
        number = Number(std::min<quint64>(value.get<quint64>(), quint64(Limits::max())));
    } else if (value.is_number_integer()) {
        number = Number(std::clamp<qint64>(value.get<qint64>(), Limits::min(), Limits::max()));
    } else if (value.is_number_float()) {
        const double real = value.get<double>();
        if (real != std::floor(real))
            return false;
        // For qint64, double(max) rounds up to 2^63, which no longer fits. Comparing with >= keeps
        // that value away from the cast, whose result would be undefined.
        number = real >= double(Limits::max()) ? Limits::max() : real <= double(Limits::min()) ? Limits::min() : Number(real);
    } else {
        return value.is_string() && ReadWhole(FromText(value.get_ref<const std::string&>()), number);
    }
    return true;
}

bool ReadText(const json& value, QString& text)
{
    // Numbers and flags are accepted as their JSON spelling, so 12 becomes "12". Objects and lists
    // fail.
    if (value.is_string())
        text = ToText(value.get_ref<const std::string&>());
    else if (value.is_number() || value.is_boolean())
        text = ToText(value.dump());
    else
        return false;
    return true;
}

bool ReadCounts(const json& value, QMap<QString, int>& counts)
{
    if (!value.is_object())
        return false;
    for (const auto& [key, count] : value.items()) {
        // The map is not emptied first, so keys it already holds stay unless the object names
        // them. A count that fails leaves its key behind, since counts[] inserts it before the
        // reading.
        if (!ReadWhole(count, counts[ToText(key)]))
            return false;
    }
    return true;
}

bool ReadNull(const FieldType& type, void* member, JsonSource source)
{
    if (source == JsonSource::MESSAGE)
        return true;
    // In a stored record, null clears texts, lists and optionals. Nested records and counts keep
    // what they have and still succeed; numbers, flags and enumerations fail.
    if (type.kind == FieldType::TEXT || type.kind == FieldType::JSON)
        *static_cast<QString*>(member) = QString();
    else if (type.kind == FieldType::LIST || type.kind == FieldType::NULLABLE)
        type.resize(member, 0);
    else
        return type.kind == FieldType::RECORD || type.kind == FieldType::COUNTS;
    return true;
}

bool ReadValue(const FieldType& type, void* member, const json& value, JsonSource source, int depth);

bool ReadList(const FieldType& type, void* member, const json& value, JsonSource source, int depth)
{
    if (!value.is_array())
        return false;
    // Emptying first makes the elements new ones. Otherwise a record whose JSON lacks a key would
    // keep the value of the element that was at its place before.
    type.resize(member, 0);
    type.resize(member, qsizetype(value.size()));
    for (size_t i = 0; i < value.size(); ++i) {
        if (!ReadValue(*type.element, type.at(member, qsizetype(i)), value[i], source, depth))
            return false;
    }
    return true;
}

bool ReadValue(const FieldType& type, void* member, const json& value, JsonSource source, int depth)
{
    if (value.is_null())
        return ReadNull(type, member, source);
    // INT and LONG do this themselves in ReadWhole. Here "1.5" becomes a number and is read again;
    // "true" suits a BOOL but fails for a DOUBLE.
    if (value.is_string() && (type.kind == FieldType::BOOL || type.kind == FieldType::DOUBLE)) {
        const json plain = FromText(value.get_ref<const std::string&>());
        return !plain.is_null() && ReadValue(type, member, plain, source, depth);
    }
    switch (type.kind) {
    case FieldType::BOOL:
        if (!value.is_boolean() && !value.is_number())
            return false;
        *static_cast<bool*>(member) = value.is_boolean() ? value.get<bool>() : value.get<double>() != 0;
        return true;
    case FieldType::INT:
        return ReadWhole(value, *static_cast<int*>(member));
    case FieldType::LONG:
        return ReadWhole(value, *static_cast<qint64*>(member));
    case FieldType::DOUBLE:
        if (!value.is_number())
            return false;
        *static_cast<double*>(member) = value.get<double>();
        return true;
    case FieldType::TEXT:
        return ReadText(value, *static_cast<QString*>(member));
    case FieldType::JSON:
        *static_cast<QString*>(member) = ToText(value.dump());
        return true;
    case FieldType::COUNTS:
        return ReadCounts(value, *static_cast<QMap<QString, int>*>(member));
    case FieldType::ENUM: {
        int number = 0;
        // Any text is taken as a name, even "2"; only a JSON number, not one in quotes, reaches
        // setNumber.
        if (value.is_string())
            type.setName(member, ToText(value.get_ref<const std::string&>()));
        else if (ReadWhole(value, number))
            type.setNumber(member, number);
        else
            return false;
        return true;
    }
    case FieldType::RECORD:
        // Only records raise the depth. Lists and optionals pass it on unchanged.
        return type.fields().Read(value, member, source, depth + 1);
    case FieldType::LIST:
        return ReadList(type, member, value, source, depth);
    case FieldType::NULLABLE:
        // Null was dealt with at the top, so there is a value to read, and the optional must hold
        // an element before at() can point to it.
        type.resize(member, 1);
        return ReadValue(*type.element, type.at(member, 0), value, source, depth);
    }
    return false;
}

// Compares with 0, false or null, not with the value a record starts with: a member that starts at
// 5 and is set to 0 counts as default. A text that is empty but not null doesn't, nor do empty
// lists, records and counts.
bool IsDefault(const FieldType& type, const void* member)
{
    switch (type.kind) {
    case FieldType::BOOL: return !*static_cast<const bool*>(member);
    case FieldType::INT: return *static_cast<const int*>(member) == 0;
    case FieldType::LONG: return *static_cast<const qint64*>(member) == 0;
    case FieldType::DOUBLE: return *static_cast<const double*>(member) == 0;
    case FieldType::TEXT:
    case FieldType::JSON: return static_cast<const QString*>(member)->isNull();
    case FieldType::ENUM: return type.toNumber(member) == 0;
    case FieldType::NULLABLE: return type.size(member) == 0;
    default: return false;
    }
}

ordered_json WriteValue(const FieldType& type, const void* member, JsonTarget target)
{
    switch (type.kind) {
    case FieldType::BOOL: return *static_cast<const bool*>(member);
    case FieldType::INT: return *static_cast<const int*>(member);
    case FieldType::LONG: return *static_cast<const qint64*>(member);
    case FieldType::DOUBLE: return *static_cast<const double*>(member);
    case FieldType::TEXT: {
        const QString& text = *static_cast<const QString*>(member);
        return text.isNull() ? ordered_json() : ordered_json(text.toStdString());
    }
    case FieldType::JSON: {
        // Parsing without exceptions gives a discarded value for bad text, which is written as
        // null so that the rest of the record survives.
        const ordered_json value = ordered_json::parse(static_cast<const QString*>(member)->toStdString(), nullptr, false);
        return value.is_discarded() ? ordered_json() : value;
    }
    case FieldType::COUNTS: {
        ordered_json object = ordered_json::object();
        for (const auto& [key, count] : static_cast<const QMap<QString, int>*>(member)->asKeyValueRange())
            object[key.toStdString()] = count;
        return object;
    }
    case FieldType::ENUM: return type.toNumber(member);
    case FieldType::RECORD: return type.fields().Write(member, target);
    case FieldType::LIST: {
        ordered_json array = ordered_json::array();
        for (qsizetype i = 0; i < type.size(member); ++i)
            array.push_back(WriteValue(*type.element, type.at(member, i), target));
        return array;
    }
    case FieldType::NULLABLE:
        return type.size(member) == 0 ? ordered_json() : WriteValue(*type.element, type.at(member, 0), target);
    }
    return {};
}
}

bool RecordFields::Read(const json& value, void* record, JsonSource source, int depth) const
{
    if (!value.is_object() || depth > MAX_DEPTH)
        return false;
    // The JSON object and mSorted are both in ascending order of their keys, so one pass finds every pair.
    auto field = mSorted.begin();
    for (auto entry = value.begin(); entry != value.end() && field != mSorted.end(); ++entry) {
        int order = -1;
        // Take members b and c and JSON keys a, c and d. At a, b is greater, so the key is unknown
        // and skipped. At c, b is passed over and keeps its value, then c is read. At d the
        // members run out and the loop ends.
        while (field != mSorted.end() && (order = mFields[*field].key.compare(entry.key())) < 0)
            ++field;
        if (field == mSorted.end() || order > 0)
            continue;
        const Field& found = mFields[*field];
        if (found.isStoredOnly && source != JsonSource::STORED)
            continue;
        if (!ReadValue(*found.type, static_cast<char*>(record) + found.offset, entry.value(), source, depth))
            return false;
    }
    // Runs once all members are read, so it can compare them with each other. Nested records have
    // had their own check by then. After a failure it doesn't run.
    if (mCheck)
        mCheck(record);
    return true;
}

ordered_json RecordFields::Write(const void* record, JsonTarget target) const
{
    ordered_json object = ordered_json::object();
    // Goes through mFields, not mSorted, so the keys come out in the order of FIELDS; ordered_json
    // keeps it.
    for (const Field& field : mFields) {
        const void* member = static_cast<const char*>(record) + field.offset;
        if (target == JsonTarget::STORED || (!field.isStoredOnly && !IsDefault(*field.type, member)))
            object[field.key] = WriteValue(*field.type, member, target);
    }
    return object;
}

QList<std::pair<QString, QString>> RecordFields::ToForm(const void* record) const
{
    QList<std::pair<QString, QString>> form;
    for (const Field& field : mFields) {
        QString text("");
        const ordered_json value = WriteValue(*field.type, static_cast<const char*>(record) + field.offset, JsonTarget::STORED);
        // Texts go in bare, since dump() would put quotes around them. Null becomes an empty text,
        // and a list becomes its JSON, such as [1,2].
        if (value.is_string())
            text = ToText(value.get_ref<const std::string&>());
        else if (!value.is_null())
            text = ToText(value.dump());
        form.append({ToText(field.key), text});
    }
    return form;
}

// `keys` is the list of members as the source code of FIELDS(…) has it. Cuts the first one off and returns it.
std::string RecordFields::NextKey(const char*& keys)
{
    while (*keys == ' ')
        ++keys;
    const char* begin = keys;
    int parentheses = 0;
    // Commas inside parentheses don't cut, so Key("next_qod", data.next_qod) comes off in one
    // piece. The constructor's calls must run in the order of the members, because each call moves
    // `keys` on to the next entry.
    for (; *keys && (*keys != ',' || parentheses > 0); ++keys)
        parentheses += *keys == '(' ? 1 : *keys == ')' ? -1 : 0;
    const std::string key(begin, keys);
    keys += *keys == ',';
    return key;
}

void RecordFields::Sort()
{
    for (int i = 0; i < int(mFields.size()); ++i)
        mSorted.push_back(i);
    // Sorts positions so that mFields keeps its order for writing. For Reward, content_type comes
    // before item_id, which makes mSorted 0, 2, 1, 3, 4, 5.
    std::sort(mSorted.begin(), mSorted.end(), [this](int a, int b) { return mFields[a].key < mFields[b].key; });
}

namespace Json {
json Parse(std::string_view text)
{
    // Counts brackets and elements before any tree is built. Depth can reach 4 * MAX_DEPTH + 1
    // before the test at the end of the loop stops it, hence the two extra bits; bit 0 stands for
    // the level outside all brackets.
    std::bitset<4 * MAX_DEPTH + 2> isList;      // by depth: whether the open bracket there begins a list
    int depth = 0, elements = 0;
    bool isText = false;
    for (size_t i = 0; i < text.size(); ++i) {
        const char c = text[i];
        if (c == '"') {
            isText = !isText;
        } else if (isText) {
            // Skips the character after a backslash, so an escaped quote doesn't end the text.
            i += c == '\\';
        } else if (c == '{' || c == '[') {
            isList[++depth] = c == '[';
            ++elements;
        } else if (c == '}' || c == ']') {
            --depth;
        } else if (c == ',') {
            // Each opening bracket counts as one and each comma in a list as one more: [1,2,3]
            // makes 3 and [{},{}] makes 4. Commas between the members of an object don't count.
            elements += isList[depth];
        }
        if (depth < 0 || depth > 4 * MAX_DEPTH || elements > MAX_ELEMENTS)
            return json(json::value_t::discarded);
    }
    // The scan doesn't match kinds of brackets, so [} gets this far and is discarded here.
    return json::parse(text, nullptr, false);
}

QString Write(const RecordFields& fields, const void* record, JsonTarget target)
{
    return ToText(fields.Write(record, target).dump());
}

bool Read(const RecordFields& fields, void* record, const QString& text, JsonSource source)
{
    const json value = Parse(text.toStdString());
    return !value.is_discarded() && fields.Read(value, record, source);
}
}
