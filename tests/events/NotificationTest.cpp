/*
 * Follows a Notification from its creation to its effects: splitting into pages, saving and
 * loading, deferred actions and the filling of text tags. A text is cut into linked pages at {n},
 * and the question waits on the last of them. Deferred actions travel with the message as data and
 * change the company only when they are applied. Some tag functions change the game as well as the
 * text, so they are checked for both.
 */
#include "Studio.h"
#include "events/TextTags.h"
#include "foundation/json/Json.h"
#include "simulation/General.h"
#include "support/ExpectedError.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

using Texts = std::vector<std::string>;

// Takes the text first, the reverse of Notification's constructor, so that tests can leave out the
// header.
NotificationPtr message(std::string text, std::string header = "Header") {
    return std::make_shared<Notification>(std::move(header), std::move(text));
}

TEST(Notification, ASinglePageStaysTheSameObject) {
    const auto single = message("Only");
    // The lists compare shared pointers, so this holds only for the very same object, not for an
    // equal copy.
    EXPECT_EQ(single->split(), NotificationList{single});
}

TEST(Notification, OnlyTheLastOfSeveralPagesAsksTheQuestion) {
    // The tag at the end opens a third page, which is empty but still carries the question.
    const auto whole = message("One{n}Two{n}");
    whole->buttonText = {"A", "B"};
    whole->options = {"Yes", "No"};
    whole->sourceId = "event";
    whole->OnShowAction = whole->OnCloseAction = [] {};

    const auto pages = whole->split();
    ASSERT_EQ(pages.size(), 3u);
    EXPECT_EQ((Texts{pages[0]->text, pages[1]->text, pages[2]->text}), (Texts{"One", "Two", ""}));
    // The first button text is for the last page, the second for the pages that lead on to
    // another.
    EXPECT_EQ(pages[1]->ButtonTextProperty(), "B");
    EXPECT_EQ(pages[2]->ButtonTextProperty(), "A");
    EXPECT_EQ(pages[0]->lastPage(), pages[2]);
    for (const auto& page : pages) {
        const bool isLast = page == pages.back();
        EXPECT_EQ(page->isFirstPage, page == pages.front());
        EXPECT_EQ(page->IsDecisionNotification(), isLast);
        EXPECT_EQ(page->sourceId == "event", isLast);
        EXPECT_TRUE(page->OnCloseAction);
        // No page keeps the show action, so code that needs it must run it before the split.
        EXPECT_FALSE(page->OnShowAction);
    }
}

TEST(Notification, SurvivesASaveWithItsPagesAndDeferredActions) {
    const auto whole = message("One{n}Two");
    whole->iconType = NotificationIconType::MovieLicenseReward;
    whole->features = {"Engine"};
    whole->effectSource = EffectSource{EffectSource::Kind::Interview, "question", "game"};
    whole->activateAchievement("cake");

    // Saving the first page is enough, because the later ones are written along with it.
    const std::string saved = Json::write(whole->split().front());
    const auto loaded = Json::read<NotificationPtr>(saved);
    // Writing again finds fields lost in loading, but not those that were never written; the
    // checks below look at such fields one by one.
    EXPECT_EQ(Json::write(loaded), saved);
    EXPECT_EQ(loaded->lastPage()->text, "Two");
    EXPECT_EQ(loaded->features, Texts{"Engine"});
    EXPECT_EQ(loaded->effectSource.value().headerKey, "question");
    // The spelling is part of the save format. Correcting it would change what is written and has
    // to be matched by the reader.
    EXPECT_NE(saved.find(R"("typeOfAction":"achivement")"), std::string::npos);
    EXPECT_NE(saved.find(R"("iconType":2147483647)"), std::string::npos);
    // A null list of button texts is replaced by the default when load is called.
    EXPECT_EQ(Notification::load(Json::read<NotificationPtr>(R"({"buttonText":null})"))->buttonText, Texts{"OK"});
}

TEST(Notification, GainsForOpeningAreGrantedOnceEvenAcrossALoad) {
    int grants = 0;
    auto challenge = message("Question");
    challenge->effectSource.emplace();
    for (int load = 0; load < 2; ++load) {
        // A function cannot be saved, so it is attached again after each load. What must survive
        // is the note that the gain was granted.
        challenge->OnShowAction = [&] { ++grants; };
        challenge->runShowAction();
        challenge = Json::read<NotificationPtr>(Json::write(challenge));
    }
    EXPECT_EQ(grants, 1);
}

TEST(Notification, ItsCategoryFollowsFromItsOptionsAndThenItsIcon) {
    Notification news("Header");
    news.iconType = NotificationIconType::EntertainmentNews;
    EXPECT_EQ(news.GetEffectiveCategory(), NotificationCategory::IndustryNews);
    news.options = {"Yes", "No"};
    EXPECT_EQ(news.GetEffectiveCategory(), NotificationCategory::Events);
    // A category set by hand outranks the options, which in turn outrank the icon.
    news.category = NotificationCategory::Streamers;
    EXPECT_EQ(news.GetEffectiveCategory(), NotificationCategory::Streamers);
}

