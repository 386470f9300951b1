#include "office/widgets/WidgetCharacterStats.h"

#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "foundation/scene/IEnumeratorExtensions.h"
#include "simulation/General.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/people/Character.h"
#include "simulation/records/people/Hiring.h"
#include "ui/UI.h"
#include "ui/controls/BWKButtonContainer.h"

namespace bwk {
namespace {

using namespace BWKExtensions;

std::string inPoints(double skillFactor) {
    return std::to_string(FloorToInt(skillFactor * Character::SKILL_POINTS_PER_FACTOR));
}

} // namespace

WidgetCharacterStats::WidgetCharacterStats()
    : NameText(attach<Label>("NameText")), LevelText(attach<Label>("LevelText")),
      imageFace(attach<Picture>("imageFace")), DesignValue(attach<Label>("DesignValue")),
      TechnologyValue(attach<Label>("TechnologyValue")), ResearchValue(attach<Label>("ResearchValue")),
      SpeedValue(attach<Label>("SpeedValue")), goSalary(child("goSalary")), textPerMonth(attach<Label>("textPerMonth")),
      textCash(attach<Label>("textCash")), buttonFire(attach<BWKButtonContainer>("buttonFire")),
      valueColor(DesignValue.color()) {}

template <class Person>
void WidgetCharacterStats::SetValues(const Person& person, double level) {
    NameText.setPlainText(General::GetTranslatedName(person.name));
    LevelText.setPlainText(localize("Level: ") + std::to_string(FloorToInt(level)));
    SpeedValue.setPlainText(inPoints(person.speedFactor));
    DesignValue.setPlainText(inPoints(person.designFactor));
    TechnologyValue.setPlainText(inPoints(person.technologyFactor));
    ResearchValue.setPlainText(inPoints(person.researchFactor));
}

void WidgetCharacterStats::ApplyCharacter(const CharacterPtr& person, FireAction fireAction) {
    if (!person)
        return;
    SetValues(*person, person->experience ? LevelCalculator::getLevelFractional(person->experience)
                                          : person->qualityFactor * Character::LEVELS_PER_QUALITY);
    imageFace.setSource(services.gameConfig.GetFace(*person));
    buttonFire.setActive(fireAction != nullptr);
    if (fireAction)
        buttonFire.SetCallback([person, fireAction = std::move(fireAction)] { fireAction(person); });
}

void WidgetCharacterStats::ApplyCharacter(const ApplicantData& person) {
    SetValues(person, person.qualityFactor * Character::LEVELS_PER_QUALITY);
    const GameConfig& config = services.gameConfig;
    imageFace.setSource(person.sex == Sex::female ? config.faceGenericFemaleSVG : config.faceGenericMaleSVG);
    buttonFire.setActive(false);
}

void WidgetCharacterStats::SetSalary(const Character& staff) {
    SetSalary(staff.salary);
}

void WidgetCharacterStats::SetSalary(double amount) {
    textPerMonth.setPlainText(format(localize("{0} per month"), ""));
    textCash.setPlainText(UI::getShortNumberString(amount));
}

void WidgetCharacterStats::shake(Label& value) {
    const float seconds = services.gameConfig.buttonShakeDuration;
    IEnumeratorExtensions::Blink(
        *this, seconds, [this, &value] { value.setColor(services.gameConfig.colorCostsTooHigh); },
        [this, &value] { value.setColor(valueColor); });
    IEnumeratorExtensions::Shake(*this, value.object(), seconds);
}

} // namespace bwk
