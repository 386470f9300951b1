#pragma once

namespace bwk {

struct RulesServices;

/// Fills the research, training and platform catalogues from the files that the configuration names.
class BalancingData {
public:
    explicit BalancingData(RulesServices& services) : services(services) {}

    /// Must run before those catalogues are initialised. Throws a `JsonError` that names the file and the key at fault.
    void Initialize();

private:
    RulesServices& services;
};

} // namespace bwk
