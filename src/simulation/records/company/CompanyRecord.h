#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/knowledge/KnowledgeType.h"
#include "events/EventsFwd.h"
#include "market/licences/shows/DecisionGain.h"
#include "simulation/OfficeLevel.h"
#include "simulation/records/company/CompanyFlagsType.h"
#include "simulation/records/people/VisualState.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

struct MovieLicenceData;

/// A change of cash that the player has not been shown yet.
struct CashLogEntry {
    double amount = 0;
    std::string label;

    void describe(JsonFields& fields);
};

/// Everything about a company that is saved as it stands, shared by `Company` and its save record.
struct CompanyRecord {
    // Who and when.
    std::string uid;
    std::string name;
    std::string slot; ///< The manual save slot; empty until there is one.
    double currentWeek = 0;
    double timePlayed = 0; ///< Wall-clock milliseconds.
    CompanyFlagsType flags;

    // The office.
    int currentLevel = OfficeLevel::GARAGE;
    int maxStaff = 1; ///< The player included.
    bool researchEnabled = false;
    bool trainingEnabled = false;
    /// The lab crews as they were last saved; the office view has the living ones.
    std::vector<ProjectWorkerVisualSaveData> rndCrew;
    std::vector<ProjectWorkerVisualSaveData> hwCrew;
    std::optional<SaveDataLevelOverlay> levelOverlay;

    // Gains and losses that are waiting to be shown.
    std::vector<CashLogEntry> cashLog;
    double fansChange = 0;

    // What the company can make games of, and for.
    TopicList topics;
    std::vector<const MovieLicenceData*> movieLicenses;
    std::map<std::string, std::string> selectedMovieLicenseEnginePartReward; ///< By licence id.
    PlatformList licencedPlatforms;  ///< Free platforms, bought licences and the company's own consoles.
    PlatformList availablePlatforms; ///< On the market, with a licence still to buy.
    /// Never null. Shared with the player when the company starts with the hints of earlier games.
    std::shared_ptr<KnowledgeType> knowledge = std::make_shared<KnowledgeType>();

    // Conventions.
    std::optional<double> conferenceStandFactor; ///< Of the booth booked for the coming one.
    std::optional<double> conferenceHype = 0.0;  ///< From the last one, waiting for the next game.

    // The bar that reviewers measure the next game against.
    int topScoreAchievements = 0;
    double lastTopScore = 0;
    double lastTopScoreIncrease = 0;
    std::optional<double> previousTopScore;
    std::optional<double> lastTopScoreWeek;
    std::string lastTopScoreGameSize;

    // Messages: scheduled, due, and already seen.
    NotificationList notifications;
    NotificationList activeNotifications;
    std::vector<DecisionType> delayedNotificationActions;
    std::vector<std::string> scheduledStoriesShown;
    std::vector<std::string> triggerNotificationsShown;
    std::vector<std::string> tutorialMessagesShown;
    std::map<std::string, int> eventTriggerCounts;

    // Together these two let a loaded game draw the numbers that the saved one would have.
    std::optional<int> seed;
    int randomCalled = 0;
};

} // namespace bwk
