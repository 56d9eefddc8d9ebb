#include "core/PreferenceHelper.h"
#include "engine/Device.h"
#include "engine/KeyStore.h"
#include "engine/SaveFile.h"
#include <QDir>
#include <QHash>
#include <QJsonArray>
#include <QJsonDocument>
#include <QJsonObject>

namespace {
QHash<PreferenceKey, QString> sUnsaved;     // values that could not be written yet; an empty text removes the file

QString Folder()
{
    return Device::GetDataFolder() + "/preferences";
}

bool IsCredential(PreferenceKey key)
{
    return key == PreferenceKey::AUTH_TOKEN || key == PreferenceKey::SOCIAL_PLATFORM;
}

QString Read(PreferenceKey key)
{
    if (const auto unsaved = sUnsaved.constFind(key); unsaved != sUnsaved.cend())
        return *unsaved;
    QFile file(Folder() + "/" + PreferenceKeyName(key));
    if (!file.open(QIODevice::ReadOnly))
        return {};
    const QByteArray stored = file.readAll();
    return QString::fromUtf8(IsCredential(key) ? KeyStore::Open(stored).value_or(QByteArray()) : stored);
}

bool Write(PreferenceKey key, const QString& value)
{
    const QString path = Folder() + "/" + PreferenceKeyName(key);
    if (value.isEmpty())
        return QFile::remove(path) || !QFile::exists(path);
    const std::optional<QByteArray> bytes = IsCredential(key) ? KeyStore::Seal(value.toUtf8()) : value.toUtf8();
    return bytes && QDir().mkpath(Folder()) && SaveFile(path, *bytes);
}
}

int PreferenceHelper::GetInt(PreferenceKey key, int defaultValue)
{
    bool isNumber = false;
    const int value = Read(key).toInt(&isNumber);
    return isNumber ? value : defaultValue;
}

void PreferenceHelper::SetInt(PreferenceKey key, int value)
{
    SetString(key, QString::number(value));
}

bool PreferenceHelper::GetBool(PreferenceKey key, bool defaultValue)
{
    return GetInt(key, defaultValue) == 1;
}

void PreferenceHelper::SetBool(PreferenceKey key, bool value)
{
    SetInt(key, value);
}

float PreferenceHelper::GetFloat(PreferenceKey key)
{
    bool isNumber = false;
    const float value = Read(key).toFloat(&isNumber);
    return isNumber ? value : -1;
}

void PreferenceHelper::SetFloat(PreferenceKey key, float value)
{
    SetString(key, QString::number(value, 'g', 9));
}

QString PreferenceHelper::GetString(PreferenceKey key, const QString& defVal)
{
    const QString value = Read(key);
    return value.isEmpty() ? defVal : value;
}

void PreferenceHelper::SetString(PreferenceKey key, const QString& value)
{
    sUnsaved[key] = value;
    sUnsaved.removeIf([](auto entry) { return Write(entry.key(), entry.value()); });
    if (!sUnsaved.isEmpty())
        qWarning("Not saved yet in %s: %d", qPrintable(Folder()), int(sUnsaved.size()));
}

void PreferenceHelper::DeleteKey(PreferenceKey key)
{
    SetString(key, {});
}

void PreferenceHelper::DeleteAll()
{
#define DELETE_PREFERENCE(name) DeleteKey(PreferenceKey::name);
    PREFERENCE_KEYS(DELETE_PREFERENCE)
#undef DELETE_PREFERENCE
}

template <>
std::optional<QList<int>> PreferenceHelper::GetData(PreferenceKey key)
{
    const QJsonDocument json = QJsonDocument::fromJson(GetString(key).toUtf8());
    const QJsonArray array = json.array();
    QList<int> numbers;
    for (const QJsonValue& value : array) {
        if (value.isDouble())
            numbers.append(value.toInt());
    }
    return json.isArray() && numbers.size() == array.size() ? std::optional(numbers) : std::nullopt;
}

template <>
std::optional<QMap<QString, int>> PreferenceHelper::GetData(PreferenceKey key)
{
    const QJsonDocument json = QJsonDocument::fromJson(GetString(key).toUtf8());
    const QJsonObject object = json.object();
    QMap<QString, int> counts;
    for (auto entry = object.begin(); entry != object.end(); ++entry) {
        if (entry->isDouble())
            counts[entry.key()] = entry->toInt();
    }
    return json.isObject() && counts.size() == object.size() ? std::optional(counts) : std::nullopt;
}

void Extension::SaveData(const QList<int>& e, PreferenceKey key)
{
    QJsonArray array;
    for (int number : e)
        array.append(number);
    PreferenceHelper::SetData(key, QJsonDocument(array).toJson(QJsonDocument::Compact));
}

void Extension::SaveData(const QMap<QString, int>& e, PreferenceKey key)
{
    QJsonObject object;
    for (auto entry = e.begin(); entry != e.end(); ++entry)
        object[entry.key()] = *entry;
    PreferenceHelper::SetData(key, QJsonDocument(object).toJson(QJsonDocument::Compact));
}
