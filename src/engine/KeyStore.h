#pragma once
#include <QByteArray>
#include <optional>

// Encrypts what nobody may read in the data folder. Only the same device can decrypt it: the key is made of a random file that only
// this user can read, and of the machine's own number.
namespace KeyStore {
std::optional<QByteArray> Seal(const QByteArray& plain);       // nothing when the key's file can't be written
std::optional<QByteArray> Open(const QByteArray& sealed);      // nothing when `sealed` is damaged or comes from another device
}
