#pragma once

#include "engine/core/Event.h"

#include <string_view>
#include <vector>

namespace bwk {

struct RulesServices;

/// Keeps the books of a whole career: a short line for each year, and a longer one for its end. Hardly a rule or a
/// weighting can change without changing one of them, so a test that expects these lines guards all that it has no
/// assertion for.
class Ledger {
public:
    explicit Ledger(RulesServices& services);

    /// Fails with the first line that differs, and with all of them, for whoever meant to change the career.
    void expect(std::string_view pinnedLines) const;

private:
    void noteYear();
    std::string closingLine() const;

    RulesServices& services;
    std::vector<std::string> years;
    Subscription weeks;
};

} // namespace bwk
