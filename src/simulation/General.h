#pragma once

#include "catalogue/CatalogueFwd.h"
#include "catalogue/genres/Weightings.h"
#include "engine/core/Event.h"
#include "simulation/records/Date.h"

#include <memory>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class Character;
class Company;
class Game;
class INotificationSource;
class Notification;
struct EngineType;
struct RulesServices;

/// The weekly step, the formulas that size a game's work, and the questions that everyone asks of the catalogue.
class General {
public:
    using NotificationPtr = std::shared_ptr<Notification>;

    explicit General(RulesServices& services) : services(services) {}
    void Initialize();

    // The calendar.
    /// The date of the week last stepped, set up or loaded.
    Date CurrentDate;
    /// Raised once in every weekly step.
    Event<const Date&> OnTimeUpdated;
    /// The week number of a catalogue date, stretched to the game's length unless told otherwise.
    double getWeekFromDateString(const Date& date, bool ignoreGameLengthModifier = false) const;
    /// The same for the text "y/m/w"; any other text is week 0.
    double getWeekFromDateString(const std::string& text, bool ignoreGameLengthModifier = false) const;

    // The weekly step.
    /// Steps the given week, or else the company's current one.
    void proceedOneWeek(Company& company, std::optional<double> fractionalWeek = std::nullopt);
    static double getMonthlyCosts(const Company& company);
    /// Brings every scheduled notification a tenth of a week closer.
    static void updateNotifications(Company& company);

    // The player's answers.
    void registerAsNotificationSource(INotificationSource& source);
    void notificationShown(NotificationPtr notification, std::optional<int> selectedOption, bool isAutoDismiss);
    /// Answers a side card that left unopened with the last option of its last page, and withdraws all its pages.
    void autoAnswerNotification(NotificationPtr card);
    void broadCastNofificationComplete(NotificationPtr notification, int selectedOption, bool isAutoDismiss);

    // The end of a game's development.
    void releaseGame(Company& company);
    void trashGame(Company& company);

    // What a work item yields and how long it takes.
    double getD(const Game& game, const ResearchItem& workItem) const;
    double getT(const Game& game, const ResearchItem& workItem) const;
    /// Costs one draw of the company's generator for a focus area.
    double getR(const Game& game, const ResearchItem& workItem) const;
    double getDuration(const Game& game, const ResearchItem& workItem) const;
    /// The game time that the three stages take together.
    double getPlannedDuration(const Game& game) const;
    double getApproxWeeksToCompletion(const Game& game) const;
    double getFeatureValue(const ResearchItem& feature) const;
    /// How much of the features' value a focus share brings out, in percent.
    static double getFeatureEfficiencyFromMissionFocus(const Game& game, const ResearchItems& features, double focus);
    static double getGameBasePoints(const Game& game);

    // Size, platforms and team.
    double GetGameSizeDurationFactor(const std::string& gameSize) const;
    double GetGameSizePointsFactor(const Game& game) const;
    double getMultiPlatformDurationFactor(const Game& game, bool ignoreOptimized = false) const;
    double getMultiPlatformCostFactor(const Game& game) const;
    static int GetOptimalTeamSize(const Game& game);
    /// In percent of a fair share; absent for someone who has not been given any.
    static std::optional<double> getEffectiveWorkload(const Character& character, const Game& game);

    // Looking things up in the catalogue.
    BaseMission* getMission(const std::string& id) const;
    ResearchItemPtr getFeature(const std::string& id) const;
    static bool hasEnginePart(const EngineType& engine, const ResearchItem& part);

    // What a company may use.
    ResearchItems getAvailableEngineParts(const Company& company) const;
    ResearchItems getAvailableFeaturesForConsole() const;
    std::vector<const GameGenreType*> getAvailableGenres(const Company& company) const;
    ResearchItems getAvailableProjects(Company& company, int zone) const;
    /// The order, fixed for each company, in which it comes across the topics.
    TopicList GetTopicOrder(const Company& company) const;
    TopicList GetTopicsAvailableForResearch(const Company& company) const;

    // Audiences and sizes.
    static std::string GetAudienceLabel(const std::string& audience);
    static std::string GetShortAudienceLabel(const std::string& audience);
    static std::string GetGameSizeLabel(const std::string& gameSize);
    /// 0 for young, 1 for everyone, 2 for mature, and -1 for anything else.
    static int GetAudienceWeightInIndex(const std::string& audience);
    static double GetAudienceWeighting(const std::optional<AudienceWeightings>& weightings,
                                       const std::string& audience);

    // Names of people and firms.
    /// Whether the current language writes the family name first.
    static bool IsSpecialNameLoca();
    static std::string HandleSpecialName(const std::string& translatedName);
    /// Translates a name made of one or two keys; a name that the player typed comes back as it is.
    static std::string GetTranslatedName(const std::string& nameKey, bool ignoreLanguage = false);
    static std::string GetLocalizedInterviewSourceName(const std::string& name);
    static std::string GetLocalizedInterviewSourceAuthor(const std::string& author);
    /// The key, under "movie_companies", of a film company of the present era.
    std::string GetProductionCompanyBasedOnDate() const;

private:
    void stepCalendarWeek(Company& company, double week);
    void releaseNewPlatforms(Company& company, double week);

    RulesServices& services;
    std::vector<INotificationSource*> notificationSources;
    Subscription companyInitialized;
};

} // namespace bwk
