#pragma once

#include <string>
#include <typeinfo>

namespace bwk {

/// The name of a class without its namespaces: "PanelMain".
std::string className(const std::type_info& type);

} // namespace bwk
