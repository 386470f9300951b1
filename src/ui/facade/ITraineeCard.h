#pragma once

#include "framework/panels/PanelRole.h"

namespace bwk {

/// The role of `PanelTraining`, through which a course points out the skill that the trainee lacks.
class ITraineeCard : public PanelRole {
public:
    virtual void ShakeCharacterStatDesign() = 0;
    virtual void ShakeCharacterStatTechnology() = 0;
};

} // namespace bwk
