/*
 * Builds the entries of a cheat group and links them to one another. The declaring methods wrap
 * each callback in the signature that `Execute` calls and append the entry to `CheatReferences`.
 * `ResolveCheatDependencies` must run after the last declaration, since it turns declared ids into
 * pointers and then repeats an enumerator's dependencies for each value. The copies go to
 * `generated`; both containers are lists, so pointers between entries stay valid while more are
 * added.
 */
#include "debug/cheats/CheatGroupReference.h"

#include "foundation/helpers/Formatting.h"

namespace bwk {
namespace {

using Entry = CheatMethodReference;

auto withoutResult(std::invocable<const CheatArguments&> auto act) {
    return [act = std::move(act)](const CheatArguments& arguments) {
        act(arguments);
        return CheatValue();
    };
}

} // namespace

Entry& CheatGroupReference::operation(std::string id, std::string caption, Action action) {
    return add({std::move(id), std::move(caption), CheatMethodTypes::Operation,
                withoutResult([action](const CheatArguments&) { action(); })});
}

Entry& CheatGroupReference::input(std::string id, std::string caption, CheatType type,
                                  std::function<void(const CheatValue&)> apply) {
    // `front` is sure to exist, since `Execute` resizes the arguments to the one parameter
    // declared here.
    return add({std::move(id),
                std::move(caption),
                CheatMethodTypes::Operation,
                withoutResult([apply](const CheatArguments& arguments) { apply(arguments.front()); }),
                {{"value", type}}});
}

Entry& CheatGroupReference::getter(std::string id, std::string caption, std::function<CheatValue()> read) {
    return add({std::move(id), std::move(caption), CheatMethodTypes::DataGetter,
                [read](const CheatArguments&) { return read(); }});
}

Entry& CheatGroupReference::toggle(std::string id, std::string caption, Action flip) {
    Entry& entry = operation(std::move(id), std::move(caption), std::move(flip));
    entry.MethodType = CheatMethodTypes::Toggle;
    return entry;
}

Entry& CheatGroupReference::range(std::string id, std::string caption, std::function<void(float)> apply) {
    // A Float parameter arrives as a double, because `convertCheatValue` widens it before the
    // call.
    Entry& entry = input(std::move(id), std::move(caption), CheatType::Float, [apply](const CheatValue& position) {
        apply(static_cast<float>(std::get<double>(position)));
    });
    entry.MethodType = CheatMethodTypes::Range;
    return entry;
}

Entry& CheatGroupReference::listener(std::string id, Event<>& changes) {
    // Only the address is kept, so the event must outlive the entry.
    return add({.Id = std::move(id), .Name = {}, .MethodType = CheatMethodTypes::Listener, .changes = &changes});
}

void CheatGroupReference::ResolveCheatDependencies() {
    CheatReferences.sort([](const Entry& left, const Entry& right) { return left.SortingOrder < right.SortingOrder; });
    // All dependencies must be found before any are repeated, since a copy takes over those of its
    // source.
    for (Entry& entry : CheatReferences)
        entry.Dependencies = declaredDependencies(entry);
    for (Entry& entry : CheatReferences)
        if (entry.MethodType == CheatMethodTypes::Enumerator && !entry.dependencyIds.empty())
            expand(entry);
}

std::vector<const Entry*> CheatGroupReference::declaredDependencies(const Entry& entry) const {
    std::vector<const Entry*> found;
    // An id that no entry has is skipped, and one that several share gives them all.
    for (const std::string& id : entry.dependencyIds)
        for (const Entry& other : CheatReferences)
            if (other.Id == id)
                found.push_back(&other);
    return found;
}

void CheatGroupReference::expand(Entry& enumerator) {
    const CheatOptions values = std::get<CheatOptions>(enumerator.Execute());
    std::vector<const Entry*> repeated;
    for (std::size_t index = 0; index < values.size(); ++index)
        for (const Entry* source : enumerator.Dependencies)
            repeated.push_back(&BuildEnumerableCheatMethodRef(*source, values[index], static_cast<int>(index)));
    // Copies go before the originals: values A and B with dependencies X and Y give XA, YA, XB,
    // YB, X, Y.
    enumerator.Dependencies.insert(enumerator.Dependencies.begin(), repeated.begin(), repeated.end());
}

const Entry& CheatGroupReference::BuildEnumerableCheatMethodRef(const Entry& source, const std::string& value,
                                                                int index) {
    Entry& entry = generated.emplace_back(source);
    entry.Name = BWKExtensions::format(source.Name, value);
    entry.IsHidden = false;
    entry.ColorScheme.reset();
    entry.LinkId = index;
    // The value takes the place of the first parameter.
    entry.isLinked = false;
    if (!entry.ParametersInfo.empty())
        entry.ParametersInfo.erase(entry.ParametersInfo.begin());
    // The value goes back in as the first argument: if the source takes a name and an amount, the
    // value becomes the name and the copy asks only for the amount. For a source without
    // parameters, `Execute` drops the extra argument.
    entry.method = [&source, value](CheatArguments arguments) {
        arguments.insert(arguments.begin(), value);
        return source.Execute(arguments);
    };
    // Nested dependencies are copied with the same value, which ends only if no entry depends on
    // itself through others.
    for (const Entry*& dependency : entry.Dependencies)
        dependency = &BuildEnumerableCheatMethodRef(*dependency, value, index);
    return entry;
}

} // namespace bwk
