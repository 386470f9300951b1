/*
 * Works out what a scripted player should do next while the office is in view, and returns it as
 * an errand whose steps run later. A call to next() first checks whether a break or a project has
 * just begun, then looks at the labs, the staff and losing games, and last at the work of the
 * present phase; the first plan found wins. An empty plan means that time should pass. Repetition
 * is held back by two maps that noteBegun() fills, so the caller has to report an errand once it
 * has begun. Both are emptied when the phase changes.
 */
#include "support/player/career/Agenda.h"

#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "market/contracts/ProjectContract.h"
#include "market/sales/Sales.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/player/History.h"
#include "support/player/Office.h"
#include "support/player/SideProjects.h"
#include "support/player/Stages.h"
#include "support/player/career/Designer.h"
#include "support/player/career/Rows.h"
#include "ui/UI.h"

namespace bwk {
namespace {

using BWKExtensions::filter;
using Offer = std::shared_ptr<ProjectContract>;

/// Whoever has been given this much to do in a break is given no more.
constexpr double FULL_BREAK = 3 * GameManager::MILLISECONDS_PER_WEEK;
/// What one person can learn for small games pays no more than making another one.
constexpr int YEAR_OF_ENOUGH_RESEARCH = 5;
// Game time that has to pass after the last bug was fixed before a careful player releases.
constexpr double POLISHING_MILLISECONDS = 4'000;
// Applies twice: from a game's release to its first sequel, and from one sequel to the next.
constexpr double SEQUEL_GAP_WEEKS = 48;
/// The rest of the gap passes while the pack is being made.
constexpr double EXPANSION_GAP_WEEKS = 20;
constexpr double MONTHS_FOR_AN_ENGINE = 2;
// Decides both whether the last game is worth streamers and which old games are worth a sequel.
constexpr double HIT_SCORE = 8;
constexpr double SAVINGS_TO_START_OVER = 15e6;
constexpr double PIRATE_SAVINGS = 150'000;
/// By size of game: the dearest campaign that it earns back.
constexpr double MARKETING_BUDGETS[]{20'000, 120'000, 600'000, 2'500'000};

/// The points a week that a job asks for.
double paceOf(const ProjectContract& job) {
    // A job that asks for 60 design and 40 technology points within 4 weeks has a pace of 25.
    return (job.requiredD + job.requiredT) / job.weeksToFinish;
}

} // namespace

// The references are kept, and the errands capture this object, so all of them must outlive any
// errand still to be run.
Agenda::Agenda(GameApplication& app, Judgement& judgement, Designer& designer)
    : app(app), services(app.services), judgement(judgement), designer(designer) {}

// A command of the company has one count for everybody, while a personal command is counted
// separately for each person.
std::string Agenda::keyOf(const std::string& command, const CharacterPtr& person) {
    return person ? command + person->id : command;
}

// Asking counts nothing: a plan that is returned but never reported to noteBegun() can be returned
// again by the next call.
bool Agenda::mayTry(const std::string& command, const CharacterPtr& person, int times) const {
    const auto found = attempts.find(keyOf(command, person));
    return found == attempts.end() || found->second < times;
}

void Agenda::noteBegun(const Errand& errand) {
    ++attempts[keyOf(errand.command, errand.person)];
    // An errand without a duration, such as a holiday, adds nothing here and so leaves room for
    // research and training.
    if (errand.person)
        tasksGiven[errand.person->id] += errand.duration;
}

void Agenda::followPhase() {
    // Contract work and engine building end a break just as a game does. Once they are done a new
    // break starts, with fresh limits.
    const GameManager& manager = services.gameManager;
    const bool isFree =
        manager.IsIdle() && !manager.CurrentGame() && !manager.currentEngineDev && !manager.currentContract;
    // The exchange stores the new phase and compares it with the old one in a single step, so the
    // maps are cleared just once at each change.
    if (std::exchange(isInBreak, isFree) == isFree)
        return;
    attempts.clear();
    tasksGiven.clear();
}

Agenda::Plan Agenda::next() {
    followPhase();
    // When another zone is in view, this call merely drags the view back and gives up. A later
    // call goes on from the office.
    if (!goToZone(GameManager::OFFICE_ZONE))
        return {};
    for (const int zone : {GameManager::RND_LAB_ZONE, GameManager::HW_LAB_ZONE})
        if (Plan visit = runLab(zone))
            return visit;
    // This runs during development too; lookAfter() itself decides what can wait for a break.
    for (const CharacterPtr& person : services.company().staff)
        if (Plan care = lookAfter(person))
            return care;
    if (Plan closure = closeLosingMmo())
        return closure;
    if (isInBreak)
        return duringBreak();
    // During a contract or while an engine is being built there is no current game, and so nothing
    // to plan but to wait.
    return services.company().currentGame ? duringDevelopment() : std::nullopt;
}

Agenda::Plan Agenda::duringDevelopment() {
    // The order is the priority. A game that is ready for release goes out before anything more is
    // spent on it.
    for (const auto consider : {&Agenda::release, &Agenda::market, &Agenda::boost, &Agenda::bookStreamer})
        if (Plan plan = (this->*consider)())
            return plan;
    return {};
}

Agenda::Plan Agenda::release() {
    const Game& game = *services.company().currentGame;
    if (!game.flags.releaseReady || game.flags.devCompleted)
        return {};
    const double fixedAt = game.flags.bugsFixedTimestamp;
    // With the last bug fixed at 100,000, the game counts as polished once gameTime is past
    // 104,000 and no new bug has turned up.
    const bool isPolished =
        game.bugs == 0 && fixedAt > 0 && services.gameManager.gameTime > fixedAt + POLISHING_MILLISECONDS;
    // A careless player looks at neither bugs nor time, and leaves it to the mood of the moment.
    if (!(judgement.isCareless() ? judgement.feelsLike(0.2) : isPolished) || !Player::canFinishGame(app))
        return {};
    return Errand{.command = "finish", .begin = [this] {
                      Player::finishGame(app);
                      return true;
                  }};
}

Agenda::Plan Agenda::market() {
    const Company& company = services.company();
    // The attempts are cleared when development starts, so this allows one campaign for each game.
    if (!company.hasResearched(services.research.Marketing) || !company.isGameProgressBetween(0.45, 0.9) ||
        !mayTry("icon_marketing"))
        return {};
    const double budget = MARKETING_BUDGETS[static_cast<int>(company.currentGame->GameSize())];
    // A campaign must fit the size of the game and leave a margin: one for 100,000 suits a medium
    // game, but needs 300,000 to spare.
    const auto campaigns = filter(services.missions.MarketingMissions, [&](const MarketingMission& campaign) {
        return campaign.cost <= budget && judgement.canSpare(3 * campaign.cost);
    });
    // Small games go without marketing, whatever the budget table would allow them.
    if (campaigns.empty() || company.currentGame->GameSize() == GameSize::small)
        return {};
    return Errand{"icon_marketing", nullptr, GameStates::Marketing,
                  [this, name = BWKExtensions::localize(campaigns.back().name)] { Player::market(app, name); }};
}

Agenda::Plan Agenda::boost() {
    const Company& company = services.company();
    // Somebody who is already on fire does not count as charged.
    const bool isCharged =
        std::ranges::any_of(company.staff, [](const auto& one) { return one->boostLevel > 0 && !one->onFire; });
    // Once at the start, and once more with what has charged meanwhile.
    const bool isDue = mayTry("boost") ? company.isGameProgressBetween(0.1, 0.9)
                                       : mayTry("boost", nullptr, 2) && company.isGameProgressBetween(0.8, 0.9);
    if (!isCharged || !isDue)
        return {};
    return Errand{.command = "boost", .begin = [this] {
                      // Buttons that cannot be tapped are skipped, and the errand counts as begun
                      // even if that leaves none.
                      for (SceneObject* button : app.findAll("buttonBoost"))
                          if (app.canTap(*button))
                              app.tap(*button);
                      return true;
                  }};
}

Agenda::Plan Agenda::bookStreamer() {
    const Company& company = services.company();
    const StreamersController& streamers = services.streamersController;
    // The log is tested for being empty before its last game is read. The price of a stream is not
    // looked up; twenty months of running costs to spare stand in for it.
    if (company.gameLog.empty() || company.gameLog.back()->score < HIT_SCORE || !mayTry("icon_streamers") ||
        !judgement.canSpare(20 * General::getMonthlyCosts(company)) || !streamers.IsContextMenuEnabled())
        return {};
    return Errand{"icon_streamers", nullptr, GameStates::Streamers, [this] { Player::bookStreamers(app); }};
}

/// The upkeep of an MMO grows for as long as it runs.
Agenda::Plan Agenda::closeLosingMmo() {
    // Compares the coming upkeep with the coming sales, and leaves out games that the interface
    // would not let the player close.
    const GameList losing = filter(services.company().gameLog, [&](const GamePtr& game) {
        return game->isOnSale() && game->nextMaintenance > game->nextSalesCash &&
               services.ui.canTakeOffMarket(game->id);
    });
    if (losing.empty() || !mayTry("close", nullptr, 3))
        return {};
    // The id is captured instead of the game, and looked up again when the errand runs.
    return Errand{.command = "close",
                  .begin = [this, id = losing.front()->id] { return Player::takeOffMarket(app, id); }};
}

void Agenda::bookBooth() {
    const auto& booths = services.company().booths;
    int size = -1;
    // Later booths replace earlier ones, so the last affordable one in the list is taken. A
    // careful player wants twelve times the price to spare: 960,000 for a booth that costs 80,000.
    for (int index = 0; index < std::ssize(booths); ++index) {
        const double price = static_cast<double>(booths[index].cost);
        if (!booths[index].description.empty() && judgement.canSpare(judgement.isCareless() ? price : 12 * price))
            size = index;
    }
    if (size >= 0) {
        Player::bookBooth(app, size);
    } else {
        // No booth was affordable, so the screen is left without booking.
        app.advance(0.6);
        Player::confirmOrClose(app);
    }
}

/// A company that can afford it spares its name, once, a game that falls short of the one before.
bool Agenda::wantsToThrowGameAway() const {
    // May be called only while a game is in development, since the current game is read without a
    // test.
    const Company& company = services.company();
    const auto pointsOf = [](const Game& game) { return game.designPoints + game.technologyPoints; };
    const Game& game = *company.currentGame;
    return judgement.isVeteran() && company.trashedGames.empty() && judgement.canSpare(SAVINGS_TO_START_OVER) &&
           game.GameSize() < GameSize::aaa && !game.flags.mmo && !game.flags.royaltyRate && game.LicenseId.empty() &&
           pointsOf(game) < pointsOf(*company.gameLog.back());
}

Agenda::Plan Agenda::duringBreak() {
    const Company& company = services.company();
    // From that year on a homebody skips hiring, reports and research, and goes straight from one
    // game to the next.
    if (judgement.isHomebody() && company.getCurrentDate().year >= YEAR_OF_ENOUGH_RESEARCH)
        return nextProject();
    if (Plan dismissal = replaceWeakest())
        return dismissal;
    if (Plan search = recruit())
        return search;
    for (const CharacterPtr& person : company.staff) {
        // The limit is tested before a task is given, not after. Somebody with 2.9 weeks of tasks
        // may still get one more and go beyond three weeks.
        if (!person->isIdle() || tasksGiven[person->id] >= FULL_BREAK)
            continue;
        if (Plan task = occupy(person))
            return task;
        // Whoever has nothing to do now is not asked again in this break. Some choices in occupy()
        // depend on a mood, and asking on every call would sooner or later turn each refusal into
        // a yes.
        tasksGiven[person->id] = FULL_BREAK;
    }
    // Until the team is ready the plan stays empty, which lets the running tasks and holidays
    // finish.
    return isTeamReady() ? nextProject() : std::nullopt;
}

Agenda::Plan Agenda::nextProject() {
    for (const auto consider :
         {&Agenda::buildEngine, &Agenda::takeContractWork, &Agenda::takePublishingDeal, &Agenda::followUpAGame})
        if (Plan plan = (this->*consider)())
            return plan;
    // The fallback is a new game, so this method never comes back without a plan.
    return Errand{"icon_game_new"};
}

Agenda::Plan Agenda::buildEngine() {
    const Company& company = services.company();
    ResearchItems parts = services.general.getAvailableEngineParts(company);
    const ResearchItemPtr graphics = Designer::finestGraphics(parts);
    // An engine gets one style of graphics, the finest; the other parts with a tech level are
    // dropped. The same is done for copy protection below.
    std::erase_if(parts, [&](const ResearchItemPtr& part) { return part->techLevel && part != graphics; });
    const ResearchItemPtr protection = Designer::newestCopyProtection(parts);
    std::erase_if(parts, [&](const ResearchItemPtr& part) { return part->category == "DRM" && part != protection; });
    // Against pirates the first engine is kept cheap: graphics and protection, nothing else.
    // Without a protection to build in, the list is empty, so nothing is fresh and no engine is
    // due.
    if (isDefenceless())
        parts = protection ? ResearchItems{graphics, protection} : ResearchItems{};
    // Compared with the newest engine alone. For a first engine, all parts are fresh.
    const ResearchItems fresh = filter(parts, [&](const ResearchItemPtr& part) {
        return company.engines.empty() || !General::hasEnginePart(*company.engines.back(), *part);
    });
    const bool hasBreakthrough = BWKExtensions::contains(fresh, graphics) ||
                                 BWKExtensions::contains(fresh, protection) ||
                                 BWKExtensions::contains(fresh, services.research.MMOSupport);
    // Small novelties have to add up: with 24 parts to choose from, 6 must be new, and with 10
    // parts the minimum of 4 applies.
    const bool isDue = hasBreakthrough || fresh.size() >= std::max<std::size_t>(4, parts.size() / 4);
    // Nothing is released meanwhile.
    const double price = BWKExtensions::sum(parts, &ResearchItem::getEngineCost) +
                         MONTHS_FOR_AN_ENGINE * General::getMonthlyCosts(company);
    if (!isDue || !mayTry("icon_engine") || !judgement.canSpare(price))
        return {};
    return Errand{"icon_engine", nullptr, GameStates::CreateCustomEngine, [this, parts] {
                      Player::tickExactly(app, Player::rowsShowing<ResearchItemPtr>(app), parts);

                      Player::confirmOrClose(app);
                  }};
}

Agenda::Plan Agenda::takeContractWork() {
    const Company& company = services.company();
    // Nobody pirates contract work, so it pays for the first copy protection.
    const bool isShort = company.cash() < 3 * General::getMonthlyCosts(company) ||
                         (company.flags.pirateMode && !judgement.canSpare(PIRATE_SAVINGS));
    // The first contract is tried out of curiosity, and later ones mostly when money is short.
    const double whim = hasDoneContractWork ? 0.04 : 0.3;
    if (!company.flags.contractsEnabled || !mayTry("icon_contract") || !(isShort || judgement.feelsLike(whim)))
        return {};
    // The weaker side of each person counts, because a job needs both kinds of points. Two people
    // whose lower factors are 3 and 2 make 35 a week.
    const double weeklyPoints = 7 * BWKExtensions::sum(company.staff, [](const CharacterPtr& person) {
                                    return std::min(person->designFactor, person->technologyFactor);
                                });
    return Errand{
        "icon_contract", nullptr, GameStates::ContractWork, [this, weeklyPoints] {
            // Once true, this stays true. At 35 points a week, a job with a pace of 25 is ranked
            // by its payment, while one with a pace of 40 gets 0.
            hasDoneContractWork |= Player::confirmBestRow<Offer>(app, [&](const Offer& job) {
                return judgement.isCareless() ? judgement.random() : paceOf(*job) < weeklyPoints ? job->payment : 0;
            });
        }};
}

Agenda::Plan Agenda::takePublishingDeal() {
    const Company& company = services.company();
    const GameSize size = judgement.sizeWithinReach();
    const auto fansNeeded = size == GameSize::medium ? Sales::MediumTargetFans : Sales::LargeTargetFans;
    // With more fans than the target for its size, a game can do without a publisher.
    if (!company.flags.publishersEnabled || size == GameSize::small || company.fans() > fansNeeded ||
        !mayTry("icon_publishingdeal"))
        return {};
    // Deals are shown on the same screen as contract work and as the same type of row, but are
    // ranked by the designer.
    return Errand{"icon_publishingdeal", nullptr, GameStates::ContractWork, [this] {
                      Player::confirmBestRow<Offer>(app, [this](const Offer& deal) { return designer.worthOf(*deal); });
                  }};
}

/// An expansion pack keeps an MMO alive, and reviewers like a sequel on a better engine.
Agenda::Plan Agenda::followUpAGame() {
    const Company& company = services.company();
    // A hit from week 100 is ripe after week 148. If a sequel comes out in week 200, the next one
    // has to wait until week 248.
    const auto isRipe = [&](const GamePtr& game) {
        const auto follows = [&](const GamePtr& later) {
            return later->sequelTo == game->id && later->releaseWeek + SEQUEL_GAP_WEEKS > company.currentWeek;
        };
        return game->score >= HIT_SCORE && game->releaseWeek + SEQUEL_GAP_WEEKS < company.currentWeek &&
               !game->flags.isExtensionPack && game->LicenseId.empty() &&
               game->topic != company.gameLog.back()->topic && std::ranges::none_of(company.gameLog, follows);
    };
    const auto errandFor = [this](const char* command, const GamePtr& game) {
        return Errand{command, nullptr, GameStates::GameHistory,
                      [this, title = game->title] { Player::pickFromHistory(app, title); }};
    };

    // One follow-up is enough to rule an MMO out here, however long ago it was released.
    const GameList mmos = filter(company.getPossibleGamesForPack(), [&](const GamePtr& game) {
        return !game->flags.isExtensionPack && std::ranges::none_of(company.gameLog, [&](const GamePtr& later) {
            return later->sequelTo == game->id;
        }) && game->releaseWeek + EXPANSION_GAP_WEEKS < company.currentWeek;
    });
    if (company.hasResearched(services.research.expansionPack) && !mmos.empty() && mayTry("icon_expansion_pack") &&
        judgement.canAffordMmo(mmos.back()->GameSize(), mmos.back()->LicenseCost))
        return errandFor("icon_expansion_pack", mmos.back());

    // Some games have no engine, so that is tested before the tech levels are compared.
    const GameList hits = filter(company.getPossibleGamesForSequel(), [&](const GamePtr& game) {
        return isRipe(game) && game->engine && game->engine->techLevel < company.engines.back()->techLevel;
    });
    if (company.hasResearched(services.research.Sequels) && !hits.empty() && mayTry("icon_sequel") &&
        judgement.feelsLike(0.3))
        return errandFor("icon_sequel", hits.back());
    return {};
}

} // namespace bwk
