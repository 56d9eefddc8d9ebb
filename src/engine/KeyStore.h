#pragma once
#include <QByteArray>
#include <optional>

// Seals what must not lie readable in the data folder. What was sealed opens only on the same device: the key is made of
// a random file that only this user can read and of the machine's own number.
namespace KeyStore {
std::optional<QByteArray> Seal(const QByteArray& plain);       // nothing when no key can be kept
std::optional<QByteArray> Open(const QByteArray& sealed);      // nothing when it was damaged or sealed elsewhere
}
