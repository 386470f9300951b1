#pragma once

#include "engine/scene/Component.h"

namespace bwk {

/// Moves an object under another as soon as it is created. On the screen the object stays where it is.
class SetParent : public Component {
public:
    SetParent(SceneObject& parent, SceneObject& child) { child.setParent(parent, true); }
};

} // namespace bwk
