/*
 * Turns points into bubbles moved by tweens, and credits the points to their maker when the
 * movement ends. A desk bubble rises for the first half of its duration and flies to its counter
 * in the second. A bubble for a removed bug is credited at the top of its rise, while a lab bubble
 * carries no ids and credits nothing. Movement, opacity and scale run as separate tweens, so a
 * bubble is dropped only when it has both faded out and handed over its ids.
 */
#include "office/model/PointBubbles.h"

#include "foundation/Ease.h"
#include "foundation/MersenneTwister.h"
#include "office/model/OfficeScenery.h"
#include "office/model/tweens/Tweens.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <algorithm>

namespace bwk {
namespace {

// Shares of a bubble's duration.
constexpr double RISE_SHARE = 0.5;
constexpr double FADE_SHARE = 0.125;
constexpr double GROW_SHARE = 0.25;

// Canvas units.
constexpr Vec2 ORIGIN_FACING_PLAYER{5, -10};
constexpr Vec2 ORIGIN_FACING_AWAY{25, -10};
constexpr double DESK_SCATTER = 10;
constexpr double LAB_SCATTER = 20;
constexpr double DEPTH_SCATTER = 20;
constexpr double LEAST_RISE = 80;
constexpr double RISE_SCATTER = 20;
constexpr double FREE_RISE_SCATTER = 60;
constexpr double FIXED_BUG_DEPTH = 40;

Vec2 originOf(const Character& maker, Vec2 figureOnCanvas) {
    return figureOnCanvas +
           (maker.getOrientation() == CharacterOrientation::SE ? ORIGIN_FACING_PLAYER : ORIGIN_FACING_AWAY);
}

// The draws come in a fixed order (distance, side, depth, and later the summit), and changing it
// would change the path that belongs to a seed. With draws of 0.5, a desk bubble starts 5 units to
// one side of the origin and 10 below it.
void scatter(DisplayObject& bubble, Vec2 origin, double sideways, MersenneTwister& jitter) {
    const double distance = jitter.random() * sideways;
    bubble.x = origin.x + distance * jitter.randomSign();
    bubble.y = origin.y + jitter.random() * DEPTH_SCATTER;
}

// A smaller y is higher up. With an origin at 300, a scatter of 20 and a draw of 0.5, the top is
// 300 - 80 - 10 = 210.
double summit(Vec2 origin, double scatter, MersenneTwister& jitter) {
    return origin.y - LEAST_RISE - jitter.random() * scatter;
}

/// The same point takes the same path after a load.
MersenneTwister jitterOf(const SpawnedPoint& point) {
    return MersenneTwister(static_cast<std::uint64_t>(point.id));
}

} // namespace

void PointBubbles::spawnPoint(const CharacterPtr& maker, const SpawnedPoint& point) {
    // The order matters: joinRisingBubble already adds the point when it succeeds, so a point that
    // is on its way must be turned away before that.
    if (isOnItsWay(*maker, point.id) || joinRisingBubble(*maker, point))
        return;
    MersenneTwister jitter = jitterOf(point);
    const auto [inWorld, onCanvas] = scenery.placementOf(*maker);
    const Vec2 origin = originOf(*maker, onCanvas) + inWorld;
    const Vec2 counter = scenery.canvasPositionOfCounter(point.type);
    const Bubble bubble = carry(maker, point);
    // Only desk bubbles get this flag, so bubbles for removed bugs and lab bubbles take no further
    // points.
    bubble->isRising = true;
    scatter(*bubble, origin, DESK_SCATTER, jitter);
    playSoundIn(GameManager::OFFICE_ZONE, point.type, false);

    const double riseTime = point.duration * RISE_SHARE;
    Tween& movement = tweens.start(bubble).wait(point.delay);
    movement.to({.y = summit(origin, RISE_SCATTER, jitter)}, riseTime, Ease::backOut).call([bubble](Tween& tween) {
        bubble->isRising = false;
        tween.OnSpawnPhaseFinished();
    });
    // The second leg gets the time that the rise left over: of 1000 ms, 500 go to the rise and 500
    // to the flight. Opacity spans the whole 1000.
    creditAtEnd(movement.to({.x = counter.x, .y = counter.y}, point.duration - riseTime, Ease::quadIn), bubble);
    fadeAndGrow(bubble, point.delay, point.duration, point.duration);
}

void PointBubbles::spawnBugRemovePoint(const CharacterPtr& maker, const SpawnedPoint& point) {
    if (isOnItsWay(*maker, point.id))
        return;
    MersenneTwister jitter = jitterOf(point);
    const Vec2 origin = originOf(*maker, scenery.placementOf(*maker).onCanvas);
    const Bubble bubble = carry(maker, point);
    scatter(*bubble, origin, DESK_SCATTER, jitter);
    // The start is 40 units lower but the summit is still measured from the origin, so this bubble
    // climbs at least 120 units.
    bubble->y += FIXED_BUG_DEPTH;

    const double riseTime = point.duration * RISE_SHARE;
    Tween& movement = tweens.start(bubble).wait(point.delay);
    // Fading gets riseTime as its lifetime too, so the bubble vanishes at the moment its point is
    // credited.
    creditAtEnd(movement.to({.y = summit(origin, FREE_RISE_SCATTER, jitter)}, riseTime, Ease::backOut), bubble);
    fadeAndGrow(bubble, point.delay, point.duration, riseTime);
}

void PointBubbles::spawnLabPoint(int zone, int workerId, const std::string& type, MersenneTwister& jitter) {
    const Vec2 origin = scenery.canvasPositionOfLabPlace(zone, workerId);
    const Bubble bubble = add(type);
    scatter(*bubble, origin, LAB_SCATTER, jitter);
    playSoundIn(zone, type, false);

    const double riseTime = Character::SPAWN_POINTS_DURATION * RISE_SHARE;
    tweens.start(bubble).to({.y = summit(origin, FREE_RISE_SCATTER, jitter)}, riseTime, Ease::backIn);
    fadeAndGrow(bubble, 0, Character::SPAWN_POINTS_DURATION, riseTime);
}

/// Ids can repeat, so the bubbles that carry one are counted against the records that have it.
bool PointBubbles::isOnItsWay(const Character& maker, int pointId) const {
    std::ptrdiff_t carried = 0;
    for (const Bubble& bubble : bubbles) {
        if (bubble->maker.get() == &maker)
            carried += std::ranges::count(bubble->ids, pointId);
    }
    // If two records share id 7 and one bubble carries it, 1 >= 2 fails and the second point is
    // launched. The test for more than zero lets through a point whose id is in no record, where 0
    // >= 0 would hold it back.
    return carried > 0 && carried >= std::ranges::count(maker.spawnedPoints, pointId, &SpawnedPoint::id);
}

bool PointBubbles::joinRisingBubble(const Character& maker, const SpawnedPoint& point) {
    const auto rising = std::ranges::find_if(bubbles, [&](const Bubble& bubble) {
        return bubble->isRising && bubble->maker.get() == &maker && bubble->type == point.type;
    });
    if (rising == bubbles.end() || !services.gameFlags.GROUP_POINTS)
        return false;
    ++(*rising)->weight;
    (*rising)->ids.push_back(point.id);
    // The count follows points and not bubbles, so a point that joins raises it just as a new
    // bubble does in carry.
    services.gameManager.increaseSpawnedPoints();
    return true;
}

PointBubbles::Bubble PointBubbles::add(const std::string& type) {
    Bubble bubble = bubbles.emplace_back(std::make_shared<SpawnedPointVisuals>());
    bubble->type = type;
    return bubble;
}

PointBubbles::Bubble PointBubbles::carry(const CharacterPtr& maker, const SpawnedPoint& point) {
    Bubble bubble = add(point.type);
    bubble->maker = maker;
    bubble->ids = {point.id};
    services.gameManager.increaseSpawnedPoints();
    return bubble;
}

void PointBubbles::fadeAndGrow(const Bubble& bubble, double delay, double duration, double lifeTime) {
    const double fadeTime = duration * FADE_SHARE;
    // Both fades fit inside the lifetime. For a duration of 1000 and a lifetime of 500, the bubble
    // fades in over 125, waits 250 and fades out over 125. The lifetime has to be at least two
    // fades long, or the wait would be negative.
    Tween& opacity = tweens.start(bubble).wait(delay).to({.alpha = 1}, fadeTime).wait(lifeTime - 2 * fadeTime);
    opacity.to({.alpha = 0}, fadeTime).call([bubble](Tween&) { bubble->destroyed = true; });
    tweens.start(bubble).wait(delay).to({.scale = 1}, duration * GROW_SHARE, Ease::backOut);
}

void PointBubbles::creditAtEnd(Tween& movement, const Bubble& bubble) {
    // The ids are read on arrival and not when the tween is set up, so points that joined during
    // the rise are credited too. They are cleared only after the maker has had them, which frees
    // the bubble for dropFinished.
    movement.call([this, bubble](Tween&) {
        scenery.pulseCounter(bubble->type);
        playSoundIn(GameManager::OFFICE_ZONE, bubble->type, true);
        bubble->maker->pointsArrived(bubble->type, bubble->ids);
        bubble->ids.clear();
    });
}

void PointBubbles::dropFinished() {
    std::erase_if(bubbles, [](const Bubble& bubble) { return bubble->destroyed && bubble->ids.empty(); });
}

void PointBubbles::playSoundIn(int zone, const std::string& type, bool hasArrived) const {
    // A bubble is heard only while the company's current zone is the one it belongs to, and not at
    // all without a company.
    const auto& company = services.gameManager.company;
    if (company && company->flags.currentZone == zone)
        scenery.playBubbleSound(type, hasArrived);
}

} // namespace bwk
