#include "engine/system/Assets.h"
#include "support/GameApplication.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <filesystem>

namespace bwk {
namespace {

namespace fs = std::filesystem;

/// Runs the game from links to the shipped assets, in which the data file under test is not JSON.
class BrokenData : public testing::TestWithParam<const char*> {
protected:
    BrokenData() {
        const fs::path assets = fs::path(Files::dataFolder()) / "assets";
        fs::create_directories(assets / "data");
        for (const auto& entry : fs::directory_iterator(Assets::root())) {
            if (entry.path().filename() != "data")
                fs::create_symlink(entry.path(), assets / entry.path().filename());
        }
        fs::copy(Assets::path("data"), assets / "data", fs::copy_options::recursive);
        Files::write(assets / "data" / GetParam(), "{ broken");
        ::setenv("BRINDLEWICK_ASSETS", assets.c_str(), 1);
    }
    ~BrokenData() override { ::unsetenv("BRINDLEWICK_ASSETS"); }

    /// Made first, since the engine remembers where it found its layouts and pictures.
    GameApplication app{GameApplication::Start::Later};
};

TEST_P(BrokenData, StopsTheStartAndIsNamed) {
    EXPECT_THAT([this] { app.start(); }, testing::ThrowsMessage<std::exception>(testing::HasSubstr(GetParam())));
}

INSTANTIATE_TEST_SUITE_P(, BrokenData,
                         testing::Values("game_config.json", "research.json", "office.json", "animations.json",
                                         "booths.json", "achievement_mapping.json"));

} // namespace
} // namespace bwk
