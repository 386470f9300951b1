#pragma once

#include <algorithm>
#include <cstddef>
#include <utility>
#include <vector>

/// Random choices that a loaded game does not replay: who speaks, which face a viewer pulls.
namespace bwk::RandomTools {

/// Makes the draws from here on repeatable.
void SetSeed(int seed);

// Draw a number.
/// In [0, 1).
double Value();
/// In [min, max); `min` when the range is empty.
int Range(int min, int max);
/// In [min, max), and not `last` unless the range leaves no choice.
int RangeNotSameTwice(int min, int max, int last);
bool ThrowCoin(float probability);

// Choose from a list. The result is the default value (0, a null pointer) when there is nothing to choose.

/// The item at `index`, or the default value outside the list.
template <typename List>
typename List::value_type GetElementSafe(const List& list, int index) {
    return index >= 0 && std::cmp_less(index, list.size()) ? list[index] : typename List::value_type{};
}

template <typename List>
typename List::value_type GetRandomElement(const List& list) {
    return list.empty() ? typename List::value_type{} : list[Range(0, static_cast<int>(list.size()))];
}

/// Leaves out the first occurrence of `excluded`.
template <typename Item>
Item GetRandomElement(std::vector<Item> list, const std::type_identity_t<Item>& excluded) {
    if (const auto found = std::find(list.begin(), list.end(), excluded); found != list.end())
        list.erase(found);
    return GetRandomElement(list);
}

/// One of the values of an enumeration that runs from 0 to `lastValue`.
template <typename Enum>
Enum GetRandomEnum(Enum lastValue) {
    return static_cast<Enum>(Range(0, static_cast<int>(lastValue) + 1));
}

/// Shuffles in place from the back.
template <typename Item>
void Shuffle(std::vector<Item>& list) {
    for (int remaining = static_cast<int>(list.size()); remaining > 1; --remaining)
        std::swap(list[Range(0, remaining)], list[remaining - 1]);
}

} // namespace bwk::RandomTools
