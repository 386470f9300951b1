/*
 * Decides whether a company meets the condition attached to a licensed show, and names the JSON
 * form of that condition and of the show's restrictions. The condition keeps its operand as text,
 * because one field serves both head counts and game sizes. A caller looks at the kind of
 * prerequisite first and then either converts the text with gameSize or hands a head count to
 * HandlePrerequisiteOperation.
 */
#include "catalogue/topics/TopicPreference.h"

#include "engine/system/Unicode.h"
#include "foundation/Logger.h"
#include "foundation/json/JsonFields.h"
#include "simulation/records/game/Game.h"

#include <charconv>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::LicencePrerequisite"};

std::optional<int> parseInteger(std::string_view padded) {
    // The trimmed copy needs a name because from_chars works on pointers into it. Trimming comes
    // first since from_chars skips no leading blanks.
    const std::string text = Unicode::trim(padded);
    int number = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
    // The whole text must be a number: "12" gives 12, while "12a", an empty text and a number too
    // large for an int give nothing.
    if (error != std::errc{} || end != text.data() + text.size())
        return std::nullopt;
    return number;
}

} // namespace

std::span<const std::string_view> jsonEnumNames(EPrerequisite) {
    static constexpr std::string_view names[]{"Employees", "GameSize"};
    return names;
}

std::span<const std::string_view> jsonEnumNames(EOperation) {
    // A name's position is its enumerator's value, so four places fill the gap from 4 to 7 and
    // keep Less at 8 and LessEquals at 9.
    static constexpr std::string_view names[]{
        "GreaterThan", "Equals", "GreaterOrEquals", "NotEquals", "", "", "", "", "Less", "LessEquals"};
    return names;
}

GameSize LicencePrerequisite::gameSize() const {
    return Game::GameSizeFromString(value);
}

bool LicencePrerequisite::HandlePrerequisiteOperation(int currentValue) const {
    const std::optional<int> required = parseInteger(value);
    // The kind of prerequisite is not checked here, so the name of a game size ends up in this
    // branch: it is logged and counts as not met.
    if (!required) {
        logger.ErrorDefault("LicencePrerequisite value is supposed to be an integer, but the value '" + value +
                            "' cant be casted!");
        return false;
    }
    // With a value of "5", GreaterThan turns down 5 and accepts 6, while Equals accepts 5 alone.
    switch (operation) {
        case EOperation::GreaterThan: return currentValue > *required;
        case EOperation::Equals: return currentValue == *required;
        default: return false;
    }
}

void LicencePrerequisite::describe(JsonFields& fields) {
    fields("prerequisite", prerequisite);
    fields("operation", operation);
    fields("value", value);
}

void TopicPreference::describe(JsonFields& fields) {
    fields("genres", genres);
    fields("allowOnlyOneGenre", allowOnlyOneGenre);
    fields("audience", audience);
    fields("platform", platform);
    fields("platformLocaKey", platformLocaKey);
    fields("prerequisite", prerequisite);
}

} // namespace bwk