TEST(NotificationRoad, DeferredActionsApplyOnceWhenTheDelayHasRunOutAndTheLastPageIsRead) {
    Studio studio;
    const int points = studio.company().researchPoints();
    const auto gift = message("For {[company_name]}{n}Enjoy");
    gift->weeksUntilFired = 1;
    gift->adjustCash(500, "Gift");
    gift->adjustFans(2.5);
    gift->adjustResearchPoints(3);
    gift->setFlag("publishersEnabled", true);
    studio.manager.ScheduleCompanyNotification(gift);

    // The delay is one week: after 0.8 the gift is still waiting, after 0.8 + 0.5 = 1.3 it has
    // been shown and read.
    studio.advanceWeeks(0.8);
    EXPECT_EQ(studio.ui.timesShown("For Thistledown"), 0);
    studio.advanceWeeks(0.5);
    EXPECT_EQ(studio.ui.timesShown("For Thistledown"), 1);
    EXPECT_EQ(studio.ui.booked("Gift"), 500);
    // Fans are whole numbers, so 2.5 adds 2.
    EXPECT_EQ(studio.company().fans(), Studio::FANS + 2);
    EXPECT_EQ(studio.company().researchPoints(), points + 3);
    EXPECT_TRUE(studio.flags().publishersEnabled);
}

TEST(NotificationRoad, AFaultyActionIsLoggedAndTheRestStillApply) {
    Studio studio;
    // Both expectations have to exist before applyActions runs, as that is when the errors are
    // logged.
    const ExpectedError flag("Invalid key: nonsense");
    const ExpectedError achievement("Achievement index: nonsense not found!");
    const auto faulty = message("Text");
    faulty->setFlag("nonsense", true);
    faulty->activateAchievement("nonsense");
    // Added last, so it takes effect only if neither faulty action ends the loop.
    faulty->adjustCash(1);
    faulty->applyActions(studio.services);
    EXPECT_EQ(studio.company().cash(), Studio::CASH + 1);
}

TEST(NotificationRoad, AnUnopenedCardOfSeveralPagesStillHasItsEffectsAndItsAnswer) {
    Studio studio;
    studio.growTo(2, 3);
    const auto plea = studio.raise(EventIds::AIR_CON_PLEA);
    plea->setFlag("mediumContractsEnabled", true);
    studio.manager.ScheduleActiveNotification(plea);
    // The two pages of the plea are listed as separate entries.
    ASSERT_EQ(studio.company().activeNotifications.size(), 2u);

    // Answering by way of the first page must reach the last one, which holds the question, and
    // then remove both.
    studio.services.general.autoAnswerNotification(studio.company().activeNotifications.front());
    EXPECT_TRUE(studio.flags().mediumContractsEnabled);
    EXPECT_TRUE(studio.flags().airCon2Declined);
    EXPECT_TRUE(studio.company().activeNotifications.empty());
}

TEST(TextTags, FillOnlyWholeTagsAndLeaveThoseWithoutAValue) {
    // The bare word "character" stays as it is, since only the whole tag with its braces counts.
    EXPECT_EQ(TextTags::SetCharacterTags("A character: {[Character]} gains {_}", "Ada", 1500),
              "A character: Ada gains 1,500.00");
    // An empty value leaves the tag standing instead of cutting a hole in the sentence.
    EXPECT_EQ(TextTags::SetProperGameTitleTags("{[GAME_NAME]}", ""), "{[GAME_NAME]}");
}

TEST(TextTags, ARandomGenreCanBeNamedAgain) {
    Studio studio;
    const GamePtr game = studio.addGameInDevelopment();
    EXPECT_EQ(TextTags::SetPreviousRandomGenreTags("{[PREV_GENRE]}", game.get()), "{[PREV_GENRE]}");
    const std::string drawn = TextTags::SetRandomGenreTags("{[RANDOM_GENRE]}", studio.manager);
    // Drawing a genre also notes it on the game in development, where the second tag finds it.
    EXPECT_EQ(TextTags::SetPreviousRandomGenreTags("{[PREV_GENRE]}", game.get()), drawn);
}

TEST(TextTags, ExpensesAreRefundedOrElseNotMentioned) {
    Studio studio;
    const GamePtr game = studio.addRelease();
    const std::string letter = "Your expenses of {[EXPENSES]} are on us.\n Well done. Goodbye.";
    // Without expenses the whole sentence goes, together with its line break.
    EXPECT_EQ(TextTags::SetExpensesTags(letter, &studio.company(), game.get()), " Well done. Goodbye");
    EXPECT_EQ(studio.company().cash(), Studio::CASH);

    // Costs are negative gains: -150,000 is worded as 150K and booked as a refund of +150,000.
    // Filling in this tag therefore moves money.
    game->CompletedLicenseChallenges.emplace_back().CashGain = -150'000;
    EXPECT_EQ(TextTags::SetExpensesTags(letter, &studio.company(), game.get()),
              "Your expenses of 150K are on us.\n Well done. Goodbye.");
    EXPECT_EQ(studio.ui.booked("Expenses Refunded"), 150'000);
}

TEST(TextTags, NamesThatThePlayerTypedAreNotMarkup) {
    Studio studio;
    const GamePtr game = studio.addRelease();
    game->title = "A{n}{[EXPENSES]}";
    game->CompletedLicenseChallenges.emplace_back().CashGain = -1000;
    studio.manager.ScheduleActiveNotification(message("{[GAME_NAME]}"), *game);
    ASSERT_EQ(studio.company().activeNotifications.size(), 1u);
    // The title loses its braces, so {n} starts no new page and the expenses tag pays nothing,
    // although there are costs to refund.
    EXPECT_EQ(studio.company().activeNotifications.front()->text, "An[EXPENSES]");
    EXPECT_EQ(studio.company().cash(), Studio::CASH);

    // Some headers are tags with a meaning of their own, so a person's name must not pass for one
    // when it becomes a header.
    studio.boss().name = Notification::tagGameEnd;
    studio.boss().flags.designSpecialist = true;
    EXPECT_EQ(studio.raise(EventIds::UNLOCK_RND_LAB)->header, "GameEnd");
}

} // namespace
} // namespace bwk
