#pragma once

#include "simulation/records/RecordsFwd.h"
#include "ui/UIComponent.h"

namespace bwk {

class BWKButtonContainer;
class Label;
class Picture;
struct ApplicantData;

/// The card of a staff member or an applicant: face, name, level and the four skills, and on request the salary and
/// a button that fires them. It goes on a `WidgetCharacterStats` of assets/layouts/office.
class WidgetCharacterStats : public UIComponent {
public:
    using FireAction = std::function<void(CharacterPtr)>;

    WidgetCharacterStats();

    // Filling it. Null changes nothing, and there is a fire button only with an action.
    void ApplyCharacter(const CharacterPtr& person, FireAction fireAction = {});
    void ApplyCharacter(const ApplicantData& person);

    // The salary, which is hidden at first.
    void SetSalary(const Character& staff);
    void SetSalary(double amount);
    void SetIsSalaryVisible(bool visible) { goSalary.setActive(visible); }

    // Pointing at a skill that falls short.
    void ShakeStatDesign() { shake(DesignValue); }
    void ShakeStatTechnology() { shake(TechnologyValue); }

private:
    template <class Person>
    void SetValues(const Person& person, double level);
    void shake(Label& value);

    Label& NameText;
    Label& LevelText;
    Picture& imageFace;
    Label& DesignValue;
    Label& TechnologyValue;
    Label& ResearchValue;
    Label& SpeedValue;
    SceneObject& goSalary;
    Label& textPerMonth;
    Label& textCash;
    BWKButtonContainer& buttonFire;
    Color valueColor;
};

} // namespace bwk
