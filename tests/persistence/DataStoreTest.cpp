/*
 * Checks the store that keeps values, slots and scores, and the text formats that go with it. The
 * Store tests work through the fixture's game: they write, let the engine run with run or settle,
 * and often restart to see what has reached the files. The SlotHeader and SaveText tests need no
 * game and check how records are converted and compared.
 */
#include "SavingTest.h"
#include "engine/system/Archive.h"
#include "foundation/json/Json.h"
#include "persistence/AutoSaveService.h"
#include "persistence/records/CompressionTools.h"
#include "persistence/records/SaveConverters.h"
#include "persistence/store/SubstituteCloudStores.h"
#include "support/ExpectedError.h"

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::Field;

using Store = SavingTest;

TEST_F(Store, ValuesSetWithoutAGameSurviveClosing) {
    store().setValue("volume", 0.25f);
    run([this](auto done, auto) { store().commit(done); });
    restart();
    EXPECT_TRUE(manager().areHintsEnabled());
    manager().setHintsEnabled(false);
    store().setValue("volume", 0.5f);
    services().autoSave.OnApplicationFocus(false);
    settle();

    restart();
    EXPECT_FALSE(manager().areHintsEnabled());
    // The fallback 1 would show if the volume had been lost. For hintsEnabled it is expected: the
    // hints are off, yet the values have nothing to read under that name.
    EXPECT_EQ(store().getValueAsFloat("volume", 1), 0.5f);
    EXPECT_EQ(store().getValueAsFloat("hintsEnabled", 1), 1);
}

TEST_F(Store, AValueSetDuringACommitIsCommittedNextTime) {
    store().SetValue("colour", "red");
    store().commit();
    // Blue is set before the first commit has been waited for, and the save to another slot gives
    // that commit time to go on. If it marked everything as written when it ended, blue would be
    // lost.
    store().SetValue("colour", "blue");
    run([this](auto done, auto failed) { store().SaveToSlotAsync("other", "text", done, failed); });
    run([this](auto done, auto) { store().commit(done); });
    restart();
    EXPECT_EQ(store().GetValue("colour"), "blue");
}

