#pragma once
#include <QByteArray>
#include <optional>

// AES encryption. EncryptBlocks takes a key of 16 bytes, Seal and Open take one of 32. With a wrong length they return nothing.
namespace Aes {
constexpr int NONCE_SIZE = 12, TAG_SIZE = 16;

// Encrypts each block of 16 bytes by itself (ECB). `plain` must consist of whole blocks.
std::optional<QByteArray> EncryptBlocks(const QByteArray& plain, const QByteArray& key);

// GCM: Seal also makes a tag, by which Open notices a changed text. Then Open returns nothing.
std::optional<QByteArray> Seal(const QByteArray& plain, const QByteArray& key, const QByteArray& nonce, QByteArray& tag);
std::optional<QByteArray> Open(const QByteArray& hidden, const QByteArray& key, const QByteArray& nonce, QByteArray tag);
}
