#include "engine/system/Unicode.h"

#include "engine/system/QtText.h"

#include <algorithm>

namespace bwk::Unicode {
namespace {

std::string mapCharacters(std::string_view text, char32_t (*map)(char32_t)) {
    std::u32string characters = toCodePoints(text);
    std::ranges::transform(characters, characters.begin(), map);
    return fromCodePoints(characters);
}

} // namespace

std::u16string toUtf16(std::string_view text) {
    return toQt(text).toStdU16String();
}

std::string fromUtf16(std::u16string_view units) {
    return fromQt(QStringView(units).toString());
}

std::u32string toCodePoints(std::string_view text) {
    return toQt(text).toStdU32String();
}

std::string fromCodePoints(std::u32string_view codePoints) {
    QString text;
    for (const char32_t codePoint : codePoints)
        text += QStringView(QChar::fromUcs4(codePoint));
    return fromQt(text);
}

std::size_t length(std::string_view text) {
    return toCodePoints(text).size();
}

std::size_t lengthInUtf16(std::string_view text) {
    return static_cast<std::size_t>(toQt(text).size());
}

std::string left(std::string_view text, std::size_t count) {
    return fromCodePoints(toCodePoints(text).substr(0, count));
}

char32_t toUpper(char32_t character) {
    return QChar::toUpper(character);
}

char32_t toLower(char32_t character) {
    return QChar::toLower(character);
}

std::string toUpper(std::string_view text) {
    return mapCharacters(text, toUpper);
}

std::string toLower(std::string_view text) {
    return mapCharacters(text, toLower);
}

bool isWhiteSpace(char32_t character) {
    return QChar::isSpace(character);
}

std::string trim(std::string_view text) {
    return fromQt(toQt(text).trimmed());
}

std::string trimEnd(std::string_view text) {
    std::u32string characters = toCodePoints(text);
    while (!characters.empty() && isWhiteSpace(characters.back()))
        characters.pop_back();
    return fromCodePoints(characters);
}

} // namespace bwk::Unicode
