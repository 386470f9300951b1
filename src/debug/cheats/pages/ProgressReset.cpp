#include "debug/cheats/pages/ProgressReset.h"

#include "engine/core/Engine.h"
#include "engine/core/Log.h"
#include "engine/system/Files.h"
#include "engine/system/Preferences.h"
#include "persistence/DataStore.h"
#include "simulation/RulesServices.h"

#include <filesystem>

namespace bwk {
namespace {

namespace fs = std::filesystem;

/// Folders stay. A link counts as a file, and what it points to is left alone.
void deleteFilesUnder(const fs::path& folder, const std::string& beforeName, const std::string& afterName) {
    if (!fs::is_directory(fs::symlink_status(folder)))
        return;
    std::vector<std::string> files;
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
        if (!fs::is_directory(entry.symlink_status()))
            files.push_back(entry.path());
    for (const std::string& file : files) {
        Files::remove(file);
        Log::info(beforeName + file + afterName + " was deleted");
    }
}

} // namespace

void ProgressReset::ResetProgress() {
    const fs::path folder = Files::dataFolder();
    if (!folder.is_absolute() || folder.parent_path() == folder.root_path() || fs::is_symlink(folder))
        throw FileError("Will not empty \"" + folder.string() + "\", which may not be the game's own folder");

    Preferences::removeAll();
    Log::info("All Player Prefs were deleted!!");
    deleteFilesUnder(folder / "Saves", "Save file ", "");
    deleteFilesUnder(folder, "The file \"", "\"");
    Log::info("All Saves were deleted!!");

    noMoreSaving.emplace();
    // Cloud copies that were to be deleted before this are still waiting for their turn.
    Engine::current().mainThread.post([&dataStore = services.dataStore] {
        dataStore.DisableCloudStore();
        Engine::current().quit();
    });
}

} // namespace bwk
