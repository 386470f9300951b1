#pragma once

#include <array>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class GameApplication;

/// How a person takes a game from its stages to its reviews, and works the screens for research, training and
/// marketing. Each begins with its screen open. Things are named as they read on the screen.
namespace Player {

struct StagePlan {
    /// From 0 to 1. Without them the sliders stay where they are.
    std::optional<std::array<float, 3>> sliders{};
    /// Tapped in turn.
    std::vector<std::string> features{};
    /// Whose card goes to each slot, by its place among the cards. By default the staff take turns.
    std::optional<std::array<std::size_t, 3>> staff{};
};

void setFocusSliders(GameApplication& app, std::array<float, 3> positions);
/// Also for the focus of a licensed game.
void confirmStage(GameApplication& app, const StagePlan& plan = {});

/// Hurries the game-complete screen along until its buttons answer.
void watchGameComplete(GameApplication& app);
void releaseFinishedGame(GameApplication& app);
void throwFinishedGameAway(GameApplication& app);
void readReviews(GameApplication& app);

// Each is false, and closes its screen, when the choice was refused.
bool research(GameApplication& app, const std::string& item);
bool researchTopic(GameApplication& app, const std::string& topic);
bool train(GameApplication& app, const std::string& course);
bool market(GameApplication& app, const std::string& action);

} // namespace Player
} // namespace bwk
