#pragma once

#include <string>

namespace bwk {

/// What `std::type_info::name` gives, as it is written in the source: "bwk::Label".
std::string readableTypeName(const char* mangled);

} // namespace bwk
