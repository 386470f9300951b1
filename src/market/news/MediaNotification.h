#pragma once

#include "simulation/records/Date.h"

#include <optional>
#include <string>

namespace bwk {

class JsonFields;

/// One dated story from the history of the games market.
struct MediaNotification {
    /// Decides the story's header, icon and category.
    enum class Kind { PlatformNews, PlatformRelease, PlatformReport, IndustryReport, Invitation };
    /// How the story takes notice of the player's company.
    enum class Aside { None, ConsoleEnding, MarketShare, RivalNames, FounderName };

    std::string id;
    /// On the 30-year calendar.
    Date date;
    bool ignoreGameLengthModifier = false;
    Kind kind = Kind::PlatformNews;
    /// The translation key of the text.
    std::string text;
    /// The day that the story looks forward to; its text has "{0}" for how far off that is.
    std::optional<Date> eta;
    Aside aside = Aside::None;
    std::string image;
    /// A company flag that is set once the story has been read.
    std::string flag;

    void describe(JsonFields& fields);
};

} // namespace bwk
