#pragma once

#include "foundation/MersenneTwister.h"
#include "foundation/RandomTools.h"

#include <algorithm>
#include <cstddef>
#include <utility>
#include <vector>

/// Random choices that a loaded game replays. Each names its source, because the order of draws is part of a save.
namespace bwk::BWKExtensions {

/// One number in [0, 1) from a `Company` (counted), from a `MersenneTwister`, or from a pointer to either. A null
/// pointer, as when there is no company yet, draws a number that is not replayed.
template <typename Source>
double drawFrom(Source&& source) {
    if constexpr (requires { source.getRandom(); })
        return source.getRandom();
    else if constexpr (requires { source.random(); })
        return source.random();
    else
        return source ? drawFrom(*source) : RandomTools::Value();
}

/// The position among `count` items on which a draw in [0, 1) falls; 0 when there are none.
constexpr std::size_t indexOfDraw(double draw, std::size_t count) {
    return count == 0 ? 0 : std::min(count - 1, static_cast<std::size_t>(draw * static_cast<double>(count)));
}

/// A random item: `pickRandom(staff, company)`. An empty list gives the default value and still takes its one draw.
template <typename List, typename Source>
typename List::value_type pickRandom(const List& list, Source&& source) {
    const std::size_t index = indexOfDraw(drawFrom(source), list.size());
    return list.empty() ? typename List::value_type{} : list[index];
}

/// +1 or -1, from one draw.
template <typename Source>
int randomSign(Source&& source) {
    return drawFrom(source) >= 0.5 ? 1 : -1;
}

/// Shuffles in place from the front, with one draw for every item, the last included.
template <typename Item, typename Generator>
std::vector<Item>& shuffle(std::vector<Item>& list, Generator&& generator) {
    for (std::size_t i = 0; i < list.size(); ++i)
        std::swap(list[i], list[i + indexOfDraw(drawFrom(generator), list.size() - i)]);
    return list;
}

/// The same in an order that is not replayed.
template <typename Item>
std::vector<Item>& shuffle(std::vector<Item>& list) {
    constexpr MersenneTwister* noGenerator = nullptr;
    return BWKExtensions::shuffle(list, noGenerator);
}

} // namespace bwk::BWKExtensions
