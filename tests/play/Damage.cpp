#include "Damage.h"

#include "engine/core/Log.h"

#include <nlohmann/json.hpp>

namespace bwk {
namespace {

using Tree = nlohmann::ordered_json;

constexpr std::size_t MOST_CHANGES = 6;
constexpr std::size_t LONGEST_RUN = 64;
constexpr std::size_t QUOTED_LENGTH = 60;

const Tree ODD_NUMBERS{0, -1, 1, 2, 3, 7, 100, -1000, 1'000'000, 2'147'483'647, -2'147'483'647, 0.5, 1e18, -1e300};
const Tree ODD_TEXTS{"", "nobody", "../..", "{0}{9}", "<b>", "auto", "1"};
const Tree ODD_VALUES{nullptr, nullptr, true, 1, "text", Tree::array(), Tree::object()};

} // namespace

std::size_t Damage::pick(std::size_t count) {
    return static_cast<std::size_t>(chance.genrand_N(static_cast<int>(count)));
}

std::string Damage::toBytes(std::string bytes) {
    const std::size_t start = pick(bytes.size());
    const std::size_t length = 1 + pick(LONGEST_RUN);
    report += "bytes from " + std::to_string(start) + "\n";
    switch (pick(5)) {
        case 0: return bytes.erase(start);
        case 1: return bytes.erase(start, length);
        case 2: return bytes.insert(start, bytes.substr(start, length));
        case 3: return bytes.replace(start, length, length, '\0');
        default: return bytes.replace(start, 1, 1, static_cast<char>(pick(256)));
    }
}

std::string Damage::toJson(const std::string& text) {
    Tree tree = Tree::parse(text, nullptr, false);
    if (!tree.is_structured() || pick(10) == 0)
        return toBytes(text);
    for (std::size_t changes = 1 + pick(MOST_CHANGES); changes > 0; --changes)
        toSomethingIn(tree);
    Log::info("Damaged: " + report);
    return tree.dump();
}

void Damage::toSomethingIn(Tree& tree) {
    if (!tree.is_structured() || tree.empty())
        return toValue(tree);
    // Of two entries, the one with more in it has more that can go wrong.
    const auto anyEntry = [&] { return std::next(tree.begin(), static_cast<std::ptrdiff_t>(pick(tree.size()))); };
    auto entry = anyEntry();
    if (const auto rival = anyEntry(); rival->size() > entry->size())
        entry = rival;
    if (tree.contains("company") && pick(2) == 0)
        entry = tree.find("company");
    report += "/" + (tree.is_object() ? entry.key() : std::to_string(entry - tree.begin()));

    switch (pick(16)) {
        case 0:
            report += " removed\n";
            tree.erase(entry);
            break;
        case 1: toValue(*entry); break;
        default: toSomethingIn(*entry);
    }
}

void Damage::toValue(Tree& value) {
    const auto anyOf = [this](const Tree& choices) { return choices[pick(choices.size())]; };
    if (pick(8) == 0)
        value = anyOf(ODD_VALUES);
    else if (value.is_boolean())
        value = !value.get<bool>();
    else if (value.is_string())
        value = anyOf(ODD_TEXTS);
    else if (value.is_array() && !value.empty() && pick(2) == 0)
        value.push_back(anyOf(value));
    else if (value.is_structured())
        value.clear();
    else
        value = anyOf(ODD_NUMBERS);
    report += " = " + value.dump().substr(0, QUOTED_LENGTH) + "\n";
}

} // namespace bwk
