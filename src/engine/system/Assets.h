#pragma once

#include "engine/system/Files.h"

#include <optional>
#include <string>
#include <string_view>
#include <vector>

/// The files that ship with the game, named by their path inside `assets/`, such as "data/topics.json".
namespace bwk::Assets {

/// The assets folder: `$BRINDLEWICK_ASSETS` if set, else the one beside the program or in its installation.
std::string root();

/// Where the asset is, or would be, on the disk.
std::string path(std::string_view asset);

bool exists(std::string_view asset);

/// The asset's bytes. Throws a `FileError` that names it if it is missing.
std::string read(std::string_view asset);
std::optional<std::string> tryRead(std::string_view asset);

/// The sorted asset paths of all files in a folder and its sub-folders.
std::vector<std::string> list(std::string_view folder);

} // namespace bwk::Assets
