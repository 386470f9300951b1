/*
 * Makes up applicants from a seeded generator, the advertisement's budget and the chosen test.
 * Candidates are drawn one after another until the budget's number is reached, and some ordinary
 * ones are dropped on the way. The generator, the quality range and the taken names carry over
 * from one candidate to the next, so each result depends on all draws before it. Adding, removing
 * or reordering a draw changes the people that a saved seed brings back.
 */
#include "simulation/staff/ApplicantPool.h"

#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/BWKExtensions.h"
#include "foundation/localization/LocalizationManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace GlobalLocalizationsDefinition;

namespace {

constexpr double LEAST_QUALITY = 0.2;
/// A draw this high widens the range of quality by a level, for everyone still to come.
constexpr double STAR_DRAW = 0.95;
constexpr double STAR_QUALITY = 0.2;
/// The famous are above the middle in talent, research and speed alike.
constexpr double FAME_THRESHOLD = 0.5;
constexpr double SKILL_POINTS_PER_LEVEL = 200;
constexpr double SALARY_SPREAD = 0.2;
constexpr double SALARY_STEP = 1'000;
constexpr int MAX_PASSED_OVER_IN_A_ROW = 2;
constexpr int MAX_NAME_DRAWS = 100;

std::size_t applicantCount(double budget) {
    // The cast cuts off the fraction: a budget of 0 gives 0.2 * 3 + 2 = 2.6, so 2 people, 0.5
    // gives 4.1, so 4, and 1 is clamped to give 5.
    return static_cast<std::size_t>(std::clamp(budget + 0.2, 0.0, 1.0) * 3 + 2);
}

double chanceOfPassingOver(double budget) {
    return std::clamp(budget + 0.1, 0.0, 0.7);
}

/// Famous people are known for whichever skill is more than twice their other.
const char* famousNamesFor(const ApplicantData& applicant) {
    const bool isWoman = applicant.sex == Sex::female;
    // A skill of zero is fine here: the division gives infinity, which fails this test, and the
    // opposite ratio is then 0. Both cannot be zero, since a candidate has at least one level of
    // points to share out.
    if (applicant.technologyFactor / applicant.designFactor < 0.5)
        return isWoman ? D_NAME_FEMALE_CATEGORY_STR : D_NAME_CATEGORY_STR;
    if (applicant.designFactor / applicant.technologyFactor < 0.5)
        return isWoman ? T_NAME_FEMALE_CATEGORY_STR : T_NAME_CATEGORY_STR;
    return isWoman ? NEUTRAL_NAME_FEMALE_CATEGORY_STR : NEUTRAL_NAME_CATEGORY_STR;
}

} // namespace

// The names of the present staff count as taken from the start, so that applicants are steered
// away from them as well as from each other.
ApplicantPool::ApplicantPool(const Company& company, double budget, HireTest test, int seed)
    : budget(budget), test(std::move(test)), shareOfWomen(company.flags.sponsoredWomenInTech ? 0.5 : 0.25),
      qualityRange(company.currentLevel == OfficeLevel::HEADQUARTERS ? 0.8 : 0.4),
      takenNames(BWKExtensions::map(company.staff, &Character::name)), generator(static_cast<std::uint64_t>(seed)) {}

std::vector<ApplicantData> ApplicantPool::draw() {
    std::vector<ApplicantData> applicants;
    int passedOver = 0;
    while (applicants.size() < applicantCount(budget)) {
        // After two candidates dropped in a row the next one has to be kept, so an applicant costs
        // at most three candidates and the loop is sure to end.
        const std::optional<ApplicantData> candidate = drawCandidate(passedOver < MAX_PASSED_OVER_IN_A_ROW);
        passedOver = candidate ? 0 : passedOver + 1;
        if (candidate)
            applicants.push_back(*candidate);
    }
    return applicants;
}

