#pragma once

#include "foundation/json/JsonContext.h"
#include "foundation/json/JsonError.h"

#include <nlohmann/json_fwd.hpp>

#include <array>
#include <cstdint>
#include <functional>
#include <limits>
#include <memory>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

namespace bwk {

class JsonFields;

/// The names of an enumeration's members, indexed by value. An enumeration offers them by declaring
/// `JsonEnumNames jsonEnumNames(TheEnum)` beside itself; it can then key a map, values out of range are refused,
/// and a data file may spell a value by name.
using JsonEnumNames = std::span<const std::string_view>;

/// One value of a JSON document, on its way into or out of a C++ member.
///
/// Most records only meet `JsonFields`. A type whose JSON form is not simply an object declares
/// `void describe(JsonValue& value)` instead, and looks at `reading()` and the kind of value it finds.
class JsonValue {
public:
    enum class Direction { Read, Write };
    static constexpr int MAX_NESTING = 64;

    JsonValue(nlohmann::ordered_json& node, Direction direction, const JsonContext& context);

    bool reading() const { return direction == Direction::Read; }
    bool writing() const { return direction == Direction::Write; }

    /// Reads this value into `member`, or writes `member` as this value.
    template <class T>
    void operator()(T& member);
    /// The same, passing over any converter for `T` itself; for use inside that converter.
    template <class T>
    void unconverted(T& member);
    /// Treats this value as an object with the given field list.
    void object(const std::function<void(JsonFields&)>& describe);
    /// Treats this value as an object whose keys are data and whose order matters.
    template <class T>
    void orderedMap(std::vector<std::pair<std::string, T>>& entries);

    // What a reader has found.
    bool isNull() const;
    bool isString() const;
    bool isNumber() const;
    bool isArray() const;
    bool isObject() const;

    // The form `{"id": id}` of a record that lives in a catalogue.
    std::string readId();
    void writeId(std::string id);

    void writeNull();

    /// Throws a `JsonError` that names this value's place in the document.
    [[noreturn]] void fail(std::string_view problem) const;

private:
    friend class JsonFields;

    JsonValue(nlohmann::ordered_json& node, const JsonValue& parent, std::string_view key, std::size_t index);
    std::string path() const;

    void flag(bool& member);
    void text(std::string& member);
    void real(double& member);
    void real(float& member);
    void signedInteger(std::int64_t& member, std::int64_t lowest, std::int64_t highest);
    void unsignedInteger(std::uint64_t& member, std::uint64_t highest);
    void enumeration(std::int64_t& member, JsonEnumNames names);
    void tree(nlohmann::ordered_json& member);
    std::int64_t enumerationByName(std::string_view name, JsonEnumNames names) const;

    /// Both return the number of entries to read, and start an empty container when writing.
    std::size_t beginArray();
    std::size_t beginObject();
    JsonValue element(std::size_t index);
    JsonValue entry(std::size_t index);
    JsonValue addEntry(std::string_view name);
    std::optional<JsonValue> findEntry(std::string_view name);

    template <class T>
    void integer(T& member);
    template <class T>
    void enumeration(T& member);
    template <class T>
    void nullable(T& member);
    template <class T>
    void list(T& member);
    template <class T, std::size_t Size>
    void fixedList(std::array<T, Size>& member);
    template <class Key, class Mapped, class T>
    void map(T& member);
    template <class T>
    void keyValuePair(T& member);

