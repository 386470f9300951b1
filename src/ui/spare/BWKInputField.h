#pragma once

#include "engine/canvas/widgets/TextField.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// A `TextField` that empties itself whenever editing begins, and gets its text back if it is left empty.
class BWKInputField : public CachedComponentsBehaviour {
public:
    BWKInputField();

    TextField& inputField = attachHere<TextField>();

private:
    std::string textOnSelect;
};

} // namespace bwk
