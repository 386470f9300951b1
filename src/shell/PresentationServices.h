#pragma once

#include "simulation/RulesServices.h"

namespace bwk {

class Audio;
class GameController;
class GameStatusBar;
class ISocialManager;
class LocalizationService;
class ResourceManager;
class Sound;
class UI;
class VisualsManager;

/// Everything that screens, widgets and the office share: the services of the rules, and their own. Where the rules
/// see only a port, such as `ui` or `sound`, this struct has the whole class.
///
/// A component gets it with `service<PresentationServices>()`. A service is handed it as it is built, and touches
/// the others no earlier than in its `Initialize()`.
struct PresentationServices : RulesServices {
    // The application.
    GameController& gameController;
    LocalizationService& localization;
    Audio& audio;
    Sound& sound;
    ResourceManager& resourceManager;
    ISocialManager& socialManager;

    // The interface.
    UI& ui;

    // The office.
    VisualsManager& visualsManager;
    GameStatusBar& gameStatusBar;
};

} // namespace bwk
