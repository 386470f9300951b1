#pragma once

#include "catalogue/topics/TopicSliderValue.h"
#include "events/EventsFwd.h"
#include "events/NotificationKinds.h"
#include "events/NotificationRecords.h"
#include "events/OptionAction.h"
#include "market/licences/shows/LicenseChallengeData.h"

#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;
struct RulesServices;

/// The one way in which the simulation speaks to the player: a message, a decision between options or, when its
/// header is one of the tags below, the command to open a screen. Always made with `std::make_shared`.
class Notification : public std::enable_shared_from_this<Notification> {
public:
    // Headers that open a screen.
    static constexpr char tagGameDefinition[] = "{GameDefinition}";
    static constexpr char tagFeatureList[] = "{FeatureList}";
    static constexpr char TAG_FEATURE_FOCUS_LIST[] = "{FocusList}";
    static constexpr char tagResearch[] = "{Research}";
    static constexpr char tagTraining[] = "{Training}";
    static constexpr char tagHireStaff[] = "{HireStaff}";
    static constexpr char tagFindContractWork[] = "{FindContractWork}";
    static constexpr char tagCreateEngine[] = "{CreateEngine}";
    static constexpr char tagMarketingList[] = "{MarketingList}";
    static constexpr char tagStreamersList[] = "{StreamersList}";
    static constexpr char tagWatchStream[] = "{WatchStream}";
    static constexpr char tagDevelopConsole[] = "{DevelopConsole}";
    static constexpr char tagReleaseGame[] = "{ReleaseGame}";
    static constexpr char tagReviews[] = "{Reviews}";
    static constexpr char tagPostMortemComplete[] = "{PostMortemComplete}";
    static constexpr char tagPlatformReleaseNews[] = "{PlatformReleaseNews}";
    static constexpr char tagBoothPicker[] = "{BoothPicker}";
    static constexpr char tagGameConferenceAnimation[] = "{GameConferenceAnimation}";
    static constexpr char tagEnterCompanyName[] = "{enterCompanyName}";
    static constexpr char tagGameEnd[] = "{GameEnd}";
    static constexpr char tagSupportCorvantis[] = "{SupportCorvantisGames}";

    /// The caption that the dialog translates to "OK" or "Next".
    static constexpr char tagDefaultButtonOK[] = "OK";

    Notification() = default;
    explicit Notification(std::string header, std::string text = {}, std::string button = tagDefaultButtonOK,
                          double weeksUntilFired = 0);

    // What kind of message it is.
    bool IsDecisionNotification() const { return options.size() > 1; }
    bool isChallengeEvent() const { return category == NotificationCategory::Challenges; }
    /// The category under which the player's pop-up settings treat it.
    NotificationCategory GetEffectiveCategory() const;
    static NotificationStyle GetStyleFromIcon(NotificationIconType icon);
    /// The caption of the only button of a message without options.
    std::string ButtonTextProperty() const { return buttonText.empty() ? std::string() : buttonText.front(); }
    /// The option taken when the player does not choose: the last.
    int GetDefaultOption() const { return options.empty() ? 0 : static_cast<int>(options.size()) - 1; }
    /// Whether the two read the same. This is not identity: never remove from a list by it.
    bool Equals(const Notification& other) const { return header == other.header && text == other.text; }
    std::string ToString() const;

    // Effects that wait until the last page has been read.
    void adjustCash(double amount, std::string label = {});
    void adjustHype(double amount);
    void adjustFans(double amount);
    void adjustResearchPoints(double amount);
    void setFlag(std::string key, bool value);
    void activateAchievement(std::string achievementId);
    /// Applies the deferred effects to the running company.
    void applyActions(RulesServices& services) const;

    // Callbacks, for the dialog to run.
    /// Runs `OnShowAction`, once in the life of the notification.
    void runShowAction();
    void runOptionActions(int option) const;
    /// Whether the option draws another question into the open dialog.
    bool isDialogueOption(int option) const;

    // Pages.
    /// One chained copy for each part of the text between "{n}", or just this notification when it has one page. Only
    /// the last page asks the question. Copies keep what a save keeps, and the close action.
    NotificationList split();
    /// The end of the chain that this page belongs to: the page whose answer counts.
    NotificationPtr lastPage();

    // The saved form.
    void describe(JsonFields& fields);
    /// Makes a notification that was read from a save safe to show: it gets a button if it has none.
    static NotificationPtr load(NotificationPtr notification);

    /// For the sender's own use: a stream, streamer or licence id, for example.
    std::string id;
    std::string header;
    std::string text;
    /// The button of each page; pages beyond the list take its first caption.
    std::vector<std::string> buttonText;
    double weeksUntilFired = 0;
    /// The id of the decision event that receives the answer.
    std::string sourceId;
    std::optional<LicenseChallengeData> ChallengeData;
    /// With no options the dialog shows the page's button.
    std::vector<std::string> options;
    std::vector<NotificationActionType> actions;
    /// The ids of the focus areas that a "{FeatureList}" command hands to the stage screen.
    std::vector<std::string> features;
    std::string image;
    std::optional<NotificationFlags> flags;
    /// Opens by itself, whatever the player's settings.
    bool isMandatory = false;
    NotificationPtr multiPageNext;
    bool isFirstPage = true;
    NotificationIconType iconType = NotificationIconType::Info;
    bool isGameInterview = false;
    bool isOverlayTutorial = false;
    bool isRTL = false;
    bool isStoryAlert = false;
    /// The English source text of the preview on the side card.
    std::string previewTextLocaKey;
    NotificationCategory category = NotificationCategory::Default;
    /// Goes straight into the dialog instead of the side stack.
    bool skipAnimation = false;
    std::vector<TopicGenreSliderValue> GenrePreferences;
    std::vector<TopicSliderValue> FocusValues;
    std::optional<EffectSource> effectSource;

    // Not saved.
    /// The review line that each option earns.
    std::vector<std::string> ReviewMessages;
    OptionActions OptionActionsCollection;
    std::string imageSprite;
    std::function<void()> OnShowAction;
    std::function<void()> OnCloseAction;

private:
    NotificationPtr copyAsPage(std::string pageText, std::size_t index) const;
};

} // namespace bwk
