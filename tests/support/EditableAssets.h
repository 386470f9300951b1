#pragma once

#include "engine/system/Assets.h"
#include "engine/system/Files.h"
#include "foundation/localization/LocalizationManager.h"

#include <cstdlib>
#include <filesystem>
#include <string>

namespace bwk {

/// While it lives, the game reads a copy of the shipped data and texts. Make it, and write to it, before the game.
class EditableAssets {
public:
    EditableAssets() {
        std::filesystem::create_directories(copy);
        for (const char* folder : {"/data", "/text"})
            std::filesystem::copy(shipped + folder, copy + folder, std::filesystem::copy_options::recursive);
        use(copy);
    }
    ~EditableAssets() { use(shipped); }

    void write(const std::string& asset, const std::string& text) const {
        Files::write(copy + "/" + asset, text);
        LocalizationManager::Reset();
    }

private:
    static void use(const std::string& root) {
        ::setenv("BRINDLEWICK_ASSETS", root.c_str(), 1);
        LocalizationManager::Reset();
    }

    const std::string shipped = Assets::root();
    const std::string copy = Files::dataFolder() + "/assets";
};

} // namespace bwk
