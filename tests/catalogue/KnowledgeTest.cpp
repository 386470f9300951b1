/*
 * Checks what a company learns about its games, platforms, streamers and trainings, and how this
 * is worded as hints. The first tests pass plain numbers to the wording functions. The Learning
 * tests record something with a setter, read it back with the matching getter, and then change the
 * game or company to see where the knowledge stops. The last ones send knowledge through the data
 * store, where each write has to finish before anything is loaded.
 */
#include "catalogue/CatalogueTest.h"
#include "engine/system/Files.h"
#include "market/streamers/Streamer.h"
#include "persistence/DataStore.h"
#include "support/ExpectedError.h"

namespace bwk {
namespace {

constexpr const char* GREAT = "<color=green><b>+++</b></color>";
constexpr const char* TERRIBLE = "<color=red><b>---</b></color>";

// The halves show the rule: 0.85 goes down to 0.8 and 0.75 goes up to 0.8, so both read "+", while
// 0.65 goes down to 0.6 and reads "---" instead of the "--" of 0.7.
TEST(Ratings, RoundHalvesToTheEvenTenth) {
    struct Case {
        double weighting;
        const char* match;
        const char* importance;
    };
    for (const auto& [weighting, match, importance] :
         {Case{1.2, "+++", ""}, Case{1.05, "+++", "+++"}, Case{0.95, "+++", "+++"}, Case{0.9, "++", "++"},
          Case{0.85, "+", "-"}, Case{0.75, "+", "-"}, Case{0.7, "--", "--"}, Case{0.65, "---", "---"},
          Case{0.5, "---", ""}}) {
        EXPECT_EQ(Knowledge::getFactorAdj(weighting), match) << weighting;
        EXPECT_EQ(Knowledge::getMissionWeightingDisplayText(weighting), importance) << weighting;
    }
}

// The values lie on the borders between steps, where the two wordings part. 0.9 and 0.8 are both
// "very important", but only 0.9 gets "+++"; 0.4 and 0.2 share "--", but not their words.
TEST(Ratings, OnAStepASlidersWordsAreKinderThanItsSymbol) {
    struct Case {
        double value;
        const char* words;
        const char* symbol;
    };
    for (const auto& [value, words, symbol] :
         {Case{0.9, "very important", "+++"}, Case{0.8, "very important", "++"}, Case{0.6, "quite important", "-"},
          Case{0.4, "not very important", "--"}, Case{0.2, "not important", "--"},
          Case{0.1, "not at all important", "---"}}) {
        EXPECT_EQ(Knowledge::GetFocusWeightingDisplayText(value), words);
        EXPECT_EQ(Knowledge::GetFocusWeightingVerboslessDisplayText(value), symbol);
    }
}

class Learning : public CatalogueTest {
protected:
    // Tells whether the callback has run by the time the store is idle. The callback holds a
    // reference to a local variable, so the writes must finish before this returns.
    bool save() {
        bool calledBack = false;
        knowledge.SavePlayerKnowledge([&] { calledBack = true; });
        finishWrites();
        return calledBack;
    }

