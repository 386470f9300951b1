/*
 * Translates the game's rich text into the tags that the renderer knows. Everything goes through
 * tokenize, which cuts the markup into single characters and recognised tags; strip, length and
 * toStyledText each walk that list, so they agree on what counts as a character. Tokens are views
 * into the markup and must not outlive it. What is no valid tag stays text and is escaped on the
 * way out.
 */
#include "engine/canvas/Markup.h"

#include "engine/core/Color.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <utility>
#include <vector>

namespace bwk::Markup {

namespace {

constexpr std::string_view NOPARSE_BEGIN = "<noparse>";
constexpr std::string_view NOPARSE_END = "</noparse>";
// The size in markup that stands for the label's own, so a size of 45 means 1.5 times as large.
constexpr float OWN_SIZE = 30;
/// The renderer knows seven sizes, as multiples of the label's own.
constexpr std::array SIZE_STEPS{0.7f, 0.8f, 1.0f, 1.2f, 1.5f, 2.0f, 2.4f};

struct NamedStyle {
    std::string_view name;
    std::string_view fontAttributes;
};
constexpr std::array STYLES{
    NamedStyle{"END", R"(color="#2b2d42")"},  NamedStyle{"QUIET", R"(color="#62657d")"},
    NamedStyle{"GOOD", R"(color="#18754c")"}, NamedStyle{"BAD", R"(color="#bd332b")"},
    NamedStyle{"TITLE", R"(size="4")"},
};
constexpr std::array<std::string_view, 9> TAGS{"b", "strong", "i", "u", "br", "color", "size", "link", "style"};

/// One character that is read, or one tag.
struct Token {
    // Either this or the tag is filled, and an empty tag is how the other functions tell a
    // character.
    std::string_view character;
    std::string_view tag;
    std::string_view value;
    bool closes = false;
};

// Takes what stands between the angle brackets. For size="45" the tag is size, the rest is ="45"
// and the value is 45 without its quotes. Gives nothing for an unknown name, or when a space or
// slash follows the name.
std::optional<Token> parseTag(std::string_view inside) {
    Token token{.closes = inside.starts_with('/')};
    inside.remove_prefix(token.closes ? 1 : 0);
    token.tag = inside.substr(0, inside.find_first_of("=/ "));
    const std::string_view rest = inside.substr(token.tag.size());
    if (rest.starts_with('='))
        token.value = rest.substr(1);
    if (token.value.size() >= 2 && token.value.front() == '"' && token.value.back() == '"')
        token.value = token.value.substr(1, token.value.size() - 2);

    // Becomes a character, so that it counts towards the length and strip keeps the line break. As
    // this comes before the check of the form, br with a slash after it works too.
    if (token.tag == "br")
        return Token{.character = "\n"};
    const bool wellFormed = rest.empty() || rest.starts_with('=');
    return wellFormed && std::ranges::find(TAGS, token.tag) != TAGS.end() ? std::optional(token) : std::nullopt;
}

// Counts the bytes of the first UTF-8 character by taking in the continuation bytes, which look
// like 10xxxxxx: 2 for "é". The result is at least 1, so tokenize always moves on.
std::size_t characterLength(std::string_view text) {
    std::size_t length = 1;
    while (length < text.size() && (static_cast<unsigned char>(text[length]) & 0xc0) == 0x80)
        ++length;
    return length;
}

std::vector<Token> tokenize(std::string_view markup) {
    std::vector<Token> tokens;
    bool literal = false;
    while (!markup.empty()) {
        // Inside noparse only the closing tag has a meaning, so a second opening one is shown as
        // text.
        if (const std::string_view toggle = literal ? NOPARSE_END : NOPARSE_BEGIN; markup.starts_with(toggle)) {
            literal = !literal;
            markup.remove_prefix(toggle.size());
            continue;
        }
        const std::size_t end = !literal && markup.front() == '<' ? markup.find('>') : std::string_view::npos;
        const std::optional<Token> tag =
            end == std::string_view::npos ? std::nullopt : parseTag(markup.substr(1, end - 1));
        // A rejected tag gives up only its opening bracket as a character, and the scan resumes
        // right behind it. In "<3 <b>" the first bracket pairs with the final one and is refused,
        // yet the b tag is still found.
        const std::size_t length = tag ? end + 1 : characterLength(markup);
        tokens.push_back(tag.value_or(Token{.character = markup.substr(0, length)}));
        markup.remove_prefix(length);
    }
    return tokens;
}

// Used for attribute values as well as for text, which is why quotes are replaced: a bare one
// would end the attribute early.
std::string toEntities(std::string_view text) {
    std::string safe;
    for (const char character : text) {
        switch (character) {
            case '<': safe += "&lt;"; break;
            case '>': safe += "&gt;"; break;
            case '&': safe += "&amp;"; break;
            case '"': safe += "&quot;"; break;
            case '\n': safe += "<br>"; break;
            default: safe += character;
        }
    }
    return safe;
}

// Picks the nearest step and counts from 1. Both "45" (45 / 30) and "150%" (150 / 100) give 1.5,
// the fifth step. Without a readable number from_chars leaves the 30 in place, which gives step 3,
// the label's own size.
std::string sizeStep(std::string_view value) {
    float size = OWN_SIZE;
    std::from_chars(value.data(), value.data() + value.size(), size);
    const float factor = size / (value.ends_with('%') ? 100 : OWN_SIZE);
    const auto nearest =
        std::ranges::min_element(SIZE_STEPS, {}, [factor](float step) { return std::abs(step - factor); });
    return std::to_string(nearest - SIZE_STEPS.begin() + 1);
}

/// The renderer wants the opacity first. The two colours that texts go by name are the theme's, which can be read.
std::string rendererColor(std::string_view value) {
    if (value == "green" || value == "red")
        return value == "green" ? "#18754c" : "#bd332b";
    const std::optional<Color> color = Color::parse(value);
    if (!color)
        return toEntities(value);
    const std::string hex = color->hex();
    // Moves what follows the sixth digit to the front: #11223380 becomes #80112233.
    return "#" + hex.substr(7) + hex.substr(1, 6);
}

std::string fontAttributes(const Token& token) {
    if (token.tag == "color")
        return "color=\"" + rendererColor(token.value) + '"';
    const auto style = std::ranges::find(STYLES, token.value, &NamedStyle::name);
    if (token.tag == "style" && style != STYLES.end())
        return std::string(style->fontAttributes);
    // An unknown style ends up here too. A name such as FOO holds no number and so gives size 3,
    // which changes nothing, and its closing tag still has a partner.
    return "size=\"" + sizeStep(token.value) + '"';
}

std::string rendererTag(const Token& token) {
    if (token.tag == "link")
        return token.closes ? "</a>" : "<a href=\"" + toEntities(token.value) + "\">";
    // All three share the font tag, so whichever of them closes, the renderer sees the same
    // closing tag.
    if (token.tag == "color" || token.tag == "size" || token.tag == "style")
        return token.closes ? "</font>" : "<font " + fontAttributes(token) + ">";
    return (token.closes ? "</" : "<") + std::string(token.tag) + ">";
}

} // namespace

// Wraps each opening bracket by itself, so a typed closing noparse tag is broken up and cannot end
// the protection. The result must not be put inside another noparse, which the first wrapped
// bracket would end.
std::string escape(std::string_view plainText) {
    std::string escaped;
    for (const char character : plainText) {
        if (character == '<')
            escaped.append(NOPARSE_BEGIN).append("<").append(NOPARSE_END);
        else
            escaped += character;
    }
    return escaped;
}

std::string strip(std::string_view markup) {
    std::string text;
    for (const Token& token : tokenize(markup))
        text += token.character;
    return text;
}

int length(std::string_view markup) {
    return static_cast<int>(
        std::ranges::count_if(tokenize(markup), [](const Token& token) { return token.tag.empty(); }));
}

// Hidden characters stay in the text and keep their space, so lines do not shift as the count
// grows. With 2 visible in "ab<b>c</b>", the transparent font opens after the b tag and closes
// before its end, which keeps the tags nested.
std::string toStyledText(std::string_view markup, std::optional<int> visibleCharacters) {
    std::string styled;
    int characters = 0;
    bool hiding = false;
    for (const Token& token : tokenize(markup)) {
        // Each hidden stretch gets a tag of its own, or a colour further on would show through.
        const bool hidden = token.tag.empty() && visibleCharacters && characters++ >= *visibleCharacters;
        if (std::exchange(hiding, hidden) != hidden)
            styled += hidden ? R"(<font color="#00000000">)" : "</font>";
        // Links go whenever a count is given, even one that hides nothing. Opening and closing
        // tags are dropped alike, so none is left without its partner.
        const bool isLinkToHide = token.tag == "link" && visibleCharacters;
        if (!isLinkToHide)
            styled += token.tag.empty() ? toEntities(token.character) : rendererTag(token);
    }
    return styled;
}

} // namespace bwk::Markup
