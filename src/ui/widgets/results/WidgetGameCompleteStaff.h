#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "ui/widgets/results/AbstractLevelUpWidget.h"

namespace bwk {

class Character;

/// The experience that a finished game brought to a member of staff.
class WidgetGameCompleteStaff : public AbstractLevelUpWidget {
public:
    void SetCharacter(const Character& character);

    Picture& staffIcon = attach<Picture>("icon");

private:
    Picture& imageSpeciality = attach<Picture>("speciality");
};

} // namespace bwk
