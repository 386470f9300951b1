/*
 * Starts the game once for each damaged data file and expects an exception that names the file.
 * The fixture lays out an asset folder inside the data folder and overwrites one file in it before
 * the test body starts the game. One group of cases replaces a whole text, the other misspells a
 * single key, and both go through the same test.
 */
#include "engine/system/Assets.h"
#include "foundation/StringExtensions.h"
#include "support/GameApplication.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <cstring>
#include <filesystem>

namespace bwk {
namespace {

namespace fs = std::filesystem;

// One case: either text is the whole content, or misspeltKey is set and text is ignored. In the
// second form fault serves twice, as the replacement for the key and as the words expected in the
// message.
struct BrokenFile {
    const char* name;
    /// What the message says beside the name.
    const char* fault = "";
    const char* text = "{ broken";
    /// Instead, the shipped text with this key misspelt once.
    const char* misspeltKey = nullptr;

    std::string contents() const {
        if (!misspeltKey)
            return text;
        std::string shipped = Assets::read("data/" + std::string(name));
        // Only the first occurrence changes. A key that is not in the text makes find return npos,
        // and replace then throws std::out_of_range, so an undamaged file is never tested by
        // mistake.
        return shipped.replace(shipped.find(misspeltKey), std::strlen(misspeltKey), fault);
    }

    friend void PrintTo(const BrokenFile& file, std::ostream* out) { *out << file.name; }
};

/// Runs the game from links to the shipped assets, but for the broken file.
class BrokenData : public testing::TestWithParam<BrokenFile> {
protected:
    BrokenData() {
        const fs::path assets = fs::path(Files::dataFolder()) / "assets";
        fs::create_directories(assets / "data");
        for (const auto& entry : fs::directory_iterator(Assets::root())) {
            // The data folder is left out because it must be a real copy: writing the broken file
            // through a link would change the shipped one.
            if (entry.path().filename() != "data")
                fs::create_symlink(entry.path(), assets / entry.path().filename());
        }
        fs::copy(Assets::path("data"), assets / "data", fs::copy_options::recursive);
        // The shipped text is read here, before the variable below points the game at this folder.
        Files::write(assets / "data" / GetParam().name, GetParam().contents());
        ::setenv("BRINDLEWICK_ASSETS", assets.c_str(), 1);
    }
    ~BrokenData() override { ::unsetenv("BRINDLEWICK_ASSETS"); }

    /// Made first, since the engine remembers where it found its layouts and pictures.
    GameApplication app{GameApplication::Start::Later};
};

TEST_P(BrokenData, StopsTheStartAndIsNamed) {
    // An empty fault is part of any message, so those cases check the file's name alone.
    EXPECT_THAT([this] { app.start(); },
                testing::ThrowsMessage<std::exception>(
                    testing::AllOf(testing::HasSubstr(GetParam().name), testing::HasSubstr(GetParam().fault))));
}

// A case is called after the part before the dot, so game_config.json gives game_config.
// GoogleTest wants these names unique and made of letters, digits and underscores.
INSTANTIATE_TEST_SUITE_P(, BrokenData,
                         testing::ValuesIn(std::to_array<BrokenFile>({{"game_config.json"},
                                                                      {"research.json"},
                                                                      {"office.json"},
                                                                      {"animations.json"},
                                                                      {"booths.json"},
                                                                      {"achievement_mapping.json"},
                                                                      {"contracts.json", "small", "{}"},
                                                                      {"streamers.json", "streamers", "{}"},
                                                                      {"licences.json", "shows", "{}"}})),
                         [](const auto& broken) { return StringExtensions::Split(broken.param.name, ".").front(); });

BrokenFile misspelt(const char* name, const char* key, const char* slip) {
    return {.name = name, .fault = slip, .misspeltKey = key};
}

// Numbered instead of named, since licences/felgrin.json holds a slash and research.json comes
// twice.
INSTANTIATE_TEST_SUITE_P(Misspelt, BrokenData,
                         testing::Values(misspelt("animations.json", "loop", "lopo"),
                                         misspelt("licences/felgrin.json", "focusPreferences", "focusPreference"),
                                         misspelt("office.json", "airCon1", "airCon"),
                                         misspelt("platforms.json", "developmentCosts", "developmentCost"),
                                         misspelt("research.json", "pointsCost", "pointCost"),
                                         misspelt("research.json", "CustomEngine", "SecondEngine"),
                                         misspelt("streamers.json", "salesReductionPercent", "salesReduction"),
                                         misspelt("topics.json", "missionOverrides", "missionOverride")),
                         [](const auto& broken) { return std::to_string(broken.index); });

} // namespace
} // namespace bwk
