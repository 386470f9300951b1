#pragma once

#include "catalogue/missions/BaseMission.h"
#include "catalogue/topics/TopicSliderValue.h"
#include "events/EventsFwd.h"

#include <any>
#include <functional>
#include <optional>
#include <vector>

namespace bwk {

// What a screen is handed when a notification opens it.

/// For most screens. On closing, the screen takes the notification off the due list and runs the callback.
struct UIModalEnterParams {
    NotificationPtr notification{};
    std::function<void()> callback{};
};

/// For the concept screen.
struct GameDefinitionEnterParams {
    NotificationPtr notification{};
    std::function<void()> callback{};
    bool ignoreSequelFlag = false;
};

struct UIModalOptions {
    NotificationPtr notification{};
    /// Takes the notification off the due list and continues the chain.
    std::function<void()> onClose{};
};

/// For the stage screen.
struct DevelopmentStageEnterParams {
    /// Copies of the stage's three focus areas.
    std::vector<StageMission> features{};
    UIModalOptions options{};
};

/// For the stage screen, when it asks for the focus of a licensed game.
struct UILicenseFocusArguments {
    NotificationPtr notification{};
    std::function<void(const TopicSliderValue& choice)> callback{};
};

/// For the game history, which also serves to pick a game. It leaves the choice in the game manager's flags.
struct GameHistoryEnterParams {
    /// Runs however the screen is left.
    std::function<void()> callback{};
    bool forSequel = false;
    bool forPostMortem = false;
};

/// None when the parameter is missing or of another type.
template <class Params>
std::optional<Params> paramsAs(const std::any& params) {
    const auto* typed = std::any_cast<Params>(&params);
    return typed ? std::optional<Params>(*typed) : std::nullopt;
}

} // namespace bwk
