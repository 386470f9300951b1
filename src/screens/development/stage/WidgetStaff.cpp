/*
 * Builds a staff card and shows its workload. Name, skills, face and speciality are written once,
 * in the constructor, which needs a person that is not null; the workload can be set again at any
 * time.
 */
#include "screens/development/stage/WidgetStaff.h"

#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"
#include "ui/widgets/SpecialityPicture.h"

namespace bwk {

using namespace BWKExtensions;

namespace {

/// How far beyond a fair share the bar is wholly red.
constexpr double FULL_OVERLOAD = 0.5;

} // namespace

WidgetStaff::WidgetStaff(const CharacterPtr& person) : member(person) {
    attach<Label>("textName").setPlainText(person->NameLocalized());
    attach<Label>("design/text").setPlainText(toText(person->getDesignSkillPoints()));
    attach<Label>("technology/text").setPlainText(toText(person->getTechnologySkillPoints()));
    attach<Picture>("face").setSource(services.gameConfig.GetFace(*person));
    attach<Picture>("speciality").setSource(specialityPicture(*person, services.gameConfig));
}

void WidgetStaff::SetWorkLoad(double share) {
    progressWorkLoad.setFill(static_cast<float>(share));
    // A share of 1.25 gives 0.25 / 0.5 = 0.5, halfway between the two colours, and 1.5 gives 1.
    // The text then reads 125 or 150 percent.
    progressWorkLoad.setColor(
        lerp(colorWorkLoadNone, colorWorkLoadFull, static_cast<float>((share - 1) / FULL_OVERLOAD)));
    textWorkLoad.setPlainText(UI::getPercentNumberString(RoundToInt(share * 100)));
}

} // namespace bwk
