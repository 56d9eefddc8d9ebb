#include "engine/KeyStore.h"
#include "engine/Aes.h"
#include "engine/Device.h"
#include "engine/SaveFile.h"
#include <QMessageAuthenticationCode>
#include <QSysInfo>
#include <openssl/rand.h>

namespace {
using Aes::NONCE_SIZE, Aes::TAG_SIZE;
constexpr int KEY_SIZE = 32;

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
        if (secret.isEmpty() || !SaveFile(path, secret, QFile::ReadOwner | QFile::WriteOwner))
            return {};
    }
    return QMessageAuthenticationCode::hash(QSysInfo::machineUniqueId(), secret, QCryptographicHash::Sha256);
}
}

std::optional<QByteArray> KeyStore::Seal(const QByteArray& plain)
{
    const std::optional<QByteArray> key = DeviceKey(true);
    const QByteArray nonce = RandomBytes(NONCE_SIZE);
    QByteArray tag;
    const std::optional<QByteArray> hidden = key ? Aes::Seal(plain, *key, nonce, tag) : std::nullopt;
    return hidden ? std::optional((nonce + tag + *hidden).toBase64()) : std::nullopt;
}

std::optional<QByteArray> KeyStore::Open(const QByteArray& sealed)
{
    const QByteArray bytes = QByteArray::fromBase64(sealed);
    const std::optional<QByteArray> key = DeviceKey(false);
    return key ? Aes::Open(bytes.mid(NONCE_SIZE + TAG_SIZE), *key, bytes.left(NONCE_SIZE), bytes.mid(NONCE_SIZE, TAG_SIZE)) : std::nullopt;
}
