#include "framework/utilities/ClassName.h"

#include <cxxabi.h>

#include <cstdlib>
#include <memory>

namespace bwk {

std::string className(const std::type_info& type) {
    const std::unique_ptr<char, decltype(&std::free)> readable(
        abi::__cxa_demangle(type.name(), nullptr, nullptr, nullptr), &std::free);
    const std::string qualified = readable ? readable.get() : type.name();
    return qualified.substr(qualified.rfind(':', qualified.find('<')) + 1);
}

} // namespace bwk
