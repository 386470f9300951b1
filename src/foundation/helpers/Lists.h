#pragma once

#include <algorithm>
#include <cstddef>
#include <functional>
#include <iterator>
#include <string>
#include <type_traits>
#include <utility>
#include <vector>

/// Operations on lists. Selectors and predicates may be member pointers: `sum(staff, &Character::salary)`. Where a list
/// has no item to give, the result is the item type's default value: 0, or a null pointer for records.
namespace bwk::BWKExtensions {

/// What `Function` gives for an item of `List`.
template <typename List, typename Function>
using ResultFor = std::decay_t<std::invoke_result_t<Function&, const typename List::value_type&>>;

// Make a new list.

template <typename List, typename Function>
auto map(const List& list, Function function) {
    std::vector<ResultFor<List, Function>> results;
    results.reserve(list.size());
    for (const auto& item : list)
        results.push_back(std::invoke(function, item));
    return results;
}

template <typename List, typename Predicate>
auto filter(const List& list, Predicate predicate) {
    std::vector<typename List::value_type> kept;
    for (const auto& item : list)
        if (std::invoke(predicate, item))
            kept.push_back(item);
    return kept;
}

template <typename List, typename Item>
bool contains(const List& list, const Item& item) {
    return std::find(list.begin(), list.end(), item) != list.end();
}

/// The items of `list` that `unwanted` does not hold; duplicates stay.
template <typename List, typename Other = List>
auto except(const List& list, const Other& unwanted) {
    return filter(list, [&](const auto& item) { return !contains(unwanted, item); });
}

template <typename Item, typename Other = std::vector<Item>>
std::vector<Item> concat(std::vector<Item> list, const Other& more) {
    list.insert(list.end(), more.begin(), more.end());
    return list;
}

/// The items from `start` up to, not including, `end`. The range is cut to the list.
template <typename Item>
std::vector<Item> slice(const std::vector<Item>& list, std::size_t start, std::size_t end) {
    end = std::min(end, list.size());
    return std::vector<Item>(list.begin() + std::min(start, end), list.begin() + end);
}

template <typename Item>
std::vector<Item> slice(const std::vector<Item>& list, std::size_t start) {
    return slice(list, start, list.size());
}

template <typename Item>
std::vector<Item> skip(const std::vector<Item>& list, std::size_t count) {
    return slice(list, count);
}

/// Pairs of a key and its items, in the order in which the keys first appear.
template <typename List, typename Selector>
auto GetGroupDictionary(const List& list, Selector keySelector) {
    std::vector<std::pair<ResultFor<List, Selector>, std::vector<typename List::value_type>>> groups;
    for (const auto& item : list) {
        const auto key = std::invoke(keySelector, item);
        auto group = std::find_if(groups.begin(), groups.end(), [&](const auto& known) { return known.first == key; });
        if (group == groups.end())
            groups.push_back({key, {item}});
        else
            group->second.push_back(item);
    }
    return groups;
}

/// The same items, with those of equal key brought together.
template <typename List, typename Selector>
auto groupBy(const List& list, Selector keySelector) {
    std::vector<typename List::value_type> regrouped;
    for (const auto& [key, items] : GetGroupDictionary(list, keySelector))
        regrouped.insert(regrouped.end(), items.begin(), items.end());
    return regrouped;
}

// Ask about a list.

template <typename List>
typename List::value_type last(const List& list) {
    return list.empty() ? typename List::value_type{} : list.back();
}

template <typename List, typename Predicate>
int count(const List& list, Predicate predicate) {
    return static_cast<int>(
        std::count_if(list.begin(), list.end(), [&](const auto& item) { return std::invoke(predicate, item); }));
}

template <typename List, typename Selector = std::identity>
double sum(const List& list, Selector selector = {}) {
    double total = 0;
    for (const auto& item : list)
        total += static_cast<double>(std::invoke(selector, item));
    return total;
}

/// 0 for an empty list.
template <typename List, typename Selector = std::identity>
double average(const List& list, Selector selector = {}) {
    return list.empty() ? 0.0 : sum(list, selector) / static_cast<double>(list.size());
}

// Change a list in place.

/// Removes `count` items from `start` on. The range is cut to the list.
template <typename Item>
void splice(std::vector<Item>& list, std::size_t start, std::size_t count) {
    start = std::min(start, list.size());
    list.erase(list.begin() + start, list.begin() + start + std::min(count, list.size() - start));
}

/// Removes the first item and gives it.
template <typename Item>
Item shift(std::vector<Item>& list) {
    if (list.empty())
        return Item{};
    Item first = std::move(list.front());
    list.erase(list.begin());
    return first;
}

template <typename Item>
void ListReplace(std::vector<Item>& list, const std::type_identity_t<Item>& old, std::type_identity_t<Item> fresh) {
    if (const auto found = std::find(list.begin(), list.end(), old); found != list.end())
        *found = std::move(fresh);
}

template <typename Item>
void MoveToBack(std::vector<Item>& list, const std::type_identity_t<Item>& item) {
    if (const auto found = std::find(list.begin(), list.end(), item); found != list.end())
        std::rotate(found, std::next(found), list.end());
}

// Records by id, and optional functions.

/// False, after logging an error, for an id that is empty or only white space.
bool checkDataId(const std::string& id);

/// The record under `id` in a map of records held by value, made when missing. A blank id is logged and gets a fresh
/// record that the map does not keep.
template <typename Dictionary>
typename Dictionary::mapped_type& FindData(Dictionary& records, const std::string& id) {
    if (checkDataId(id))
        return records[id];
    static typename Dictionary::mapped_type throwaway;
    throwaway = {};
    return throwaway;
}

/// The function's result, or the default value when there is no function.
template <typename Result, typename Parameter, typename Argument>
Result InvokeSafe(const std::function<Result(Parameter)>& function, Argument&& argument) {
    return function ? function(std::forward<Argument>(argument)) : Result();
}

} // namespace bwk::BWKExtensions
