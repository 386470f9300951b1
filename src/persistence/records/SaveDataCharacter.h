#pragma once

#include "simulation/records/people/CharacterRecord.h"

namespace bwk {

/// A staff member as a company's save holds them. Their research is saved by the game manager.
struct SaveDataCharacter : CharacterRecord {
    void describe(JsonFields& fields);
};

} // namespace bwk