std::optional<ApplicantData> ApplicantPool::drawCandidate(bool mayPassOver) {
    // The budget lifts the lower end only: with 0.6 talent lies between 0.2 and 1.
    const double talent = budget / 3 + generator.random() * (1 - budget / 3);
    // The wider range already applies to this candidate's factors below, and it remains even if
    // the candidate is then passed over.
    if (generator.random() >= STAR_DRAW)
        qualityRange += STAR_QUALITY;
    const double leaningToDesign = generator.random();
    const double research = generator.random();
    const double speed = generator.random();

    ApplicantData applicant;
    applicant.isFamous = std::min({talent, research, speed}) > FAME_THRESHOLD;
    // The order of the conditions matters: the last draw is made only for someone who is not
    // famous and may be passed over. Testing it earlier would use up an extra number and shift the
    // rest of the sequence.
    if (!applicant.isFamous && mayPassOver && generator.random() <= chanceOfPassingOver(budget))
        return std::nullopt;

    applicant.qualityFactor = LEAST_QUALITY + talent * qualityRange;
    // A quality of 0.5 gives 0.5 * 5 = 2.5, so level 2 and 400 skill points. The range can grow
    // until quality exceeds 1; the level is then held at 5, but the quality factor is not.
    const double level = std::clamp(std::floor(applicant.qualityFactor * LEVELS), 1.0, LEVELS);
    const double points = level * SKILL_POINTS_PER_LEVEL;
    // The test's design share is set aside first, and the leaning divides only what neither
    // minimum claims. With 400 points, minT 0.3, minD 0.1 and a leaning of 0.5, design gets 40 +
    // 0.5 * 240 = 160 and technology the other 240. Both minimums hold as long as they add up to
    // no more than 1.
    const double design = points * test.minD + leaningToDesign * (points * (1 - test.minT - test.minD));
    applicant.designFactor = design / Character::SKILL_POINTS_PER_FACTOR;
    applicant.technologyFactor = (points - design) / Character::SKILL_POINTS_PER_FACTOR;
    applicant.researchFactor = LEAST_QUALITY + qualityRange * research;
    applicant.speedFactor = LEAST_QUALITY + qualityRange * speed;
    applicant.sex = generator.random() < shareOfWomen ? Sex::female : Sex::male;
    // Fame, sex and both skills must be set by now, because they decide which list of names is
    // used.
    applicant.name = drawFreeName(applicant);
    applicant.salary = drawSalary(level);
    return applicant;
}

std::string ApplicantPool::drawFreeName(const ApplicantData& applicant) {
    std::string name = drawName(applicant);
    // The limit ends the search when a list has no free name left; the last name drawn is then
    // accepted even if taken.
    for (int draws = 1; draws < MAX_NAME_DRAWS && BWKExtensions::contains(takenNames, name); ++draws)
        name = drawName(applicant);
    return takenNames.emplace_back(std::move(name));
}

std::string ApplicantPool::drawName(const ApplicantData& applicant) {
    if (applicant.isFamous)
        return drawTerm(famousNamesFor(applicant));
    // Drawn in a statement of its own because the operands of + have no fixed order of evaluation,
    // and the first name must use the generator before the surname.
    const std::string firstName =
        drawTerm(applicant.sex == Sex::female ? FEMALE_FIRST_CATEGORY_STR : MALE_FIRST_CATEGORY_STR);
    return firstName + " " + drawTerm(SURNAME_CATEGORY_STR);
}

std::string ApplicantPool::drawTerm(const char* category) {
    return BWKExtensions::pickRandom(LocalizationManager::GetTermsList(category), generator);
}

// The deviation is up to a fifth either way, and the result is rounded down. If the usual salary
// were 20,000 and the draw 0.3, the deviation would be 1,200, giving 21,000 or 18,000.
double ApplicantPool::drawSalary(double level) {
    const double usual = level * Character::BASE_SALARY_PER_LEVEL;
    const double deviation = usual * SALARY_SPREAD * generator.random();
    return std::floor((usual + deviation * generator.randomSign()) / SALARY_STEP) * SALARY_STEP;
}

} // namespace bwk
