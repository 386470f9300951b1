#pragma once

namespace bwk {

class Training;
struct RulesServices;

/// Gives each training its rules for who sees it and who may start it, and what it does.
void attachTrainingRules(Training& training, RulesServices& services);

} // namespace bwk
