/*
 * Turns licence term keys and cost factors into the texts and button labels of a question. A price
 * is its factor times the game's unit price, and options pair with factors by position.
 */
#include "market/licences/LicenceTexts.h"

#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "simulation/records/game/Game.h"

namespace bwk::LicenceTexts {

using namespace BWKExtensions;

namespace {

// Without a game, or with a unit price of 0 or less, the factor itself is the amount. A factor of
// 500 reads as 5000 at a unit price of 10, but as 500 with no game.
std::string priceText(double costFactor, const Game* game) {
    return StringFormattingUtility::ToCurrencyString(costFactor * (game && game->unitPrice > 0 ? game->unitPrice : 1));
}

} // namespace

std::string translate(const std::string& key) {
    return key.empty() ? std::string() : LocalizeTerm(key, "license_challenge");
}

std::string withTotalCost(const std::string& text, const std::vector<double>& costFactors, const Game& game) {
    const double total = sum(costFactors);
    return total > 0 ? TextTags::SetCostTags(text, priceText(total, &game)) : text;
}

std::vector<std::string> pricedOptions(const std::string& key, const std::vector<double>& costFactors,
                                       const Game* game) {
    const std::string joined = translate(key);
    // Without a button the player could never leave the dialog.
    if (joined.empty())
        return {LocalizeTerm("ui/btn_ok")};

    auto options = StringExtensions::Split(joined, "|");
    // Stops at the shorter list: with "A|B|C" and two factors, the third option keeps its text as
    // translated.
    for (std::size_t index = 0; index < std::min(options.size(), costFactors.size()); ++index) {
        if (costFactors[index] > 0) {
            const std::string price = priceText(costFactors[index], game);
            options[index] = TextTags::SetCostTags(format(options[index], price), price);
        }
    }
    return options;
}

} // namespace bwk::LicenceTexts
