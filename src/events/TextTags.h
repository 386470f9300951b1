#pragma once

#include <string>
#include <string_view>

namespace bwk {
class Company;
class Game;
class GameManager;
} // namespace bwk

/// Fills the "{[NAME]}" tags of translated texts with facts of the game. A tag stays in the text while its value is
/// empty or its game is missing, so that a later pass can fill it.
namespace bwk::TextTags {

/// A name that the player typed, without the braces that would turn it into a tag, a page break or a screen command.
/// The operations below apply this themselves.
std::string plainName(std::string_view name);

// Names.
std::string SetProperCompanyTitleTags(const std::string& text, const std::string& companyName);
std::string SetProperGameTitleTags(const std::string& text, const std::string& gameTitle);
std::string SetPlayerNameTags(const std::string& text, const std::string& playerName);
std::string SetNpcNameTags(const std::string& text, const std::string& name);
std::string SetJournalistTag(const std::string& text, const std::string& name);
std::string SetPublicationNameTag(const std::string& text, const std::string& name);
std::string SetProperProductionTags(const std::string& text, const std::string& productionName);
std::string SetProperGenreTags(const std::string& text, const std::string& genreName);
std::string SetProperTopicTags(const std::string& text, const std::string& topicName);
/// The employee who gains experience from a challenge, and how much ("{_}").
std::string SetCharacterTags(const std::string& text, const std::string& characterName, double experience);

// Amounts.
std::string SetCostTags(const std::string& text, const std::string& cost);
std::string SetAdditionalSalesTags(const std::string& text, const std::string& sales);
std::string SetProperNetGainTags(const std::string& text, double gain);

// Facts of a game.
std::string SetCurrentPlatformTags(const std::string& text, const Game* game);
std::string SetCurrentGameEngineTags(const std::string& text, const Game* game);
/// Draws a genre and remembers it on the game in development.
std::string SetRandomGenreTags(const std::string& text, GameManager& gameManager);
/// The genre that was last drawn for the game.
std::string SetPreviousRandomGenreTags(const std::string& text, const Game* game);

// What the game's licence challenges cost.
bool ContainsExpensesTags(const std::string& text);
/// Filling the tag also refunds the expenses. When there were none, the text loses its first sentence, which is the
/// one that promises the refund.
std::string SetExpensesTags(const std::string& text, Company* company, const Game* game);

} // namespace bwk::TextTags
