#pragma once

#include "framework/panels/NestedControllerBehaviour.h"

namespace bwk {

/// A reference to a component of a nested template, which can load itself.
template <class T>
class ComponentRef : public WrappedRef<T> {
public:
    using WrappedRef<T>::WrappedRef;

    /// Null until it has been loaded.
    SceneObject* object() const { return this->Reference() ? &this->Reference()->object() : nullptr; }
    void LoadRef(NestedControllerBehaviour& nestedController) const { nestedController.LoadNested(*this); }
};

/// Fills a reference from a template of another name than its own.
template <class T>
void LoadNested(NestedControllerBehaviour& nestedController, std::string templateName, WrappedRef<T> refObject) {
    refObject.NestedTemplateName = std::move(templateName);
    nestedController.LoadNested(refObject);
}

} // namespace bwk
