#pragma once

/// The homes of a studio in the order that it moves through them: the values of a company's `currentLevel`.
namespace bwk::OfficeLevel {

inline constexpr int GARAGE = 1;
inline constexpr int OFFICE = 2;
inline constexpr int RENOVATED_OFFICE = 3;
inline constexpr int HEADQUARTERS = 4;

} // namespace bwk::OfficeLevel
