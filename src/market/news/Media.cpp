/*
 * Turns the dated and the triggered stories of the trade press into notifications for a company.
 * Initialize fills both lists and has to run first; after that getNewNotifications picks what is
 * due, and the ids of told stories are kept on the company. A dated story passes through
 * writeStory, which takes a frame by kind, writes the text with its time phrase and its remark
 * about the company, and adds image and flag.
 */
#include "market/news/Media.h"

#include "catalogue/platforms/PlatformType.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonAssets.h"
#include "market/Story.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

using Kind = MediaNotification::Kind;
using Aside = MediaNotification::Aside;

/// A story of the kind, as yet without text.
Story frameFor(Kind kind) {
    // PlatformNews leaves the switch and takes the return at the end. Both reports and the
    // invitation are mandatory.
    switch (kind) {
        case Kind::PlatformNews: break;
        case Kind::PlatformRelease:
            return {.header = Media::IndustryNewsHeadline(), .icon = NotificationIconType::PlatformRelease};
        case Kind::PlatformReport:
            return {.header = localize("Industry Report"),
                    .icon = NotificationIconType::IndustryNews,
                    .category = NotificationCategory::PlatformNews,
                    .mandatory = true};
        case Kind::IndustryReport:
            return {
                .header = localize("Industry Report"), .icon = NotificationIconType::IndustryNews, .mandatory = true};
        case Kind::Invitation:
            return {.header = localize("Invitation"), .icon = NotificationIconType::Award, .mandatory = true};
    }
    return {.header = Media::IndustryNewsHeadline(),
            .icon = NotificationIconType::IndustryNews,
            .category = NotificationCategory::PlatformNews};
}

std::string withAside(const std::string& text, Aside aside, const Company& company) {
    // The console may be null, and then each case that would mention it falls back to wording that
    // needs no console.
    const PlatformPtr console = company.getLatestCustomConsole();
    const std::string consoleName = console ? TextTags::plainName(console->name) : "";
    switch (aside) {
        case Aside::None: break;
        case Aside::ConsoleEnding:
            if (!console)
                return text + " " + localize("but we will see how the new console will fare against its competitors.");
            return text + " " +
                   format(localize("but we will see how well the new console competes with the popular {0} console."),
                          consoleName);
        case Aside::MarketShare:
            if (!console)
                return text + "{n}" + LocalizeOriginal("mboxone_init");
            return text + " " +
                   format(localize("Mirconoft has lost a substantial share of the market since {0} released their {1} "
                                   "console.{n}"),
                          printedName(company), consoleName) +
                   LocalizeOriginal("mboxone_init");
        case Aside::RivalNames:
            return format(text, console ? format(localize("Vonny and {0}"), printedName(company)) : "Vonny");
        case Aside::FounderName: return format(text, printedFounder(company));
    }
    return text;
}

const char* phraseWithinYear(const Date& today, const Date& target) {
    constexpr const char* SOON[] = {"later this month", "next month", "in two months"};
    // A gap of 0, 1 or 2 months picks a fixed phrase, so November to December is "next month" and
    // not "at the end of this year". With today in March, a target in July is 4 months off and
    // gives "in the coming months", one in August gives "later this year".
    const int months = target.month - today.month;
    if (months >= 0 && months < std::ssize(SOON))
        return SOON[months];
    if (months <= 4)
        return "in the coming months";
    return target.month == Date::TIME_MONTHS_YEAR ? "at the end of this year" : "later this year";
}

const char* phraseFor(const Date& today, const Date& target) {
    if (target.year == today.year)
        return phraseWithinYear(today, target);
    if (std::abs(target.year - today.year) > 1)
        return "in the coming years";
    // From here the years differ by exactly one, and only the target's month counts: December to
    // January is "early next year", although it is one month away.
    if (target.month <= 3)
        return "early next year";
    return target.month <= 7 ? "later next year" : "late next year";
}

} // namespace

void Media::Initialize() {
    Json::readAssetInto("data/news.json", scheduledStories);
    triggeredStories = makeTriggeredStories();
}

std::string Media::IndustryNewsHeadline() {
    return LocalizeTerm("ntf_industry_nws_header", "ui");
}

NotificationList Media::getNewNotifications(Company& company) {
    NotificationList news;
    for (const TriggerNotification& story : triggeredStories) {
        // The id test comes first, so the trigger of a story already told is not evaluated again.
        if (contains(company.triggerNotificationsShown, story.id) || !story.trigger(company))
            continue;
        company.triggerNotificationsShown.push_back(story.id);
        news.push_back(story.getNotification(company));
    }
    return concat(news, getScheduledNotifications(company));
}

NotificationList Media::getScheduledNotifications(Company& company) {
    NotificationList news;
    for (const MediaNotification& story : scheduledStories) {
        const double week = services.general.getWeekFromDateString(story.date, story.ignoreGameLengthModifier);
        // The week has to match exactly: a story whose week goes by without a call is not told
        // later. The list of shown ids stops a second telling when this runs more than once in a
        // week.
        if (week != std::floor(company.currentWeek) || contains(company.scheduledStoriesShown, story.id))
            continue;
        company.scheduledStoriesShown.push_back(story.id);
        news.push_back(writeStory(story, company));
    }
    return news;
}

NotificationPtr Media::writeStory(const MediaNotification& story, const Company& company) const {
    Story written = frameFor(story.kind);
    written.text = writeText(story, company);
    written.image = story.image;
    NotificationPtr notification = written.toNotification();
    if (!story.flag.empty())
        notification->setFlag(story.flag, true);
    return notification;
}

std::string Media::writeText(const MediaNotification& story, const Company& company) const {
    std::string text = Localized(story.text);
    // The time phrase goes in before the aside, and both may want {0}. A story with an eta
    // therefore has no {0} left for RivalNames or FounderName, while the asides that append a
    // sentence still work.
    if (story.eta)
        text = format(text, getETADescription(story.date, *story.eta));
    return withAside(text, story.aside, company);
}

void Media::createPlaySystemAFollowUp() {
    post(services.company(), {.header = IndustryNewsHeadline(),
                              .text = Localized("news/VonnyNinventoAnnouncement2"),
                              .icon = NotificationIconType::PlatformRelease,
                              .delay = 0.1,
                              .image = "./images/platforms/superb/PlaysystemA.png"});
}

std::vector<TimelineExportElement> Media::GetTimeline() const {
    return map(scheduledStories, [](const MediaNotification& story) {
        // A text that waits for a time phrase or a remark about the company would show gaps, so
        // such entries keep their id and date but get an empty text.
        const bool isComplete = !story.eta && story.aside == Aside::None;
        return TimelineExportElement{story.id, "Media", story.date, isComplete ? Localized(story.text) : ""};
    });
}

std::string Media::getETADescription(const Date& messageDate, const Date& targetDate) const {
    // Each date becomes a week of the running game and then a calendar date again. Comparing the
    // raw dates would describe the distance on the story calendar, which can differ from the one
    // in play.
    const auto stretched = [&](const Date& date) {
        return Company::getDate(services.general.getWeekFromDateString(date));
    };
    return localize(phraseFor(stretched(messageDate), stretched(targetDate)), "date referral sentence fragment");
}

std::string Media::getETADescription(const std::string& messageDate, const std::string& targetDate) const {
    return getETADescription(Date::FromString(messageDate), Date::FromString(targetDate));
}

} // namespace bwk
