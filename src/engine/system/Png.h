#pragma once

#include <optional>
#include <string>
#include <string_view>

namespace bwk::Png {

/// A picture of any common format as PNG, or none if the bytes are no picture.
std::optional<std::string> encode(std::string_view picture);

} // namespace bwk::Png
