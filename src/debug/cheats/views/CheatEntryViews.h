#pragma once

#include "debug/cheats/CheatMethodReference.h"
#include "debug/cheats/views/CheatViewBuilder.h"

namespace bwk {

/// Adds the view for an entry of that kind, if there is one, named by the entry's id.
void buildCheatEntryView(const CheatMethodReference& cheat, SceneObject& parent, CheatViewBuilder& builder);

} // namespace bwk