    Knowledge& knowledge = services.knowledge;
    Game& game = startGame();
};

TEST_F(Learning, APairOfGenresTeachesAboutTheFirstAlone) {
    game.secondGenre = &genres.RPG;
    // Learned with Action and RPG, this counts for that pair and for Action alone, but not for
    // Action with Strategy. A game without a topic gives false and not an error.
    knowledge.setComboKnowledge(company, game);
    EXPECT_TRUE(Knowledge::hasComboKnowledge(company, game));
    game.secondGenre = &genres.Strategy;
    EXPECT_FALSE(Knowledge::hasComboKnowledge(company, game));
    game.secondGenre = nullptr;
    EXPECT_TRUE(Knowledge::hasComboKnowledge(company, game));
    game.topic = nullptr;
    EXPECT_FALSE(Knowledge::hasComboKnowledge(company, game));
}

TEST_F(Learning, AHintFromAnotherTopicIsAGuessThatIgnoresOverrides) {
    const BaseMission& ai = *missions.findById("AI");
    EXPECT_FALSE(knowledge.getMissionWeightingHint(ai, game));
    knowledge.setMissionWeightingKnowledge(company, ai.id, game);

    game.topic = topic("Pirates");
    // The sixth cell of the first row is the weighting of AI in an action game. The guess carried
    // over from the military game still says "+++"; only after a lesson with this very topic does
    // the 0.7 show, as "--".
    game.topic->missionOverrides.data = {{0, 0, 0, 0, 0, 0.7}};
    EXPECT_EQ(knowledge.getMissionWeightingHint(ai, game).value().hint, "+++");
    EXPECT_FALSE(knowledge.getMissionWeightingHint(ai, game).value().exactMatch);
    knowledge.setMissionWeightingKnowledge(company, ai.id, game);
    EXPECT_EQ(knowledge.getMissionWeightingHint(ai, game).value().hint, "--");
    EXPECT_TRUE(knowledge.getMissionWeightingHint(ai, game).value().exactMatch);

    game.genre = &genres.RPG;
    // Nothing was learned about RPG, so there is no hint for it, not even a guess.
    // HasMissionWeightingKnowledge still says yes, as it is not narrowed to the game's present
    // genre.
    EXPECT_FALSE(knowledge.getMissionWeightingHint(ai, game));
    EXPECT_TRUE(Knowledge::HasMissionWeightingKnowledge(ai.id, services.gameManager));
}

TEST_F(Learning, OneAudienceShowsBeforeTheOthersAreKnown) {
    knowledge.setTopicAudienceWeightingKnowledge(company, *game.topic, "young");
    EXPECT_EQ(Knowledge::getTopicAudienceHtml(company, *game.topic),
              (AudienceHints{TERRIBLE, std::nullopt, std::nullopt}));
    EXPECT_FALSE(Knowledge::hasTopicAudienceWeightingKnowledge(company, *game.topic, "mature"));

    knowledge.setPlatformAudienceWeightingKnowledge(company, *platform("PC"), "mature");
    // The lesson is recorded at once, but platform hints stay hidden until TargetAudience has been
    // researched. The topic's hints above needed no such research.
    EXPECT_FALSE(Knowledge::getPlatformAudienceHintHtml(company, *platform("PC")));
    company.researchCompleted.push_back(research.TargetAudience);
    EXPECT_EQ(Knowledge::getPlatformAudienceHintHtml(company, *platform("PC")),
              (AudienceHints{std::nullopt, std::nullopt, GREAT}));
}

TEST_F(Learning, GenreHintsCoverTheGenresThatTheCompanyCanMake) {
    Streamer streamer;
    streamer.id = "streamer";
    streamer.genreWeightings = {0.8, 1, 0.8, 0.8, 0.8, 0.8};
    EXPECT_FALSE(knowledge.GetStreamerGenreHintHtml(company, streamer));
    knowledge.SetStreamerGenreWeightingKnowledge(company, streamer, &genres.Adventure);
    EXPECT_FALSE(Knowledge::HasStreamerTopicKnowledge(company, streamer));

    // An entry without a value is a genre that the company can make but knows nothing about, such
    // as Strategy. Casual has no entry at all, because the company cannot make it yet.
    const GenreHints hints = knowledge.GetStreamerGenreHintHtml(company, streamer).value();
    EXPECT_EQ(hints.at(&genres.Adventure), GREAT);
    EXPECT_FALSE(hints.at(&genres.Strategy));
    EXPECT_FALSE(hints.contains(&genres.Casual));
}

TEST_F(Learning, ATrainingsEffectsStayWithTheCompany) {
    EXPECT_FALSE(knowledge.getTrainingKnowledgeHtml(*training.speedTraining));
    knowledge.setTrainingKnowledge(*training.speedTraining);
    std::string shown;
    const auto hints = knowledge.getTrainingKnowledgeHtml(*training.speedTraining).value();
    for (const TrainingWeightingHintType& hint : hints)
        shown += hint.name + hint.value.value_or("") + ' ';
    // Design and Research appear without a rating: the training touches them, but their effect is
    // not revealed.
    EXPECT_EQ(shown, "Speed+++ Technology+ Design Research ");
    EXPECT_FALSE(knowledge.isPlayerKnowledgeAvailable());
}

TEST_F(Learning, TheNextCompanyCanStartWithWhatThisOneLearned) {
    knowledge.setPlatformGenreWeightingKnowledge(company, *platform("PC"), &genres.RPG);
    ASSERT_TRUE(save());

    // A second Knowledge over the same services stands for the next run. Loading alone teaches the
    // new company nothing; UsePlayerKnowledge hands the lessons over.
    Knowledge nextRun(services);
    int loads = 0;
    const Subscription counting = nextRun.OnLoad.subscribe([&] { ++loads; });
    nextRun.LoadPlayerKnowledge();
    EXPECT_EQ(loads, 1);
    ASSERT_TRUE(nextRun.isPlayerKnowledgeAvailable());

    Company next(services);
    EXPECT_FALSE(Knowledge::hasPlatformGenreWeightingKnowledge(next, *platform("PC"), &genres.RPG));
    nextRun.UsePlayerKnowledge(next);
    EXPECT_TRUE(Knowledge::hasPlatformGenreWeightingKnowledge(next, *platform("PC"), &genres.RPG));
    nextRun.setComboKnowledge(next, game);
    // What the next company learns joins the loaded record, ready for the company after it.
    EXPECT_EQ(nextRun.playerKnowledge->combos.size(), 1U);
}

TEST_F(Learning, AnUnreadableSlotKeepsWhatIsKnownAndStartUpGoesOn) {
    knowledge.setComboKnowledge(company, game);
    int loads = 0;
    const Subscription counting = knowledge.OnLoad.subscribe([&] { ++loads; });
    // The write has to finish before the load, or the load could read what the slot held before.
    const auto loadFrom = [this](const std::string& text) {
        services.dataStore.SaveToLocalSlotAsync(Knowledge::KNOWLEDGE_STR, text, {});
        finishWrites();
        knowledge.LoadPlayerKnowledge();
    };

    const ExpectedError expected("Could not load already gained knowledge");
    loadFrom("");
    // An array that is cut off cannot be parsed, so the knowledge from the combo above stays.
    // "null" is valid JSON and does clear it. OnLoad fires after each of the three loads, failed
    // or not, so whoever waits for it can go on.
    loadFrom("{\"combos\": [");
    EXPECT_TRUE(knowledge.isPlayerKnowledgeAvailable());
    loadFrom("null");
    EXPECT_FALSE(knowledge.isPlayerKnowledgeAvailable());
    EXPECT_EQ(loads, 3);
}

TEST_F(Learning, AFailedWriteStillLetsTheGameBeSaved) {
    // Nothing can be written while a file stands in the data folder's place.
    Files::remove(Files::dataFolder());
    Files::write(Files::dataFolder(), "in the way");
    const ExpectedError expected("failed");
    // The callback has to come even though the write fails, since whatever follows the save waits
    // for it.
    EXPECT_TRUE(save());
}

} // namespace
} // namespace bwk
