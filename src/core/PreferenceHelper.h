#pragma once
#include "core/PreferenceKey.h"
#include "protocol/Record.h"

// What the game keeps between runs: one small file for each key, replaced in one move, so that neither a crash nor a full
// disk damages what was there. A value that could not be written counts for this run, and every later write tries it again.
// The session token and the social sign-in are encrypted on disk. A null text stands for "nothing stored".
namespace PreferenceHelper {
int GetInt(PreferenceKey key, int defaultValue);
void SetInt(PreferenceKey key, int value);
bool GetBool(PreferenceKey key, bool defaultValue);        // true for a stored 1 only
void SetBool(PreferenceKey key, bool value);
float GetFloat(PreferenceKey key);                         // −1 when there is none
void SetFloat(PreferenceKey key, float value);
QString GetString(PreferenceKey key, const QString& defVal = {});      // an empty text counts as none
void SetString(PreferenceKey key, const QString& value);
inline void SetData(PreferenceKey key, const QString& dataJson) { SetString(key, dataJson); }
// A record, a QList<int> or a QMap<QString, int>, kept as JSON; nothing when it is missing or damaged.
template <class T>
std::optional<T> GetData(PreferenceKey key) { return Json::Read<T>(GetString(key), JsonSource::STORED); }
template <>
std::optional<QList<int>> GetData(PreferenceKey key);
template <>
std::optional<QMap<QString, int>> GetData(PreferenceKey key);
void DeleteKey(PreferenceKey key);
void DeleteAll();

inline QString GetUId() { return GetString(PreferenceKey::UID); }
inline void SetUId(const QString& uid) { SetString(PreferenceKey::UID, uid); }
inline QString GetAuthToken() { return GetString(PreferenceKey::AUTH_TOKEN); }
inline void SetAuthToken(const QString& token) { SetString(PreferenceKey::AUTH_TOKEN, token); }
inline QString GetAdvertisingId() { return GetString(PreferenceKey::ADVERTISING_ID); }
inline void SetAdvertisingId(const QString& advertisingId) { SetString(PreferenceKey::ADVERTISING_ID, advertisingId); }
}

namespace Extension {
template <IsRecord T>
void SaveData(const T& e, PreferenceKey key) { PreferenceHelper::SetData(key, ObjectExtension::VXToJson(e)); }
void SaveData(const QList<int>& e, PreferenceKey key);
void SaveData(const QMap<QString, int>& e, PreferenceKey key);
}
