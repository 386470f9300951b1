#pragma once

#include <optional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// A file could not be read, written or removed. The message names it and says why.
class FileError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

/// Whole files, and the folder that holds the player's data. Failures throw `FileError`.
namespace Files {

/// `$XDG_DATA_HOME/brindlewick`. It is created by the first write into it.
std::string dataFolder();

bool exists(const std::string& path);

/// The file's bytes, or none if there is no such file.
std::optional<std::string> read(const std::string& path);

/// Replaces the file, creating its folders. Whatever happens, the disk holds either all of the old bytes or all of
/// the new ones.
void write(const std::string& path, std::string_view bytes);

/// Adds to the end of the file, creating it and its folders. For logs: it is neither atomic nor durable.
void append(const std::string& path, std::string_view bytes);

/// Removes a file, or a folder with all it holds, following no links. A path that does not exist is fine.
void remove(const std::string& path);

/// The sorted names of the files directly in a folder; none for a folder that does not exist.
std::vector<std::string> list(const std::string& folder);

/// The size in bytes; 0 for a file that does not exist.
std::size_t size(const std::string& path);

/// Makes text from outside safe as part of one file name, by percent-encoding "/", "\", "%" and control characters.
std::string escapeName(std::string_view name);

} // namespace Files
} // namespace bwk
