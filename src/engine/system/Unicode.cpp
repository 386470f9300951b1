/*
 * Decodes UTF-8 into Qt strings or code points, works on those and encodes the result again.
 * Length, left, the case functions and trimEnd build on toCodePoints, so an accent written as a
 * code point of its own counts separately there. Only separableParts looks for larger units, the
 * grapheme clusters that Qt finds.
 */
#include "engine/system/Unicode.h"

#include "engine/system/QtText.h"

#include <QTextBoundaryFinder>

#include <algorithm>

namespace bwk::Unicode {
namespace {

std::string mapCharacters(std::string_view text, char32_t (*map)(char32_t)) {
    std::u32string characters = toCodePoints(text);
    // One code point gives exactly one, so the result can overwrite its source, though its length
    // in UTF-8 may change.
    std::ranges::transform(characters, characters.begin(), map);
    return fromCodePoints(characters);
}

/// A flag is written as two letters of a kind of their own, which Qt 6.4 would part.
bool isHalfOfFlag(const QString& part) {
    constexpr char32_t FLAG_A = 0x1F1E6;
    constexpr char32_t FLAG_Z = 0x1F1FF;
    const QList<uint> characters = part.toUcs4();
    return characters.size() == 1 && characters.front() >= FLAG_A && characters.front() <= FLAG_Z;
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
    // A character above U+FFFF, such as most emoji, counts as two here but as one in length.
    return static_cast<std::size_t>(toQt(text).size());
}

std::string left(std::string_view text, std::size_t count) {
    // A count beyond the end simply takes the whole text.
    return fromCodePoints(toCodePoints(text).substr(0, count));
}

std::vector<std::string> separableParts(std::string_view text) {
    const std::u32string characters = toCodePoints(text);
    const auto runsLeftwards = [](char32_t character) {
        const QChar::Direction direction = QChar::direction(character);
        return direction == QChar::DirR || direction == QChar::DirAL;
    };
    // A single such letter keeps the whole text together, including any parts that run from left
    // to right.
    if (std::ranges::any_of(characters, runsLeftwards))
        return {std::string(text)};

    const QString whole = toQt(text);
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, whole);
    QStringList parts;
    // After the last boundary the finder returns -1, which ends the loop. Empty text ends it at
    // once and gives no parts.
    for (qsizetype start = 0, end = finder.toNextBoundary(); end > start; end = finder.toNextBoundary()) {
        const QString part = whole.sliced(start, end - start);
        start = end;
        // A joined flag has two characters and is no longer a half, so four flag letters in a row
        // become two flags.
        if (!parts.isEmpty() && isHalfOfFlag(parts.back()) && isHalfOfFlag(part))
            parts.back() += part;
        else
            parts += part;
    }
    return fromQt(parts);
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
