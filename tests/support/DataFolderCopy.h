#pragma once

#include "engine/system/Files.h"

#include <filesystem>
#include <map>

namespace bwk {

/// What the player's data folder held at one moment.
struct DataFolderCopy {
    static DataFolderCopy take() {
        DataFolderCopy copy;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(Files::dataFolder())) {
            if (entry.is_regular_file())
                copy.files[entry.path()] = Files::read(entry.path()).value();
        }
        return copy;
    }

    /// Undoes whatever has happened to the folder since.
    void restore() const {
        Files::remove(Files::dataFolder());
        for (const auto& [path, bytes] : files)
            Files::append(path, bytes);
    }

    /// The bytes of each file, by its path.
    std::map<std::string, std::string> files;
};

} // namespace bwk