    nlohmann::ordered_json* node;
    Direction direction;
    const JsonContext* context;
    const JsonValue* parent = nullptr;
    std::string_view key;
    std::size_t position = 0;
    int depth = 0;
};

namespace json_detail {

template <class T, template <class...> class Template>
inline constexpr bool isInstance = false;
template <template <class...> class Template, class... Arguments>
inline constexpr bool isInstance<Template<Arguments...>, Template> = true;

template <class T>
inline constexpr bool isFixedList = false;
template <class T, std::size_t Size>
inline constexpr bool isFixedList<std::array<T, Size>> = true;

template <class T>
concept Nullable = isInstance<T, std::optional> || isInstance<T, std::shared_ptr> || isInstance<T, std::unique_ptr>;

template <class T>
concept NamedEnum = requires(T value) { jsonEnumNames(value); };

} // namespace json_detail

template <class T>
void JsonValue::operator()(T& member) {
    if constexpr (std::is_class_v<T> || std::is_pointer_v<T>) {
        if (const JsonContext::Converter* converter = context->converterFor<T>())
            return (*converter)(*this, static_cast<void*>(&member));
    }
    unconverted(member);
}

template <class T>
void JsonValue::unconverted(T& member) {
    using namespace json_detail;
    if constexpr (std::is_same_v<T, bool>)
        flag(member);
    else if constexpr (std::is_same_v<T, std::string>)
        text(member);
    else if constexpr (std::is_floating_point_v<T>)
        real(member);
    else if constexpr (std::is_integral_v<T>)
        integer(member);
    else if constexpr (std::is_enum_v<T>)
        enumeration(member);
    else if constexpr (std::is_pointer_v<T>)
        fail("no converter is known for this reference");
    else if constexpr (std::is_same_v<T, nlohmann::ordered_json>)
        tree(member);
    else if constexpr (Nullable<T>)
        nullable(member);
    else if constexpr (requires { member.describe(*this); })
        member.describe(*this);
    else if constexpr (requires(JsonFields& fields) { member.describe(fields); })
        object([&member](JsonFields& fields) { member.describe(fields); });
    else if constexpr (isInstance<T, std::pair>)
        keyValuePair(member);
    else if constexpr (isFixedList<T>)
        fixedList(member);
    else if constexpr (requires { typename T::mapped_type; })
        map<typename T::key_type, typename T::mapped_type>(member);
    else if constexpr (requires { typename T::value_type; })
        list(member);
    else
        static_assert(sizeof(T) == 0, "Give this type a member void describe(JsonFields&)");
}

template <class T>
void JsonValue::orderedMap(std::vector<std::pair<std::string, T>>& entries) {
    map<std::string, T>(entries);
}

template <class T>
void JsonValue::integer(T& member) {
    std::conditional_t<std::is_signed_v<T>, std::int64_t, std::uint64_t> wide = member;
    if constexpr (std::is_signed_v<T>)
        signedInteger(wide, std::numeric_limits<T>::min(), std::numeric_limits<T>::max());
    else
        unsignedInteger(wide, std::numeric_limits<T>::max());
    if (reading())
        member = static_cast<T>(wide);
}

template <class T>
void JsonValue::enumeration(T& member) {
    auto number = static_cast<std::int64_t>(member);
    if constexpr (json_detail::NamedEnum<T>)
        enumeration(number, jsonEnumNames(member));
    else
        enumeration(number, {});
    if (reading())
        member = static_cast<T>(number);
}

template <class T>
void JsonValue::nullable(T& member) {
    using Inner = std::remove_cvref_t<decltype(*member)>;
    if (writing())
        return member ? (*this)(const_cast<Inner&>(*member)) : writeNull();
    if (isNull())
        return member.reset();
    if constexpr (json_detail::isInstance<T, std::optional>) {
        (*this)(member.emplace());
    } else if constexpr (json_detail::isInstance<T, std::shared_ptr>) {
        auto fresh = std::make_shared<Inner>();
        (*this)(*fresh);
        member = std::move(fresh);
    } else {
        auto fresh = std::make_unique<Inner>();
        (*this)(*fresh);
        member = std::move(fresh);
    }
}

template <class T>
void JsonValue::list(T& member) {
    using Element = typename T::value_type;
    const std::size_t count = beginArray();
    if (writing()) {
        std::size_t index = 0;
        for (const Element& item : std::as_const(member))
            element(index++)(const_cast<Element&>(item));
        return;
    }
    member.clear();
    for (std::size_t index = 0; index < count; ++index) {
        Element item{};
        element(index)(item);
        member.insert(member.end(), std::move(item));
    }
}

template <class T, std::size_t Size>
void JsonValue::fixedList(std::array<T, Size>& member) {
    const std::size_t count = beginArray();
    if (reading() && isNull())
        return;
    if (reading() && count != Size)
        fail("expected a list of " + std::to_string(Size));
    for (std::size_t index = 0; index < Size; ++index)
        element(index)(member[index]);
}

template <class Key, class Mapped, class T>
void JsonValue::map(T& member) {
    const std::size_t count = beginObject();
    if (writing()) {
        for (auto& [name, item] : member) {
            if constexpr (std::is_enum_v<Key>)
                addEntry(jsonEnumNames(name)[static_cast<std::size_t>(name)])(item);
            else
                addEntry(name)(item);
        }
        return;
    }
    member.clear();
    for (std::size_t index = 0; index < count; ++index) {
        JsonValue value = entry(index);
        std::pair<Key, Mapped> item{};
        if constexpr (std::is_enum_v<Key>)
            item.first = static_cast<Key>(value.enumerationByName(value.key, jsonEnumNames(Key{})));
        else
            item.first = value.key;
        value(item.second);
        member.insert(member.end(), std::move(item));
    }
}

template <class T>
void JsonValue::keyValuePair(T& member) {
    beginObject();
    if (auto value = writing() ? addEntry("Key") : findEntry("Key"))
        (*value)(member.first);
    if (auto value = writing() ? addEntry("Value") : findEntry("Value"))
        (*value)(member.second);
}

} // namespace bwk
