/*
 * Delivers messages to callbacks, either with typed arguments or, for listeners that only know
 * BaseSignal, as a list of std::any. A signal holds one list for each kind, and Dispatch serves
 * the typed list first. Callbacks are identified by their shared handle, so whoever adds one must
 * keep the handle to remove it later.
 */
#pragma once

#include <algorithm>
#include <any>
#include <functional>
#include <memory>
#include <typeindex>
#include <vector>

namespace bwk {

/// Callbacks held by handle, so that one which is added twice is still called once.
template <class... Args>
class ListenerList {
public:
    using Callback = std::function<void(Args...)>;
    using Handle = std::shared_ptr<const Callback>;

    void addUnique(Handle listener) {
        // Handles are compared by pointer, so two handles made from the same function count as two
        // listeners.
        if (std::ranges::find(listeners, listener) == listeners.end())
            listeners.push_back(std::move(listener));
    }
    void remove(const Handle& listener) { std::erase(listeners, listener); }
    void clear() { listeners.clear(); }

    void operator()(Args... args) const {
        // Looping over a copy lets a callback add or remove listeners during the call. One that is
        // removed meanwhile is still called this time, and one that is added waits for the next.
        for (const Handle& listener : std::vector(listeners))
            (*listener)(args...);
    }

private:
    std::vector<Handle> listeners;
};

/// A signal as seen by someone who does not know what it carries.
class BaseSignal {
public:
    using Values = std::vector<std::any>;
    using BaseListeners = ListenerList<BaseSignal&, const Values&>;

    virtual ~BaseSignal() = default;

    virtual std::vector<std::type_index> GetTypes() const { return {}; }
    // Reaches the untyped listeners only, even on a signal that carries values.
    void DispatchValues(const Values& values) { OnBaseAction(*this, values); }

    void AddListener(BaseListeners::Handle listener) { OnBaseAction.addUnique(std::move(listener)); }
    void RemoveListener(const BaseListeners::Handle& listener) { OnBaseAction.remove(listener); }
    virtual void RemoveAllListeners() { OnBaseAction.clear(); }

private:
    BaseListeners OnBaseAction;
};

/// A message that commands can be bound to. One that carries values also tells the untyped listeners.
template <class... Args>
class Signal : public BaseSignal {
public:
    using Listeners = ListenerList<Args...>;
    using Handle = typename Listeners::Handle;

    static Handle listener(typename Listeners::Callback callback) {
        return std::make_shared<const typename Listeners::Callback>(std::move(callback));
    }

    std::vector<std::type_index> GetTypes() const override { return {typeid(Args)...}; }

    void Dispatch(Args... args) {
        // The arguments are passed on without being moved, because they are needed again for the
        // untyped listeners.
        OnListenerAction(args...);
        // Each value is copied into a std::any, in the order of GetTypes, so its type must be
        // copyable. A signal without values skips this, and its untyped listeners hear nothing
        // from Dispatch.
        if constexpr (sizeof...(Args) > 0)
            DispatchValues({std::any(args)...});
    }

    using BaseSignal::AddListener;
    using BaseSignal::RemoveListener;
    // These overloads would hide the untyped ones of the base if the using-declarations above did
    // not bring them in.
    void AddListener(Handle listener) { OnListenerAction.addUnique(std::move(listener)); }
    void RemoveListener(const Handle& listener) { OnListenerAction.remove(listener); }
    void RemoveAllListeners() override {
        // Both lists are emptied, also when the call comes through a BaseSignal reference.
        OnListenerAction.clear();
        BaseSignal::RemoveAllListeners();
    }

private:
    Listeners OnListenerAction;
};

} // namespace bwk
