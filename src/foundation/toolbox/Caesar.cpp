#include "foundation/toolbox/Caesar.h"

namespace bwk::Caesar {
namespace {

constexpr int WRAP = 255;

} // namespace

std::u16string Encrypt(std::u16string text, std::u16string_view key) {
    for (std::size_t i = 0; i < text.size() && !key.empty(); ++i) {
        const int shifted = text[i] + key[i % key.size()];
        text[i] = static_cast<char16_t>(shifted > WRAP ? shifted - WRAP : shifted);
    }
    return text;
}

std::u16string Decrypt(std::u16string text, std::u16string_view key) {
    for (std::size_t i = 0; i < text.size() && !key.empty(); ++i) {
        const int shifted = text[i] - key[i % key.size()];
        text[i] = static_cast<char16_t>(shifted < 0 ? shifted + WRAP : shifted);
    }
    return text;
}

} // namespace bwk::Caesar
