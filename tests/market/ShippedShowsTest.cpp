/*
 * Checks the shipped licence data by playing it: the texts, topics, icons and rewards that a show
 * names must exist, and its conversations must lead to a release and a review whatever is
 * answered. Paths hands out the answers and goes through their combinations one sequence at a
 * time, while ShippedShowsTest fetches the waiting pages and answers them as a player would. One
 * test walks whole games by calling the licence services directly. Another plays through the
 * running game and gives each answer both at once and after a load, comparing the gains through
 * ledger.
 */
#include "MarketTest.h"
#include "catalogue/research/Research.h"
#include "engine/system/Assets.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/LicencePress.h"
#include "market/licences/MovieLicenseService.h"
#include "simulation/General.h"

#include <algorithm>
#include <set>

namespace bwk {
namespace {

constexpr double SCORE_OF_EACH_RATING[] = {3, 6, 9};

/// Counts through every sequence of answers, although an answer decides which question comes next.
class Paths {
public:
    // Repeats the recorded answers first and takes option 0 for a question beyond them. This works
    // only if the same answers lead to the same questions each time. A page without options gives
    // 0 and counts as a question with a single way through.
    int choose(std::size_t optionCount) {
        if (depth == answers.size())
            answers.push_back({0, static_cast<int>(optionCount)});
        return answers[depth++].option;
    }

    /// Moves on to the next sequence, and from the last back to the first.
    void next() {
        depth = 0;
        // Works like an odometer: the last answer is raised, and when it has run out it is dropped
        // and the one before is raised. Two questions with two options each give 00, 01, 10, 11,
        // after which nothing is left.
        while (!answers.empty() && ++answers.back().option >= answers.back().optionCount)
            answers.pop_back();
        // Once set, the flag stays set, because a finished conversation starts over while others
        // are still being walked.
        allWalked = allWalked || answers.empty();
    }

    bool allWalked = false;

private:
    struct Answer {
        int option;
        int optionCount;
    };

    std::vector<Answer> answers;
    // The number of questions answered in the current pass. While it is below answers.size() the
    // pass is still repeating the previous one.
    std::size_t depth = 0;
};

// An underscore is taken as the sign of a term id that was not translated, such as one that starts
// with lic_.
void expectReadable(const std::string& text) {
    const bool holdsMarkup = text.find_first_of("{}|_") != std::string::npos;
    EXPECT_FALSE(text.empty() || holdsMarkup) << '"' << text << '"';
}

void expectReadable(const Notification& page) {
    expectReadable(page.header);
    expectReadable(page.text);
    for (const std::string& option : page.options)
        expectReadable(option);
}

class ShippedShowsTest : public MarketTest {
protected:
    /// Takes the next licence page out of the company's lists, whether it is due or not.
    NotificationPtr takePage() {
        const NotificationPtr page = waitingPage();
        // The page may be in either list, so both are searched.
        std::erase(company().activeNotifications, page);
        std::erase(company().notifications, page);
        return page;
    }

    // Active pages go before those still queued. Pages without an effect source and mere
    // announcements are passed over, as they are not part of a licence conversation. The result is
    // null when nothing is waiting.
    NotificationPtr waitingPage() {
        for (const NotificationPtr& page :
             BWKExtensions::concat(company().activeNotifications, company().notifications))
            if (page->effectSource && page->effectSource->kind != EffectSource::Kind::Announcement)
                return page;
        return nullptr;
    }

    void answer(Notification& page, int option) {
        expectReadable(page);
        // An industry review is there to be read, so it has to be readable but has no answer to
        // carry out.
        if (page.effectSource.value().kind == EffectSource::Kind::IndustryReview)
            return;
        ASSERT_EQ(page.OptionActionsCollection.size(), page.options.size()) << page.header;
        page.runShowAction();
        licensing.SaveChallengeProgress(page, option);
        page.runOptionActions(option);
        // A save holds the page that is open in the dialog, so a follow-up counts as waiting too.
        if (page.isDialogueOption(option))
            company().activeNotifications.push_back(headless.ui.redrawn.back());
    }

