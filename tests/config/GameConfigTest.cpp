/*
 * Checks the game configuration as filled by Initialize, as default constructed and as read from
 * JSON. Lookups by score, picture id, genre or audience fall back to an empty or default value
 * when nothing matches, in some cases with a reported error. Reading bad data throws instead, and
 * the message names the field or file concerned. The last test edits the copy on disk and loads it
 * again.
 */
#include "config/GameConfig.h"

#include "engine/system/Files.h"
#include "foundation/json/JsonAssets.h"
#include "simulation/records/people/Character.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::HasSubstr;
using testing::ThrowsMessage;

// Gives each caller its own filled config, so a test may change it without affecting the others.
GameConfig shippedConfig() {
    GameConfig config;
    config.Initialize();
    return config;
}

TEST(GameConfig, ShipsAsAReleaseWithTheStandardGameLength) {
    GameConfig config = shippedConfig();
    EXPECT_TRUE(config.isRelease);
    EXPECT_EQ(config.defaultGameLengthModifier, 1.16667f);
    config.buildHelperConfig.UpdateBuildInfo({"2.0", 4});
    EXPECT_EQ(config.GetBuildVersion(), "2.0.4");
    for (const EHypeLevel level : {EHypeLevel::High, EHypeLevel::Medium, EHypeLevel::Low}) {
        const HypeData* hype = config.GetHypeConfig(level);
        // A fatal check, because the next line dereferences the pointer.
        ASSERT_TRUE(hype);
        EXPECT_EQ(hype->localizationKey, hype->GetDefaultLocalizationKey());
    }
}

TEST(GameConfig, AScoreOnTheEdgeOfABandBelongsToIt) {
    const GameConfig config = shippedConfig();
    // The lower edge belongs to the band: 5 opens Average and 8 opens Strong.
    EXPECT_EQ(config.GetRatingByScore(4.99), ERatingType::Weak);
    EXPECT_EQ(config.GetRatingByScore(5), ERatingType::Average);
    EXPECT_EQ(config.GetRatingByScore(7.99), ERatingType::Average);
    EXPECT_EQ(config.GetRatingByScore(8), ERatingType::Strong);
}

TEST(GameConfig, TurnsIdsIntoTheNamesOfPicturesThatExist) {
    GameConfig config;
    // Icon lookups answer with names registered here, so the expected results below depend on this
    // list.
    for (const char* name : {"icon_platform_mbox_one", "icon_platform_custom1v1", "icon_topic_rhythm", "se_head3",
                             "portrait_body5", "lab"})
        config.addPicture(name);

    // The folder and extension are dropped, capitals lowered and the hyphen turned into an
    // underscore before the prefix is added.
    EXPECT_EQ(config.GetPlatformIcon("./images/platforms/Mbox-One.png"), "icon_platform_mbox_one");
    EXPECT_EQ(config.GetPlatformIcon("custom1V1.png"), "icon_platform_custom1v1");
    EXPECT_EQ(config.GetPlatformIcon(""), "");
    // The id and the picture are spelled differently, so lowering the case alone would not find
    // it.
    EXPECT_EQ(config.GetTopicIconSprite("Rythm"), "icon_topic_rhythm");
    EXPECT_EQ(config.GetProjectIcon("./images/projectIcons/superb/lab.png"), "lab");
    EXPECT_EQ(config.GetFace(CharacterOrientation::SE, 3), "se_head3");
    // With a body number the result names two pictures, body first, joined by a plus sign.
    EXPECT_EQ(config.GetFace(CharacterOrientation::SE, 3, 5), "portrait_body5+se_head3");
    EXPECT_EQ(config.GetFace(CharacterOrientation::NW, 3, 5), "");

    // The report carries the name that was looked up, with its prefix and in lower case.
    const ExpectedError missing("achievement_nosuch");
    EXPECT_EQ(config.GetAchievementIcon("noSuch"), "");
}

TEST(GameConfig, TheGenresDataNamesTheirPictures) {
    EXPECT_EQ(shippedConfig().GetGenreSprite(EGenre::RPG), "icon_genre_rpg");
    // The names come from loaded data, so a config that was not initialized has none to give.
    EXPECT_EQ(GameConfig().GetGenreSprite(EGenre::RPG), "");
}

TEST(GameConfig, AnUnknownAudienceIsWhite) {
    const ExpectedError unknown("audience Young");
    EXPECT_EQ(shippedConfig().GetAudienceColor("Young"), Color{});
}

TEST(GameConfig, BadValuesAreRefusedByName) {
    const std::string good = Json::write(shippedConfig());
    // Spoils one spot of a valid text and reads it. The text to replace must occur in it:
    // otherwise find returns npos, replace throws std::out_of_range and the expected JsonError
    // never comes.
    const auto readWith = [&good](const std::string& from, const std::string& to) {
        std::string text = good;
        Json::read<GameConfig>(text.replace(text.find(from), from.size(), to));
    };
    EXPECT_THAT([&] { readWith("#f2a541", "amber"); }, ThrowsMessage<JsonError>(HasSubstr("colorSelectedItem")));
    EXPECT_THAT([&] { readWith("\"typeOfRating\":2", "\"typeOfRating\":0"); },
                ThrowsMessage<JsonError>(HasSubstr("ratings")));
}

TEST(GameConfig, AnUnusableDataFileIsNamed) {
    // This file can be opened but does not describe a config, hence a JsonError naming both file
    // and field. The missing file below gives a FileError.
    EXPECT_THAT(
        [] { Json::readAsset<GameConfig>("data/startup.json"); },
        ThrowsMessage<JsonError>(testing::AllOf(HasSubstr("data/startup.json"), HasSubstr("buildHelperConfig"))));
    EXPECT_THAT([] { Json::readAsset<GameConfig>("data/lost.json"); },
                ThrowsMessage<FileError>(HasSubstr("lost.json")));
}

TEST(GameConfig, ReadsBackAnEditedCopy) {
    GameConfig config = shippedConfig();
    // This call comes first because the read below needs a file at GameConfigPath.
    config.OverwriteWithValuesFromDisk();
    std::string text = Files::read(config.GameConfigPath()).value();
    // The file has a space after the colon, unlike the compact text from Json::write, so the
    // search text must have it too.
    const std::string limit = "\"gameNameCharacterLimit\": 35";
    Files::write(config.GameConfigPath(),
                 text.replace(text.find(limit), limit.size(), "\"gameNameCharacterLimit\": 9"));

    config.OverwriteWithValuesFromDisk();
    EXPECT_EQ(config.GetCharacterLimit(GameConfig::TextInputLimit::GameName), 9);
}

} // namespace
} // namespace bwk
