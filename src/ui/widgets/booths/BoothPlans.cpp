/*
 * Maps the booth data from a JSON asset onto plain structs. BoothPlans::load starts the reading,
 * and each describe names the fields of its own type, down to the areas, which are stored as bare
 * lists of numbers.
 */
#include "ui/widgets/booths/BoothPlans.h"

#include "foundation/json/JsonAssets.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

void BoothArea::describe(JsonValue& value) {
    // The order is x, y, width, height, so [10, 20, 300, 150] is 300 wide and starts at 10, 20. A
    // list with fewer than four numbers makes at() throw.
    std::vector<float> sides{x, y, width, height};
    value(sides);
    static_cast<Rect&>(*this) = {sides.at(0), sides.at(1), sides.at(2), sides.at(3)};
}

void BoothSign::describe(JsonFields& fields) {
    fields.required("area", area);
    fields.required("color", color);
}

void BoothCrowd::describe(JsonFields& fields) {
    fields.required("area", area);
    fields.required("figureHeight", figureHeight);
}

void BoothPlan::describe(JsonFields& fields) {
    fields.required("id", id);
    fields.required("picture", picture);
    // Signs and icons are not marked as required, unlike the crowds.
    fields("companySigns", companySigns);
    fields("gameSigns", gameSigns);
    fields("platformIcons", platformIcons);
    fields.required("crowds", crowds);
}

void VisitorPictures::describe(JsonFields& fields) {
    fields.required("front", front);
    fields.required("left", left);
    fields.required("right", right);
}

void BoothPlans::describe(JsonFields& fields) {
    fields.required("booths", booths);
    fields.required("visitors", visitors);
    fields.required("visitorSize", visitorSize);
}

BoothPlans BoothPlans::load() {
    return Json::readAsset<BoothPlans>("data/booths.json");
}

} // namespace bwk