    void converse(Paths& paths) {
        // The loop below would pass quietly if no page had been asked for, so a missing question
        // must fail here.
        ASSERT_TRUE(waitingPage());
        while (const NotificationPtr page = takePage())
            answer(*page, paths.choose(page->options.size()));
    }

    /// Waits for a conversation, and gives each answer not yet tried twice: at once, and after a load instead.
    void converseAcrossLoads(Paths& paths) {
        ASSERT_TRUE(headless.advanceUntil([&] { return waitingPage() != nullptr; }));
        headless.ui.isReading = false;
        while (const NotificationPtr page = waitingPage()) {
            const int option = paths.choose(page->options.size());
            // The insertion succeeds just the first time a question meets an option. The slow
            // comparison is thus made once for each pair, while later paths through the same pair
            // simply answer.
            if (answersGiven.emplace(page->effectSource.value().headerKey, option).second)
                compareAcrossLoad(option);
            else
                answer(*takePage(), option);
        }
        headless.ui.isReading = true;
        paths.next();
    }

    void compareAcrossLoad(int option) {
        // The state has to be saved while the page is still in the lists, since a page already
        // taken out would be missing after the load.
        const std::string asked = headless.manager.GetCurrentGamePersistableDataString();
        const bool wasHeldUp = isReleaseHeldUp();
        const NotificationPtr page = takePage();
        answer(*page, option);
        const auto paid = ledger();

        // Going back to the saved state undoes the first answer. The second one is given in the
        // loaded game, and the conversation continues from there.
        headless.manager.loadActionData(asked, {}, {});
        EXPECT_EQ(isReleaseHeldUp(), wasHeldUp) << page->header;
        const NotificationPtr loaded = takePage();
        ASSERT_TRUE(loaded) << page->header;
        answer(*loaded, option);
        EXPECT_THAT(ledger(), testing::ContainerEq(paid)) << page->header << ", option " << option;
    }

    /// Whatever the gains of a show can change.
    std::map<std::string, double> ledger() {
        // The local name hides the member function, which is why the call needs this.
        const Company& company = this->company();
        std::map<std::string, double> ledger{
            {"cash", company.cash()},
            {"fans", company.fans()},
            {"research points", company.researchPoints()},
            {"gains put off", company.delayedNotificationActions.size()},
            {"chosen engine parts", company.selectedMovieLicenseEnginePartReward.size()},
            {"messages", company.notifications.size() + company.activeNotifications.size()},
            {"release held up", isReleaseHeldUp()},
        };
        for (const CharacterPtr& person : company.staff)
            ledger["experience of " + person->id] = person->Experience();
        // After the release there is no current game, and the interview affects the last one in
        // the log.
        const GamePtr game = company.currentGame ? company.currentGame : company.gameLog.back();
        ledger["answers"] = static_cast<double>(game->CompletedLicenseChallenges.size());
        ledger["hype"] = game->hypePoints;
        ledger["review"] = game->bonusScore;
        ledger["sales rank"] = game->currentSalesRank;
        ledger["sales"] = game->totalSalesCash;
        ledger["design"] = game->designPoints;
        ledger["technology"] = game->technologyPoints;
        ledger["bugs"] = game->bugs;
        ledger["features"] = static_cast<double>(game->features.size());
        ledger["quiz"] = game->ChallengeQuiz.Points;
        // The focus area is text and cannot be a value in this map, so it becomes part of a key.
        // Two different areas then give different keys, and the comparison fails.
        ledger["focus area " + game->missionToCheck] = 1;
        for (const TargetAudience audience : {TargetAudience::young, TargetAudience::everyone, TargetAudience::mature})
            ledger["audience " + std::to_string(static_cast<int>(audience))] =
                game->topic->audienceWeightings.value()[static_cast<int>(audience)];
        return ledger;
    }

