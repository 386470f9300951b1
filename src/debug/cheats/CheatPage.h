#pragma once

#include "debug/cheats/CheatGroupReference.h"

#include <algorithm>
#include <memory>

namespace bwk {

/// One page of the cheat menu. A page declares its groups and entries in its constructor.
class CheatPage {
public:
    explicit CheatPage(std::string name, CheatColorScheme colors = {}, int sortingOrder = -1)
        : Name(std::move(name)), ColorScheme(colors), SortingOrder(sortingOrder) {}
    virtual ~CheatPage() = default;

    std::string Name;
    CheatColorScheme ColorScheme;
    int SortingOrder;
    bool IsHidden = false;
    /// The key under which it is registered; none for the pages that are always there.
    std::optional<std::string> Context;
    std::list<CheatGroupReference> Groups;

    /// The group with this id, which is added if it is new.
    CheatGroupReference& group(const std::string& id, const std::string& caption) {
        const auto found = std::ranges::find(Groups, id, &CheatGroupReference::Id);
        return found != Groups.end() ? *found : Groups.emplace_back(id, caption);
    }
};

using CheatPages = std::vector<std::shared_ptr<CheatPage>>;

} // namespace bwk
