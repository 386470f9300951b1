#pragma once

#include "foundation/json/JsonValue.h"

#include <set>

namespace bwk {

/// The field list of a record: one function that both reads the record from JSON and writes it.
///
///     void Review::describe(JsonFields& fields) {
///         fields("reviewerName", reviewerName);
///         fields("score", score);
///     }
///
/// Keys are written in the order listed. Reading takes them in any order, ignores unknown ones unless the
/// `JsonContext` refuses them, and leaves a member alone when its key is absent. A member may be a flag, number, text
/// or enumeration, another record, or an optional, smart pointer, list, set, map or pair of these; plain pointers go
/// through the `JsonContext`. Null reads as an empty text, list or map, and leaves a record that is held by value as it
/// is.
class JsonFields {
public:
    explicit JsonFields(JsonValue& object) : object(object) {}

    bool reading() const { return object.reading(); }
    bool writing() const { return object.writing(); }

    template <class T>
    void operator()(std::string_view key, T& member) {
        if (auto value = field(key))
            (*value)(member);
    }

    /// A field without which the record is not valid: reading fails when it is absent or null.
    template <class T>
    void required(std::string_view key, T& member) {
        requiredField(key)(member);
    }

    /// A text or list whose emptiness means "none", and is written as null.
    template <class T>
    void nullWhenEmpty(std::string_view key, T& member) {
        if (writing() && member.empty())
            requiredField(key).writeNull();
        else
            (*this)(key, member);
    }

    /// A key that is left out while the member is absent, empty, false or 0.
    template <class T>
    void whenSet(std::string_view key, T& member) {
        if (reading() || isSet(member))
            (*this)(key, member);
    }

    /// A computed value, which reading ignores.
    template <class T>
    void writeOnly(std::string_view key, T value) {
        if (writing())
            (*this)(key, value);
    }

    /// A map that keeps the order of its keys.
    template <class T>
    void orderedMap(std::string_view key, std::vector<std::pair<std::string, T>>& entries) {
        if (auto value = field(key))
            value->orderedMap(entries);
    }

    /// The value under a key, for a form of one's own; absent when reading and the key is not there.
    std::optional<JsonValue> field(std::string_view key);

    /// Throws a `JsonError` that names the key.
    [[noreturn]] void fail(std::string_view key, std::string_view problem) const;

private:
    friend class JsonValue;

    JsonValue requiredField(std::string_view key);

    template <class T>
    static bool isSet(const T& member) {
        if constexpr (requires { member.empty(); })
            return !member.empty();
        else
            return static_cast<bool>(member);
    }

    void refuseUnknownKeys();

    JsonValue& object;
    /// The places of the entries that were asked for, kept only while unknown ones are refused.
    std::set<std::size_t> known;
};

} // namespace bwk
