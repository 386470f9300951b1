/*
 * Decides how the staff spend their time and the research points: who is hired or replaced, who
 * rests, and who researches or trains. In a break, occupy() goes through the uses in order of
 * importance, from reports and lab specialists to key research, promotions and whatever the spare
 * points allow. An empty plan often means that points are being saved for somebody or something
 * else. The choices share the company's points and cash, so canPayFor() and the judgement's
 * canSpare() guard most spending. Research and training errands carry their duration, which fills
 * up a person's break.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/ports/GameStates.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"
#include "simulation/records/people/Hiring.h"
#include "support/player/History.h"
#include "support/player/Messages.h"
#include "support/player/Staff.h"
#include "support/player/Stages.h"
#include "support/player/career/Agenda.h"
#include "support/player/career/Rows.h"

namespace bwk {
namespace {

using BWKExtensions::filter;

// Used in two places: below this efficiency a tired person gets a holiday even during development,
// and the next game waits for people to recover.
constexpr double RESTED = 0.85;
/// By the size of the team so far: the spare cash that makes another salary safe.
constexpr double SAVINGS_TO_HIRE[]{0, 150'000, 250'000, 2'000'000, 3'000'000, 6'000'000, 8'000'000};
// Also the sum from which a full team may exchange its weakest member.
constexpr double SAVINGS_FOR_WIDE_SEARCH = 10e6;
/// A course teaches little this close to its limit.
constexpr double SKILL_HEADROOM = 30;
// Stands in for the computed benefit of a course whose effect the player has not seen yet.
constexpr double HOPE_IN_A_NEW_COURSE = 10;
constexpr int EXPERTS_WANTED = 4;
constexpr int CHEAP_COURSE_POINTS = 15;
constexpr std::size_t TEAM_FOR_LARGE_GAMES = 5;
// Above this on one side, with the other side below the next constant, a person counts as
// lopsided.
constexpr int STRONG_SKILL = 600;
constexpr int LEAST_SKILL_OF_AN_EXPERT = 140;
constexpr int LAB_OFFICE = 4;

// A tie counts as design.
bool leansToDesign(const Character& person) {
    return person.designFactor >= person.technologyFactor;
}

/// Training builds on the strong side, but an expert needs a little of the other too.
bool needsDesign(const Character& person) {
    // The braces matter: with a list, minmax returns copies, while its form with two arguments
    // returns references, which would dangle for values returned by the getters.
    const auto [weak, strong] = std::minmax({person.getDesignSkillPoints(), person.getTechnologySkillPoints()});
    const bool isLopsided = strong > STRONG_SKILL && weak < LEAST_SKILL_OF_AN_EXPERT;
    // The lopsided case turns the answer round. A designer with 650 design and 100 technology
    // points needs technology; with 140 technology points the answer is design again.
    return leansToDesign(person) != isLopsided;
}

} // namespace

Agenda::Plan Agenda::recruit() {
    const Company& company = services.company();
    const std::size_t team = company.staff.size();
    // A sixth person is of use only for large games, so a careful player stops at five until those
    // can be made.
    const bool isEnough = !judgement.isCareless() && team >= TEAM_FOR_LARGE_GAMES && !company.canDevelopLargeGames();
    // The test against maxStaff has to come before the table is read, because the table ends at a
    // team of six. A team of fewer than three may search twice in one break.
    if (isEnough || std::ssize(company.staff) >= company.maxStaff || services.gameManager.uiSettings.findStaffData ||
        !judgement.canSpare(SAVINGS_TO_HIRE[team]) || !mayTry("hire", nullptr, team < 3 ? 2 : 1))
        return {};
    // The share of the search budget grows with the savings: 0.15 at first, 0.45 from 2 million to
    // spare and 0.8 from 10 million.
    const float budget = judgement.canSpare(SAVINGS_FOR_WIDE_SEARCH) ? 0.8f : judgement.canSpare(2e6) ? 0.45f : 0.15f;
    const auto designers = std::ranges::count_if(company.staff, [](const auto& one) { return leansToDesign(*one); });
    // The test looks for the side that the team is short of. With two designers among three people
    // it is algorithms; with one among two it is the showreel.
    const char* test = 2 * designers > std::ssize(company.staff) ? "Complex Algorithms" : "Showreel";
    return Errand{.command = "hire",
                  .screen = GameStates::FindStaff,
                  .work = [this, budget, test] { Player::startStaffSearch(app, budget, test); },
                  .begin =
                      [this] {
                          // The button can be absent or covered, in which case the errand reports
                          // that it did not begin.
                          SceneObject* button = app.tryFind("buttonFillPosition");
                          if (!button || !app.canTap(*button))
                              return false;
                          app.tap(*button);
                          return true;
                      }};
}

/// The first employee came cheap. Once there is money for a wide search, the weakest makes way for somebody better.
Agenda::Plan Agenda::replaceWeakest() {
    const Company& company = services.company();
    // The place is given up only when the team is full, since otherwise recruit() could simply add
    // somebody. At least two people are needed so that the search below has somebody to find.
    if (!judgement.isVeteran() || !company.flags.fireEmployeeId.empty() ||
        std::ssize(company.staff) < company.maxStaff || company.staff.size() < 2 ||
        !judgement.canSpare(SAVINGS_FOR_WIDE_SEARCH) || !mayTry("icon_staff"))
        return {};
    // The first on the staff list is never dismissed. The index handed on therefore counts from
    // the second person: the fourth on the list has index 2.
    const auto employees = company.staff | std::views::drop(1);
    const auto weakest = std::ranges::min_element(
        employees, {}, [](const CharacterPtr& one) { return one->designFactor + one->technologyFactor; });
    return Errand{"icon_staff", nullptr, GameStates::StaffList,
                  [this, index = static_cast<int>(weakest - employees.begin())] { Player::fireEmployee(app, index); }};
}

void Agenda::hireBestApplicant() {
    // Speed counts for less than a third of the other skills. Factors of 0.6 and 0.5 with a speed
    // of 1 make 1.4, and so beat 0.7 and 0.6 with a speed of 0.2, which make 1.36.
    Player::confirmBestRow<ApplicantData>(app, [this](const ApplicantData& applicant) {
        return judgement.isCareless()
                   ? judgement.random()
                   : applicant.designFactor + applicant.technologyFactor + 0.3 * applicant.speedFactor;
    });
    // The team needs some weeks to settle, which it may as well put to use.
    tasksGiven.clear();
}

/// What cannot wait for the next break.
Agenda::Plan Agenda::lookAfter(const CharacterPtr& person) {
    // Called for each person whenever the office is in view, in breaks and during projects alike.
    const Company& company = services.company();
    if (!GameManager::IsValidStaffForCharacterCommand(person.get()))
        return {};
    // A headquarters can fix bugs without the whole team, so that nobody has to wait for holidays in the break. A small
    // office is too slow when one of its few people is away.
    const bool isPolishing =
        company.currentLevel == LAB_OFFICE && company.currentGame && company.currentGame->flags.releaseReady;
    // Outside a break, and unless the headquarters is polishing a game, a holiday waits until
    // efficiency has dropped below 0.85.
    if (person->flags.needsVacation && (isInBreak || isPolishing || person->efficiency < RESTED) &&
        mayTry("icon_vacation", person, 2))
        return Errand{"icon_vacation", person};

    // Patch data exists only at times, so it is tested before its deadline and price are read. The
    // price has to stay below a quarter of the cash.
    const auto& patch = company.flags.patchData;
    if (patch && patch->patchAvailableUntil > services.gameManager.gameTime && mayTry("icon_patch", person) &&
        patch->patchCost < company.cash() / 4)
        return Errand{"icon_patch", person};

    // These two courses are measured against the cash itself, not against what can be spared, so
    // they go ahead even when money is tight.
    for (const ResearchItemPtr& course : {services.training.managementL1, services.training.WelcomeTraining})
        if (course->canUseTraining(*person, company) && course->getResearchCost() < company.cash())
            return train(person, course);
    return {};
}

Agenda::Plan Agenda::occupy(const CharacterPtr& person) {
    const Company& company = services.company();
    const auto isReporting = [](const CharacterPtr& one) { return !one->flags.postMortemGameId.empty(); };
    // One report at a time is enough: while somebody is writing one, the others go on to research
    // and training.
    if (std::ranges::any_of(company.gameLog, &Game::canDoPostMortem) &&
        std::ranges::none_of(company.staff, isReporting) && mayTry("icon_game_report", person) &&
        (!judgement.isCareless() || judgement.feelsLike(0.3)))
        return Errand{"icon_game_report", person, GameStates::GameHistory, [this] { Player::pickFromHistory(app); }};
    if (!company.researchEnabled)
        return {};

    // The labs come before everything else.
    if (const auto [candidate, course] = nextSpecialist(); candidate) {
        // The candidate takes the course or waits for it. Nothing less important may use up the
        // points meanwhile.
        if (candidate == person && course)
            return canPayFor(*course) ? train(person, course) : std::nullopt;
        // Colleagues hold back until there is enough for the course twice over. For one that costs
        // 40 points, they spend nothing below 80.
        if (course && services.company().researchPoints() < 2 * course->getPointsCost())
            return {};
    }

    // The same research is offered to each person in turn until it is running, when openResearch()
    // drops it from the list.
    const ResearchItemPtr key = keyResearch();
    // A feature can wait for a cheap course, but an ability or a style of graphics cannot.
    const ResearchItemPtr lesson = skillCourse(*person);
    const bool isCheap = lesson && lesson->getPointsCost() <= CHEAP_COURSE_POINTS && canPayFor(*lesson);
    // The key equals the needed feature only when nothing on the fixed list of wishes is open, and
    // only then may a cheap lesson go first.
    if (isCheap && key && key == neededFeature() && judgement.feelsLike(0.5))
        return train(person, lesson);
    if (key && canPayFor(*key))
        return research(person, key);
    // Whatever follows is a luxury to a company that still has to pay for its first protected
    // engine.
    if (isDefenceless())
        return {};
    const ResearchItemPtr promotion = careerCourse(*person);
    if (promotion && canPayFor(*promotion))
        return train(person, promotion);
    // The key is passed on although it could not be paid for, so that its points can be kept back.
    return spendSparePoints(person, key);
}

/// Research points are put by for what matters most, unless it is money that is lacking.
Agenda::Plan Agenda::spendSparePoints(const CharacterPtr& person, const ResearchItemPtr& key) {
    const Company& company = services.company();
    // If money is what the key lacks, holding points back would not bring it closer, so none are
    // kept for it.
    int pointsKept = key && judgement.canSpare(key->getResearchCost()) ? key->getPointsCost() : 0;
    // The dearest single goal is kept for, not the sum of them all. With a key at 60 points and a
    // colleague's course at 80, 80 are kept.
    for (const CharacterPtr& colleague : company.staff)
        if (const ResearchItemPtr course = careerCourse(*colleague); course && judgement.canSpare(course->cost.value()))
            pointsKept = std::max(pointsKept, course->getPointsCost());

    // Skill courses may use half of what is kept. With 80 kept, a course for 20 points needs 60 in
    // hand, while a topic for 20 would need 100.
    if (const ResearchItemPtr course = skillCourse(*person);
        course && canPayFor(*course, pointsKept / 2) && judgement.feelsLike(0.6))
        return train(person, course);
    // With the lab open, points are saved for experts before any go into topics or minor research.
    if (company.flags.rndLabUnlocked && lacksExperts())
        return {};
    // The collection grows with the years: in year 3, a new topic is wanted while there are fewer
    // than 7.
    const bool wantsTopic = std::ssize(company.topics) < 4 + company.getCurrentDate().year;
    if (wantsTopic && canPayFor(*services.research.ResearchTopicItem, pointsKept) && judgement.feelsLike(0.5))
        return researchTopic(person);
    if (const ResearchItemPtr item = otherResearch(); item && canPayFor(*item, pointsKept))
        return research(person, item);
    return {};
}

bool Agenda::canPayFor(const ResearchItem& item, int pointsKept) const {
    const Company& company = services.company();
    const double price = item.getResearchCost();
    // What is kept for a medium game may go into learning to make one.
    const bool isVital = item.id == services.research.MediumSizeGames->id && price < company.cash() / 4;
    // A careless player ignores the points that are kept for something else, but still needs
    // enough for the item itself.
    return item.getPointsCost() + (judgement.isCareless() ? 0 : pointsKept) <= company.researchPoints() &&
           (isVital || judgement.canSpare(price));
}

Agenda::Plan Agenda::research(const CharacterPtr& person, const ResearchItemPtr& item) {
    // Research on topics uses the same command and therefore shares this limit of two for each
    // person.
    if (!mayTry("icon_research", person, 2))
        return {};
    // The duration lets noteBegun() count this task towards the person's full break.
    return Errand{"icon_research",
                  person,
                  GameStates::Research,
                  [this, item] { Player::research(app, item->NameLocalized()); },
                  {},
                  item->getDuration()};
}

Agenda::Plan Agenda::researchTopic(const CharacterPtr& person) {
    const auto isTopic = [](const ResearchItemPtr& work) { return !work->topicId.empty(); };
    const TopicList topics = services.general.GetTopicsAvailableForResearch(services.company());
    // Just one topic is researched at a time. The test for an empty list also protects the search
    // for the best topic, which needs at least one.
    if (topics.empty() || !mayTry("icon_research", person, 2) ||
        std::ranges::any_of(services.gameManager.currentResearches, isTopic))
        return {};
    // The high power favours a few excellent fits over many middling ones. Fits of 1 and 0.7 make
    // about 1.06, and so beat two fits of 0.9, which make about 0.86.
    const auto versatility = [this](const TopicPtr& topic) {
        return BWKExtensions::sum(services.gameGenre.getAll(), [&](const GameGenreType* genre) {
            return std::pow(judgement.fit(*topic, genre), 8);
        });
    };
    const TopicPtr topic = std::ranges::max(topics, {}, versatility);
    return Errand{"icon_research",
                  person,
                  GameStates::Research,
                  [this, topic] { Player::researchTopic(app, topic->NameLocalized()); },
                  {},
                  services.research.ResearchTopicItem->getDuration()};
}

Agenda::Plan Agenda::train(const CharacterPtr& person, const ResearchItemPtr& course) {
    // Skill courses, promotions and the courses from lookAfter() all draw on this one limit.
    if (!mayTry("icon_train", person, 2))
        return {};
    return Errand{"icon_train",
                  person,
                  GameStates::Training,
                  [this, course] { Player::train(app, course->NameLocalized()); },
                  {},
                  course->getDuration()};
}

// Leaves out the general topic item, which researchTopic() handles, and anything that is already
// known or under way.
ResearchItems Agenda::openResearch() const {
    const ResearchItems& running = services.gameManager.currentResearches;
    return filter(services.company().availableResearch, [&](const ResearchItemPtr& item) {
        return item != services.research.ResearchTopicItem && !services.company().hasResearched(item) &&
               std::ranges::find(running, item->id, &ResearchItem::id) == running.end();
    });
}

ResearchItemPtr Agenda::keyResearch() const {
    const Research& all = services.research;
    const ResearchItems open = openResearch();
    // The order of this list is the priority, because the search takes the first wish that is
    // open. Copy protection therefore comes before medium games, and those before the custom
    // engine.
    ResearchItems wanted = all.DRMItems();
    wanted.insert(wanted.end(), {all.MediumSizeGames, all.CustomEngine});
    // Without an engine against pirates the list stays short, so that no points go into anything
    // that could wait.
    if (!isDefenceless())
        wanted.insert(wanted.end(), {all.TargetAudience, all.LargeSizeGames, all.MMOSupport});
    if (services.company().currentLevel > 1) {
        wanted.insert(wanted.end(), {all.Marketing, all.ThreeDGraphicsV1, all.ThreeDGraphicsV2, all.ThreeDGraphicsV3,
                                     all.ThreeDGraphicsV4, all.ThreeDGraphicsV5, all.expansionPack, all.Sequels});
    }
    if (services.company().flags.rndLabUnlocked)
        wanted.insert(wanted.end(), {all.MultiPlatform, all.MultiGenre});
    const auto found = std::ranges::find_first_of(wanted, open);
    // Features for the engine are considered only when none of the wishes is open.
    return found == wanted.end() ? neededFeature() : *found;
}

/// Towards an engine for AAA games, the best value for its research points. Until the lab opens, features come a few at
/// a time: every leap raises what reviewers expect of the next game.
ResearchItemPtr Agenda::neededFeature() const {
    const Company& company = services.company();
    const ResearchItems known = services.general.getAvailableEngineParts(company);
    // The first goal is just enough for an AAA game; once there are enough experts, the aim rises
    // to what such a game has room for.
    const double worthWanted = lacksExperts() ? Judgement::WORTH_FOR_AAA : Judgement::AAA_ROOM;
    if (judgement.isCareless() || !company.flags.rndLabUnlocked || isExpertInSight() ||
        Judgement::worthOf(known) >= worthWanted)
        return nullptr;
    // Items without a worth are left out, so the value read in the next step exists. Graphics are
    // handled by keyResearch().
    const ResearchItems features =
        filter(openResearch(), [](const ResearchItemPtr& item) { return item->v && !item->techLevel; });
    // The factor 1.0 prevents integer division. An item for 30 points with a worth of 10 costs 3
    // for each unit and goes before one for 20 points with a worth of 5, which costs 4.
    const auto priceOfWorth = [](const ResearchItemPtr& item) { return 1.0 * item->getPointsCost() / *item->v; };
    return features.empty() ? nullptr : std::ranges::min(features, {}, priceOfWorth);
}

bool Agenda::lacksExperts() const {
    const auto isExpert = [](const CharacterPtr& one) { return !one->flags.expert.empty(); };
    return std::ranges::count_if(services.company().staff, isExpert) < EXPERTS_WANTED;
}

/// Somebody could become one of the first few experts, who come before more features.
bool Agenda::isExpertInSight() const {
    return lacksExperts() && std::ranges::any_of(services.company().staff, [this](const CharacterPtr& one) {
               // This looks at the course that would be chosen for the person now, so a boost
               // course that comes first hides a specialization behind it.
               const ResearchItemPtr course = careerCourse(*one);
               return course && course->id.starts_with("specialization_");
           });
}

/// The cheapest, leaving out the styles of graphics that lead nowhere.
ResearchItemPtr Agenda::otherResearch() {
    const ResearchItems open = openResearch();
    // A careless player may pick a style of graphics too, since the choice is made before those
    // are filtered out.
    if (judgement.isCareless())
        return open.empty() ? nullptr : open[judgement.pick(open.size())];
    const ResearchItems useful = filter(open, [](const ResearchItemPtr& item) { return !item->techLevel; });
    return useful.empty() ? nullptr : std::ranges::min(useful, {}, &ResearchItem::getPointsCost);
}

/// Who is closest to running a lab that still lacks its specialist, and the course that takes them closer.
std::pair<CharacterPtr, ResearchItemPtr> Agenda::nextSpecialist() {
    const Company& company = services.company();
    const auto isSpecialist = [](const CharacterPtr& one) {
        return one->flags.designSpecialist || one->flags.technologySpecialist;
    };
    const auto specialists = std::ranges::count_if(company.staff, isSpecialist);
    const auto others = filter(company.staff, std::not_fn(isSpecialist));
    // Two specialists are enough, one for each side. The test for others guards the search for a
    // maximum, which must not get an empty list.
    if (!company.flags.dTSpecialistTrainingEnabled || specialists >= 2 || others.empty())
        return {};
    // The first specialist is meant for design and the second for technology, so the count alone
    // tells which one is next.
    const bool isForDesign = specialists == 0;
    const CharacterPtr candidate =
        std::ranges::max(others, {}, isForDesign ? &Character::designFactor : &Character::technologyFactor);
    const ResearchItemPtr& diploma =
        isForDesign ? services.training.designSpecialist : services.training.techSpecialist;
    // As long as the diploma is out of reach, an ordinary course builds up the skill for it. That
    // can be null, and then occupy() goes on as if there were no candidate.
    return {candidate, diploma->canUseTraining(*candidate, company) ? diploma : skillCourse(*candidate)};
}

/// A course that is taken once: to become the expert for a focus area, or to learn the boost.
ResearchItemPtr Agenda::careerCourse(const Character& person) const {
    const Company& company = services.company();
    const Training& training = services.training;
    if (company.currentLevel == 1)
        return nullptr;
    const auto nobody = [&](auto matches) {
        return std::ranges::none_of(company.staff, [&](const CharacterPtr& one) { return matches(*one); });
    };
    const auto isNeeded = [&](const ResearchItemPtr& course) {
        // The boost is decided before the tests for duplicates, so several people may learn it,
        // even at the same time.
        if (course == training.boostL1 || course == training.boostL2)
            return company.currentLevel == LAB_OFFICE;
        // Two people must not study for the same focus area at once; the second would become an
        // expert that the team already has.
        if (!nobody([&](const Character& one) { return one.currentResearch && one.currentResearch->id == course->id; }))
            return false;
        // Four times the price has to be spare, and no colleague may already hold the title with
        // which the course id ends.
        return course->id.starts_with("specialization_") && judgement.canSpare(4 * course->getResearchCost()) &&
               nobody([&](const Character& one) { return course->id.ends_with("_" + one.flags.expert); });
    };
    const ResearchItems courses = filter(training.getAvailableTraining(person), [&](const ResearchItemPtr& course) {
        return isNeeded(course) && course->canUseTraining(person, company);
    });
    // The first match wins, so the order in which the training catalogue lists its courses
    // decides.
    return courses.empty() ? nullptr : courses.front();
}

/// Whatever adds most design and technology for its research points, and above all to the side that the person needs.
ResearchItemPtr Agenda::skillCourse(const Character& person) {
    const Company& company = services.company();
    if (company.currentLevel == 1)
        return nullptr;
    const auto benefit = [&](const ResearchItemPtr& course) {
        // What a course teaches shows only once somebody has taken it.
        if (!judgement.isVeteran() && !services.knowledge.hasTrainingKnowledge(*course))
            return HOPE_IN_A_NEW_COURSE;
        // A course with a limit of 400 counts only for a skill below 370.
        const auto gain = [&](int skill, double factor) { return skill < course->maxP - SKILL_HEADROOM ? factor : 0; };
        // The side that is needed weighs three times as much as the other.
        const double design = gain(person.getDesignSkillPoints(), course->dF) * (needsDesign(person) ? 3 : 1);
        const double technology = gain(person.getTechnologySkillPoints(), course->tF) * (needsDesign(person) ? 1 : 3);
        const double others =
            gain(person.getResearchSkillPoints(), course->rF) + 0.5 * gain(person.getSpeedSkillPoints(), course->sF);
        // Halving the value of a repeat makes people vary their courses.
        const double freshness = course->id == person.flags.lastTrainingId ? 0.5 : 1;
        // For someone who needs design, a course with factors 1 and 0.5, 20 base points and a
        // price of 16 points is worth (3 + 0.5) * 20 / 4 = 17.5. Straight after taking it the
        // worth is 8.75, and an untried course at 10 wins. The root softens the price: four times
        // the points only halve the worth.
        return (design + technology + others) * static_cast<double>(course->basePoints) * freshness /
               std::sqrt(course->getPointsCost());
    };
    // Courses without any benefit are dropped here, so even a careless pick teaches something or
    // is at least untried.
    const ResearchItems courses = filter(services.training.getAvailableTraining(person), [&](const auto& course) {
        return course->isSkillTraining && judgement.canSpare(2 * course->getResearchCost()) && benefit(course) > 0;
    });
    if (courses.empty())
        return nullptr;
    return judgement.isCareless() ? courses[judgement.pick(courses.size())] : std::ranges::max(courses, {}, benefit);
}

/// Against pirates, nothing is worth a penny before an engine with copy protection.
bool Agenda::isDefenceless() const {
    // The first engine ends this state for good as long as the company keeps one; careless players
    // never enter it.
    return !judgement.isCareless() && services.company().flags.pirateMode && services.company().engines.empty();
}

bool Agenda::isTeamReady() const {
    // At the headquarters, waiting for the last of seven people costs more than their help in a game's first weeks.
    const bool isUrgent = judgement.isVeteran() && services.company().currentLevel == LAB_OFFICE;
    const auto isReady = [&](const CharacterPtr& person) {
        // Only the boss has to be ready in this case; the others may still be busy when the next
        // game starts.
        if (isUrgent && !person->IsBoss())
            return true;
        // Somebody who still needs a holiday does not hold up the team. Such a person does not
        // recover by waiting, so the break might otherwise never end.
        return person->isIdle() &&
               (judgement.isCareless() || person->efficiency >= RESTED || person->flags.needsVacation);
    };
    // A running search for staff also holds up the next project, so that the newcomer can be there
    // from the start.
    return !services.gameManager.uiSettings.findStaffData && std::ranges::all_of(services.company().staff, isReady);
}

} // namespace bwk
