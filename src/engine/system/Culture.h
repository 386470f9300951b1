#pragma once

#include <string>
#include <string_view>

namespace bwk {

/// The language and number marks that the player's device is set to, which need not match the game's language.
struct Culture {
    /// A language tag such as "en-US".
    std::string name = "en-US";
    std::string decimalMark = ".";
    std::string groupMark = ",";

    /// The two-letter language, such as "en".
    std::string language() const;

    /// The culture of a locale name such as "de_DE" or "de-AT". The bare "C" locale counts as English.
    static Culture named(std::string_view locale);

    /// The device's culture. Tests start with English and may set another.
    static const Culture& current();
    static void setCurrent(Culture culture);
};

} // namespace bwk
