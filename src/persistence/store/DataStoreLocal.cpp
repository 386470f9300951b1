#include "persistence/store/DataStoreLocal.h"

#include "engine/system/Files.h"
#include "foundation/Logger.h"

#include <filesystem>
#include <regex>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::DataStoreLocal"};

/// Such a copy has the file's name and six random letters. What ends in a word, or in two like "mySave", is the game's
/// own or a player's backup. Version 1.0 took some copies for saves of the cloud, and gave them files here.
bool isLeftover(const std::string& name) {
    static const std::regex RANDOM_ENDING(
        ".+[.](?=[A-Z]*[a-z])(?=[A-Za-z][a-z]*[A-Z])(?![A-Za-z][a-z]+[A-Z][a-z]+([.]|$))"
        "[A-Za-z]{6}([.]txt)?");
    return std::regex_match(name, RANDOM_ENDING);
}

} // namespace

std::string DataStoreLocal::GetFullFilePath(const std::string& key) {
    // Keys carry text from outside, such as the player's id and the cloud's blob ids.
    return Files::dataFolder() + "/local_" + Files::escapeName(key) + ".txt";
}

void DataStoreLocal::setValue(const std::string& key, const std::string& text) {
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

void DataStoreLocal::removeLeftovers() {
    for (const char* part : {"", "/platform", "/platform/blobs", "/platform/conflicts"}) {
        const std::string folder = Files::dataFolder() + part;
        for (const std::string& name : Files::list(folder)) {
            try {
                if (isLeftover(name))
                    Files::remove(folder + "/" + name);
            } catch (const FileError& failure) {
                logger.WarnDefault(failure.what());
            }
        }
    }
}

} // namespace bwk
