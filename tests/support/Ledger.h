#pragma once

#include <string>

namespace bwk {

class Company;

/// The figures of a career in one line. Hardly a rule or a weighting can change without changing one of them, so a test
/// that expects this line guards all that it has no assertion for.
std::string ledgerOf(const Company& company);

} // namespace bwk
