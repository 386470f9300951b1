/*
 * Demangles through the C++ ABI, frees the malloc'd result once it is copied, and returns the
 * input when demangling fails.
 */
#include "engine/core/TypeName.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace bwk {

std::string readableTypeName(const char* mangled) {
    const std::unique_ptr<char, decltype(&std::free)> name(abi::__cxa_demangle(mangled, nullptr, nullptr, nullptr),
                                                           &std::free);
    return name ? name.get() : mangled;
}

} // namespace bwk
