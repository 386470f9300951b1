/*
 * Shortens a type's readable name to the class itself.
 */
#include "framework/utilities/ClassName.h"

#include "engine/core/TypeName.h"

namespace bwk {

std::string className(const std::type_info& type) {
    const std::string qualified = readableTypeName(type.name());
    // Searching back from the first '<' ignores colons in template arguments:
    // "bwk::Box<bwk::Item>" gives "Box<bwk::Item>". Without any colon, npos + 1 is 0 and the whole
    // name stays.
    return qualified.substr(qualified.rfind(':', qualified.find('<')) + 1);
}

} // namespace bwk
