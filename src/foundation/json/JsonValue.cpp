/*
 * Moves single values between tree nodes and C++ members, in a direction set at the root and
 * passed on to children. The templates in the header choose a routine by the member's type;
 * containers first call `beginArray` or `beginObject`, then make a child for each entry. A child
 * points into the tree and at its parent, so both must stay in place while it is used. Errors
 * follow those parent links to name the place at fault.
 */
#include "foundation/json/JsonValue.h"

#include "foundation/json/JsonFields.h"

#include <nlohmann/json.hpp>

#include <algorithm>
#include <charconv>
#include <cmath>

namespace bwk {

namespace {

using Tree = nlohmann::ordered_json;

/// Every whole number up to here is exact in a double.
constexpr double LARGEST_EXACT_INTEGER = 0x1p53;

/// JSON has no word for these values, and one stray result must not cost the player a save.
template <class Real>
Real nearestFinite(Real number) {
    constexpr Real largest = std::numeric_limits<Real>::max();
    // NaN would slip through the clamp, as it fails both comparisons. An infinity becomes the
    // largest finite value of its sign.
    return std::isnan(number) ? Real{0} : std::clamp(number, -largest, largest);
}

/// The double with the float's shortest digits, so that 1.4f is written as 1.4.
double withShortestDigits(float number) {
    // Widening 1.4f directly gives about 1.39999998. Printing it as "1.4" and parsing that as a
    // double gives the nearest double to 1.4, which converts back to the same float.
    std::array<char, 32> digits{};
    const char* end = std::to_chars(digits.begin(), digits.end(), number).ptr;
    double widened = number;
    std::from_chars(digits.data(), end, widened);
    return widened;
}

// Accepts 3 and 3.0, but not 3.5. Unsigned numbers are tested first because the library counts
// them as integers too, and one above the signed range would wrap in the second branch.
std::optional<std::int64_t> wholeNumber(const Tree& node) {
    if (node.is_number_unsigned()) {
        const auto number = node.get<std::uint64_t>();
        return std::in_range<std::int64_t>(number) ? std::optional<std::int64_t>(number) : std::nullopt;
    }
    if (node.is_number_integer())
        return node.get<std::int64_t>();
    if (node.is_number_float()) {
        const auto number = node.get<double>();
        if (number == std::trunc(number) && std::abs(number) <= LARGEST_EXACT_INTEGER)
            return static_cast<std::int64_t>(number);
    }
    return std::nullopt;
}

Tree::object_t::Container& entriesOf(Tree& node) {
    return node.get_ref<Tree::object_t&>();
}

/// Left to itself the vector would copy every entry with all that is in it, because their keys are constant.
void growByMoving(Tree::object_t::Container& entries) {
    constexpr std::size_t LEAST_ROOM = 8;
    Tree::object_t::Container roomier;
    // Capacity goes from 0 to 8, then 32, then 128, so the moves stay few. The names are still
    // copied, being constant.
    roomier.reserve(std::max(LEAST_ROOM, 4 * entries.size()));
    for (auto& [name, value] : entries)
        roomier.emplace_back(name, std::move(value));
    entries.swap(roomier);
}

} // namespace

JsonValue::JsonValue(Tree& node, Direction direction, const JsonContext& context)
    : node(&node), direction(direction), context(&context) {}

JsonValue::JsonValue(Tree& node, const JsonValue& parent, std::string_view key, std::size_t index)
    : node(&node), direction(parent.direction), context(parent.context), parent(&parent), key(key), position(index),
      depth(parent.depth + 1) {
    // The root has depth 0, so a value 65 levels below it is refused. This also stops the writing
    // of records that contain each other in a circle.
    if (depth > MAX_NESTING)
        fail("is nested too deeply");
}

bool JsonValue::isNull() const {
    return node->is_null();
}

bool JsonValue::isString() const {
    return node->is_string();
}

bool JsonValue::isNumber() const {
    return node->is_number();
}

bool JsonValue::isArray() const {
    return node->is_array();
}

bool JsonValue::isObject() const {
    return node->is_object();
}

void JsonValue::writeNull() {
    *node = nullptr;
}

std::string JsonValue::readId() {
    std::string id;
    // The result stays empty when the value is null or has no "id".
    object([&id](JsonFields& fields) { fields("id", id); });
    return id;
}

void JsonValue::writeId(std::string id) {
    object([&id](JsonFields& fields) { fields("id", id); });
}

void JsonValue::object(const std::function<void(JsonFields&)>& describe) {
    beginObject();
    // Only reading can get here with null, since writing has just started an object. The field
    // list is then skipped and the members keep their values.
    if (isNull())
        return;
    JsonFields fields(*this);
    describe(fields);
    // Has to follow `describe`, which is what marks the keys as known.
    fields.refuseUnknownKeys();
}

// The third entry of a list "staff" has the path "staff[2]", and its name "staff[2].name". The
// root adds nothing, hence the test for an empty outer path before the dot.
std::string JsonValue::path() const {
    if (!parent)
        return {};
    const std::string outer = parent->path();
    if (parent->isArray())
        return outer + "[" + std::to_string(position) + "]";
    return (outer.empty() ? outer : outer + ".") + std::string(key);
}

void JsonValue::fail(std::string_view problem) const {
    throw JsonError((parent ? path() : "The JSON text") + ": " + std::string(problem));
}

void JsonValue::flag(bool& member) {
    if (writing())
        *node = member;
    else if (node->is_boolean())
        member = node->get<bool>();
    else
        fail("expected true or false");
}

void JsonValue::text(std::string& member) {
    if (writing())
        *node = member;
    else if (isNull())
        member.clear();
    else if (!isString())
        fail("expected a text");
    else if (const auto& found = node->get_ref<const std::string&>(); found.size() <= context->longestText)
        member = found;
    else
        fail("is too long");
}

void JsonValue::real(double& member) {
    if (writing())
        *node = nearestFinite(member);
    else if (isNumber())
        member = node->get<double>();
    else
        fail("expected a number");
}

void JsonValue::real(float& member) {
    // A double such as 1e300 is outside the float's range, where the cast would be undefined; it
    // reads as the largest float.
    constexpr double largest = std::numeric_limits<float>::max();
    double wide = writing() ? withShortestDigits(nearestFinite(member)) : 0.0;
    real(wide);
    if (reading())
        member = static_cast<float>(std::clamp(wide, -largest, largest));
}

void JsonValue::signedInteger(std::int64_t& member, std::int64_t lowest, std::int64_t highest) {
    if (writing()) {
        *node = member;
        return;
    }
    // Works in 64 bits and checks the bounds before the caller narrows the number, so 300 for an
    // 8-bit member fails instead of wrapping.
    const std::optional<std::int64_t> number = wholeNumber(*node);
    if (!number)
        fail("expected a whole number");
    if (*number < lowest || *number > highest)
        fail("is out of range");
    member = *number;
}

// Stricter than `signedInteger`: a text with 3.0 is refused here, because the parser stores it as
// a floating-point number.
void JsonValue::unsignedInteger(std::uint64_t& member, std::uint64_t highest) {
    if (writing())
        *node = member;
    else if (node->is_number_unsigned() && node->get<std::uint64_t>() <= highest)
        member = node->get<std::uint64_t>();
    else
        fail("expected a whole number from 0 to " + std::to_string(highest));
}

// With three names, reading takes 0 to 2 or one of the names. Writing gives the number in either
// case. Without names, any number in the range of `int` passes.
void JsonValue::enumeration(std::int64_t& member, JsonEnumNames names) {
    if (names.empty())
        signedInteger(member, std::numeric_limits<int>::min(), std::numeric_limits<int>::max());
    else if (reading() && isString())
        member = enumerationByName(node->get_ref<const std::string&>(), names);
    else
        signedInteger(member, 0, std::ssize(names) - 1);
}

std::int64_t JsonValue::enumerationByName(std::string_view name, JsonEnumNames names) const {
    const auto found = std::ranges::find(names, name);
    if (found == names.end())
        fail("\"" + std::string(name) + "\" is not a known name");
    // The position is the value, so the names must be listed in the order of the enumeration's
    // values.
    return found - names.begin();
}

void JsonValue::tree(Tree& member) {
    if (writing())
        *node = member;
    else
        member = *node;
}

std::size_t JsonValue::beginArray() {
    if (writing())
        *node = Tree::array();
    else if (!isArray() && !isNull())
        fail("expected a list");
    // Null has size 0, so a list read from it ends up empty.
    return node->size();
}

std::size_t JsonValue::beginObject() {
    if (writing())
        *node = Tree::object();
    else if (!isObject() && !isNull())
        fail("expected an object");
    return node->size();
}

JsonValue JsonValue::element(std::size_t index) {
    // When writing, an index equal to the size appends a null element for the child to fill. That
    // may move the earlier elements, so finish with one before asking for the next.
    return JsonValue((*node)[index], *this, {}, index);
}

JsonValue JsonValue::entry(std::size_t index) {
    auto& [name, value] = entriesOf(*node)[index];
    // The child's key is a view of the name stored in the tree, not a copy.
    return JsonValue(value, *this, name, index);
}

JsonValue JsonValue::addEntry(std::string_view name) {
    Tree::object_t::Container& entries = entriesOf(*node);
    // Growing moves the entries, which leaves children made earlier pointing at freed memory. Fill
    // each one before adding another.
    if (entries.size() == entries.capacity())
        growByMoving(entries);
    // Appends straight to the underlying vector without searching for the name, so adding the same
    // key twice yields two entries.
    entries.emplace_back(name, nullptr);
    return entry(node->size() - 1);
}

std::optional<JsonValue> JsonValue::findEntry(std::string_view name) {
    // Null arrives here as well, and `entriesOf` would throw the library's own error for anything
    // but an object.
    if (!isObject())
        return std::nullopt;
    const auto& entries = entriesOf(*node);
    const auto found = std::ranges::find_if(entries, [name](const auto& candidate) { return candidate.first == name; });
    if (found == entries.end())
        return std::nullopt;
    return entry(static_cast<std::size_t>(found - entries.begin()));
}

} // namespace bwk
