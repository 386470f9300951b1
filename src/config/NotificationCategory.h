#pragma once

#include <span>
#include <string_view>

namespace bwk {

/// The kinds of message for which the player chooses whether they pop up by themselves.
enum class NotificationCategory {
    Default,
    PlatformNews,
    IndustryNews,
    EntertainmentNews,
    NewResearchAvailable,
    CompanyMilestones,
    SalesReports,
    GameReports,
    Events,
    Streamers,
    Challenges,
    Others,
};
std::span<const std::string_view> jsonEnumNames(NotificationCategory);

} // namespace bwk
