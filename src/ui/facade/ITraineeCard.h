#pragma once

namespace bwk {

/// The role of `PanelTraining`, through which a course points out the skill that the trainee lacks.
class ITraineeCard {
public:
    virtual ~ITraineeCard() = default;
    virtual void ShakeCharacterStatDesign() = 0;
    virtual void ShakeCharacterStatTechnology() = 0;
};

} // namespace bwk
