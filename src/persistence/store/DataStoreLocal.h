#pragma once

#include "persistence/records/SaveTime.h"

#include <map>
#include <string>

namespace bwk {

/// One text file for each key in the player's data folder. Keys already carry the player's id. A file that cannot be
/// read or written throws `FileError`.
class DataStoreLocal {
public:
    static std::string GetFullFilePath(const std::string& key);

    /// Replaces the key's file. The value is remembered for this run even when that fails.
    void setValue(const std::string& key, const std::string& text);
    /// Replaces the key's file. When that fails, the key keeps its old text.
    void saveSlot(const std::string& key, const std::string& text);

    static bool HasSave(const std::string& key);
    /// Empty when the key has no file.
    std::string TryGetValueFromLocalCache(const std::string& key) const;
    /// The earliest time when the key has no file.
    static SaveTime GetKeyLastSaveDate(const std::string& key);

private:
    /// The values whose files could not be written.
    std::map<std::string, std::string> unwritten;
};

} // namespace bwk
