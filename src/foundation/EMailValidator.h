#pragma once

#include <string_view>

namespace bwk::EMailValidator {

/// Accepts "name@host.tld" with an ending of two to four letters, and "name@[1.2.3.4]".
bool IsValidEmailAddress(std::string_view address);

} // namespace bwk::EMailValidator
