#pragma once

#include <string>
#include <string_view>

/// Shifts each unit of a text by the next unit of a repeating key. Only units below 255 come back unchanged.
namespace bwk::Caesar {

std::u16string Encrypt(std::u16string text, std::u16string_view key);
std::u16string Decrypt(std::u16string text, std::u16string_view key);

} // namespace bwk::Caesar
