#include "engine/system/Assets.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdlib>
#include <filesystem>

namespace bwk::Assets {
namespace {

namespace fs = std::filesystem;

std::string findShippedFolder() {
    const fs::path programFolder = fs::read_symlink("/proc/self/exe").parent_path();
    for (const char* place : {"assets", "../share/brindlewick/assets"}) {
        if (fs::is_directory(programFolder / place))
            return fs::canonical(programFolder / place).string();
    }
    throw FileError(fmt::format("Cannot find the game's assets from \"{}\"", programFolder.string()));
}

} // namespace

std::string root() {
    if (const char* chosen = std::getenv("BRINDLEWICK_ASSETS"); chosen && *chosen != '\0')
        return chosen;
    static const std::string shipped = findShippedFolder();
    return shipped;
}

std::string path(std::string_view asset) {
    return fmt::format("{}/{}", root(), asset);
}

bool exists(std::string_view asset) {
    return Files::exists(path(asset));
}

std::string read(std::string_view asset) {
    if (auto bytes = tryRead(asset))
        return std::move(*bytes);
    throw FileError(fmt::format("The asset \"{}\" is missing", asset));
}

std::optional<std::string> tryRead(std::string_view asset) {
    return Files::read(path(asset));
}

std::vector<std::string> list(std::string_view folder) {
    const fs::path base = root();
    std::vector<std::string> assets;
    std::error_code missingFolder;
    for (const auto& entry : fs::recursive_directory_iterator(base / folder, missingFolder)) {
        if (entry.is_regular_file())
            assets.push_back(entry.path().lexically_relative(base).string());
    }
    std::ranges::sort(assets);
    return assets;
}

} // namespace bwk::Assets
