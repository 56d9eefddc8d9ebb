#pragma once
#include <QByteArray>
#include <optional>

// AES: 16 byte keys for blocks, 32 byte keys for sealing. Nothing when a length is wrong, or when the text was changed.
namespace Aes {
constexpr int NONCE_SIZE = 12, TAG_SIZE = 16;

// Whole blocks of 16 bytes, each by itself.
std::optional<QByteArray> EncryptBlocks(const QByteArray& plain, const QByteArray& key);

// GCM, which also tells whether a text was changed: sealing writes the tag, opening checks it.
std::optional<QByteArray> Seal(const QByteArray& plain, const QByteArray& key, const QByteArray& nonce, QByteArray& tag);
std::optional<QByteArray> Open(const QByteArray& hidden, const QByteArray& key, const QByteArray& nonce, QByteArray tag);
}
