#pragma once

#include <stdexcept>
#include <string>

namespace bwk {

/// Keeps track of the one object of an engine class that exists at a time, for its `current()`.
template <class T>
class CurrentInstance {
public:
    constexpr explicit CurrentInstance(const char* className) : className(className) {}

    void set(T& object) {
        if (instance)
            throw std::logic_error(std::string("Only one ") + className + " can exist at a time");
        instance = &object;
    }
    void reset() { instance = nullptr; }

    bool exists() const { return instance != nullptr; }
    T& get() const {
        if (!instance)
            throw std::logic_error(std::string("No ") + className + " exists");
        return *instance;
    }

private:
    const char* className;
    T* instance = nullptr;
};

} // namespace bwk
