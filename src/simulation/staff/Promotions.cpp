/*
 * Adds experience and grants what a new level brings. giveExperience changes the person at once
 * and notes raises and newly opened trainings in two lists, and announce later turns each list
 * into one message. The lists are not emptied, so one object serves one round: give all the
 * experience first, then announce once.
 */
#include "simulation/staff/Promotions.h"

#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "simulation/RulesServices.h"
#include "simulation/records/LevelCalculator.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr double SPECIAL_TRAINING_LEVEL = 5;
constexpr double RAISE_SPREAD = 0.4;
constexpr double RAISE_STEP = 1000;
constexpr std::size_t NAMES_ON_FIRST_PAGE = 4;

void postList(Company& company, const std::string& header, const std::string& introduction,
              const std::vector<std::string>& lines, NotificationIconType icon) {
    // A round without raises or new trainings posts no message.
    if (lines.empty())
        return;
    std::string text = introduction + "\n";
    // The fifth line opens the second page and the rest follow on it: six lines make one page of
    // four and one of two.
    for (std::size_t index = 0; index < lines.size(); ++index)
        text += (index == NAMES_ON_FIRST_PAGE ? "{n}" : "\n") + lines[index];

    const auto message = std::make_shared<Notification>(header, text);
    message->iconType = icon;
    company.notifications.push_back(message);
}

/// The founder's name is the player's own choice, and must not pass for a page break.
std::string nameInMessage(const CharacterPtr& person) {
    return TextTags::plainName(person->NameLocalized());
}

// Runs only when the message is written, after giveExperience has added the raise, so the old
// salary is worked back. A salary of 56,000 with a raise of 6,000 was 50,000 before.
std::string describeRaise(const SalaryAdjustmentData& raise) {
    const double salary = raise.staff->salary;
    return format("{0}{1}{2} + {3} = {4}", nameInMessage(raise.staff), StringExtensions::GetLocalizedColon(),
                  ToShortNumberString(salary - raise.value), ToShortNumberString(raise.value),
                  ToShortNumberString(salary));
}

} // namespace

void Promotions::giveExperience(const CharacterPtr& person, double gain) {
    // Has to be read before the experience changes, or no new level would be noticed.
    const double oldLevel = LevelCalculator::getLevel(person->Experience());
    person->experience = person->Experience() + gain;
    const double level = LevelCalculator::getLevel(person->experience);
    if (level <= oldLevel)
        return;

    person->qualityFactor = level / Character::LEVELS_PER_QUALITY;
    if (!person->IsBoss()) {
        const double least = (level - oldLevel) * Character::BASE_SALARY_PER_LEVEL;
        // With a least raise of 5,000 and a draw of 0.7, 5,000 + 5,000 * 0.4 * 0.7 = 6,400 is
        // asked and 6,000 granted. Several levels gained at once multiply the least raise.
        const double asked = least + least * RAISE_SPREAD * services.company().getRandom();
        const double raise = std::floor(asked / RAISE_STEP) * RAISE_STEP;
        person->salary += raise;
        salaryAdjustmentsLog.push_back({person, raise});
    }
    // Stands outside the salary block, so that a founder who reaches this level is listed too.
    if (level == SPECIAL_TRAINING_LEVEL) {
        services.tutorial.staffReachedLvl5();
        newTrainingAvailable.push_back(person);
    }
}

void Promotions::announce() const {
    postList(services.company(), localize("Salary increase"),
             localize("Due to increase in experience the following staff have earned a raise:"),
             map(salaryAdjustmentsLog, describeRaise), NotificationIconType::MoneyRelated);
    postList(services.company(), localize("Special training"), localize("Special training available for:"),
             map(newTrainingAvailable, nameInMessage), NotificationIconType::Training);
}

} // namespace bwk
