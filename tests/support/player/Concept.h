#pragma once

#include "simulation/records/game/GameEnums.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

class GameApplication;
enum class TargetAudience;

/// How a person works the concept screen. Choices go by the names that the screen shows.
namespace Player {

/// Where a choice is left empty, what the screen holds stays; if that is nothing, the first on offer is taken.
struct ConceptChoices {
    std::string title{};
    std::string topic{};
    /// A licensed show, in place of a topic.
    std::string show{};
    std::string genre{};
    std::string secondGenre{};
    std::vector<std::string> platforms{};
    std::string engine{};
    std::optional<GameSize> size{};
    std::optional<TargetAudience> audience{};
    bool mmo = false;
    std::string graphics{};
};

// From the concept page and back to it. An empty name takes the first that can be had.
void pickTopic(GameApplication& app, const std::string& name = {});
void pickShow(GameApplication& app, const std::string& name = {});
void pickGenre(GameApplication& app, const std::string& name = {}, int slot = 0);
/// Buys its licence if the game asks.
void pickPlatform(GameApplication& app, const std::string& name = {}, int slot = 0);
void pickEngine(GameApplication& app, const std::string& name = {});

/// Taps a row of the open page, such as "pageGraphics", once it has appeared.
void tapChoice(GameApplication& app, const std::string& page, const std::string& name);

/// Fills in the concept page.
void fillConcept(GameApplication& app, const ConceptChoices& choices);
/// Goes on to the graphics, and starts development.
void startDevelopment(GameApplication& app, const std::string& graphics = {});
/// Both, from the moment the screen is open.
void designGame(GameApplication& app, const ConceptChoices& choices = {});

} // namespace Player
} // namespace bwk
