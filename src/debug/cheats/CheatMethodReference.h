#pragma once

#include "debug/cheats/CheatColors.h"
#include "debug/cheats/CheatValue.h"
#include "engine/core/Event.h"

#include <functional>

namespace bwk {

/// How an entry is called, and which view shows it.
enum class CheatMethodTypes {
    None,
    /// A button, with an input for each parameter.
    Operation,
    /// Gives a value to show, or for the entries that depend on it.
    DataGetter,
    /// Gives the name of a picture.
    ImageGetter,
    /// Has no view. The entries that depend on it refresh when its event is raised.
    Listener,
    /// Flips the state that its getter gives.
    Toggle,
    /// Takes a slider's position, from 0 to 1. Its getter gives that position.
    Range,
    /// Gives values, for each of which its dependencies are repeated.
    Enumerator,
    /// Gives a `CheatMessageData`.
    Message,
    /// Gives options. Its getter tells whether one is the current one, and its operation applies one.
    Dropdown,
};

/// One entry of a cheat page.
struct CheatMethodReference {
    using Method = std::function<CheatValue(const CheatArguments&)>;

    std::string Id;
    std::string Name;
    CheatMethodTypes MethodType = CheatMethodTypes::None;
    Method method{};
    std::vector<CheatParameter> ParametersInfo{};
    /// Of a listener.
    Event<>* changes = nullptr;

    int SortingOrder = -1;
    bool IsHidden = false;
    CheatColorScheme ColorScheme{};
    /// A layout to use in place of the usual template.
    std::string CustomViewId{};
    /// For an entry that an enumerator has made: the index of its value.
    int LinkId = 0;
    /// Whether its first parameter is meant for an enumerator's value, and so gets no input.
    bool isLinked = false;
    /// Entries of the same group.
    std::vector<std::string> dependencyIds{};
    /// Those entries, once the page is registered.
    std::vector<const CheatMethodReference*> Dependencies{};

    // For declaring it in one expression.
    CheatMethodReference& dependsOn(std::vector<std::string> ids) { return with(dependencyIds, std::move(ids)); }
    CheatMethodReference& order(int value) { return with(SortingOrder, value); }
    CheatMethodReference& hidden() { return with(IsHidden, true); }
    CheatMethodReference& colored(CheatColorScheme scheme) { return with(ColorScheme, scheme); }
    CheatMethodReference& linked() { return with(isLinked, true); }

    /// Converts the arguments and calls the entry. One that does not fit throws, and the entry is not called.
    CheatValue Execute(const CheatArguments& arguments = {}) const;
    /// What it gives when it is called without arguments, if that is a list.
    CheatOptions options() const;
    /// Null when it has none of that kind.
    const CheatMethodReference* firstDependency(CheatMethodTypes kind) const;

private:
    template <class Field, class Value>
    CheatMethodReference& with(Field& field, Value value) {
        field = std::move(value);
        return *this;
    }
};

} // namespace bwk
