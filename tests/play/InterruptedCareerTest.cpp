/*
 * Plays one career in many sittings, closing the window at random moments, and checks that each
 * return finds the figures of the last save. `sit` is one sitting: it restores the folder as the
 * last quit left it, starts a new application and lets the career run until the window has closed
 * or the career is over. Two subscriptions do the bookkeeping meanwhile, one noting the ledger at
 * each save, the other quitting on time and copying the folder. `asSaved` and `asLeft` carry both
 * over to the next sitting and must belong together.
 */
#include "catalogue/research/ResearchItem.h"
#include "foundation/MersenneTwister.h"
#include "persistence/DataStore.h"
#include "simulation/BWK.h"
#include "simulation/GameManager.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/DataFolderCopy.h"
#include "support/GameApplication.h"
#include "support/Soak.h"
#include "support/player/Menus.h"
#include "support/player/career/Career.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

/// With this many quits, the sittings add up to most of a career, which is then played to its end.
constexpr int QUITS_OF_A_WHOLE_CAREER = 200;
constexpr int LONGEST_SITTING_WEEKS = 12;
constexpr std::size_t AREAS_OF_A_GAME = 9;

/// The figures that a player would miss, or be glad of twice.
using Ledger = std::map<std::string, double>;

Ledger ledgerOf(const GameManager& manager) {
    const Company& company = *manager.company;
    // Each `!!` turns a project into 0 or 1, so the lab projects come to 0, 1 or 2.
    Ledger ledger{
        {"cash", company.cash()},
        {"fans", company.fans()},
        {"research points", company.researchPoints()},
        {"office", company.currentLevel},
        {"topics", company.topics.size()},
        {"engines", company.engines.size()},
        {"platforms", company.licencedPlatforms.size()},
        {"completed research", company.researchCompleted.size()},
        {"running research", manager.currentResearches.size()},
        {"lab projects", !!manager.currentHwProject + !!manager.currentRnDProject},
    };
    for (const CharacterPtr& person : company.staff)
        ledger["experience of " + person->id] = person->experience.value_or(0);
    for (const GamePtr& game : company.gameLog) {
        ledger["score of " + game->id] = game->score;
        ledger["sales of " + game->id] = game->currentSalesCash;
    }
    return ledger;
}

void expectNothingDoubled(const Company& company) {
    std::set<std::string> released;
    for (const GamePtr& game : company.gameLog) {
        // `insert` reports false in `second` when the id is already in the set, which means the
        // same game stands in the log twice.
        EXPECT_TRUE(released.insert(game->id).second) << game->title << " was released twice";
        EXPECT_LE(game->reviews.size(), 4U) << game->title;
        const auto isArea = [](const auto& item) { return item->missionType == WorkItems::MISSION; };
        // An exact count catches both errors: a stage lost in a restart leaves fewer than nine
        // areas, one that was played again leaves more.
        EXPECT_EQ(std::ranges::count_if(game->featureLog, isArea), AREAS_OF_A_GAME) << game->title;
    }
}

/// One career, played in many sittings.
class InterruptedCareer : public testing::Test {
protected:
    /// Starts the game, plays for so long or to the end, and closes the window.
    void sit(std::optional<double> seconds) {
        if (asLeft)
            asLeft->restore();
        GameApplication app;
        app.frameSeconds = 0.1;
        // `sittings` is raised here, before it is tested below. The origin is that of a new
        // application, so the third sitting starts three days after it, one day later than the
        // second.
        app.clock.origin += std::chrono::days(++sittings);
        Career career(app, {.seed = Soak::firstSeed(), .years = 30});
        sittings == 1 ? career.begin() : continueCareer(app);

        // Once the folder has been copied, later saves are no longer part of what the next sitting
        // will load, so their figures must not replace `asSaved`.
        const Subscription saving = app.services.hooks.OnFired.subscribe([&](std::string_view milestone) {
            if (milestone == BWK::Saves::SAVING && !asLeft)
                asSaved = ledgerOf(app.services.gameManager);
        });
        // The window closes wherever the player's hands are, and what they go on to do counts for nothing.
        asLeft.reset();
        // Without a limit the end is infinitely far away, so the window is never closed from here
        // and only the career's outcome ends the loop.
        const double end = app.engine.realTime() + seconds.value_or(INFINITY);
        const Subscription closing = app.engine.onEndOfFrame.subscribe([&] {
            // A quit may leave writing still to be done. The copy waits for the data store to be
            // idle, or it could hold half a save.
            if (app.engine.hasQuit() && !asLeft && !app.services.dataStore.isBusy()) {
                asLeft = DataFolderCopy::take();
                lastScreen = app.screen();
                Soak::tally("quits");
                Soak::tally("quits: " + lastScreen);
            } else if (app.engine.realTime() >= end) {
                app.engine.quit();
            }
        });
        try {
            while (!asLeft && !career.outcome)
                career.step();
        } catch (const std::exception& failure) {
            app.screenshot("stalled_career");
            FAIL() << failure.what() << "\nThe screen reads:\n" << app.textOf(app.scene().canvas());
        }
        outcome = career.outcome;
        expectNothingDoubled(app.services.company());
    }

    void continueCareer(GameApplication& app) {
        const GameManager& manager = app.services.gameManager;
        Player::tapTitle(app);
        // The company can be there while the load is still going on, so both are awaited. The
        // ledgers are then compared before any more time passes.
        ASSERT_TRUE(app.advanceUntil([&] { return manager.company && !manager.loadInProgress; }));
        EXPECT_THAT(ledgerOf(manager), testing::ContainerEq(asSaved));
        app.advance(1);
    }

    int sittings = 0;
    std::string lastScreen;
    Ledger asSaved;
    std::optional<DataFolderCopy> asLeft;
    std::optional<CareerOutcome> outcome;
};

TEST_F(InterruptedCareer, LosesNothingAndDoublesNothing) {
    const int quits = Soak::rounds(6);
    MersenneTwister chance(Soak::firstSeed());
    while (sittings < quits && !outcome) {
        SCOPED_TRACE(testing::Message() << "After quit " << sittings << ", on " << lastScreen);
        // A draw of 0.5 gives a sitting of 6 weeks. The macro ends the test if `sit` failed
        // fatally, since the next sitting would have no sound folder to start from.
        ASSERT_NO_FATAL_FAILURE(sit(chance.random() * LONGEST_SITTING_WEEKS * GameManager::SECONDS_PER_WEEK));
    }
    if (quits >= QUITS_OF_A_WHOLE_CAREER) {
        // A career that ended early skips this last sitting. If it was over in sitting 150 of 200,
        // the count below fails the test.
        if (!outcome)
            sit(std::nullopt);
        EXPECT_EQ(outcome, CareerOutcome::Finished);
        EXPECT_GE(sittings, quits) << "The career was over too soon";
    }
}

} // namespace
} // namespace bwk
