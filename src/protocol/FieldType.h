#pragma once
// Nobody has to read this to write or change a record: Record.h says all that is needed. This part of Record.h turns C++ types into
// their descriptions. No other file includes it.

template <class T, template <class...> class Template>
inline constexpr bool IS_A = false;
template <template <class...> class Template, class... Args>
inline constexpr bool IS_A<Template<Args...>, Template> = true;

// With `asNumber` a WireEnum is described as its enumeration, and so written as a number instead of a text.
template <class M, bool asNumber = false>
constexpr FieldType Describe();
template <class M, bool asNumber = false>
inline constexpr FieldType FIELD_TYPE = Describe<M, asNumber>();

template <class E, class M>
constexpr FieldType DescribeEnum()
{
    FieldType type{FieldType::ENUM};
    type.toNumber = [](const void* member) { return int(E(*static_cast<const M*>(member))); };
    type.setNumber = [](void* member, int number) {
        // A number that is no value of the enumeration is ignored. Without wire strings the values aren't known, and any number counts.
        if (WIRE_STRINGS_OF<E>.empty() || !Extension::GetDescription(E(number)).isNull())
            *static_cast<M*>(member) = E(number);
    };
    type.setName = [](void* member, const QString& name) {
        for (const WireString<E>& wire : WIRE_STRINGS_OF<E>) {
            if (name.compare(QLatin1String(wire.text.data(), wire.text.size()), Qt::CaseInsensitive) == 0)
                *static_cast<M*>(member) = wire.value;
        }
    };
    return type;
}

template <class M, bool asNumber>
constexpr FieldType Describe()
{
    if constexpr (std::is_same_v<M, bool>) {
        return {FieldType::BOOL};
    } else if constexpr (std::is_same_v<M, int>) {
        return {FieldType::INT};
    } else if constexpr (std::is_same_v<M, qint64>) {
        return {FieldType::LONG};
    } else if constexpr (std::is_same_v<M, double>) {
        return {FieldType::DOUBLE};
    } else if constexpr (std::is_same_v<M, QString>) {
        return {FieldType::TEXT};
    } else if constexpr (std::is_same_v<M, JsonText>) {
        return {FieldType::JSON};
    } else if constexpr (std::is_same_v<M, QMap<QString, int>>) {
        return {FieldType::COUNTS};
    } else if constexpr (IS_A<M, WireEnum>) {
        static_assert(sizeof(M) == sizeof(QString));
        if constexpr (asNumber)
            return DescribeEnum<typename M::Value, M>();
        else
            return {FieldType::TEXT};
    } else if constexpr (std::is_enum_v<M>) {
        return DescribeEnum<M, M>();
    } else if constexpr (IS_A<M, QList>) {
        FieldType type{FieldType::LIST, &FIELD_TYPE<typename M::value_type, asNumber>};
        type.size = [](const void* list) { return static_cast<const M*>(list)->size(); };
        type.resize = [](void* list, qsizetype size) { static_cast<M*>(list)->resize(size); };
        // constData() never copies the list. Who fills it calls resize() first, after which no other list shares the elements.
        type.at = [](const void* list, qsizetype i) -> void* { return const_cast<typename M::value_type*>(static_cast<const M*>(list)->constData() + i); };
        return type;
    } else if constexpr (IS_A<M, std::optional>) {
        FieldType type{FieldType::NULLABLE, &FIELD_TYPE<typename M::value_type, asNumber>};
        type.size = [](const void* value) -> qsizetype { return static_cast<const M*>(value)->has_value(); };
        type.resize = [](void* value, qsizetype size) { size ? void(static_cast<M*>(value)->emplace()) : static_cast<M*>(value)->reset(); };
        type.at = [](const void* value, qsizetype) -> void* { return const_cast<typename M::value_type*>(&**static_cast<const M*>(value)); };
        return type;
    } else if constexpr (IS_A<M, std::shared_ptr>) {
        using T = typename M::element_type;
        FieldType type{FieldType::NULLABLE, &FIELD_TYPE<T, asNumber>};
        type.size = [](const void* value) -> qsizetype { return bool(*static_cast<const M*>(value)); };
        type.resize = [](void* value, qsizetype size) { *static_cast<M*>(value) = size ? std::make_shared<T>() : nullptr; };
        type.at = [](const void* value, qsizetype) -> void* { return static_cast<const M*>(value)->get(); };
        return type;
    } else {
        static_assert(IsRecord<M>, "a member of this type cannot be read or written");
        FieldType type{FieldType::RECORD};
        type.fields = &M::Fields;
        return type;
    }
}

template <class M>
void RecordFields::Add(const char* base, const char*& keys, const M& member)
{
    mFields.push_back({NextKey(keys), reinterpret_cast<const char*>(&member) - base, &FIELD_TYPE<M>, false});
}

template <class M>
void RecordFields::Add(const char* base, const char*& keys, const KeyedField<M>& field)
{
    NextKey(keys);
    const FieldType* type = field.isStoredOnly ? &FIELD_TYPE<M, true> : &FIELD_TYPE<M>;
    mFields.push_back({field.key, reinterpret_cast<const char*>(&field.member) - base, type, field.isStoredOnly});
}
