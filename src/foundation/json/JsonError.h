#pragma once

#include <stdexcept>

namespace bwk {

/// A text is not JSON, or does not fit the record it is read into. The message names the key at fault.
class JsonError : public std::runtime_error {
public:
    using std::runtime_error::runtime_error;
};

} // namespace bwk
