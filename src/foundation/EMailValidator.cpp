/*
 * Checks the form of an e-mail address by cutting it into ever smaller pieces. The address is
 * split at "@" into a name and a host, the host at its dots into labels, and small character tests
 * judge each piece. Nothing is looked up, so a valid form does not mean that the address exists.
 */
#include "foundation/EMailValidator.h"

#include "foundation/StringExtensions.h"

#include <algorithm>

// Matched by hand because `std::regex` recurses once per character, and a pasted text could exhaust the stack.
namespace bwk::EMailValidator {
namespace {

bool isLetter(char character) {
    return (character >= 'a' && character <= 'z') || (character >= 'A' && character <= 'Z');
}

bool isDigit(char character) {
    return character >= '0' && character <= '9';
}

// The test for empty text is needed because `all_of` accepts an empty range.
bool isWord(std::string_view text, std::string_view punctuation) {
    return !text.empty() && std::ranges::all_of(text, [&](char character) {
        return isLetter(character) || isDigit(character) || punctuation.find(character) != std::string_view::npos;
    });
}

bool isLabel(std::string_view text) {
    return isWord(text, "-");
}

bool isShortNumber(std::string_view text) {
    return !text.empty() && text.size() <= 3 && std::ranges::all_of(text, isDigit);
}

bool isEnding(std::string_view text) {
    if (text.ends_with(']'))
        text.remove_suffix(1);
    return isShortNumber(text) || (text.size() >= 2 && text.size() <= 4 && std::ranges::all_of(text, isLetter));
}

bool isHost(std::string_view host) {
    const bool isNumeric = host.starts_with('[');
    auto labels = StringExtensions::Split(host.substr(isNumeric ? 1 : 0), ".");
    if (!isEnding(labels.back()))
        return false;
    labels.pop_back();
    return isNumeric ? labels.size() == 3 && std::ranges::all_of(labels, isShortNumber)
                     : !labels.empty() && std::ranges::all_of(labels, isLabel);
}

} // namespace

bool IsValidEmailAddress(std::string_view address) {
    const auto parts = StringExtensions::Split(address, "@");
    return parts.size() == 2 && isWord(parts.front(), "_-.") && isHost(parts.back());
}

} // namespace bwk::EMailValidator
