// Walks the whole catalogue: each event falls due in its scene, reads well, and every option has its effect.

#include "Studio.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "market/streamers/Streamers.h"
#include "simulation/records/company/EngineType.h"

#include <gtest/gtest.h>

#include <regex>

namespace bwk {
namespace {

using namespace EventIds;

using Check = bool (*)(Studio&);

struct Scene {
    const char* id;
    void (*arrange)(Studio&);
    /// What must hold after each option has been chosen and all that follows has been read.
    std::vector<Check> outcomes;
    /// The game asks for the event itself, so it has no condition.
    bool onRequest = false;
};

double earned(Studio& studio) {
    return studio.company().cash() - Studio::CASH;
}

double fansWon(Studio& studio) {
    return static_cast<double>(studio.company().fans() - Studio::FANS);
}

double hype(Studio& studio) {
    return studio.company().currentGame->hypePoints;
}

bool between(double value, double lowest, double highest) {
    return lowest <= value && value <= highest;
}

bool isAt(const Character& person, double efficiency) {
    return std::abs(person.efficiency - efficiency) < 1e-6;
}

bool costsNothing(Studio& studio) {
    return earned(studio) == 0 && fansWon(studio) == 0;
}

void sweltering(Studio& studio) {
    studio.growTo(2, 3);
    studio.pass(100);
}

void quellonHit(Studio& studio, const char* enginePart) {
    studio.addRelease(8, "quellon");
    studio.addEnginePart(enginePart);
    studio.pass(9);
}

template <int weeks>
void felgrinScheme(Studio& studio) {
    auto& choice = studio.addRelease(8, "felgrin")->CompletedLicenseChallenges.emplace_back();
    choice.ChallengeId = "challenge_felgrin_1_p3_header";
    studio.pass(weeks + 0.5);
}

void filmableHit(Studio& studio) {
    studio.setYear(3);
    for (int i = 0; i < 3; ++i)
        studio.addRelease(7, "gimbrel");
    studio.addRelease(9);
}

void overdrawn(Studio& studio) {
    studio.addRelease();
    studio.addGameInDevelopment();
    studio.company().setCash(-60'500.25);
    // Warned already, and spared the end that a refusal would bring.
    studio.flags().lvl1BankruptWarning = studio.flags().wumpaxle = true;
}

// clang-format off
const Scene SCENES[] = {
    {BAILOUT, overdrawn,
     {[](Studio& s) { return s.ui.booked("Bailout") == 90'000 && s.ui.booked("Bailout Payback") == -162'000 &&
                             s.flags().bailoutAmount == 0; },
      [](Studio& s) { return s.ui.booked("Bailout") == 0 && s.flags().bailoutAmount != 0; }}, true},
    {MINI_BAILOUT, overdrawn,
     {[](Studio& s) { return s.company().cash() == -60'500.25 - 25'000; },
      [](Studio& s) { return s.company().cash() == -60'500.25; }}, true},
    {IN_DEV_BAILOUT, overdrawn,
     {[](Studio& s) { return s.company().cash() > 0; },
      [](Studio& s) { return s.company().cash() == -60'500.25; }}, true},

    {MOVE_TO_LEVEL_2, [](Studio& s) { s.addRelease(); },
     {[](Studio& s) { return s.company().currentLevel == 2 && earned(s) == -150'000; },
      [](Studio& s) { return s.company().currentLevel == 1 && costsNothing(s); }}},
    {MOVE_TO_LEVEL_3, [](Studio& s) { s.growTo(2, 1); s.pass(501); },
     {[](Studio& s) { return s.company().currentLevel == 3 && s.flags().trainingV2Enabled; }, costsNothing}},
    {MOVE_TO_LEVEL_4, [](Studio& s) { s.growTo(3, 3); s.pass(609); s.company().setCash(16e6); },
     {[](Studio& s) { return s.company().maxStaff == 7 && s.company().cash() == 8e6; },
      [](Studio& s) { return s.company().currentLevel == 3; }}},
    {UNLOCK_HW_LAB,
     [](Studio& s) { s.growTo(4, 1); s.employee().flags.technologySpecialist = s.flags().customHardwareResearched = true; },
     {[](Studio& s) { return s.flags().hwLabUnlocked && earned(s) == -5e6 && !s.manager.isGamePaused(); }, costsNothing}},
    {UNLOCK_RND_LAB, [](Studio& s) { s.growTo(4, 1); s.employee().flags.designSpecialist = true; },
     {[](Studio& s) { return s.flags().rndLabUnlocked && earned(s) == -2.5e6; }, costsNothing}},

    // Random events begin in the second year.
    {HOBBY_COMPUTER_CLUB, [](Studio& s) { s.setYear(2); s.addRelease(); s.addRelease(); },
     {[](Studio& s) { return between(s.flags().nextGameHypeBonus, 8, 13); },
      [](Studio& s) { return s.flags().nextGameHypeBonus == 0 && !s.flags().secrecy; }}},
    {LOCAL_NEWS_PAPER, [](Studio& s) { s.addRelease(); s.addGameInDevelopment(); },
     {[](Studio& s) { return between(hype(s), 5, 13); }, [](Studio& s) { return hype(s) == 0; }}},
    {FIRST_MATURE_GAME, [](Studio& s) { s.addGameInDevelopment()->targetAudience = "mature"; },
     {[](Studio& s) { return between(hype(s), 5, 17) && s.flags().secrecy == 0; },
      [](Studio& s) { return between(hype(s), 2, 6) && s.flags().secrecy == 1; }}},
    {GAME_INTERVIEW,
     [](Studio& s) { s.addRelease(); s.addGameInDevelopment(); s.company().setFans(10'001); s.flags().secrecy = 0; },
     {[](Studio& s) { return hype(s) >= 5 && s.flags().secrecy == -1; },
      [](Studio& s) { return (hype(s) == 0 || between(hype(s), 20, 40)) && s.flags().secrecy == 1; }}},

    {SECURITY_UPGRADE, [](Studio& s) { s.growTo(2, 1); },
     {[](Studio& s) { return earned(s) == -50'000 && isAt(s.employee(), 0.8) && !s.isDue(SECURITY_UPGRADE); },
      [](Studio& s) { return isAt(s.employee(), 0.2) && isAt(s.boss(), 0.5) && s.isDue(SECURITY_UPGRADE); }}},
    {CODING_CONTEST, [](Studio& s) { s.growTo(2, 4); },
     {[](Studio& s) { return s.manager.currentResearches.size() == 5; },
      [](Studio& s) { return s.manager.currentResearches.empty(); }}},
    {AIR_CON_REQUEST, sweltering,
     {[](Studio& s) { return s.flags().airConInstalled && earned(s) == -90'000; },
      [](Studio& s) { return isAt(s.boss(), 0.2) && between(s.flags().airCon1Declined.value(), 115, 130); }}},
    {AIR_CON_PLEA, [](Studio& s) { sweltering(s); s.flags().airCon1Declined = 0; },
     {[](Studio& s) { return s.flags().airConInstalled && earned(s) == -180'000; },
      [](Studio& s) { return isAt(s.boss(), 0.1) && s.flags().airCon2Declined; }}},
    {AIR_CON_MUTINY, [](Studio& s) { sweltering(s); s.flags().airCon2Declined = 0; },
     {[](Studio& s) { return s.flags().airConInstalled && s.flags().evil == -2 && costsNothing(s); }}},
    {SOLAR_POWER, [](Studio& s) { s.growTo(3, 0); s.setYear(12); },
     {[](Studio& s) { return s.flags().solarPowerInstalled && earned(s) == -200'000 && s.flags().good == 1; },
      [](Studio& s) { return s.flags().evil == 1; }}},

    {INVESTMENT_SCAM, [](Studio& s) { s.growTo(2, 1); s.setYear(10); },
     {[](Studio& s) { return earned(s) == -120'000 && isAt(s.employee(), 0.2) && isAt(s.boss(), 0.5); }, costsNothing}},
    {INDUSTRIAL_SPY_TOPIC, [](Studio& s) { s.setYear(4); s.company().researchEnabled = true; },
     {[](Studio& s) { return between(earned(s), -64'000, -5000) &&
                             s.company().topics.back()->id == s.flags().industrialSpyTopicRef; },
      [](Studio& s) { return s.flags().good == 1; }}},
    {INDUSTRIAL_SABOTAGE, [](Studio& s) { s.setYear(6); },
     {[](Studio& s) { return between(earned(s), -169'000, -50'000) && s.flags().evil == 1; },
      [](Studio& s) { return s.flags().good == 1; }}},
    {CREDIT_CARD, [](Studio& s) { s.growTo(2, 1); s.flags().evil = 2; s.company().setCash(3'000'010); },
     {[](Studio& s) { return s.flags().creditCardDamages == 21'000 && s.flags().creditCardSwitched; }}},
    {PIRACY, [](Studio& s) { s.growTo(2, 1); s.setYear(5); s.addRelease(); },
     {[](Studio& s) { return between(fansWon(s), -2300, -1000) && between(earned(s), 20'000, 90'000); },
      [](Studio& s) { return between(fansWon(s), 100, 400) && earned(s) == 0; }}},
    {FAN_GAME, [](Studio& s) { s.growTo(2, 1); s.addRelease(); },
     {[](Studio& s) { return between(fansWon(s), -1000, -500); }, [](Studio& s) { return between(fansWon(s), 500, 1000); }}},

    {WOMEN_IN_TECH, [](Studio& s) { s.growTo(2, 1); s.setYear(9); },
     {[](Studio& s) { return between(earned(s), -100'000, -40'000) && isAt(s.boss(), 0.8); },
      [](Studio& s) { return isAt(s.employee(), 0.2) && isAt(s.boss(), 0.5); }}},
    {PRODUCT_PLACEMENT, [](Studio& s) { s.growTo(4, 0); },
     {[](Studio& s) { return earned(s) == 200'000 && s.company().specialItems.size() == 1; }, costsNothing}},
    {PRODUCT_PLACEMENT_FINISHED,
     [](Studio& s) { s.play(PRODUCT_PLACEMENT, 0); s.addRelease()->features = {s.services.research.ProductPlacement1}; },
     {[](Studio& s) { return s.flags().hadCake && s.company().specialItems.empty(); }}},
    {PATCH_REQUIRED,
     [](Studio& s) { s.growTo(2, 0); s.addRelease(); s.addRelease(); s.addRelease(); s.pass(3); s.addGameInDevelopment(); },
     {[](Studio& s) { return between(fansWon(s), -600, -200) && s.flags().patchData->fansChange == -fansWon(s) &&
                             between(s.flags().patchData->patchCost, 10'000, 20'000); }}},

    {ANNOUNCE_CONSOLE,
     [](Studio& s) { s.addRelease(); s.manager.currentHwProject = std::make_shared<ResearchItem>();
                     s.manager.currentHwProject->name = "Toaster"; s.manager.currentHwProject->version = 1; },
     {[](Studio& s) { return s.manager.currentHwProject->announced; },
      [](Studio& s) { return !s.manager.currentHwProject->announced; }}, true},
    {OLD_ENGINE, [](Studio& s) { s.addEngine(); s.setYear(11); },
     {[](Studio& s) { return s.company().engines[0]->isSold && between(earned(s), -5000, -2000) && fansWon(s) >= 1000; },
      [](Studio& s) { return s.company().engines[0]->isSold && earned(s) >= 2000 && std::abs(fansWon(s)) == 200; },
      [](Studio& s) { return !s.company().engines[0]->isSold && (fansWon(s) == 0 || fansWon(s) == -1000); }}},
    {PATENT_TROLL, [](Studio& s) { s.setYear(10); s.addEngine(); s.addEngine(); s.addEngine(); s.pass(2); },
     {[](Studio& s) { return earned(s) == -187'500; },
      [](Studio& s) { return earned(s) == 0 || earned(s) == -393'750; },
      [](Studio& s) { return s.flags().lastPatentTroll->disabled ? fansWon(s) >= 10'000 : earned(s) == -393'750; }}},
    {BUY_SHARES_OFFER,
     [](Studio& s) { s.flags().pirateMode = true; s.addRelease(); s.addRelease(); s.addRelease(); s.pass(24);
                     s.company().setCash(0); },
     {[](Studio& s) { return s.flags().sharesSold == 20 && s.company().cash() == 350'000; },
      [](Studio& s) { return s.flags().sharesSold == 30 && s.company().cash() == 500'000; },
      [](Studio& s) { return s.flags().sharesSold == 0; }}},
    {BUY_BACK_SHARES, [](Studio& s) { s.flags().pirateMode = true; s.flags().sharesSold = 50; s.addRelease(); s.setYear(3); },
     {[](Studio& s) { return s.flags().sharesSold == 30 && between(earned(s), -380'001, -379'999); },
      [](Studio& s) { return s.flags().sharesSold == 20 && between(earned(s), -530'001, -529'999); }, costsNothing}},

    {GIMBREL_FOLLOWUP, [](Studio& s) { s.addRelease(8, "gimbrel"); s.addRelease(); s.pass(9); },
     {[](Studio& s) { return s.company().gameLog.back()->totalSalesCash == 1'300'000; }}},
    {QUELLON_ADVERSARY_LETTER, [](Studio& s) { quellonHit(s, "adversarySystem"); },
     {[](Studio& s) { return earned(s) == -100'000 && s.isDue(QUELLON_ADVERSARY_NEWS); },
      [](Studio& s) { return !s.isDue(QUELLON_ADVERSARY_NEWS); }}},
    {QUELLON_ADVERSARY_NEWS, [](Studio& s) { quellonHit(s, "adversarySystem"); s.play(QUELLON_ADVERSARY_LETTER, 0); },
     {[](Studio& s) { return fansWon(s) == -1000; }}},
    {QUELLON_NEMESIS,
     [](Studio& s) { quellonHit(s, "adversarySystem"); s.play(QUELLON_ADVERSARY_LETTER, 0);
                     s.play(QUELLON_ADVERSARY_NEWS, 0); s.pass(241); },
     {[](Studio& s) { return earned(s) == s.flags().nemesisIncome - 100'000 && s.flags().nemesisIncome >= 15'000 &&
                             between(fansWon(s), -1450, -1090); }}},
    {QUELLON_INCLUSIVE, [](Studio& s) { quellonHit(s, "inclusiveCharacters"); },
     {[](Studio& s) { return fansWon(s) == 1000; }, [](Studio& s) { return fansWon(s) == -500; },
      [](Studio& s) { return fansWon(s) == -1000; }}},
    {SCREEN_NEWS, [](Studio& s) { s.setYear(17); s.pass(1); }, {costsNothing}},
    {FELGRIN_FIRST_REACTIONS, felgrinScheme<5>, {[](Studio& s) { return s.company().gameLog[0]->currentSalesRank == 10; }}},
    {FELGRIN_CHARTS, felgrinScheme<7>, {[](Studio& s) { return earned(s) == 259e6; }}},
    {FELGRIN_INQUIRY, felgrinScheme<24>, {costsNothing}},
    {FELGRIN_RECKONING, felgrinScheme<25>,
     {[](Studio& s) { return earned(s) == -370e6 && fansWon(s) == 0; },
      [](Studio& s) { return earned(s) == -259e6 && fansWon(s) == -1100; },
      [](Studio& s) { return earned(s) == 0 && fansWon(s) == -2200; }}},
    {GAME_MOVIE_OFFER, filmableHit,
     {[](Studio& s) { return between(earned(s), 9000, 99'000) && s.company().gameLog.back()->gameMovieGame; },
      [](Studio& s) { return earned(s) == 0 && s.flags().moreGameMovieMoney; },
      [](Studio& s) { return !s.flags().movieGameMovie && !s.company().gameLog.back()->gameMovieGame; }}},
    {GAME_MOVIE_RELEASE, [](Studio& s) { filmableHit(s); s.play(GAME_MOVIE_OFFER, 1); s.pass(40); },
     {[](Studio& s) { return !s.flags().moreGameMovieMoney &&
                             (s.ui.timesShown("cancelled") > 0 ? costsNothing(s) : earned(s) > 9000); }}},

    {STREAMER_SCAMMER,
     [](Studio& s) { s.addRelease()->nextSalesCash = 1;
                     s.flags().streamers[s.services.streamers.streamers.at(0).id].isUnlocked = true; },
     {[](Studio& s) { return earned(s) < 0 && fansWon(s) < 0; }, costsNothing}},
    {END_OF_GAME_NATIVE, [](Studio&) {}, {costsNothing}, true},
};
// clang-format on

/// Anything in braces, a raw key, cents, or a minus sign in a sentence that already says "lost".
void expectReadable(const Notification& page) {
    static const std::regex BLEMISH(R"([{}]|[a-z]_[a-z]|\d\.\d\d| -\d)");
    std::vector<std::string> texts = page.options.empty() ? std::vector{page.ButtonTextProperty()} : page.options;
    texts.push_back(page.header);
    texts.push_back(page.text);
    for (const auto& text : texts) {
        EXPECT_FALSE(text.empty()) << page.ToString();
        EXPECT_FALSE(std::regex_search(text, BLEMISH)) << text;
    }
}

void playOption(const Scene& scene, int option, int seed) {
    Studio studio({.seed = seed});
    studio.company().name = "Thistle{n}down";
    ASSERT_FALSE(studio.isDue(scene.id));
    scene.arrange(studio);
    ASSERT_EQ(studio.isDue(scene.id), !scene.onRequest);

    const NotificationPtr message = studio.raise(scene.id);
    ASSERT_TRUE(message);
    EXPECT_EQ(std::max<std::size_t>(message->options.size(), 1), scene.outcomes.size());
    if (!studio.services.decisionNotifications.event(scene.id).isRandomEvent) {
        EXPECT_FALSE(studio.isDue(scene.id)) << "A polled event that stays due fires ten times a week";
    }

    // Whatever the answer needs must be in the save.
    studio.reloadFlagsAndMessages();
    studio.answer(message, option);
    studio.readEverything();
    EXPECT_TRUE(scene.outcomes[option](studio)) << "cash " << earned(studio) << ", fans " << fansWon(studio);
    for (const auto& page : studio.pagesRead())
        expectReadable(*page);
}

class EventCatalogue : public testing::TestWithParam<std::size_t> {};

TEST_P(EventCatalogue, FiresInItsSceneAndEachOptionHasItsEffect) {
    const Scene& scene = SCENES[GetParam()];
    for (int option = 0; option < static_cast<int>(scene.outcomes.size()); ++option) {
        for (int seed = 1; seed <= 3; ++seed) {
            SCOPED_TRACE(testing::Message() << "option " << option << ", seed " << seed);
            playOption(scene, option, seed);
        }
    }
}

INSTANTIATE_TEST_SUITE_P(Event, EventCatalogue, testing::Range<std::size_t>(0, std::size(SCENES)),
                         [](const auto& info) { return std::string(SCENES[info.param].id); });

TEST(EventScenes, CoverEveryEventThatFiresByItself) {
    Studio studio;
    for (const auto& event : studio.services.decisionNotifications.getAllNotificationsObjects()) {
        const bool hasScene = std::ranges::any_of(SCENES, [&](const Scene& scene) { return event.id == scene.id; });
        EXPECT_TRUE(hasScene || !event.trigger) << event.id;
    }
}

} // namespace
} // namespace bwk