    void saveAndLoad() {
        // Nobody may answer a page while the save and the load are under way. The former setting
        // is put back afterwards.
        const bool wasReading = std::exchange(headless.ui.isReading, false);
        bool loaded = false;
        headless.manager.testSaveLoad([&] { loaded = true; });
        ASSERT_TRUE(headless.advanceUntil([&] { return loaded; }, 2));
        headless.ui.isReading = wasReading;
    }

    bool isReleaseHeldUp() {
        // Without a current game, or with one that is finished, nothing counts as held up.
        const GamePtr game = company().currentGame;
        return game && !game->flags.finished && !headless.manager.IsFinishButtonAllowed();
    }

    /// The smallest studio that may take the licence: a show that sets no head count must do without employees.
    void foundStudioFor(const MovieLicenceData& show) {
        headless.foundCompany();
        company().setCash(1e9);
        // The show is the only licence on offer. The company keeps a pointer to it, so the show
        // must outlive the company.
        company().movieLicenses = {&show};
        for (const LicencePrerequisite& condition : show.restrictions.prerequisite)
            if (condition.prerequisite == EPrerequisite::Employees)
                headless.hire();
    }

    MovieLicenseService& licensing = services.movieLicenseService;
    const std::vector<MovieLicenceData*> shows = services.licences.MovieLicenses();
    // Holds header and option of each pair already compared across a load, for all the shows of
    // one test.
    std::set<std::pair<std::string, int>> answersGiven;
};

TEST_F(ShippedShowsTest, EverythingThatAShowNamesExists) {
    for (const char* followedUp : {"gimbrel", "quellon", "felgrin"})
        EXPECT_TRUE(services.licences.find(followedUp)) << followedUp;

    for (const MovieLicenceData* show : shows) {
        SCOPED_TRACE(show->id);
        // A missing term reads as nothing, which would go unnoticed in the middle of a page.
        for (const auto& word : StringExtensions::Split(Assets::read("data/licences/" + show->id + ".json"), "\"")) {
            if (word.starts_with("lic_") || word.starts_with("challenge_")) {
                const char* category = word.starts_with("lic_") ? "movie_license" : "license_challenge";
                EXPECT_NE(BWKExtensions::LocalizeTerm(word, category), "") << word;
            }
        }
        expectReadable(*show->ToNotification());
        for (const double score : SCORE_OF_EACH_RATING)
            expectReadable(show->GetReviewForScore(score));
        EXPECT_EQ(show->ToTopic()->NameLocalized(), show->NameLocalized());
        EXPECT_TRUE(Assets::exists("art/icons/licences/" + show->icon + ".png"));
        // An empty id means that the show gives no such part. Any other must be a known feature.
        for (const std::string& part : {show->reward.engineItemId1, show->reward.engineItemId2})
            EXPECT_TRUE(part.empty() || services.general.getFeature(part)) << part;
    }
}

TEST_F(ShippedShowsTest, WhatCannotBeResearchedIsAReward) {
    std::set<std::string> rewards;
    for (const MovieLicenceData* show : shows) {
        // A show that names no part puts an empty string into the set, which does not affect the
        // look-ups below.
        rewards.insert({show->reward.engineItemId1, show->reward.engineItemId2});
        // Whoever has the part already gets something else.
        EXPECT_EQ(show->reward.typeOfReward == ERewardType::EnginePart, show->reward.alreadyUnlockedAmount > 0)
            << show->id;
    }
    const Research& research = services.research;
    for (const ResearchItemPtr& part :
         {research.verticalDesign, research.adversarySystem, research.inclusiveCharacters})
        EXPECT_TRUE(rewards.contains(part->id)) << part->id;
}

TEST_F(ShippedShowsTest, EveryPathEndsInAReleaseAndAWholeReview) {
    for (const MovieLicenceData* show : shows) {
        SCOPED_TRACE(show->id);
        foundStudioFor(*show);
        // Stops at the first failure, as the remaining paths would mostly repeat it.
        for (Paths paths; !paths.allWalked && !HasFailure(); paths.next()) {
            Game& game = newGame();
            game.topic = show->ToTopic();
            game.LicenseId = show->id;
            licensing.SetActiveLicense(show);
            for (int stage = 1; stage <= MovieLicenseService::MAX_STAGES; ++stage) {
                licensing.OnStageExecutionHandler(stage, true);
                converse(paths);
            }
            licensing.OnGameReleased();
            // Releasing must first raise the finishing question and hold the game back. Answering
            // it has to lift that hold on each path.
            EXPECT_TRUE(isReleaseHeldUp());
            converse(paths);
            EXPECT_FALSE(isReleaseHeldUp());

            for (const double score : SCORE_OF_EACH_RATING) {
                game.score = score;
                EXPECT_EQ(services.licences.GetIndustryReview(show->id, game).size(), 3U);
            }
            // Spreads the ratings over the shows: 4 issues give 4 % 3 = 1 and so a score of 6. The
            // score stays the same for all paths of a show, which Paths needs to meet the same
            // questions again.
            game.score = SCORE_OF_EACH_RATING[show->NumberOfIssues % std::size(SCORE_OF_EACH_RATING)];
            services.licencePress.ProcessGameReview(game);
            converse(paths);
        }
    }
}

TEST_F(ShippedShowsTest, EveryAnswerStillWorksAfterALoad) {
    // Otherwise the stand-in player would answer the finishing question in the frame in which it is asked.
    const Subscription looksAway = headless.manager.OnGameReady.subscribe([&] { headless.ui.isReading = false; });
    for (const MovieLicenceData* show : shows) {
        SCOPED_TRACE(show->id);
        // One for each stage, the finishing question and the interview.
        std::array<Paths, MovieLicenseService::MAX_STAGES + 2> conversations;
        // All conversations move on by one path in each game, so the number of games is that of
        // the longest one and not the product. With 4, 6 and 3 paths, 6 games are enough instead
        // of 72.
        while (!std::ranges::all_of(conversations, &Paths::allWalked)) {
            foundStudioFor(*show);
            headless.startGame({.title = "Moss", .licence = show});
            // Must be read before the loop, because converseAcrossLoads moves the paths on and may
            // mark the finishing question as walked.
            const bool isNewFinish = !conversations[MovieLicenseService::MAX_STAGES].allWalked;
            // Leaves out the last entry, the interview, which comes after the release.
            for (Paths& paths : std::span(conversations).first(conversations.size() - 1))
                ASSERT_NO_FATAL_FAILURE(converseAcrossLoads(paths));
            if (isNewFinish)
                saveAndLoad();
            // The finishing question has been answered by now, also across a load, so nothing may
            // stop finishGame.
            ASSERT_FALSE(isReleaseHeldUp());
            headless.finishGame();
            ASSERT_NO_FATAL_FAILURE(converseAcrossLoads(conversations.back()));
        }
    }
}

TEST_F(ShippedShowsTest, ALoadKeepsWhatLaterQuestionsReferTo) {
    const MovieLicenceData& show = *services.licences.find("mowdown");
    foundStudioFor(show);
    headless.startGame({.licence = &show})->RandomGenre = &services.gameGenre.RPG;
    // Someone leaves before the save, so the character chosen for the challenge has to be a person
    // still on the staff after the load.
    company().staff.pop_back();
    saveAndLoad();
    // Compares addresses: the loaded game must point to the shared genre object and not to an
    // equal copy.
    EXPECT_EQ(company().currentGame->RandomGenre, &services.gameGenre.RPG);
    EXPECT_TRUE(company().ExistsStaffWithId(company().currentGame->NpcCharacterForChallenge->id));
}

} // namespace
} // namespace bwk
