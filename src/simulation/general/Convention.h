#pragma once

namespace bwk {

class Company;
struct Date;

/// The yearly games convention, to which every studio with an office is invited.
namespace Convention {

/// Sends the invitation or holds the convention, in the weeks in which those are due.
void stepWeek(Company& company, const Date& today);

} // namespace Convention
} // namespace bwk
