#pragma once

#include <string>
#include <string_view>

/// Packs a save's text for places that take only a short plain text. Unpacking throws `ArchiveError`.
namespace bwk::CompressionTools {

/// Base64 of the UTF-16 text's length in bytes, as four little-endian bytes, followed by that text gzipped.
std::string CompressAsString(std::string_view text);
std::string DecompressAsString(std::string_view packed);

} // namespace bwk::CompressionTools
