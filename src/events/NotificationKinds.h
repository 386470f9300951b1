#pragma once

#include "config/NotificationCategory.h"

#include <cstdint>

namespace bwk {

/// The icon of a notification. Saves store the number, so the order is fixed.
enum class NotificationIconType : std::int32_t {
    LocalNewsAndMedia,
    IllegalActivities,
    GameConvention,
    MoneyRelated,
    Info,
    ThankYou,
    Training,
    EntertainmentNews,
    IndustryNews,
    NewOffice,
    Tutorial,
    GamersEnquiry,
    GameReview,
    TopicResearch,
    PlatformRelease,
    Bankruptcy,
    GameReport,
    Research,
    Award,
    Unlock,
    GenericContracts,
    PublisherContracts,
    MoneyRelatedPenalty,
    SoftwarePirate,
    Slider,
    Challenges,
    Streamers,
    StreamStarting,
    MovieLicenseReward = 2147483647,
};

/// The look of the dialog that shows a notification.
enum class NotificationStyle { Info, Illegal, Tutorial, Review, Research, PlatformRelease, NewOffice, RateApp, Slider };

} // namespace bwk
