#include "office/stage/WallText.h"

#include "shell/resources/OfficePlan.h"

namespace bwk {

WallText::WallText(const PlacedPanel& panel) {
    object().setPosition(panel.position);
    object().set("span", panel.size);
    object().set("shear", panel.shear);
    label.setColor(Color::parse(panel.color).value_or(Color()));
}

} // namespace bwk
