/*
 * Fills four cheat pages with entries that act on the running company's cash, fans and research,
 * on the game's speed and date, and on the streamers controller. The constructors declare the
 * entries; the work is done later, when an entry is run and `onCompany` looks up the company and
 * hands it to the stored action. Values on display come from getters, which are tied by id to a
 * listener whose event says that the value has changed. Such an event comes either from `follow`,
 * which repeats an event of whichever company is running, or from the page itself after its own
 * change.
 */
#include "debug/cheats/pages/CompanyCheats.h"

#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/Topics.h"
#include "engine/core/Engine.h"
#include "foundation/CommonExtensions.h"
#include "foundation/helpers/Lists.h"
#include "market/streamers/StreamersController.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"

#include <cmath>
#include <limits>

namespace bwk {
namespace {

// These bound the slider alone: `set_min_speed` goes below them, to 0.
constexpr float GAME_SPEED_MIN = 1;
constexpr float GAME_SPEED_MAX = 10;
constexpr char ENGINE_NAME[] = "Super-Hyper-Mega Engine";
constexpr double ENGINE_COST = 10'000;

struct TimeSkip {
    const char* id;
    const char* caption;
    int weeksEach;
    std::int64_t most;
};

// A year counts as 48 weeks, that is 12 months of 4. Months and weeks stop one short of the next
// larger unit: 11 months, 3 weeks.
constexpr TimeSkip TIME_SKIPS[] = {
    {"change_years_number", "Add Years", 48, 10},
    {"change_month_number", "Add Months", 4, 11},
    {"change_weeks_number", "Add Weeks", 1, 3},
};

// The builtin adds without limit and then checks that the result fits `Count`, so a 64-bit amount
// works with a narrower count too. For a 32-bit count of 2'147'483'000, adding 1'000 gives the
// maximum, 2'147'483'647, and not a negative number.
template <class Count>
Count saturatedSum(Count count, const CheatValue& value) {
    // Integer inputs are read as 64-bit values, also for entries declared as `Int32`. A value
    // holding another type would throw here.
    const auto amount = std::get<std::int64_t>(value);
    if (Count sum{}; !__builtin_add_overflow(count, amount, &sum))
        return sum;
    // The count itself fits its type, so a positive amount can only have passed the upper end, and
    // a negative one the lower end.
    return amount > 0 ? std::numeric_limits<Count>::max() : std::numeric_limits<Count>::min();
}

// The ends are swapped compared with `saturatedSum`: taking away a positive amount can only pass
// the lower end, and taking away a negative one the upper.
template <class Count>
Count saturatedDifference(Count count, const CheatValue& value) {
    const auto amount = std::get<std::int64_t>(value);
    if (Count difference{}; !__builtin_sub_overflow(count, amount, &difference))
        return difference;
    return amount > 0 ? std::numeric_limits<Count>::min() : std::numeric_limits<Count>::max();
}

} // namespace

// Null while no company exists. Ask again for each use instead of keeping the pointer, since the
// game manager may come to hold another company.
Company* CompanyCheatPage::company() const {
    return services.gameManager.company.get();
}

// The reference that is returned, and the one captured below, stay valid as more relays are added,
// because a `std::list` doesn't move its elements.
Event<>& CompanyCheatPage::follow(Event<> Company::* event) {
    Relay& relay = relays.emplace_back();
    // Ties the relay to the present company in place of the former one, then raises `changed` at
    // once, so that displays drop the former company's value.
    const auto subscribe = onCompany([&relay, event](Company& running) {
        relay.toCompany = (running.*event).subscribe([&relay] { relay.changed(); });
        relay.changed();
    });
    // The first call covers a company that is already running, and does nothing without one. The
    // subscription covers those that are initialized later.
    subscribe();
    lifetime.keep(services.gameManager.OnCompanyInitialized.subscribe(subscribe));
    return relay.changed;
}

GameResourcesCheatView::GameResourcesCheatView(RulesServices& services) : CompanyCheatPage(services, "Resource") {
    declareCash();
    declareFans();
}

void GameResourcesCheatView::declareCash() {
    CheatGroupReference& cash = group("currency_group", "In Game Currency");
    cash.operation("currency_set_max", "Set Max Value",
                   onCompany([](Company& studio) { studio.setCash(std::numeric_limits<double>::max()); }));
    cash.operation("currency_set_min", "Set Min Value", onCompany([](Company& studio) { studio.setCash(0); }));
    // A getter has to return a value even when there is no company, so it does its own null check
    // and falls back to 0 instead of going through `onCompany`.
    const auto amount = [this] { return company() ? company()->cash() : 0.0; };
    cash.getter("currency_amount", "In Game Currency Amount: ", amount).dependsOn({"currency_listener"});
    cash.listener("currency_listener", follow(&Company::OnCacheNumberChanged));
    cash.input("currency_add", "Add", CheatType::Double, onCompany([](Company& studio, const CheatValue& value) {
                   studio.setCash(studio.cash() + std::get<double>(value));
               }));
    cash.input("currency_subtract", "Withdraw", CheatType::Double,
               onCompany([](Company& studio, const CheatValue& value) {
                   studio.setCash(studio.cash() - std::get<double>(value));
               }));
}

void GameResourcesCheatView::declareFans() {
    CheatGroupReference& fans = group("fans_group", "Fans");
    fans.operation("fans_set_max", "Set Max Value",
                   onCompany([](Company& studio) { studio.setFans(std::numeric_limits<std::int64_t>::max()); }));
    fans.operation("fans_set_min", "Set Min Value", onCompany([](Company& studio) { studio.setFans(0); }));
    const auto count = [this] { return company() ? company()->fans() : 0; };
    fans.getter("fans_amount", "Number Of Fans:", count).dependsOn({"fans_listener"});
    fans.listener("fans_listener", follow(&Company::OnFansNumberChanged));
    const auto add = [](Company& studio, const CheatValue& value) {
        studio.setFans(saturatedSum(studio.fans(), value));
    };
    fans.input("fans_add", "Add", CheatType::Int64, onCompany(add));
    const auto remove = [](Company& studio, const CheatValue& value) {
        studio.setFans(saturatedDifference(studio.fans(), value));
    };
    fans.input("fans_subtract", "Remove", CheatType::Int64, onCompany(remove)).order(255);
}

GameTimeCheatsView::GameTimeCheatsView(RulesServices& services)
    : CompanyCheatPage(services, "Game-Time", CheatColorSchemes::GreenAndWhite) {
    declareSpeed();
    declareDate();
}

void GameTimeCheatsView::declareSpeed() {
    CheatGroupReference& speed = group("speed_group", "Game Speed");
    const auto factor = [] { return double{Engine::current().timeScale}; };
    // Turns the time scale into the slider's 0 to 1: a scale of 5.5 gives 4.5 / 9 = 0.5. The clamp
    // puts a scale of 0 at the left end.
    const auto position = [factor] {
        return std::clamp((factor() - GAME_SPEED_MIN) / (GAME_SPEED_MAX - GAME_SPEED_MIN), 0.0, 1.0);
    };
    // Keeps to whole factors by cutting off the fraction: a share of 0.5 gives 5.5 and so 5. The
    // top factor, 10, is reached at the very end of the slider.
    const auto slide = [this](float share) {
        setSpeed(std::trunc(std::lerp(GAME_SPEED_MIN, GAME_SPEED_MAX, std::clamp(share, 0.0f, 1.0f))));
    };
    speed.getter("speed_val", "Game Speed Factor (1 is Default/Normal): ", factor).dependsOn({"game_speed_listener"});
    speed.getter("speed_norm", {}, position).hidden();
    speed.range("game_speed_slider", "Target Game Speed: ", slide).dependsOn({"speed_norm"});
    speed.listener("game_speed_listener", OnGameSpeedChange);
    speed.operation("set_normal_speed", "Restore Initial Game Speed", [this] { setSpeed(1); });
    speed.operation("set_min_speed", "Set Game Speed '0'", [this] { setSpeed(0); });
}

// The scale is written before the event is raised, because the getters read it back from the
// engine when they refresh.
void GameTimeCheatsView::setSpeed(float factor) {
    Engine::current().timeScale = factor;
    OnGameSpeedChange();
}

void GameTimeCheatsView::declareDate() {
    CheatGroupReference& time = group("time_group", "Game Time");
    const auto date = [this] { return (company() ? company()->getCurrentDate() : Date()).ToString(); };
    time.getter("date_val", "Game Date: ", date).dependsOn({"game_date_listener"});
    for (const TimeSkip& skip : TIME_SKIPS) {
        // `skip` is copied into the action, which runs long after the loop has ended.
        const auto skipAhead = [this, skip](Company& studio, const CheatValue& value) {
            // A negative count becomes 0, so time can't be turned back. Asking for 20 months gives
            // 11, which is 44 weeks.
            const std::int64_t count = std::clamp<std::int64_t>(std::get<std::int64_t>(value), 0, skip.most);
            GameManager& manager = services.gameManager;
            manager.gameTime += static_cast<double>(count * skip.weeksEach) * GameManager::MILLISECONDS_PER_WEEK;
            // The company has its own week, which is taken from the manager after `gameTime` has
            // moved. Both must be set before the event, as the date on display is read from the
            // company.
            studio.currentWeek = manager.getCurrentWeekFractional();
            OnDateChanged();
        };
        time.input(skip.id, skip.caption, CheatType::Int32, onCompany(skipAhead)).dependsOn({"date_val"});
    }
    time.listener("game_date_listener", OnDateChanged);
}

ResearchCheatView::ResearchCheatView(RulesServices& services) : CompanyCheatPage(services, "Research") {
    CheatGroupReference& points = group("research_group", "Research Points");
    const auto count = [this] { return std::int64_t{company() ? company()->researchPoints() : 0}; };
    points.getter("research_amount", "Number Of Research Points:", count).dependsOn({"research_listener"});
    points.operation("research_all", "Research All", onCompany([this](Company& studio) {
                         ResearchAllTopics(studio);
                         AddSuperEngine(studio);
                     }));
    points.listener("research_listener", follow(&Company::OnResearchPointsChanged));
    const auto add = [](Company& studio, const CheatValue& value) {
        studio.setResearchPoints(saturatedSum(studio.researchPoints(), value));
    };
    points.input("research_add", "Add Research Points", CheatType::Int32, onCompany(add));
    const auto withdraw = [](Company& studio, const CheatValue& value) {
        studio.setResearchPoints(saturatedDifference(studio.researchPoints(), value));
    };
    points.input("research_subtract", "Withdraw Research Points", CheatType::Int32, onCompany(withdraw));
}

// Rebuilds the list of completed research, completes the trainings and adds the missing topics.
// Running it again adds no research item or topic twice.
void ResearchCheatView::ResearchAllTopics(Company& studio) const {
    using BWKExtensions::except;
    const Research& research = services.research;
    const ResearchItems leftOut{research.TwoDGraphicsV2, research.linearStory, research.saveGame};
    // Starting from an empty list also drops the items in `leftOut` that the company had already
    // completed.
    studio.researchCompleted.clear();
    // The big projects are joined on after the exclusion, so `leftOut` doesn't apply to them.
    for (const ResearchItemPtr& item :
         BWKExtensions::concat(except(research.getAllItems(), leftOut), research.bigProjects()))
        CommonExtensions::AddIfNotContains(studio.researchCompleted, item);

    const Training& training = services.training;
    // The trainings go to the first staff member alone. Courses without a completion action are
    // passed over, and so are all of them while there is no staff.
    for (const ResearchItemPtr& course : except(training.getAllTrainings(), ResearchItems{training.patchGame}))
        if (course->completeTraining && !studio.staff.empty())
            course->completeTraining(*studio.staff.front());

    for (const auto& topic : services.topics.topics)
        CommonExtensions::AddIfNotContains(studio.topics, topic);
}

// Each run adds one more engine under the same name.
void ResearchCheatView::AddSuperEngine(Company& studio) const {
    const auto engine = std::make_shared<EngineType>();
    // Ids follow the number of engines: with three present, the new one gets 4.
    engine->id = static_cast<int>(studio.engines.size()) + 1;
    engine->name = ENGINE_NAME;
    engine->convertedParts = services.general.getAvailableFeaturesForConsole();
    // Parts without a tech level are sorted out first. They would otherwise be dereferenced while
    // empty in the average below.
    const auto rated =
        BWKExtensions::filter(engine->convertedParts, [](const auto& part) { return part->techLevel.has_value(); });
    engine->techLevel = BWKExtensions::average(rated, [](const auto& part) { return *part->techLevel; });
    engine->costs = ENGINE_COST;
    engine->releaseWeek = studio.currentWeek;
    studio.engines.push_back(engine);
}

StreamersCheatView::StreamersCheatView(RulesServices& services) : CompanyCheatPage(services, "Streamers") {
    StreamersController& controller = services.streamersController;
    // The name serves as both id and caption, so names must differ within the group. The company
    // is not used, but `onCompany` keeps the action from running without one.
    const auto declare = [this](const char* name, auto act) {
        group("streamers_grp", "Streamers Debug").operation(name, name, onCompany([act](Company&) { act(); }));
    };
    declare("PrintReach", [&controller] { controller.DebugPrintReach(); });
    declare("Unlock First Streamer", [&controller] { controller.DebugUnlockFirstStreamer(); });
    declare("Show Reach Grown Story", [&controller] { controller.DebugReachGrownStory(); });
}

} // namespace bwk
