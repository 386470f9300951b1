/*
 * Connects JSON text to the `describe` callbacks by way of an ordered tree. Reading checks the raw
 * text, parses it and hands the root to the callback; writing lets the callback fill an empty root
 * and prints the result. The tree is local to each call, so a callback must not keep a `JsonValue`
 * beyond its return.
 */
#include "foundation/json/Json.h"

#include <nlohmann/json.hpp>

namespace bwk::Json {

namespace {

/// Objects keep their order, which makes building one quadratic in its keys.
constexpr std::size_t MAX_KEYS_PER_OBJECT = 20'000;

/// Refuses, before any tree is built, a text that would exhaust the stack or take minutes to parse.
void checkShape(std::string_view text) {
    // One key count for each open container, innermost last; its size is the current depth.
    std::vector<std::size_t> keysOfOpenContainers;
    bool insideString = false;
    for (std::size_t index = 0; index < text.size(); ++index) {
        const char letter = text[index];
        if (letter == '"') {
            insideString = !insideString;
        } else if (insideString) {
            // Skips the escaped character, so that the quote in \" does not end the string.
            index += letter == '\\';
        } else if (letter == '{' || letter == '[') {
            keysOfOpenContainers.push_back(0);
            if (keysOfOpenContainers.size() > JsonValue::MAX_NESTING)
                throw JsonError("The JSON text is nested too deeply");
        } else if (keysOfOpenContainers.empty()) {
            // Also keeps a stray closing bracket from popping an empty stack; the parser reports
            // it.
            continue;
        } else if (letter == '}' || letter == ']') {
            keysOfOpenContainers.pop_back();
        } else if (letter == ':' && ++keysOfOpenContainers.back() > MAX_KEYS_PER_OBJECT) {
            throw JsonError("A JSON object has too many keys");
        }
    }
}

} // namespace

nlohmann::ordered_json parseTree(std::string_view text) {
    checkShape(text);
    try {
        return nlohmann::ordered_json::parse(text);
    } catch (const nlohmann::json::exception& error) {
        // Callers need to catch only `JsonError`, whichever step refuses the text.
        throw JsonError(error.what());
    }
}

std::string printTree(const nlohmann::ordered_json& tree) {
    // Invalid UTF-8 is printed as the replacement character, where the default handler would
    // throw.
    return tree.dump(-1, ' ', false, nlohmann::json::error_handler_t::replace);
}

void readText(std::string_view text, const JsonContext& context, const std::function<void(JsonValue&)>& describe) {
    nlohmann::ordered_json tree = parseTree(text);
    JsonValue root(tree, JsonValue::Direction::Read, context);
    describe(root);
}

std::string writeText(const JsonContext& context, const std::function<void(JsonValue&)>& describe) {
    nlohmann::ordered_json tree;
    JsonValue root(tree, JsonValue::Direction::Write, context);
    describe(root);
    return printTree(tree);
}

} // namespace bwk::Json
