#pragma once

#include "catalogue/CatalogueFwd.h"
#include "simulation/records/people/VisualState.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

/// Training runs in `Researching`; the state of that name is never entered.
enum class CharacterState { Idle, Working, Researching, CreateEngine, WorkOnContract, Training, Vacation };

enum class Sex { male, female };

std::span<const std::string_view> jsonEnumNames(CharacterState);
std::span<const std::string_view> jsonEnumNames(Sex);

/// A point bubble on its way. Its point counts when it arrives.
struct SpawnedPoint {
    double duration = 0;
    int id = 0;
    /// "d" design, "t" technology, "r" research, "b" bug, "br" bug removed, "e" engine.
    std::string type;
    double gameTime = 0;
    /// Before the bubble shows. It does not survive a save.
    double delay = 0;

    void describe(JsonFields& fields);
};

/// The fractions of points made on the current engine.
struct EngineProgressType {
    double points = 0;
    double research = 0;

    void describe(JsonFields& fields);
};

/// The fractions of design, technology and research points made on the current contract.
struct ContractProgressType {
    double d = 0;
    double t = 0;
    double r = 0;

    void describe(JsonFields& fields);
};

/// Where the rules note what has happened to one person. Times are game time in milliseconds.
struct CharacterFlagsType {
    int body = 0;
    int head = 0;
    std::optional<double> workload; ///< The share of the current game that rests on this person.
    double gamesContributed = 0;
    std::string expert; ///< The id of a focus area.
    std::string lastTrainingId;
    std::string secondLastTrainingId;
    double lastTrainingTimestamp = 0;
    bool designSpecialist = false;
    bool technologySpecialist = false;
    double nextVacation = 0;
    bool needsVacation = false;
    double relaxGained = 0; ///< Efficiency regained on the current vacation.
    std::string postMortemGameId;
    bool didWelcomeTraining = false;
    double hiredTimestamp = 0;
    double codingContestDone = 0;

    void describe(JsonFields& fields);
};

/// Everything about a staff member that is plain data, shared by `Character` and its save record.
struct CharacterRecord {
    // Who this is.
    std::string id;   ///< "0" for the boss.
    std::string name; ///< A plain name, or keys for `General::GetTranslatedName`.
    Sex sex = Sex::male;
    int slot = 0; ///< The desk.
    double salary = 0;
    CharacterFlagsType flags;

    // Skills. The screens show a factor of 1 as 500.
    double designFactor = 0;
    double technologyFactor = 0;
    double speedFactor = 0;
    double researchFactor = 0;
    double qualityFactor = 0;
    std::optional<double> experience;

    // The work in hand.
    CharacterState state = CharacterState::Idle;
    bool working = false;
    ResearchItemPtr currentResearch; ///< The very record in the game manager's list of running research.
    ResearchItemPtr currentFeature;  ///< The person's own copy of the game's work item.
    EngineProgressType engineProgress;
    ContractProgressType contractProgress;
    double bugFixingDelta = 0; ///< Game time collected towards the next step of bug fixing.
    double relaxDelta = 0;     ///< Game time collected towards the next step of rest.
    double dLeft = 0;          ///< Design points still owed on the work item.
    double tLeft = 0;          ///< Technology points still owed.
    double rLeft = 0;          ///< Research points still owed.
    std::vector<SpawnedPoint> spawnedPoints;

    // Energy.
    double efficiency = 1;
    bool onFire = false;
    int maxBoostLevel = 0;
    std::optional<int> boostLevel;
    double boostRechargeProgress = 0;

    // The figure in the office.
    std::string currentAnimation;
    std::string nextAnimation;
    CharacterOverlaySaveState visualData;

    /// The form in which a game keeps the employee of its licence challenge.
    void describe(JsonFields& fields);
};

} // namespace bwk
