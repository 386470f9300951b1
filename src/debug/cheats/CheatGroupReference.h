#pragma once

#include "debug/cheats/CheatMethodReference.h"

#include <list>

namespace bwk {

/// A titled group of entries on a cheat page.
class CheatGroupReference {
public:
    using Entry = CheatMethodReference;
    using Action = std::function<void()>;

    CheatGroupReference(std::string id, std::string name) : Id(std::move(id)), Name(std::move(name)) {}
    CheatGroupReference(const CheatGroupReference&) = delete;
    CheatGroupReference& operator=(const CheatGroupReference&) = delete;

    const std::string Id;
    const std::string Name;
    /// In the order in which they are shown, once the page is registered.
    std::list<Entry> CheatReferences;

    // Declaring entries: any at all, and the usual ones.
    Entry& add(Entry entry) { return CheatReferences.emplace_back(std::move(entry)); }
    Entry& operation(std::string id, std::string caption, Action action);
    /// An operation with one parameter, named "value".
    Entry& input(std::string id, std::string caption, CheatType type, std::function<void(const CheatValue&)> apply);
    Entry& getter(std::string id, std::string caption, std::function<CheatValue()> read);
    Entry& toggle(std::string id, std::string caption, Action flip);
    Entry& range(std::string id, std::string caption, std::function<void(float)> apply);
    Entry& listener(std::string id, Event<>& changes);

    /// Sorts the entries, finds their dependencies and repeats those of enumerators.
    void ResolveCheatDependencies();

private:
    std::vector<const Entry*> declaredDependencies(const Entry& entry) const;
    void expand(Entry& enumerator);
    const Entry& BuildEnumerableCheatMethodRef(const Entry& source, const std::string& value, int index);

    std::list<Entry> generated;
};

} // namespace bwk
