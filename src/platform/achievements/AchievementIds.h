#pragma once

/// The achievements that are granted from outside, through `Achievements::activate`.
namespace bwk::AchievementIds {

constexpr const char* hireSomeoneFamous = "hireSomeoneFamous";
constexpr const char* finishedGame = "finishedGame";
constexpr const char* againstAllOdds = "againstAllOdds";
constexpr const char* fanBoy = "fanBoy";
constexpr const char* admirer = "admirer";
constexpr const char* writersBlock = "writersBlock";
constexpr const char* lvl1EasterEgg = "lvl1EasterEgg";
constexpr const char* cake = "cake";
constexpr const char* easterEggs = "easterEggs";

} // namespace bwk::AchievementIds
