/*
 * Describes the JSON form of a dated story, with both enums written by name; id, date, kind and
 * text are required, the other fields are optional.
 */
#include "market/news/MediaNotification.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

JsonEnumNames jsonEnumNames(MediaNotification::Kind) {
    // The names follow the order of the enumerators and must change with them.
    static constexpr std::string_view NAMES[] = {"PlatformNews", "PlatformRelease", "PlatformReport", "IndustryReport",
                                                 "Invitation"};
    return NAMES;
}

JsonEnumNames jsonEnumNames(MediaNotification::Aside) {
    static constexpr std::string_view NAMES[] = {"None", "ConsoleEnding", "MarketShare", "RivalNames", "FounderName"};
    return NAMES;
}

void MediaNotification::describe(JsonFields& fields) {
    fields.required("id", id);
    fields.required("date", date);
    fields("ignoreGameLengthModifier", ignoreGameLengthModifier);
    fields.required("kind", kind);
    fields.required("text", text);
    fields("eta", eta);
    fields("aside", aside);
    fields("image", image);
    fields("flag", flag);
}

} // namespace bwk
