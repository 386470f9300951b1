#pragma once

#include "simulation/records/RecordsFwd.h"
#include "simulation/records/people/Hiring.h"

#include <span>
#include <string>
#include <vector>

namespace bwk {

struct RulesServices;

/// The search for staff, and what hiring and firing do to the company. A budget runs from 0 to 1.
namespace Recruitment {

// Searching.
/// The three tests, with their English names.
std::span<const HireTest> hireTests();
double searchCost(double budget);
double searchWeeks(double budget);
/// Pays for the search and schedules its result. The id of the test may be empty.
void startSearch(RulesServices& services, int slot, double budget, const std::string& testId);
/// The result of the running search, which is the same every time, also after loading a save.
std::vector<ApplicantData> generateJobApplicants(RulesServices& services);

// Hiring and firing.
/// Gives the applicant the desk that was searched for, and ends the search. Null, and an error, without a search.
CharacterPtr hire(RulesServices& services, const ApplicantData& applicant);
/// Whatever they were researching is lost, and a colleague speaks where they would have. Nothing happens if nobody has
/// the id.
void fire(RulesServices& services, const std::string& staffId);

} // namespace Recruitment

} // namespace bwk
