#include "SavingTest.h"
#include "engine/system/Assets.h"
#include "foundation/json/Json.h"
#include "simulation/BWK.h"

#include <nlohmann/json.hpp>

#include <filesystem>

namespace bwk {
namespace {

using Tree = nlohmann::ordered_json;

/// The path of every value, in the order in which they are written.
void listPaths(const Tree& node, const std::string& path, std::vector<std::string>& paths) {
    paths.push_back(path);
    if (!node.is_structured())
        return;
    for (const auto& [key, child] : node.items())
        listPaths(child, path + "/" + key, paths);
}

std::vector<std::string> pathsOf(const std::string& save) {
    std::vector<std::string> paths;
    listPaths(Json::parseTree(save), "", paths);
    return paths;
}

/// A studio of 30 years in the middle of a game, as version 1.0 saved it.
class OldSave : public SavingTest {
protected:
    const std::filesystem::path project = std::filesystem::canonical(Assets::root()).parent_path();
    const std::string saved = Files::read(project / "tests/persistence/saves/late-studio.json").value();
};

TEST_F(OldSave, LoadsAndIsWrittenBackWithTheSameKeysInTheSameOrder) {
    Files::write(fileOf("1"), saved);
    std::string loaded;
    const Subscription watching = services().hooks.OnFired.subscribe([&](std::string_view key) {
        if (key == BWK::Saves::LOADED)
            loaded = manager().GetCurrentGamePersistableDataString();
    });
    ASSERT_EQ(run([this](auto done, auto failed) { manager().ReloadGameUsingSlotId("1", done, failed); }),
              std::nullopt);
    EXPECT_EQ(pathsOf(loaded), pathsOf(saved));
    // An MMO left the market in the very week in which its expansion pack joined it. So the pack goes on sale by
    // itself.
    EXPECT_EQ(Tree::diff(Json::parseTree(saved), Json::parseTree(loaded)).dump(),
              R"([{"op":"replace","path":"/company/gameLog/38/so","value":false}])");
}

TEST_F(OldSave, KeepsNoCampaignForAGameThatIsGone) {
    Tree tree = Json::parseTree(saved);
    ASSERT_FALSE(tree["currentHwProject"].is_null() || tree["currentRnDProject"].is_null());
    tree["company"]["currentGame"] = nullptr;
    tree["currentFeature"] = nullptr;
    tree["plannedFeatures"] = Tree::array();
    tree["state"] = static_cast<int>(GameManagerState::Idle);
    Files::write(fileOf("1"), tree.dump());
    ASSERT_EQ(run([this](auto done, auto failed) { manager().ReloadGameUsingSlotId("1", done, failed); }),
              std::nullopt);
    EXPECT_FALSE(manager().currentHwProject || manager().currentRnDProject);
}

} // namespace
} // namespace bwk
