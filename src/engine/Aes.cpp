#include "engine/Aes.h"
#include <memory>
#include <openssl/evp.h>

namespace {
enum Mode { BLOCKS, SEAL, OPEN };

std::optional<QByteArray> Run(Mode mode, const QByteArray& input, const QByteArray& key, const QByteArray& nonce = {}, QByteArray* tag = nullptr)
{
    const auto bytes = [](const QByteArray& array) { return reinterpret_cast<const unsigned char*>(array.constData()); };
    const EVP_CIPHER* cipher = mode == BLOCKS ? EVP_aes_128_ecb() : EVP_aes_256_gcm();
    if (key.size() != EVP_CIPHER_get_key_length(cipher) || (mode != BLOCKS && (nonce.size() != Aes::NONCE_SIZE || tag->size() != Aes::TAG_SIZE)))
        return {};
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), EVP_CIPHER_CTX_free);
    QByteArray output(input.size() + 16, 0);
    auto* out = reinterpret_cast<unsigned char*>(output.data());
    int written = 0, last = 0;
    const bool isDone = EVP_CipherInit_ex(context.get(), cipher, nullptr, bytes(key), bytes(nonce), mode != OPEN)
        && EVP_CIPHER_CTX_set_padding(context.get(), 0)
        && (mode != OPEN || EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, Aes::TAG_SIZE, tag->data()))
        && EVP_CipherUpdate(context.get(), out, &written, bytes(input), int(input.size()))
        && EVP_CipherFinal_ex(context.get(), out + written, &last)
        && (mode != SEAL || EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, Aes::TAG_SIZE, tag->data()));
    output.truncate(written + last);
    return isDone ? std::optional(output) : std::nullopt;
}
}

std::optional<QByteArray> Aes::EncryptBlocks(const QByteArray& plain, const QByteArray& key)
{
    return Run(BLOCKS, plain, key);
}

std::optional<QByteArray> Aes::Seal(const QByteArray& plain, const QByteArray& key, const QByteArray& nonce, QByteArray& tag)
{
    tag.resize(TAG_SIZE);
    return Run(SEAL, plain, key, nonce, &tag);
}

std::optional<QByteArray> Aes::Open(const QByteArray& hidden, const QByteArray& key, const QByteArray& nonce, QByteArray tag)
{
    return Run(OPEN, hidden, key, nonce, &tag);
}
