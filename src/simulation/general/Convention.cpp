/*
 * Runs the yearly convention in two steps that stepWeek picks by date. The invitation either
 * settles the studio's own convention at once or queues the mandatory booth picker. Later the
 * visitors are worked out and two notifications are queued, first the show and then a report. The
 * steps share the company's conferenceStandFactor, without which nothing is held, and
 * isCustomConference, which tells the second step whose convention it is.
 */
#include "simulation/general/Convention.h"

#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MathHelpers.h"
#include "simulation/records/company/Company.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace bwk::Convention {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;
using BWKExtensions::ToLongNumberString;

constexpr int FIRST_YEAR = 8;
constexpr int INVITATION_MONTH = 5;
constexpr int INVITATION_WEEK = 1;
constexpr int CONVENTION_MONTH = 6;
constexpr int CONVENTION_WEEK = 2;
constexpr int OWN_CONVENTION_BOOTH_ID = 4;
constexpr double FANS_TO_DRAW_EVERYONE = 500'000;
constexpr double LAST_LISTED_RANK = 100;
constexpr double REPORT_DELAY = 0.4;

// Grows by 47,500 a year: year 8 gives 380,000 + 49,876 = 429,876.
double attendeesIn(int year) {
    return year * 47'500.0 + 49'876;
}

// Adds three shares of the attendees, each rounded down: passers-by, those drawn by fame and those
// drawn by the booth. With 429,876 attendees, 250,000 fans and a stand factor of 0.5 that is 2,149
// + 150,456 + 64,481 = 217,086. The stand factor must be set, which stepWeek checks beforehand.
double visitorsOf(const Company& company, double attendees) {
    const double fame = MathHelpers::Clamp01(static_cast<double>(company.fans()) / FANS_TO_DRAW_EVERYONE);
    const double passersBy = std::floor(attendees * 0.005);
    const double fans = std::floor(attendees * fame * 0.7);
    const double drawnByBooth = std::floor(attendees * company.conferenceStandFactor.value() * 0.3);
    return MathHelpers::Clamp(passersBy + fans + drawnByBooth, 0, attendees);
}

std::string boothReport(double visitors, double attendees) {
    // Maps the share of attendees to a place: half of them gives |100 - 199| = 99, all of them
    // give 1. A share of 99.5 percent gives 0, which is why first place is tested with <= 1.
    const double rank = std::floor(std::abs(visitors / attendees * 200 - 199));
    const std::string count =
        format(localize("We had {0} people visiting our booth this year."), ToLongNumberString(visitors)) + "\n";
    if (rank > LAST_LISTED_RANK)
        return count +
               localize("We didn't make it in the top 100 booths this year. Once we gain more fans I'm sure we will!");
    if (rank <= 1)
        return count + localize("We were voted the number one booth this year! Congratulations!");
    return count + format(localize("We made it into the top 100 conference attractions this year at place {0}."), rank);
}

void invite(Company& company) {
    NotificationPtr invitation;
    // Clears the request while reading it, so one request yields one convention of the studio's
    // own.
    if (std::exchange(company.flags.customConference, false)) {
        company.conferenceStandFactor =
            std::ranges::find(company.booths, OWN_CONVENTION_BOOTH_ID, &Booth::id)->standFactor;
        // Stays set until hold() reads and clears it.
        company.flags.isCustomConference = true;
        invitation = std::make_shared<Notification>(localize("News", "heading"),
                                                    localize("Our own game convention is taking place in 4 weeks!"));
        invitation->iconType = NotificationIconType::GamersEnquiry;
    } else {
        invitation = std::make_shared<Notification>(Notification::tagBoothPicker);
        invitation->iconType = NotificationIconType::GameConvention;
        invitation->isMandatory = true;
    }
    company.notifications.push_back(invitation);
}

void hold(Company& company) {
    const double attendees = attendeesIn(company.getCurrentDate().year);
    const double visitors = visitorsOf(company, attendees);
    const double luck = company.getRandom() * 20 + 10;
    const bool isOwn = std::exchange(company.flags.isCustomConference, false);
    const auto icon = isOwn ? NotificationIconType::GamersEnquiry : NotificationIconType::GameConvention;

    // The convention screen reads the number of visitors from the button text.
    const auto show = std::make_shared<Notification>(Notification::tagGameConferenceAnimation, "",
                                                     std::to_string(BWKExtensions::FloorToLong(visitors)));
    show->iconType = icon;
    show->isMandatory = true;
    // With a draw of 0.5 the luck is 20, so a booth seen by half the attendees earns 50 + 20 = 70
    // hype.
    show->adjustHype(std::floor(visitors / attendees * 100 + luck));
    company.notifications.push_back(show);

    const auto report = std::make_shared<Notification>(
        localize("Game Conference", "heading"),
        isOwn ? format(localize("Our convention had {0} visitors this year!"), ToLongNumberString(visitors))
              : boothReport(visitors, attendees),
        Notification::tagDefaultButtonOK, REPORT_DELAY);
    report->iconType = icon;
    company.notifications.push_back(report);
}

} // namespace

void stepWeek(Company& company, const Date& today) {
    if (today.month == INVITATION_MONTH && today.week == INVITATION_WEEK) {
        if (company.currentLevel > OfficeLevel::GARAGE && today.year >= FIRST_YEAR)
            invite(company);
    } else if (today.month == CONVENTION_MONTH && today.week == CONVENTION_WEEK && company.conferenceStandFactor) {
        hold(company);
    }
}

} // namespace bwk::Convention
