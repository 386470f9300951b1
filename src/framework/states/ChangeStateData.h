#pragma once

#include <any>
#include <string>

namespace bwk {

/// A change of state that has been asked for and not yet carried out.
struct ChangeStateData {
    std::string State;
    std::any OnEnterParams;
};

} // namespace bwk
