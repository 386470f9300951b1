#pragma once

#include "catalogue/CatalogueFwd.h"

#include <cstdint>
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Character;
class Company;
class Game;

/// Anything that is researched, trained or worked on. In a catalogue it is a feature, an ability, a training or a lab
/// project, with its rules; as a record of its own it is such work in progress, or one step of a game's development.
/// Durations are milliseconds of game time. An absent number differs from 0.
struct ResearchItem {
    static constexpr const char* CATEGORY_STR = "research/";
    static constexpr const char* DRM_NAME = "Copy Protection V{0}";
    static constexpr int HARDWARE_LAB_ZONE = 0;

    /// A new copy-protection part that belongs to no catalogue and has no rule.
    static ResearchItemPtr GetDrmResearchItem(int version);

    // Texts.
    static std::string GetStringKey(const std::string& name) { return CATEGORY_STR + name; }
    /// `name` itself when there is no translation: some items are named in the player's language to begin with.
    /// In a translation, {0} and {1} are the design and the technology that a course asks for.
    std::string NameLocalized() const;
    std::string DescriptionLocalized() const;
    std::string ToString() const;

    // What it takes, from the balance class `v` or else from the explicit values. They throw `std::invalid_argument`
    // for a class that does not exist.
    int getBalanceClassIndex() const;
    int getPointsCost() const;
    double getDuration() const;
    double getResearchCost() const;
    /// The price of using the feature in a small game for one platform; see `Research::getDevCost` for other games.
    double getDevCost() const;
    int getEnginePoints() const;
    double getEngineCost() const;

    /// The factor named "tF", "dF", "rF" or "sF".
    double GetTrainingValueByKey(std::string_view key) const;

    /// Everything but the rules.
    void describe(JsonFields& fields);

    std::string id;
    std::string name;
    std::string description;
    std::string iconUri;
    /// For a feature, the id of its focus area.
    std::string category;
    std::string subCategory;
    /// Items of one group exclude each other in a game or a console.
    std::string group;

    // Figures of a catalogue item.
    /// The balance class: 1, 2, 4, 6, 8, 10, 12 or 14.
    std::optional<int> v;
    std::optional<bool> consolePart;
    std::optional<bool> showXPGain;
    std::optional<int> techLevel;
    std::optional<double> pointsCost;
    std::optional<double> duration;
    std::optional<double> cost;
    std::optional<double> engineCost;
    /// An explicit 0 makes a feature usable without an engine.
    std::optional<int> enginePoints;
    /// Belongs to the running company, and is saved with it.
    double experience = 0;

    // Rules of a catalogue item; any may be empty. They are attached at start-up and never saved.
    std::function<bool(const Company&)> canResearch;
    std::function<bool(const Game*)> canUse;
    std::function<void(Company&)> complete;
    std::function<void(Company&)> cancel;
    std::function<bool(const Character&, const Company&)> canSee;
    std::function<bool(const Character&, const Company&)> canUseTraining;
    std::function<void(Character&)> completeTraining;
    /// Runs in place of the usual skill gains, with the game time that has passed.
    std::function<void(Character&, double)> tick;

    // A training.
    bool isTraining = false;
    bool isSkillTraining = false;
    std::int64_t basePoints = 0;
    /// How much it teaches of technology, design, research and speed.
    double tF = 0;
    double dF = 0;
    double rF = 0;
    double sF = 0;
    /// The skill beyond which it has little left to teach.
    double maxP = 0;
    double baseDuration = 0;
    double requiredD = 0;
    double requiredT = 0;
    std::string style;
    std::string progressColor;

    // Work in progress.
    std::string type;
    std::string missionType;
    std::string staffId;
    std::string topicId;
    double progress = 0;
    double startTime = 0;
    bool finished = false;
    bool isLastUpdateInitialized = false;
    double lastUpdate = 0;
    std::optional<double> lastSpawnTick;
    double targetRPoints = 0;
    double currentRPoints = 0;
    double nextCheck = 0;

    // Work on a game: the design, technology and research points owed, accrued and already spawned.
    double percentage = 0;
    std::vector<double> efficiencyPoints;
    double efficiency = 0;
    double d = 0;
    double t = 0;
    double r = 0;
    double currentDf = 0;
    double currentTf = 0;
    double currentRf = 0;
    double currentD = 0;
    double currentT = 0;
    double currentR = 0;

    // A lab project, or a console under development.
    int targetZone = HARDWARE_LAB_ZONE;
    double startPoints = 0;
    double remainingPoints = 0;
    bool announceQ = false;
    bool announced = false;
    double qF = 0;
    int variation = 0;
    int consoleId = 0;
    int version = 0;
    std::vector<std::string> features;
};

} // namespace bwk
