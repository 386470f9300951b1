/*
 * Fills a page with one switch for each kind of notification. OnInit creates the switches in the
 * order of ROWS, and the other methods pair toggleItems[i] with ROWS[i], so the two must stay in
 * step. The settings hold the only copy of each choice, and showSettings draws the switches from
 * them.
 */
#include "screens/menus/mainmenu/SubPanelNotificationSettings.h"

#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"
#include "persistence/DataStore.h"

namespace bwk {
namespace {

using BWKExtensions::localize;
using enum NotificationCategory;

struct Row {
    NotificationCategory category;
    const char* name;
};

// The order here is the order on screen. A new kind needs only a new entry, as the rows are
// created from this table.
constexpr Row ROWS[] = {
    {PlatformNews, "Platform News"},
    {IndustryNews, "Industry News"},
    {EntertainmentNews, "Entertainment News"},
    {NewResearchAvailable, "New Research Available"},
    {CompanyMilestones, "Company Milestones"},
    {SalesReports, "Sales Report"},
    {GameReports, "Game Reports"},
    {Events, translatable("Events")},
    {NotificationCategory::Streamers, "Content Creators"},
    {Challenges, translatable("Challenges")},
    {Others, translatable("Others")},
};

} // namespace

void SubPanelNotificationSettings::OnInit() {
    for (const Row& row : ROWS) {
        auto& item = child("rows").spawn<ToggleNotificationSetting>(childTemplate("row"));
        // Captures the category by value, so the callback doesn't depend on the loop variable.
        item.toggle.SetCallback([this, category = row.category] { OnToggle(category); });
        toggleItems.push_back(&item);
    }
}

void SubPanelNotificationSettings::OnInitializeLocalization() {
    for (std::size_t i = 0; i < toggleItems.size(); ++i)
        toggleItems[i]->textName.setText(localize(ROWS[i].name));
}

void SubPanelNotificationSettings::OnToggle(NotificationCategory category) {
    SettingsType& settings = services.dataStore.settings;
    // Inverts the stored value rather than the look of the switch, so the two can't drift apart.
    settings.SetIsAutoPopupNotification(category, !settings.GetIsAutoPopupNotification(category));
    showSettings();
    services.dataStore.saveSettings();
}

void SubPanelNotificationSettings::showSettings() {
    for (std::size_t i = 0; i < toggleItems.size(); ++i) {
        const bool opensByItself = services.dataStore.settings.GetIsAutoPopupNotification(ROWS[i].category);
        toggleItems[i]->toggle.SetSelected(opensByItself);
        // Set here as well as on a change, because the text depends on the setting;
        // OnInitializeLocalization sets only the names.
        toggleItems[i]->toggle.SetText(localize(opensByItself ? "Auto-open: On" : "Auto-open: Off"));
    }
}

} // namespace bwk
