#pragma once

#include "foundation/helpers/Formatting.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

/// Optional callbacks, and lists used as sets.
namespace bwk::CommonExtensions {

// Fire a callback that may be empty.

void warnOfMissingCallback();

/// For a callback that ought to be there: a missing one is logged as a warning.
template <typename Callback, typename... Arguments>
void InvokeSafe(const Callback& callback, Arguments&&... arguments) {
    if (callback)
        callback(std::forward<Arguments>(arguments)...);
    else
        warnOfMissingCallback();
}

template <typename Callback, typename... Arguments>
void InvokeSafeNoWarning(const Callback& callback, Arguments&&... arguments) {
    if (callback)
        callback(std::forward<Arguments>(arguments)...);
}

// Change a list.

/// True if the value was appended.
template <typename Item>
bool AddIfNotContains(std::vector<Item>& list, const std::type_identity_t<Item>& value) {
    if (std::find(list.begin(), list.end(), value) != list.end())
        return false;
    list.push_back(value);
    return true;
}

/// Removes the first occurrence, if there is one.
template <typename Item>
void RemoveSafe(std::vector<Item>& list, const std::type_identity_t<Item>& value) {
    if (const auto found = std::find(list.begin(), list.end(), value); found != list.end())
        list.erase(found);
}

/// Keeps the first occurrence of every value, in order.
template <typename Item>
void RemoveDuplicates(std::vector<Item>& list) {
    std::vector<Item> distinct;
    for (const Item& item : list)
        AddIfNotContains(distinct, item);
    list = std::move(distinct);
}

template <typename Item>
void Swap(std::vector<Item>& list, std::size_t first, std::size_t second) {
    std::swap(list.at(first), list.at(second));
}

// Read a list. An empty one gives the default value: 0, or a null pointer for records.

/// The item at `index`, or the nearest one when the index lies outside the list.
template <typename List>
typename List::value_type GetElementSafe(const List& list, int index) {
    return list.empty() ? typename List::value_type{} : list[std::clamp(index, 0, static_cast<int>(list.size()) - 1)];
}

template <typename List>
typename List::value_type GetLastElement(const List& list) {
    return list.empty() ? typename List::value_type{} : list.back();
}

/// Joins texts or numbers.
template <typename List>
std::string ToString(const List& list, std::string_view separator) {
    std::string joined;
    std::string_view before;
    for (const auto& item : list) {
        joined.append(before).append(BWKExtensions::toText(item));
        before = separator;
    }
    return joined;
}

template <typename Dictionary>
bool ContainsKeyAndIsNotNull(const Dictionary& dictionary, const typename Dictionary::key_type& key) {
    const auto entry = dictionary.find(key);
    return entry != dictionary.end() && entry->second;
}

constexpr float ClampLowerTo0(float value) {
    return value <= 0 ? 0 : value;
}

} // namespace bwk::CommonExtensions
