#include "engine/KeyStore.h"
#include "engine/Device.h"
#include <QFile>
#include <QMessageAuthenticationCode>
#include <QSaveFile>
#include <QSysInfo>
#include <memory>
#include <openssl/evp.h>
#include <openssl/rand.h>

namespace {
constexpr int KEY_SIZE = 32, NONCE_SIZE = 12, TAG_SIZE = 16;

QByteArray RandomBytes(int count)
{
    QByteArray bytes(count, 0);
    return RAND_bytes(reinterpret_cast<unsigned char*>(bytes.data()), count) == 1 ? bytes : QByteArray();
}

std::optional<QByteArray> DeviceKey(bool mayCreate)
{
    const QString path = Device::GetDataFolder() + "/device.key";
    QFile file(path);
    QByteArray secret = file.open(QIODevice::ReadOnly) ? file.readAll() : QByteArray();
    if (secret.size() != KEY_SIZE) {
        secret = mayCreate ? RandomBytes(KEY_SIZE) : QByteArray();
        QSaveFile created(path);
        if (secret.isEmpty() || !created.open(QIODevice::WriteOnly) || !created.setPermissions(QFile::ReadOwner | QFile::WriteOwner)
            || created.write(secret) != KEY_SIZE || !created.commit())
            return {};
    }
    return QMessageAuthenticationCode::hash(QSysInfo::machineUniqueId(), secret, QCryptographicHash::Sha256);
}

// AES-256-GCM, which also tells whether a text was changed. `tag` is written when sealing and checked when opening.
std::optional<QByteArray> Cipher(bool isSealing, const QByteArray& key, const QByteArray& nonce, const QByteArray& input, QByteArray& tag)
{
    const auto bytes = [](const QByteArray& array) { return reinterpret_cast<const unsigned char*>(array.constData()); };
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    QByteArray output(input.size(), 0);
    auto* out = reinterpret_cast<unsigned char*>(output.data());
    int written = 0, last = 0;
    const bool isDone = EVP_CipherInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, bytes(key), bytes(nonce), isSealing)
        && (isSealing || EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, TAG_SIZE, tag.data()))
        && EVP_CipherUpdate(context.get(), out, &written, bytes(input), int(input.size()))
        && EVP_CipherFinal_ex(context.get(), out + written, &last)
        && (!isSealing || EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, TAG_SIZE, tag.data()));
    return isDone ? std::optional(output) : std::nullopt;
}
}

std::optional<QByteArray> KeyStore::Seal(const QByteArray& plain)
{
    const std::optional<QByteArray> key = DeviceKey(true);
    const QByteArray nonce = RandomBytes(NONCE_SIZE);
    QByteArray tag(TAG_SIZE, 0);
    const std::optional<QByteArray> hidden = key && !nonce.isEmpty() ? Cipher(true, *key, nonce, plain, tag) : std::nullopt;
    return hidden ? std::optional((nonce + tag + *hidden).toBase64()) : std::nullopt;
}

std::optional<QByteArray> KeyStore::Open(const QByteArray& sealed)
{
    const QByteArray bytes = QByteArray::fromBase64(sealed);
    const std::optional<QByteArray> key = DeviceKey(false);
    QByteArray tag = bytes.mid(NONCE_SIZE, TAG_SIZE);
    if (!key || tag.size() != TAG_SIZE)
        return {};
    return Cipher(false, *key, bytes.first(NONCE_SIZE), bytes.mid(NONCE_SIZE + TAG_SIZE), tag);
}
