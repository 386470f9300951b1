#include "ui/widgets/results/WidgetGameCompleteStaff.h"

#include "config/GameConfig.h"

namespace bwk {

void WidgetGameCompleteStaff::SetCharacter(const Character& character) {
    staffIcon.setSource(services.gameConfig.GetFace(character));
}

} // namespace bwk
