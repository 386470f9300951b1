#pragma once

#include <string>
#include <vector>

namespace bwk {
class Game;
}

/// What the questions of challenges and interviews have in common. A cost factor is an option's price in copies of
/// the game.
namespace bwk::LicenceTexts {

/// The translation of a term of the category "license_challenge"; empty for none.
std::string translate(const std::string& key);

/// Fills the cost tag with the price of all options together, if that is above 0.
std::string withTotalCost(const std::string& text, const std::vector<double>& costFactors, const Game& game);

/// The options under a key, each with its own price in place of "{0}" or the cost tag.
std::vector<std::string> pricedOptions(const std::string& key, const std::vector<double>& costFactors,
                                       const Game* game);

} // namespace bwk::LicenceTexts
