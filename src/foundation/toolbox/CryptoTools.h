#pragma once

#include <string>
#include <string_view>

/// MD5 digests, and two-key triple DES in ECB mode under the digest of a passphrase.
///
/// Both are broken as protection: use them to read and write their formats, never to keep anything secret. Failures,
/// such as a wrong passphrase or malformed input, throw `std::runtime_error`.
namespace bwk::CryptoTools {

/// 32 lower-case hexadecimal digits.
std::string MD5(std::string_view text);

std::string EncryptBytes(std::string_view bytes, std::string_view passphrase);
std::string DecryptBytes(std::string_view bytes, std::string_view passphrase);

// The same with the encrypted bytes in Base64.
std::string EncryptString(std::string_view message, std::string_view passphrase);
std::string DecryptString(std::string_view base64, std::string_view passphrase);

} // namespace bwk::CryptoTools