TEST_F(Store, DamagedFilesCountAsAbsent) {
    // Keeps the cloud from supplying copies in place of the files that are damaged below.
    platform->mood = UnreliablePlatform::Mood::Failing;
    saveWithCash(1'000);
    for (const char* key : {"general", "settings", "2"})
        store().SaveToLocal(key, "{\"broken");
    ExpectedError general("the general dictionary"), settings("the settings"), header("slot header");
    restart();
    EXPECT_THAT(manager().GetSaveGames(), ElementsAre(Field(&SaveGameData::cash, 1'000)));
    EXPECT_TRUE(store().settings.isAppRatingEnabled);
}

TEST_F(Store, AnotherPlayerStartsFromTheirOwnValues) {
    manager().init();
    save();
    store().setScore("uid", "Thistledown", 10);
    platform->changePlayer("player-two-0123456789");
    settle();
    EXPECT_FALSE(manager().company);
    EXPECT_EQ(game->controller.screen, GameStates::SplashScreen);
    EXPECT_THAT(manager().GetSaveGames(), testing::IsEmpty());
    EXPECT_THAT(store().getHighScoreList(), testing::IsEmpty());
    for (const auto& [key, value] : store().general().data)
        EXPECT_THAT(key, testing::EndsWith("player-two-0123456789"));
}

TEST_F(Store, NoKeyLeadsOutOfTheDataFolder) {
    const std::size_t filesBefore = Files::list(Files::dataFolder()).size();
    // The length is given because the text contains a zero character: without it the string would
    // end after 8 of the 10.
    const std::string hostile("/../..\\x\0y", 10);
    store().SetValue(hostile, "text");
    EXPECT_EQ(Files::list(Files::dataFolder()).size(), filesBefore + 1);
    EXPECT_EQ(store().TryGetValueFromLocalCache(hostile), "text");
}

TEST_F(Store, EveryWayOfReadingASlotFindsItsBody) {
    run([this](auto done, auto failed) { store().SaveToSlotAsync("notes", "text", done, failed); });
    std::vector<std::string> found;
    const auto keep = [&found](const std::string& text) { found.push_back(text); };
    store().LoadLocalSlotAsync("notes", keep, {});
    store().LoadFromLocalAsync("notes", keep, {});
    store().LoadCloudSlotAsync(store().GetSlotId(DataStore::SLOT_STR, "notes"), keep, {});
    settle();
    EXPECT_THAT(found, ElementsAre("text", "text", "text"));
}

TEST_F(Store, HighScoresKeepTheBestOfEachCompanyInOrder) {
    store().setScore("z", "Zed", 10);
    store().setScore("a", "Ay", 5);
    // Zed's 10 withstands this later 9, while an equal score is replaced: the second 5 for "a"
    // leaves the name Equal.
    store().setScore("z", "Lower", 9);
    store().setScore("a", "Equal", 5);
    store().InitSettings(true);
    EXPECT_THAT(store().getHighScoreList(),
                ElementsAre(Field(&HighscoreData::name, "Zed"), Field(&HighscoreData::name, "Equal")));
}

TEST_F(Store, TheSubstituteCloudsAnswerEveryRequest) {
    DebugCloudStore debug;
    UnsupportedCloudStore unsupported;
    const auto write = [this](ICloudDataStore& cloud) {
        return run([&](auto done, auto failed) {
            cloud.SaveTextToFile("id", "text", done, [failed](auto why) { failed(std::get<std::string>(why)); });
        });
    };
    EXPECT_EQ(write(debug), std::nullopt);
    EXPECT_EQ(Files::read(DataStoreLocal::GetFullFilePath("debug_cloud_id")), "text");
    debug.Disable();
    EXPECT_EQ(write(debug), "Cloud service disabled");
    EXPECT_EQ(write(unsupported), UnsupportedCloudStore::REFUSAL);
}

TEST(SlotHeader, KeepsItsTextForm) {
    // The fans are 2^53 + 1, which a double cannot hold, so they must stay an integer. The seven
    // decimals of the time and its offset of -03:30 must come back unchanged as well.
    const std::string text = R"({"slot":"3","companyName":"Moss","cash":70000.0,"fans":9007199254740993,)"
                             R"("currentWeek":1.5,"saveTime":"2024-02-29T23:59:01.1234567-03:30","level":2,)"
                             R"("pirateMode":false,"mods":null})";
    EXPECT_EQ(SaveGameData::FromJSON(text).value().ToJSON(), text);
}

TEST(SlotHeader, TimesCompareAsInstants) {
    EXPECT_EQ(SaveTime::parse("2024-01-15T14:00:00+02:00"), SaveTime::parse("2024-01-15T12:00:00Z"));
    EXPECT_LT(SaveTime::parse("2024-01-15T14:00:00+02:00"), SaveTime::parse("2024-01-15T12:00:00.0000001Z"));
    EXPECT_EQ(SaveTime::parse(SaveTime().ToString()), SaveTime());
    EXPECT_EQ(SaveTime::parse("2023-02-29T12:00:00Z"), std::nullopt);
    // The instant ends in whole steps of 100 nanoseconds, which seven decimals can hold. ToString
    // writes it in a local offset, hence the pattern's open hour and its two possible days.
    const SaveTime moment(SaveTime::WallTime(std::chrono::nanoseconds(1'772'716'029'123'456'700)));
    EXPECT_THAT(moment.ToString(), testing::MatchesRegex(R"(2026-03-0[56]T..:..:09\.1234567[+-]..:..)"));
    EXPECT_EQ(SaveTime::parse(moment.ToString()), moment);
}

TEST(SlotHeader, OnlyTheFiguresMakeADifference) {
    SaveGameData first;
    // 3e9 and 1e300 both exceed the largest 32-bit integer and count as equal; 4.1 and 4.9 are
    // both week 4, so only 5 makes a difference.
    first.cash = 3e9;
    first.currentWeek = 4.1;
    SaveGameData second = first;
    second.cash = 1e300;
    second.currentWeek = 4.9;
    second.level = 3;
    EXPECT_FALSE(SaveGameData::IsDataDifferent(first, second));
    second.currentWeek = 5;
    EXPECT_TRUE(SaveGameData::IsDataDifferent(first, second));
}

TEST(SaveText, IsPackedAsUtf16BehindItsLength) {
    // Three characters of two bytes each make 6, written as four bytes with the lowest first.
    EXPECT_EQ(Archive::fromBase64(CompressionTools::CompressAsString("abc")).substr(0, 4), std::string("\6\0\0\0", 4));
    EXPECT_EQ(CompressionTools::DecompressAsString(CompressionTools::CompressAsString("ä 🎮")), "ä 🎮");
}

TEST(SaveText, ACaptionMayBeOneTextOrAList) {
    JsonContext context;
    context.convert<std::vector<std::string>>(SaveConverters::textOrList);
    EXPECT_THAT(Json::read<std::vector<std::string>>(R"("OK")", context), ElementsAre("OK"));
    // A null ends the list, so the "c" after it is dropped.
    EXPECT_THAT(Json::read<std::vector<std::string>>(R"(["a","b",null,"c"])", context), ElementsAre("a", "b"));
}

} // namespace
} // namespace bwk
