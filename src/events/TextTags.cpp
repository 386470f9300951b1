/*
 * Replaces tags in translated texts with names, amounts and facts of a game. The setters work on a
 * copy and return it, so callers chain them, and nearly all replacements go through fill, which
 * leaves the tag alone when there is no value. Two setters do more than write text:
 * SetRandomGenreTags remembers its draw on the game in development, where
 * SetPreviousRandomGenreTags can find it, and SetExpensesTags books money. Both look for their tag
 * first, so a text without it changes nothing.
 */
#include "events/TextTags.h"

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/platforms/PlatformType.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "foundation/BWKExtensions.h"
#include "foundation/RandomTools.h"
#include "foundation/StringExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "simulation/records/game/Game.h"

namespace bwk::TextTags {
namespace {

using namespace GlobalLocalizationsDefinition;

// Braces are taken out of the value and not out of the text, whose own braces mark the tags that
// are still to be filled.
std::string fill(const std::string& text, std::string_view tag, const std::string& value) {
    return value.empty() ? text : BWKExtensions::ReplaceTag(text, tag, plainName(value));
}

// Removes the tag on a trial copy and compares lengths, so the test recognises a tag by the same
// rules as the replacement.
bool holds(const std::string& text, std::string_view tag) {
    return BWKExtensions::ReplaceTag(text, tag, "").size() != text.size();
}

// Cuts at full stops, drops the first piece and joins the rest: "Paid. Thanks. Bye." becomes "
// Thanks. Bye", with the space before the second sentence kept and no full stop at the end. Any
// full stop counts as the end of a sentence, even one inside a number.
std::string withoutFirstSentence(const std::string& text) {
    auto sentences = StringExtensions::Split(text, ".");
    std::erase(sentences, "");
    // A text of one sentence is kept, or nothing would be left to show.
    if (sentences.size() > 1)
        sentences.erase(sentences.begin());

    std::string rest = BWKExtensions::shift(sentences);
    // Line breaks that followed the removed sentence would now open the text. The later sentences
    // keep theirs.
    std::erase_if(rest, [](char character) { return character == '\n' || character == '\r'; });
    for (const auto& sentence : sentences)
        rest += "." + sentence;
    return rest;
}

} // namespace

std::string plainName(std::string_view name) {
    std::string plain(name);
    // Square brackets may stay, because they form a tag only inside braces: "A{[B]}" becomes
    // "A[B]".
    std::erase_if(plain, [](char character) { return character == '{' || character == '}'; });
    return plain;
}

std::string SetProperCompanyTitleTags(const std::string& text, const std::string& companyName) {
    return fill(text, COMPANY_NAME_TAG_STR, companyName);
}

std::string SetProperGameTitleTags(const std::string& text, const std::string& gameTitle) {
    return fill(text, GAME_NAME_TAG_STR, gameTitle);
}

std::string SetPlayerNameTags(const std::string& text, const std::string& playerName) {
    return fill(text, PLAYER_NAME_TAG_STR, playerName);
}

std::string SetNpcNameTags(const std::string& text, const std::string& name) {
    return fill(text, NPC_NAME_TAG_STR, name);
}

std::string SetJournalistTag(const std::string& text, const std::string& name) {
    return fill(text, JOURNALIST_TAG_STR, name);
}

std::string SetPublicationNameTag(const std::string& text, const std::string& name) {
    return fill(text, PUBLICATION_TAG_STR, name);
}

std::string SetProperProductionTags(const std::string& text, const std::string& productionName) {
    return fill(text, PRODUCTION_TAG_STR, productionName);
}

std::string SetProperGenreTags(const std::string& text, const std::string& genreName) {
    return fill(text, GENRE_TAG_STR, genreName);
}

std::string SetProperTopicTags(const std::string& text, const std::string& topicName) {
    return fill(text, TOPIC_TAG_STR, topicName);
}

std::string SetCostTags(const std::string& text, const std::string& cost) {
    return fill(text, COST_TAG_STR, cost);
}

std::string SetAdditionalSalesTags(const std::string& text, const std::string& sales) {
    return fill(text, ADDITIONAL_SALES_TAG_STR, sales);
}

std::string SetProperNetGainTags(const std::string& text, double gain) {
    return fill(text, NET_GAIN_TAG_STR, BWKExtensions::ToShortNumberString(gain));
}

std::string SetCharacterTags(const std::string& text, const std::string& characterName, double experience) {
    // Without a name the number stays unfilled too, so a later pass can fill both together.
    if (characterName.empty())
        return text;
    return fill(StringExtensions::Replace(text, XP_NUMBER_TAG_STR, BWKExtensions::toLocaleString(experience)),
                CHARACTER_TAG_STR, characterName);
}

// Names the first platform even when the game has several.
std::string SetCurrentPlatformTags(const std::string& text, const Game* game) {
    if (!game || game->platforms.empty())
        return text;
    return fill(text, CURRENT_PLATFORM_TAG_STR, game->platforms.front()->NameLocalized());
}

std::string SetCurrentGameEngineTags(const std::string& text, const Game* game) {
    return game && game->engine ? fill(text, GAME_ENGINE_TAG_STR, game->engine->name) : text;
}

std::string SetRandomGenreTags(const std::string& text, GameManager& gameManager) {
    // Leaving here keeps a text without the tag from drawing a genre and overwriting the
    // remembered one.
    if (!holds(text, RANDOM_GENRE_TAG_STR))
        return text;
    const auto genres = gameManager.GetAvailableGenres();
    if (genres.empty())
        return text;
    const GameGenreType* genre = RandomTools::GetRandomElement(genres);
    // Without a game in development the text is still filled, but the draw is not remembered.
    if (const auto game = gameManager.CurrentGame())
        game->RandomGenre = genre;
    return fill(text, RANDOM_GENRE_TAG_STR, genre->NameLocalized());
}

std::string SetPreviousRandomGenreTags(const std::string& text, const Game* game) {
    return game && game->RandomGenre ? fill(text, PREV_GENRE_TAG_STR, game->RandomGenre->NameLocalized()) : text;
}

bool ContainsExpensesTags(const std::string& text) {
    return holds(text, EXPENSES_TAG_STR);
}

// The tag is what triggers the refund, and filling it is what prevents a second one for the same
// text. The challenges keep their CashGain, so another text with the tag would book the sum again.
std::string SetExpensesTags(const std::string& text, Company* company, const Game* game) {
    if (!company || !game || !ContainsExpensesTags(text))
        return text;
    // Costs are stored as negative gains. Gains of -5000 and -3000 give a balance of -8000, so
    // 8000 is paid back and the text shows 8000. Gains and costs that cancel out count as no
    // expenses.
    const double balance = BWKExtensions::sum(game->CompletedLicenseChallenges, &LicenseChallengeSaveData::CashGain);
    if (balance == 0)
        return fill(withoutFirstSentence(text), EXPENSES_TAG_STR, BWKExtensions::ToShortNumberString(0));

    company->adjustCash(-balance,
                        BWKExtensions::LocalizeTerm("challenge_halvane_interview_reward_dash", CHALLENGE_CATEGORY_STR));
    return fill(text, EXPENSES_TAG_STR, BWKExtensions::ToShortNumberString(-balance));
}

} // namespace bwk::TextTags
