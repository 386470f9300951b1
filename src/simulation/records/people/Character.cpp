/*
 * Implements a staff member's identity, displayed skills, energy, holidays, dismissal and saving.
 * The data lives in the inherited record, while the visible figure belongs to the office and is
 * reached through `services`. Changes of energy are written to the record first and then reflected
 * in the figure's icon, which also serves as state: the current icon influences the next one.
 * Loading builds the person from the saved record and then calls `Initialize` to supply missing
 * experience.
 */
#include "simulation/records/people/Character.h"

#include "catalogue/research/ResearchItem.h"
#include "engine/system/Unicode.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MathHelpers.h"
#include "persistence/records/SaveDataCharacter.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"

namespace bwk {
namespace {

// The floor of the clamp in `adjustEfficiency`, which keeps efficiency above zero.
constexpr double LOWEST_EFFICIENCY = 0.001;
constexpr double EXHAUSTED_BELOW = 0.5;
constexpr float FULLY_RESTED = 0.99f;

int skillPoints(double factor) {
    // Rounds down: a factor of 0.333 gives 166.5 and is shown as 166.
    return BWKExtensions::FloorToInt(factor * Character::SKILL_POINTS_PER_FACTOR);
}

/// Newcomers and holidaymakers keep their icon until they are at full strength, however tired they are.
CharacterIconState iconForEfficiency(CharacterIconState icon, double efficiency) {
    using enum CharacterIconState;
    // Checked before exhaustion, so someone on holiday at 0.3 keeps the holiday icon, while anyone
    // else at 0.3 is shown as exhausted. At 1 the holiday icon goes.
    if (icon == NewlyHired || icon == Vacation)
        return efficiency >= FULLY_RESTED ? None : icon;
    if (efficiency < EXHAUSTED_BELOW)
        return Exhausted;
    // Clears only the exhausted icon, from 0.5 upwards; other icons are left as they are.
    return icon == Exhausted ? None : icon;
}

} // namespace

void Character::Initialize() {
    // Existing experience is kept, even if it is 0, so a second call changes nothing. A quality of
    // 0.6 gives the experience of level 3.
    if (!experience)
        experience = LevelCalculator::getXpForLevel(qualityFactor * LEVELS_PER_QUALITY);
}

bool Character::IsBoss() const {
    const auto& company = services.gameManager.company;
    // Compares the object itself, not the id, so a copy of the player's character is not the boss.
    // Without a company nobody is.
    return company && company->PlayerCharacter().get() == this;
}

std::string Character::NameLocalized() const {
    return General::GetTranslatedName(name);
}

std::string Character::GetShortenedName() const {
    // Trimming comes first, because a leading blank would be taken for the end of the first name.
    const std::string fullName = Unicode::trim(General::GetTranslatedName(name, true));
    if (fullName.empty())
        return "J. Doe";
    const std::size_t firstBlank = fullName.find(' ');
    if (firstBlank == std::string::npos)
        return fullName;
    // Under this setting the text after the last blank is used, without an initial.
    if (General::IsSpecialNameLoca())
        return fullName.substr(fullName.rfind(' ') + 1);
    // The rest starts at the blank, which supplies the space after the dot: "Anna Maria Lee"
    // becomes "A. Maria Lee".
    return Unicode::toUpper(Unicode::left(fullName, 1)) + "." + fullName.substr(firstBlank);
}

std::string Character::GetStringKey(const std::string& name) {
    return "platforms/" + name;
}

double Character::getLevel() const {
    return LevelCalculator::getLevel(experience);
}

double Character::getLevelF() const {
    return LevelCalculator::getLevelFractional(experience);
}

int Character::getDesignSkillPoints() const {
    return skillPoints(designFactor);
}

int Character::getTechnologySkillPoints() const {
    return skillPoints(technologyFactor);
}

int Character::getSpeedSkillPoints() const {
    return skillPoints(speedFactor);
}

int Character::getResearchSkillPoints() const {
    return skillPoints(researchFactor);
}

void Character::resetLeftOverPoints() {
    dLeft = tLeft = rLeft = 0;
}

void Character::finishTraining(const ResearchItem* training, double gameTime) {
    // Must come before `lastTrainingId` is overwritten, or both fields would name the same
    // training. A null training is recorded as an empty id.
    flags.secondLastTrainingId = flags.lastTrainingId;
    flags.lastTrainingTimestamp = gameTime;
    flags.lastTrainingId = training ? training->id : std::string();
}

void Character::adjustEfficiency(double change) {
    efficiency = MathHelpers::Clamp(efficiency + change, LOWEST_EFFICIENCY, getMaxEfficiency());
    IStaffFigure* figure = GetWidgetCharacterOverlay();
    // The new efficiency counts even when the office has no figure to show it.
    if (!figure)
        return;
    const CharacterIconState icon = iconForEfficiency(figure->iconState(), efficiency);
    if (icon != figure->iconState())
        figure->setIconState(icon);
}

void Character::adjustBoostRechargeProgress(double change) {
    // Progress stays between 0 and 1, so recharging beyond full is not saved up.
    boostRechargeProgress = MathHelpers::Clamp01(boostRechargeProgress + change);
}

void Character::activateBoost() {
    onFire = true;
    services.office.figureOf(*this).setOnFire(true);
}

// Drops the current work together with its leftover points, and sets the next holiday from the
// start of this one: at game time 100,000 it falls at 316,000. The icon set at the end stays until
// `adjustEfficiency` finds the person rested.
void Character::goOnVacation() {
    currentResearch.reset();
    currentFeature.reset();
    resetLeftOverPoints();
    relaxDelta = 0;
    state = CharacterState::Vacation;
    working = false;
    flags.relaxGained = 0;
    flags.nextVacation = services.gameManager.gameTime + TIME_BETWEEN_VACATIONS;
    flags.needsVacation = false;
    services.office.figureOf(*this).setIconState(CharacterIconState::Vacation);
}

void Character::fire() {
    // Keeps the object alive: the staff list may hold the last other reference, and the name and
    // the figure are still needed after the erase.
    const CharacterPtr self = shared_from_this();
    Company& company = services.company();
    std::erase(company.staff, self);
    company.flags.usedNames.push_back(name);
    services.office.removeStaff(*this);
}

CharacterOrientation Character::getOrientation() const {
    const bool inGarage = services.company().currentLevel == OfficeLevel::GARAGE;
    // Slots 2, 4 and from 6 upwards face SE, the others NW. In the garage every slot faces NW.
    const bool facesTheRoom = slot == 2 || slot == 4 || slot > 5;
    return !inGarage && facesTheRoom ? CharacterOrientation::SE : CharacterOrientation::NW;
}

IStaffFigure* Character::GetWidgetCharacterOverlay() const {
    return services.office.findFigure(*this);
}

SaveDataCharacter Character::save() const {
    if (IStaffFigure* figure = GetWidgetCharacterOverlay())
        figure->storeLook();
    SaveDataCharacter data{*this};
    // Only the copy loses its research; the living character carries on with it.
    data.currentResearch.reset();
    return data;
}

CharacterPtr Character::load(RulesServices& services, const SaveDataCharacter& data) {
    auto character = std::make_shared<Character>(services, data);
    // Creates a new item, so that the character does not share one with the save record.
    if (data.currentFeature)
        character->currentFeature = std::make_shared<ResearchItem>(*data.currentFeature);
    character->Initialize();
    return character;
}

} // namespace bwk
