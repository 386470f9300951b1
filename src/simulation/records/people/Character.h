#pragma once

#include "simulation/records/RecordsFwd.h"
#include "simulation/records/people/CharacterRecord.h"

#include <memory>

namespace bwk {

class IStaffFigure;
struct SaveDataCharacter;

/// Which way a desk faces.
enum class CharacterOrientation { NW, SE };

/// One member of the staff: the player's own figure or an employee. Always held by `shared_ptr`.
class Character : public CharacterRecord, public std::enable_shared_from_this<Character> {
public:
    /// A `qualityFactor` of 1 is this level.
    static constexpr double LEVELS_PER_QUALITY = 5;
    static constexpr int HIGHEST_BOOST_LEVEL = 3;
    /// How many hairstyles there are, and how many outfits.
    static constexpr int LOOK_COUNT = 12;
    static constexpr double BASE_SALARY_PER_LEVEL = 10'000;
    static constexpr double SKILL_POINTS_PER_FACTOR = 500;
    static constexpr double SPAWN_POINTS_DURATION = 1'200;
    static constexpr double ON_FIRE_DURATION = 5'000;
    static constexpr double BOOST_RECHARGE_DURATION = 45'000;
    static constexpr double EFFICIENCY_RECHARGE_DURATION = 90'000;
    static constexpr double TIME_BETWEEN_VACATIONS = 216'000;
    static constexpr const char* BOSS_ID = "0";
    static constexpr const char* ANIMATION_NAME_SIT_BACK = "sitBack";
    static constexpr const char* ANIMATION_NAME_TYPING = "typing";
    static constexpr const char* ANIMATION_NAME_DRAW_NOTEPAD = "drawNotepad";
    static constexpr const char* ANIMATION_NAME_THINKING = "thinking";
    static constexpr const char* TRAINING_T = "t";
    static constexpr const char* TRAINING_D = "d";
    static constexpr const char* TRAINING_S = "s";
    static constexpr const char* TRAINING_R = "r";

    explicit Character(RulesServices& services, CharacterRecord record = {})
        : CharacterRecord(std::move(record)), services(services) {}

    /// Gives a person without experience that of their quality.
    void Initialize();

    // Identity.
    bool IsBoss() const;
    const std::string& Name() const { return name; }
    std::string NameLocalized() const;
    /// The first name cut to its initial.
    std::string GetShortenedName() const;
    static std::string GetStringKey(const std::string& name);

    // Level and skills, as the screens show them.
    double Experience() const { return experience.value_or(0); }
    double getLevel() const;
    double getLevelF() const;
    int getDesignSkillPoints() const;
    int getTechnologySkillPoints() const;
    int getSpeedSkillPoints() const;
    int getResearchSkillPoints() const;

    // Being busy.
    bool isIdle() const { return state == CharacterState::Idle; }
    bool canStartResearch() const { return isIdle(); }
    void startWorking() { working = true; }
    void endWorking() { working = false; }
    void resetLeftOverPoints();
    void finishTraining(const ResearchItem* training, double gameTime);

    // Energy.
    double getMaxEfficiency() const { return 1; }
    void adjustEfficiency(double change);
    void adjustBoostRechargeProgress(double change);
    void activateBoost();
    void goOnVacation();

    // Work.
    /// Turns the game time since the last tick into work, tiredness and rest.
    void tick();
    /// Whether the person is typing or sketching, as opposed to thinking or leaning back.
    bool isWorking();
    double getCurrentQualityFactor() const;
    double getBoostFactor() const;
    void applyTrainingUpdate(const UpdateFactorType& update);

    // Point bubbles. Their points count when they arrive.
    void spawnPoints(double points, const std::string& type, double delay = 0);
    /// Credits a bubble that has arrived, one point for each id that it carries. Also for removed bugs.
    void pointsArrived(const std::string& type, const std::vector<int>& ids);
    /// Launches the pending bubbles again, after the office has been rebuilt.
    void refreshPoints();

    // The cycle of poses, which the figure reports on.
    /// Sets a figure going that has no saved look to continue from.
    void startAnimations();
    void loopEnded();
    void animationEnded(const std::string& animation);

    /// Takes the person off the staff and out of the office.
    void fire();

    // The office.
    CharacterOrientation getOrientation() const;
    /// The person's figure, if the office has one yet.
    IStaffFigure* GetWidgetCharacterOverlay() const;

    // Saving.
    SaveDataCharacter save() const;
    static CharacterPtr load(RulesServices& services, const SaveDataCharacter& data);

    /// The game time of the previous tick.
    std::optional<double> lastUpdate;

private:
    void updateEnergy(double delta);
    void work(double delta);
    void updateBoost(double delta);
    void fadeFigure(double delta);
    void removeSpawnedPoint(int pointId);
    void typingLoopEnded(IStaffFigure& figure);
    void sitBackAtEndOfFrame();

    RulesServices& services;
    bool delayedSitBackStarted = false;
    bool initAlphaSet = false;
};

} // namespace bwk
