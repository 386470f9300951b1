#pragma once

#include "engine/scene/Component.h"

#include <memory>

namespace bwk {

/// A reference to a part that a nested template will announce, perhaps only in a later frame. Copies share the part.
template <class T>
class WrappedRef {
public:
    explicit WrappedRef(std::string nestedTemplateName = {}) : NestedTemplateName(std::move(nestedTemplateName)) {}

    std::string NestedTemplateName;
    T* Reference() const { return target->get(); }
    void SetReference(T* reference) const { *target = reference; }
    void SetActive(bool active) const {
        if (T* reference = Reference())
            reference->setActive(active);
    }

private:
    std::shared_ptr<Handle<T>> target = std::make_shared<Handle<T>>();
};

/// A component that can look up the objects which nested templates have announced to it.
class NestedControllerBehaviour : public Component {
public:
    virtual void Inject(SceneObject& nestedGO);

    // Looking up by name. What is not there is null, with an error unless that is suppressed.
    SceneObject* GetInjectedGO(std::string_view injectedTemplateName, bool suppressError = false) const;
    template <class T>
    T* GetInjectedComponent(std::string_view injectedTemplateName, bool suppressError = false) const {
        if (const SceneObject* nested = GetInjectedGO(injectedTemplateName, suppressError))
            return nested->component<T>();
        if (!suppressError)
            reportMissingComponent(typeid(T), injectedTemplateName);
        return nullptr;
    }

    /// Fills a reference to a component or a `SceneObject`, now or in the frame in which that is announced.
    template <class T>
    void LoadNested(const WrappedRef<T>& refObject) {
        if (!tryLoad(refObject))
            startRoutine(LoadNestedCoroutine(refObject));
    }

private:
    template <class T>
    bool tryLoad(const WrappedRef<T>& refObject) const {
        if constexpr (std::is_same_v<T, SceneObject>)
            refObject.SetReference(GetInjectedGO(refObject.NestedTemplateName, true));
        else
            refObject.SetReference(GetInjectedComponent<T>(refObject.NestedTemplateName, true));
        return refObject.Reference() != nullptr;
    }
    template <class T>
    Routine LoadNestedCoroutine(WrappedRef<T> refObject) {
        while (!tryLoad(refObject))
            co_await nextFrame();
    }
    static void reportMissingComponent(const std::type_info& type, std::string_view injectedTemplateName);

    std::vector<Handle<SceneObject>> injectedGOs;
};

} // namespace bwk
