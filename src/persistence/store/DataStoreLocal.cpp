/*
 * Keeps each key's text in its own file, and in memory while `setValue` has not managed to write
 * it. A successful `saveSlot` forgets the remembered text, and reading prefers it to the file,
 * which is older.
 */
#include "persistence/store/DataStoreLocal.h"

#include "engine/system/Files.h"

#include <filesystem>

namespace bwk {

std::string DataStoreLocal::GetFullFilePath(const std::string& key) {
    // Keys carry text from outside, such as the player's id and the cloud's blob ids.
    return Files::dataFolder() + "/local_" + Files::escapeName(key) + ".txt";
}

void DataStoreLocal::setValue(const std::string& key, const std::string& text) {
    // Remembered before the write, because `saveSlot` may throw and would then skip anything after
    // it.
    unwritten[key] = text;
    saveSlot(key, text);
}

void DataStoreLocal::saveSlot(const std::string& key, const std::string& text) {
    Files::write(GetFullFilePath(key), text);
    unwritten.erase(key);
}

bool DataStoreLocal::HasSave(const std::string& key) {
    return Files::exists(GetFullFilePath(key));
}

std::string DataStoreLocal::TryGetValueFromLocalCache(const std::string& key) const {
    const auto remembered = unwritten.find(key);
    return remembered != unwritten.end() ? remembered->second : Files::read(GetFullFilePath(key)).value_or("");
}

SaveTime DataStoreLocal::GetKeyLastSaveDate(const std::string& key) {
    std::error_code error;
    const auto written = std::filesystem::last_write_time(GetFullFilePath(key), error);
    return error ? SaveTime() : SaveTime(std::chrono::file_clock::to_sys(written));
}

} // namespace bwk
