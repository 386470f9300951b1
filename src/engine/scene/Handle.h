#pragma once

#include <memory>
#include <stdexcept>

namespace bwk {

/// A weak reference to a scene object or a component: it reads as empty once its object has been destroyed.
template <class T>
class Handle {
public:
    Handle() = default;
    Handle(T* target) : target(target), alive(target ? target->aliveToken() : std::weak_ptr<void>()) {}
    Handle(T& target) : Handle(&target) {}

    T* get() const { return alive.expired() ? nullptr : target; }
    /// These throw when it is empty.
    T* operator->() const { return &**this; }
    T& operator*() const {
        if (T* found = get())
            return *found;
        throw std::logic_error("A handle was used after its object had been destroyed");
    }
    explicit operator bool() const { return get() != nullptr; }
    bool operator==(const Handle& other) const { return get() == other.get(); }

private:
    T* target = nullptr;
    std::weak_ptr<void> alive;
};

} // namespace bwk
