/*
 * Calls an entry with arguments fitted to its declared parameters, and looks up its options and
 * its dependencies by kind.
 */
#include "debug/cheats/CheatMethodReference.h"

#include <algorithm>

namespace bwk {

CheatValue CheatMethodReference::Execute(const CheatArguments& arguments) const {
    CheatArguments converted = arguments;
    // Missing arguments become empty values and surplus ones are dropped, so the method gets
    // exactly one for each parameter.
    converted.resize(ParametersInfo.size());
    for (std::size_t index = 0; index < converted.size(); ++index)
        converted[index] = convertCheatValue(converted[index], ParametersInfo[index].type);
    return method ? method(converted) : CheatValue();
}

CheatOptions CheatMethodReference::options() const {
    const CheatValue result = Execute();
    const auto* list = std::get_if<CheatOptions>(&result);
    return list ? *list : CheatOptions();
}

const CheatMethodReference* CheatMethodReference::firstDependency(CheatMethodTypes kind) const {
    // The search follows the list's order, so an enumerator's copies are found before their
    // originals.
    const auto found = std::ranges::find(Dependencies, kind, &CheatMethodReference::MethodType);
    return found == Dependencies.end() ? nullptr : *found;
}

} // namespace bwk
