#pragma once

#include "engine/scene/SceneObject.h"

#include <optional>
#include <utility>

namespace bwk {

/// A QML property that is set in every frame but seldom changes. Only the changes reach the item, so nothing else may
/// set it.
template <class T>
class Property {
public:
    Property(SceneObject& object, const char* name) : object(object), name(name) {}

    void set(const T& value) {
        if (std::exchange(shown, value) != value)
            object.set(name, value);
    }

private:
    SceneObject& object;
    const char* name;
    std::optional<T> shown;
};

} // namespace bwk
