#pragma once

#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// An archive is malformed, or unpacks to more than was allowed.
class ArchiveError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

struct ArchiveEntry {
    std::string name;
    std::string bytes;

    bool operator==(const ArchiveEntry&) const = default;
};

/// Zip and gzip, in memory. Failures throw `ArchiveError`.
namespace Archive {

constexpr std::size_t DEFAULT_UNPACKED_LIMIT = 64 * 1024 * 1024;

std::string zip(const std::vector<ArchiveEntry>& entries);
std::vector<ArchiveEntry> unzip(std::string_view archive, std::size_t limit = DEFAULT_UNPACKED_LIMIT);

std::string gzip(std::string_view bytes);
std::string gunzip(std::string_view packed, std::size_t limit = DEFAULT_UNPACKED_LIMIT);

std::string toBase64(std::string_view bytes);
std::string fromBase64(std::string_view text);

} // namespace Archive
} // namespace bwk
