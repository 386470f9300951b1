#pragma once

namespace bwk {

class Company;

/// What a crowd does for the company, whether it visits a convention or watches a stream.
namespace Crowd {

/// What the sales are multiplied by: 1, and a tenth more for each million people.
double salesFactor(double people);
/// Hype for the next game, up to a limit.
double hype(double people);
/// The fans that the company's present ones bring along.
double newFans(double people, const Company& company);

} // namespace Crowd
} // namespace bwk
