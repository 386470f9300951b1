/*
 * Plays one development stage for a scripted player: it sets the three time sliders, ticks
 * features, puts someone in charge of each area and confirms. The sliders come first, because the
 * shares of time they yield decide both how many features an area can hold and how much work its
 * owner takes on. Weightings reach the choices through judgement, so they are what the player
 * believes rather than the plain truth. A careless player draws from one shared random sequence,
 * so adding or moving a call to judgement changes the later draws too.
 */
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "screens/development/stage/FocusShares.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "support/player/Stages.h"
#include "support/player/career/Designer.h"
#include "support/player/career/Rows.h"

namespace bwk {
namespace {

// The middling 0.8 that a player assumes of an unknown area falls between these two bounds, so
// such an area is neither favoured nor starved.
constexpr double IMPORTANT = 0.89;
constexpr double UNIMPORTANT = 0.79;
constexpr double WHOLE_WORKLOAD = 300;
constexpr double USUAL_IMPORTANT_SHARE = 42;

/// What a person makes of an area, given how much of a fair share of the work they would then carry.
double aptitude(const Character& person, const StageMission& area, double designShare, double load) {
    // A design share of 0 counts the technology factor alone, 1 the design factor alone.
    const double skill = std::lerp(person.technologyFactor, person.designFactor, designShare);
    // Skill above 1 goes on counting only in the last term, where an expert gains four times as
    // much. At skill 1 an expert reaches 1.4 and anybody else 1.1.
    const double ability = 0.5 + 0.5 * std::min(skill, 1.0) + (person.flags.expert == area.id ? 0.4 : 0.1) * skill;
    // Peaks at a load of exactly 1. An idle person keeps 0.85 of their ability, but at a load of
    // 1.5 only 0.55 is left, so overwork costs far more than slack.
    return ability * (load > 1 ? 1 - 0.9 * (load - 1) : 0.85 + 0.15 * load);
}

} // namespace

// Gives null when no copy protection is on offer, so callers have to check.
ResearchItemPtr Designer::newestCopyProtection(const ResearchItems& features) {
    const ResearchItems versions =
        BWKExtensions::filter(features, [](const auto& one) { return one->category == "DRM"; });
    return versions.empty() ? nullptr : std::ranges::max(versions, {}, &ResearchItem::v);
}

void Designer::planStage() {
    if (app.screen() == GameStates::LicenseFocusStage)
        return Player::confirmStage(app);

    const Missions& missions = services.missions;
    const std::array stages{&missions.Stage1Missions, &missions.Stage2Missions, &missions.Stage3Missions};
    // Stages count from 1, and at() throws for a stage outside 1 to 3.
    const std::vector<StageMission>& areas = *stages.at(services.gameManager.getCurrentDevStage() - 1);
    const std::array<float, 3> sliders = chooseSliders(areas);
    Shares shares{};
    std::ranges::copy(ConvertToDisplayValues(sliders), shares.begin());

    // Ticks go to the rows of the open screen, so they have to be made before the stage is
    // confirmed.
    chooseFeatures(areas, shares);
    Player::confirmStage(app, {.sliders = sliders, .staff = chooseStaff(areas, shares)});
}

/// What matters gets two fifths of the time or more, and what does not stays below that. A team gives it little more,
/// since that leaves room for features in the other areas, and overloads nobody.
std::array<float, 3> Designer::chooseSliders(const std::vector<StageMission>& areas) {
    const Game& game = *services.company().currentGame;
    // Asked once and kept, since a careless player's belief is drawn afresh with each call and
    // could differ between the count and the loop below.
    const auto weights = BWKExtensions::map(areas, [&](const auto& area) { return judgement.importance(area, game); });
    const bool isCrowded = std::ranges::count_if(weights, [](double weight) { return weight > IMPORTANT; }) > 1;
    const bool isTeamWork = game.GameSize() > GameSize::small;
    std::array<float, 3> sliders{};
    // Weights of 0.9, 0.8 and 0.7 give a small game sliders of 1, 0.5 and 0.3, and a larger one 1,
    // 0.55 and 0.55.
    for (std::size_t index = 0; index < sliders.size(); ++index) {
        if (weights[index] > IMPORTANT)
            sliders[index] = 1;
        else if (isTeamWork)
            sliders[index] = isCrowded ? 0.2f : 0.55f;
        else if (weights[index] > UNIMPORTANT)
            sliders[index] = isCrowded ? 0.2f : 0.5f;
        else
            sliders[index] = isCrowded ? 0.05f : 0.3f;
    }
    return sliders;
}

/// Takes the best value for money first, until an area has no time for more.
void Designer::chooseFeatures(const std::vector<StageMission>& areas, const Shares& shares) {
    const Game& game = *services.company().currentGame;
    const auto rows = Player::rowsShowing<ResearchItemPtr>(app);
    ResearchItems offered = BWKExtensions::map(rows, [](const auto* row) { return row->Content(); });
    // Whatever has a tech level is wanted regardless of price and takes nothing from the budget.
    // It is copied here before the next step removes it from the offer.
    ResearchItems wanted = BWKExtensions::filter(offered, [](const auto& one) { return one->techLevel.has_value(); });
    std::erase_if(offered, [](const ResearchItemPtr& one) { return one->techLevel.has_value(); });
    const auto priceOf = [&](const ResearchItemPtr& feature) { return services.research.getDevCost(*feature, &game); };
    // Cheapest per point of value first, and in row order among equals. Each feature left here
    // must have a value, as it is read unchecked.
    std::ranges::stable_sort(offered, {}, [&](const auto& feature) { return priceOf(feature) / *feature->v; });

    // A game without features scores badly whatever it saves, so some of the reserve may go too.
    const int stagesLeft = 4 - services.gameManager.getCurrentDevStage();
    // Spread over the stages still to come, this one included. With 600,000 in cash and 100,000 to
    // spare, stage 1 may use 300,000 / 3 = 100,000.
    double budget = std::max(judgement.spareCash(), 0.5 * services.company().cash()) / stagesLeft;
    if (const ResearchItemPtr protection = newestCopyProtection(offered)) {
        wanted.push_back(protection);
        // This can take the budget below zero, after which the loop adds nothing more, not even a
        // free feature.
        budget -= priceOf(protection);
    }
    for (const ResearchItemPtr& feature : offered) {
        const auto area = std::ranges::find(areas, feature->category, &StageMission::id);
        if (area == areas.end())
            continue;
        // Efficiency is judged for the area's whole selection, not for the newcomer alone, so each
        // feature taken makes the next harder to fit.
        ResearchItems together =
            BWKExtensions::filter(wanted, [&](const auto& one) { return one->category == area->id; });
        together.push_back(feature);
        const double efficiency =
            General::getFeatureEfficiencyFromMissionFocus(game, together, shares[area - areas.begin()]);
        const bool isWorthIt = judgement.isCareless() ? judgement.feelsLike(0.5) : efficiency >= 75;
        // A feature that is too dear does not end the search, as a later one may still fit the
        // rest of the budget.
        if (isWorthIt && priceOf(feature) <= budget) {
            wanted.push_back(feature);
            budget -= priceOf(feature);
        }
    }

    Player::tickExactly(app, rows, wanted);
}

/// An expert is kept free for their own area.
bool Designer::isNeededLater(const Character& person) {
    const std::vector<BaseMission*> areas = services.missions.DevMissions();
    // Relies on the areas being listed in stage order: in stage 1 the first three are dropped, in
    // stage 2 the first six.
    const auto later = areas | std::views::drop(Shares().size() * services.gameManager.getCurrentDevStage());
    return std::ranges::any_of(later, [&](const BaseMission* area) {
        return area->id == person.flags.expert &&
               judgement.importance(*area, *services.company().currentGame) > IMPORTANT;
    });
}

std::array<std::size_t, 3> Designer::chooseStaff(const std::vector<StageMission>& areas, const Shares& shares) {
    const Company& company = services.company();
    // A best team size of 4 makes a fair share of 75.
    const double fairShare = WHOLE_WORKLOAD / General::GetOptimalTeamSize(*company.currentGame);
    // A copy, so that planning leaves the workloads of the real staff as they are.
    auto workloads = BWKExtensions::map(company.staff, [](const auto& one) { return one->flags.workload.value_or(0); });
    // Experts with an important area ahead look busier than they are. They can still be chosen if
    // everyone else is worse.
    for (std::size_t person = 0; person < workloads.size(); ++person)
        workloads[person] += isNeededLater(*company.staff[person]) ? USUAL_IMPORTANT_SHARE : 0;
    // The biggest jobs are given out while the most people are still free.
    std::array<std::size_t, 3> largestFirst{0, 1, 2};
    std::ranges::stable_sort(largestFirst, std::greater{}, [&](std::size_t index) { return shares[index]; });

    // Indexed by area, whatever the order in which the areas are filled.
    std::array<std::size_t, 3> chosen{};
    for (const std::size_t index : largestFirst) {
        // Only a veteran knows how an area splits between design and technology. Others assume an
        // even split.
        const double designShare = judgement.isVeteran() ? areas[index].designFactor : 0.5;
        const auto merit = [&](std::size_t person) {
            // With a fair share of 75, someone who carries 30 and takes on 45 comes to a load of
            // exactly 1.
            const double load = (workloads[person] + shares[index]) / fairShare;
            return aptitude(*company.staff[person], areas[index], designShare, load);
        };
        chosen[index] = judgement.isCareless()
                            ? judgement.pick(workloads.size())
                            : std::ranges::max(std::views::iota(std::size_t{0}, workloads.size()), {}, merit);
        // The next area must see this work, or the same person could be given everything.
        workloads[chosen[index]] += shares[index];
    }
    return chosen;
}

} // namespace bwk
