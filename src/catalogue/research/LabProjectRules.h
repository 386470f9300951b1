#pragma once

namespace bwk {

class Research;

/// Gives each lab project its rule for when it can be started, and what finishing or cancelling it does.
void attachLabProjectRules(Research& research);

} // namespace bwk
