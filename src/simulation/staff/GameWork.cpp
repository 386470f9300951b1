/*
 * Turns time spent on a game feature into design, technology and research points.
 * takeShareOfWorkItem gives a person their own copy of the current item and the points they owe on
 * it; developGame then moves that copy along tick by tick, lets points accrue and spawns the whole
 * ones as bubbles. What is still owed stays on the person and is added to their next share. The
 * three kinds of point run through the same code, told apart by their PointStream.
 */
#include "catalogue/missions/BaseMission.h"
#include "catalogue/research/ResearchItem.h"
#include "foundation/MathHelpers.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/staff/StaffWork.h"

#include <algorithm>
#include <cmath>

namespace bwk::StaffWork {
namespace {

/// One kind of point on a person's copy of a work item, and the rhythm in which its bubbles rise.
struct PointStream {
    const char* type;
    // The total is what the share should yield, accrued is the exact amount earned so far, and
    // spawned is the whole points already counted as delivered.
    double ResearchItem::* total;
    double ResearchItem::* accrued;
    double ResearchItem::* spawned;
    // Lives on the person and not on the share, so that a remainder outlasts the item.
    double CharacterRecord::* owed;
    // Whether a bug can take the place of a bubble or follow it.
    bool bringsBugs;
    /// Bubble n of a burst waits (n + firstBeat) beats.
    int firstBeat;
    double beat;
    double bonusBeat;
    double slipDelay;
};

// The first three design bubbles of a burst wait 0, 200 and 400, those of technology 180, 360 and
// 540, so the two kinds do not start together.
constexpr PointStream DESIGN{.type = Point::DESIGN,
                             .total = &ResearchItem::d,
                             .accrued = &ResearchItem::currentDf,
                             .spawned = &ResearchItem::currentD,
                             .owed = &CharacterRecord::dLeft,
                             .bringsBugs = true,
                             .firstBeat = 0,
                             .beat = 200,
                             .bonusBeat = 250,
                             .slipDelay = 200};
constexpr PointStream TECHNOLOGY{.type = Point::TECHNOLOGY,
                                 .total = &ResearchItem::t,
                                 .accrued = &ResearchItem::currentTf,
                                 .spawned = &ResearchItem::currentT,
                                 .owed = &CharacterRecord::tLeft,
                                 .bringsBugs = true,
                                 .firstBeat = 1,
                                 .beat = 180,
                                 .bonusBeat = 220,
                                 .slipDelay = 0};
constexpr PointStream RESEARCH{.type = Point::RESEARCH,
                               .total = &ResearchItem::r,
                               .accrued = &ResearchItem::currentRf,
                               .spawned = &ResearchItem::currentR,
                               .owed = &CharacterRecord::rLeft,
                               .bringsBugs = false,
                               .firstBeat = 0,
                               .beat = 160,
                               .bonusBeat = 190,
                               .slipDelay = 0};

/// An employee who has nearly earned a point gets it.
double roundUpNearPoint(const Character& person, double points) {
    // Only whole points are spawned, so a share of 0.7 would yield nothing; for an employee it
    // becomes 1. Shares of 0.6 or less stay as they are, and so do the founder's.
    return !person.IsBoss() && points > 0.6 && points < 1 ? 1 : points;
}

/// Whoever joins late owes only what is left of the item.
void owe(Character& person, const PointStream& stream, double points) {
    ResearchItem& share = *person.currentFeature;
    share.*stream.total = points;
    // With 5.5 points and an item half done, floor(2.75) counts 2 as spawned and leaves 3.5 owed.
    // spawnAccruedPoints then holds back until a third point has accrued.
    share.*stream.spawned = std::floor(points * share.progress);
    person.*stream.owed = points - share.*stream.spawned;
}

/// Too many people get in each other's way.
double teamFactor(const Game& game, int teamSize) {
    const int optimalSize = General::GetOptimalTeamSize(game);
    const double room = MathHelpers::Clamp01(static_cast<double>(optimalSize) / teamSize);
    // Four people where two are best have a room of 0.5 and work at 0.75. Where one is best the
    // factor has no lower limit of a half, and four people work at 0.25.
    return optimalSize == 1 ? room : room * 0.5 + 0.5;
}

/// Responsibility brings slips even to good work, and more of them the more overworked the person is.
void maybeSlip(Company& company, Character& person, double delay) {
    Game& game = *company.currentGame;
    const std::optional<double> workload = General::getEffectiveWorkload(person, game);
    // Up to a workload of 100 the chance is 0.05; at 150 it is 0.5 * 0.6 + 0.05 = 0.35. Without a
    // workload there is no slip.
    if (workload && company.getRandom() < std::max(0.0, (*workload - 100) / 100) * 0.6 + 0.05) {
        person.spawnPoints(1, Point::BUG, delay);
        ++game.freeBugCount;
    }
}

void spawnAccruedPoints(Company& company, Character& person, ResearchItem& share, const PointStream& stream) {
    // The fraction stays in accrued for later: 3.7 accrued with 2 spawned makes 1 due.
    const double due = std::floor(share.*stream.accrued) - share.*stream.spawned;
    if (due <= 0)
        return;
    // A boost factor of 1.5 gives each due point a chance of 0.25 to bring another. Such extra
    // points count neither as spawned nor against what is owed.
    const double bonusChance = (person.getBoostFactor() - 1) * 0.5;
    for (int index = 0; index < due; ++index) {
        const double beats = index + stream.firstBeat;
        // The bug takes the place of the point, which still counts as delivered below.
        if (stream.bringsBugs && company.getRandom() > soundWorkChance(person)) {
            person.spawnPoints(1, Point::BUG, beats * stream.beat);
        } else {
            person.spawnPoints(1, stream.type, beats * stream.beat);
            if (stream.bringsBugs)
                maybeSlip(company, person, beats * stream.beat + stream.slipDelay);
        }
        if (company.getRandom() < bonusChance)
            person.spawnPoints(1, stream.type, beats * stream.bonusBeat);
    }
    person.*stream.owed -= due;
    share.*stream.spawned += due;
}

} // namespace

double soundWorkChance(const Character& person) {
    // Runs from 0.44 without any quality to 0.94 at a quality of 1 or more, so even the best work
    // can go wrong.
    return MathHelpers::Clamp01(person.getCurrentQualityFactor()) * 0.5 + 0.44;
}

void takeShareOfWorkItem(RulesServices& services, Character& person) {
    // Needs a current feature, which pickUpWork has checked, and a current game.
    const ResearchItem& item = *services.gameManager.currentFeature;
    const Game& game = *services.company().currentGame;
    const General& general = services.general;

    person.currentFeature = std::make_shared<ResearchItem>();
    ResearchItem& share = *person.currentFeature;
    share.id = item.id;
    share.type = item.type;
    share.duration = item.duration;
    // owe reads the progress from the share, so it has to be set before the calls below.
    share.progress = item.progress;

    const double quality = person.getCurrentQualityFactor();
    // The remainder in dLeft goes into the sum before owe overwrites it with the new debt. The
    // same holds for tLeft and rLeft.
    owe(person, DESIGN,
        roundUpNearPoint(person, general.getD(game, item) * person.designFactor * quality + person.dLeft));
    owe(person, TECHNOLOGY,
        roundUpNearPoint(person, general.getT(game, item) * person.technologyFactor * quality + person.tLeft));
    owe(person, RESEARCH, general.getR(game, item) * person.researchFactor + person.rLeft);
}

void developGame(RulesServices& services, Character& person, double delta) {
    const GameManager& manager = services.gameManager;
    // This pointer keeps the share alive through the tick, whatever the calls below do to
    // person.currentFeature.
    const ResearchItemPtr share = person.currentFeature;
    if (!manager.currentFeature || !share || !manager.CurrentGame())
        return;
    // A start time of 0 means that the person has not begun yet. The progress copied from the item
    // has served its purpose in owe, and the person's own clock now runs from zero.
    if (share->startTime == 0) {
        share->progress = 0;
        share->startTime = manager.gameTime;
    }

    const int teamSize = manager.staffCountWorkingOnFeature(*share);
    const bool isThinking = person.currentAnimation == Character::ANIMATION_NAME_THINKING;
    // Moving the start along by delta leaves the progress where it was. Someone who thinks while
    // colleagues work on the feature is not held up: their clock runs on.
    if ((isThinking && teamSize == 1) || person.currentAnimation == Character::ANIMATION_NAME_SIT_BACK) {
        // The item's clock stands still for this person.
        share->startTime += delta;
        return;
    }
    // Bug fixing has its own routine and skips everything below, so no points accrue from it here.
    if (share->id == BaseMission::TYPE_BUG_FIXING) {
        fixBugs(services, person, delta);
        return;
    }

    const double duration = share->duration.value();
    const double progress = (manager.gameTime - share->startTime) / duration;
    // On the tick that starts the clock no time has passed yet, and a finished share earns nothing
    // more.
    if (progress <= 0 || share->progress >= 1)
        return;
    share->progress = std::min(progress, 1.0);

    Company& company = services.company();
    // Only time up to the end of the item counts. With a duration of 1,000 and 1,050 gone by, the
    // overtime is 50, and a delta of 80 leaves 30.
    const double overtime = (progress - share->progress) * duration;
    const double effort = (delta - overtime) * person.efficiency * teamFactor(*company.currentGame, teamSize);
    for (const PointStream* stream : {&DESIGN, &TECHNOLOGY, &RESEARCH}) {
        (*share).*stream->accrued += effort * (*share).*stream->total / duration;
        // Points accrue during thinking too, and rise in one burst afterwards. At progress 1 they
        // have to go out at once, because later ticks return early.
        if (!isThinking || share->progress == 1)
            spawnAccruedPoints(company, person, *share, *stream);
    }
}

} // namespace bwk::StaffWork
