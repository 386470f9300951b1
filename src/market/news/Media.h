#pragma once

#include "catalogue/CatalogueFwd.h"
#include "events/TriggerNotification.h"
#include "market/news/MediaNotification.h"
#include "market/news/TimelineExportElement.h"

#include <string>
#include <vector>

namespace bwk {

class Company;
class Game;
struct RulesServices;

/// The trade press. It tells the history of the hardware market, reacts to what the company does, and writes the
/// letters that mark a career. Every story is written afresh when it is due, in the language of that moment.
class Media {
public:
    /// The source id of the notice that leads to the final score.
    static constexpr char idMessageGameFinish[] = "game_finish_message";

    explicit Media(RulesServices& services) : services(services) {}
    /// Reads the dated stories.
    void Initialize();

    static std::string IndustryNewsHeadline();

    // Stories that come by themselves, each once per company.
    /// The stories that the company's progress has triggered, then those dated this week.
    NotificationList getNewNotifications(Company& company);
    NotificationList getScheduledNotifications(Company& company);
    const std::vector<MediaNotification>& allScheduledStories() const { return scheduledStories; }
    /// Writes a dated story without marking it as told.
    NotificationPtr writeStory(const MediaNotification& story, const Company& company) const;
    /// Tells what became of the joint prototype, the day after it was shown.
    void createPlaySystemAFollowUp();
    std::vector<TimelineExportElement> GetTimeline() const;

    // How far ahead something lies, as in "next month" or "early next year".
    std::string getETADescription(const Date& messageDate, const Date& targetDate) const;
    std::string getETADescription(const std::string& messageDate, const std::string& targetDate) const;

    // Reactions to the company's products. Those without a result are queued at once.
    static std::string createFirstGameStory(const Company& company);
    static void createSequelStory(Company& company, const Game& game);
    static void createExtensionPackStory(Company& company, const Game& game);
    /// None when the game was good enough to be forgiven.
    static NotificationPtr createSameGenreTopicStory(const Company& company, const Game& game);
    static void generateAudienceMismatchStory(Company& company, const Game& game);
    void createMMOEndStory(const Game& game);
    void createConsoleStartStory(const PlatformType& console);
    void createConsoleEndStory(const PlatformType& console);

    // The milestones of a career.
    void createWelcomeNotifications();
    void createLevel2Notifications();
    void createLevel2OfficeStory();
    void createLevel4Notifications();
    void enterRndLab(Company& company);
    void enterHwLab(Company& company);
    void createFinishGameStories();
    void createEndOfGameStories();
    /// The studio's thanks to the player, who is addressed by name if they have given one.
    static NotificationPtr getThanksForPurchasingNotification(const std::string& playerName);

private:
    std::vector<TriggerNotification> makeTriggeredStories();
    std::string writeText(const MediaNotification& story, const Company& company) const;

    RulesServices& services;
    std::vector<MediaNotification> scheduledStories;
    std::vector<TriggerNotification> triggeredStories;
};

} // namespace bwk
