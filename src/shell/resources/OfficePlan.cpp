/*
 * Reads the floor plans from one JSON asset into plain structs and answers questions about them.
 * Load starts a descent in which each describe method names the fields of its own struct, and
 * nested structs describe themselves in turn. Coordinates pass through the local Point type, since
 * the asset writes them as pairs. The check on the levels at the end is what lets GetStageLevel
 * turn a level number into an index.
 */
#include "shell/resources/OfficePlan.h"

#include "foundation/CommonExtensions.h"
#include "foundation/Logger.h"
#include "foundation/json/JsonAssets.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::OfficePlan"};

// In the order of the Prop enumerators, which the two lists have to share: "hwTV" is fourth here,
// as HardwareTv is there. A new prop needs its name at the same place.
constexpr std::string_view PROP_NAMES[] = {"airCon1",    "airCon2", "hwLabScreenWall",      "hwTV",
                                           "pong",       "printer", "rndPrinterLeftScreen", "rndPrinterRightScreen",
                                           "waterCooler"};

/// A point as the plans write it: `[x, y]`.
struct Point : Vec2 {
    void describe(JsonValue& value) {
        std::vector<float> coordinates;
        value(coordinates);
        // The count is checked before the two reads, so [3] and [3, 4, 5] are both refused.
        if (coordinates.size() != 2)
            value.fail("expected [x, y]");
        x = coordinates[0];
        y = coordinates[1];
    }
};

void readPoint(JsonFields& fields, std::string_view key, Vec2& target) {
    Point point;
    fields.required(key, point);
    target = point;
}

void readPoints(JsonFields& fields, std::string_view key, std::vector<Vec2>& target) {
    std::vector<Point> points;
    fields.required(key, points);
    // Each Point is cut down to its Vec2 base, and whatever the target held before is replaced.
    target.assign(points.begin(), points.end());
}

} // namespace

std::span<const std::string_view> jsonEnumNames(Prop) {
    return PROP_NAMES;
}

void PlacedPicture::describe(JsonFields& fields) {
    fields.required("picture", picture);
    readPoint(fields, "position", position);
    fields("order", order);
}

void PlacedPanel::describe(JsonFields& fields) {
    readPoint(fields, "position", position);
    readPoint(fields, "size", size);
    fields("shear", shear);
    fields("color", color);
    fields("order", order);
}

void PlacedProp::describe(JsonFields& fields) {
    fields.required("record", record);
    readPoint(fields, "position", position);
    fields("order", order);
}

void DeskPlan::describe(JsonFields& fields) {
    readPoint(fields, "position", position);
    fields("computer", computer);
}

void ZonePlan::describe(JsonFields& fields) {
    fields("pictures", pictures);
    fields("locked", locked);
    readPoints(fields, "workers", workers);
}

void LevelPlan::describe(JsonFields& fields) {
    fields.required("level", level);
    fields("orthographicSize", orthographicSize);
    fields("pixelsPerUnit", pixelsPerUnit);
    fields.required("pictures", pictures);
    fields.required("desks", desks);
    fields.required("zones", zones);
    fields("props", props);
    fields.required("screenText", screenText);
    fields("sign", sign);
    fields("pedestal", pedestal);
}

// The order is that of first appearance: room, desks by slot, then zones. Locked pictures count as
// well, because a zone can show either set. Props are left out, as they name an animation sheet
// and not a picture.
std::vector<std::string> LevelPlan::pictureNames() const {
    std::vector<std::string> names;
    const auto gather = [&names](const PlacedPictures& group) {
        for (const PlacedPicture& placed : group)
            CommonExtensions::AddIfNotContains(names, placed.picture);
    };
    gather(pictures);
    for (const DeskPlan& desk : desks)
        gather(desk.computer);
    for (const ZonePlan& zone : zones) {
        gather(zone.pictures);
        gather(zone.locked);
    }
    return names;
}

void FigurePlan::describe(JsonFields& fields) {
    fields.required("tapRadius", tapRadius);
    readPoint(fields, "labelAbove", labelAbove);
    readPoint(fields, "labelBelow", labelBelow);
}

void PongCue::describe(JsonFields& fields) {
    fields.required("frame", frame);
    fields.required("sound", sound);
}

void OfficePlan::describe(JsonFields& fields) {
    readPoints(fields, "zoneCenters", zoneCenters);
    fields.required("figure", figure);
    fields("pongCues", pongCues);
    fields.required("levels", levels);
    // The comparison covers the length too, so a missing or a fifth level fails just like a wrong
    // order.
    if (!std::ranges::equal(levels, std::array{1, 2, 3, 4}, {}, &LevelPlan::level))
        fields.fail("levels", "expected the levels 1, 2, 3 and 4, in this order");
}

OfficePlan OfficePlan::Load() {
    return Json::readAsset<OfficePlan>("data/office.json");
}

// Level 4 is levels[3]; 0 and 5 give null. The pointer leads into this plan's own vector, so the
// plan has to outlive it.
const LevelPlan* OfficePlan::GetStageLevel(int level) const {
    if (level >= 1 && level <= std::ssize(levels))
        return &levels[level - 1];
    logger.ErrorDefault(fmt::format("Invalid level id {}", level));
    return nullptr;
}

} // namespace bwk
