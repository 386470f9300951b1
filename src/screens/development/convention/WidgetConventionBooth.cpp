/*
 * Fills the space before a booth with visitors who overlap as little as random tries allow. Each
 * arrival takes the next crowd area in turn, draws a random spot, gets a picture that suits that
 * part of the area, and then looks for a roomier spot where the same picture still fits. The list
 * of visitors drives that search and also decides whose figure is used again once the hall is
 * full. It holds plain pointers to figures owned by the crowd object, so the two have to be
 * emptied together.
 */
#include "screens/development/convention/WidgetConventionBooth.h"

#include "foundation/BWKExtensions.h"
#include "foundation/RandomTools.h"
#include "foundation/scene/Interpolation.h"
#include "simulation/records/company/Company.h"

#include <cmath>
#include <limits>

namespace bwk {

namespace {

// Visitors of a medium booth are all drawn at this one scale, wherever they stand.
constexpr float MEDIUM_BOOTH_SCALE = 0.625f;
// In the large halls, the nearest visitors are five times the size of the farthest.
constexpr float DEPTH_GROWTH = 4;
constexpr float LARGE_BOOTH_FARTHEST_SCALE = 0.075f;
/// The large booth's crowd curves away towards this share of its width.
constexpr float LARGE_BOOTH_FARTHEST_POINT = 0.46f;
// The scale at the top edge of the area. With the growth above, it reaches 0.15 * 5 = 0.75 at the
// bottom edge.
constexpr float OWN_CONVENTION_FARTHEST_SCALE = 0.15f;

/// For each visitor, besides the first.
constexpr int SPOTS_TRIED = 40;
/// How many times further apart than others those stand who look the same.
constexpr float TWIN_DISTANCE = 5;

float randomShare() {
    return static_cast<float>(RandomTools::Value());
}

} // namespace

void WidgetConventionBooth::Setup(const Booth& booth) {
    WidgetBoothPicture::Setup(booth);
    ClearVisitors();
}

void WidgetConventionBooth::AddVisitor(float fadeSeconds) {
    // Takes the areas in turn: with two crowds, arrivals 0, 1 and 2 go to areas 0, 1 and 0. The
    // plan must hold at least one crowd, because the remainder is taken before at() can check
    // anything.
    const auto& [area, figureHeight] = plan.crowds.at(arrivals++ % plan.crowds.size());
    Spot spot = GetRandomTransform(area);
    const std::string look = BWKExtensions::pickRandom(picturesFor(spot, area), services.company());
    spot = findRoom(spot, area, look);

    // Comes after the search for room, so a figure about to be used again still counts there at
    // its old place.
    Visitor& visitor = GetVisitorsObject();
    visitor.place = area.center() + spot.position;
    visitor.look = look;
    Picture& figure = *visitor.figure;
    // Scales the picture evenly until its height is spot.scale * figureHeight. A 50 by 100 picture
    // with a figure height of 200 and a scale of 0.625 becomes 62.5 by 125.
    const Vec2 size =
        Vec2{plans.visitorSize.at(0), plans.visitorSize.at(1)} * (spot.scale * figureHeight / plans.visitorSize.at(1));
    figure.setSource(look);
    figure.object().setSize(size);
    figure.object().setPosition(visitor.place - size / 2);
    // A figure that is used again may still be fading in from its last arrival, and two fades
    // would fight over its opacity.
    figure.stopAllRoutines();
    figure.startRoutine(GUITools::FromToLerpCoroutineGameTime(
        0, 1, fadeSeconds, 0, [&figure](float opacity) { figure.object().setOpacity(opacity); }));
}

void WidgetConventionBooth::ClearVisitors() {
    // The entries point at the children destroyed below, so neither may outlive the other.
    // Resetting the count makes the next visitor start at the first crowd again.
    visitors.clear();
    arrivals = 0;
    crowd.destroyChildren();
}

WidgetConventionBooth::Spot WidgetConventionBooth::GetRandomTransform(const BoothArea& area) const {
    const float across = randomShare();
    const float nearness = randomShare();
    const Vec2 anywhere{(across - 0.5f) * area.width, (nearness - 0.5f) * area.height};
    switch (plan.id) {
        case SMALL_BOOTH: return {anywhere, 1};
        case MEDIUM_BOOTH: return {anywhere, MEDIUM_BOOTH_SCALE};
        case LARGE_BOOTH: {
            // Smallest where across is 0.46, at 0.075. It grows to both sides: 0.075 * (4 * 0.46 +
            // 1) = 0.213 at the left edge and 0.237 at the right.
            const float scale =
                LARGE_BOOTH_FARTHEST_SCALE * (DEPTH_GROWTH * std::abs(LARGE_BOOTH_FARTHEST_POINT - across) + 1);
            return {{anywhere.x, -across * scale}, scale};
        }
        // Nearer visitors stand lower and are larger: a nearness of 0.5 gives 0.15 * 3 = 0.45.
        default: return {anywhere, OWN_CONVENTION_FARTHEST_SCALE * (DEPTH_GROWTH * nearness + 1)};
    }
}

const std::vector<std::string>& WidgetConventionBooth::picturesFor(const Spot& spot, const BoothArea& area) const {
    // The middle half looks straight ahead. In an area 400 wide, that is from -100 to 100.
    if (std::abs(spot.position.x) <= area.width / 4)
        return plans.visitors.front;
    // Left of the middle the left-facing pictures are used, and right of it the others. The large
    // booth swaps the two sides.
    const bool facesLeft = (spot.position.x < 0) != (plan.id == LARGE_BOOTH);
    return facesLeft ? plans.visitors.left : plans.visitors.right;
}

WidgetConventionBooth::Spot WidgetConventionBooth::findRoom(Spot spot, const BoothArea& area,
                                                            const std::string& look) const {
    // The distance to the closest visitor, with twins counted as five times closer: a twin 100
    // away leaves as little room as a stranger 20 away. In an empty hall it is the largest float,
    // which no candidate can beat, so the first spot stands.
    const auto roomAt = [&](const Spot& candidate) {
        float room = std::numeric_limits<float>::max();
        for (const Visitor& other : visitors) {
            const float distance = (area.center() + candidate.position - other.place).length();
            room = std::min(room, other.look == look ? distance / TWIN_DISTANCE : distance);
        }
        return room;
    };
    float mostRoom = roomAt(spot);
    for (int attempt = 0; attempt < SPOTS_TRIED; ++attempt) {
        // Compares addresses, not contents: both calls return one of the same three lists.
        // Replacing the spot later does not change the outcome, since its replacement has passed
        // this same test.
        const Spot candidate = GetRandomTransform(area);
        // The picture has been drawn already, and suits only one part of the area.
        if (&picturesFor(candidate, area) != &picturesFor(spot, area))
            continue;
        if (const float room = roomAt(candidate); room > mostRoom) {
            mostRoom = room;
            spot = candidate;
        }
    }
    return spot;
}

WidgetConventionBooth::Visitor& WidgetConventionBooth::GetVisitorsObject() {
    if (visitors.size() < MAX_VISITOR_OBJS)
        return visitors.emplace_back(&crowd.spawn<Picture>(childTemplate("visitor")));
    // Copied before the pop, which would leave a reference dangling. Going to the back keeps the
    // list in order of arrival; the caller overwrites the old place and look.
    const Visitor earliest = visitors.front();
    visitors.pop_front();
    return visitors.emplace_back(earliest);
}

} // namespace bwk
