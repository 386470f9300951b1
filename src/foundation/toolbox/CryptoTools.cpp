/*
 * Wraps OpenSSL's MD5 and triple DES behind functions that take and return strings. `runCipher`
 * does the work for both directions; the public functions choose the direction, and the string
 * pair adds or strips Base64 around it. The passphrase is turned into the key by its digest, so
 * the same passphrase gives the same key on each call. Each run makes its own cipher context and
 * keeps nothing afterwards.
 */
#include "foundation/toolbox/CryptoTools.h"

#include "engine/system/Archive.h"

#include <fmt/format.h>
#include <openssl/evp.h>

#include <array>
#include <memory>
#include <stdexcept>

namespace bwk::CryptoTools {
namespace {

// The values are the flag that `EVP_CipherInit_ex` expects, so they must not be renumbered.
enum class Direction { Decrypt = 0, Encrypt = 1 };

using Digest = std::array<unsigned char, 16>;

const unsigned char* bytesOf(std::string_view text) {
    return reinterpret_cast<const unsigned char*>(text.data());
}

unsigned char* bufferOf(std::string& text) {
    return reinterpret_cast<unsigned char*>(text.data());
}

void require(bool succeeded, const char* complaint) {
    if (!succeeded)
        throw std::runtime_error(complaint);
}

Digest digestOf(std::string_view text) {
    Digest digest{};
    require(EVP_Digest(text.data(), text.size(), digest.data(), nullptr, EVP_md5(), nullptr), "MD5 is not available");
    return digest;
}

std::string runCipher(std::string_view input, std::string_view passphrase, Direction direction) {
    const std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> cipher(EVP_CIPHER_CTX_new(),
                                                                                 EVP_CIPHER_CTX_free);
    // The 16 digest bytes are exactly the two 8-byte keys that this cipher takes. The temporary
    // digest lives until the end of the statement, long enough to be copied into the context. ECB
    // uses no initialization vector, hence the last null.
    require(cipher && EVP_CipherInit_ex(cipher.get(), EVP_des_ede_ecb(), nullptr, digestOf(passphrase).data(), nullptr,
                                        static_cast<int>(direction)),
            "Triple DES is not available");

    // Padding adds 1 to 8 bytes when encrypting: 5 bytes become 8, and 8 become 16. The spare
    // block leaves room for that, and the resize below cuts off what was not used.
    std::string output(input.size() + EVP_MAX_BLOCK_LENGTH, '\0');
    int bodySize = 0;
    int tailSize = 0;
    // The final call writes behind the body, so it needs the size from the update. When decrypting
    // it also checks the padding, which is where a wrong passphrase usually shows.
    require(
        EVP_CipherUpdate(cipher.get(), bufferOf(output), &bodySize, bytesOf(input), static_cast<int>(input.size())) &&
            EVP_CipherFinal_ex(cipher.get(), bufferOf(output) + bodySize, &tailSize),
        "The data is damaged or the passphrase is wrong");
    output.resize(bodySize + tailSize);
    return output;
}

} // namespace

std::string MD5(std::string_view text) {
    // Two digits for each byte keep leading zeros: 10 gives "0a".
    return fmt::format("{:02x}", fmt::join(digestOf(text), ""));
}

std::string EncryptBytes(std::string_view bytes, std::string_view passphrase) {
    return runCipher(bytes, passphrase, Direction::Encrypt);
}

std::string DecryptBytes(std::string_view bytes, std::string_view passphrase) {
    return runCipher(bytes, passphrase, Direction::Decrypt);
}

std::string EncryptString(std::string_view message, std::string_view passphrase) {
    return Archive::toBase64(EncryptBytes(message, passphrase));
}

std::string DecryptString(std::string_view base64, std::string_view passphrase) {
    return DecryptBytes(Archive::fromBase64(base64), passphrase);
}

} // namespace bwk::CryptoTools
