#pragma once

#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// What a save remembers of the office, so that a loaded game looks as it was left.

namespace bwk {

class JsonFields;

/// The icon above a figure's head.
enum class CharacterIconState { None, NewlyHired, Research, Train, Exhausted, Vacation, LabWorker, GameReport };

std::span<const std::string_view> jsonEnumNames(CharacterIconState);

struct BitmapAnimationSaveState {
    double alpha = 0;
    std::string currentAnimation;
    int currentFrame = 0;
    bool paused = false;
    std::vector<std::string> storyBoard;

    void describe(JsonFields& fields);
};

/// One skill gain of a training.
struct UpdateFactorType {
    double p = 0;  ///< The gain.
    std::string t; ///< The skill's letter, such as `Character::TRAINING_D`.
    double o = 0;  ///< The skill before the gain.

    std::string ToString() const;
    void describe(JsonFields& fields);
};

/// The gains of a training that are still being shown.
struct TrainingStateSaveData {
    double start = 0;
    std::vector<UpdateFactorType> updates;

    void describe(JsonFields& fields);
};

/// The look of one staff member's figure.
struct CharacterOverlaySaveState {
    std::optional<BitmapAnimationSaveState> drawNotepadAnimation;
    std::optional<BitmapAnimationSaveState> notepadImage;
    std::optional<BitmapAnimationSaveState> pongAnimation;
    std::optional<BitmapAnimationSaveState> screenAnimation;
    std::optional<BitmapAnimationSaveState> sitBackAnimation;
    std::optional<BitmapAnimationSaveState> thinkingAnimation;
    std::optional<BitmapAnimationSaveState> typingAnimation;
    std::optional<TrainingStateSaveData> currentTraining;
    CharacterIconState iconState = CharacterIconState::None;

    void describe(JsonFields& fields);
};

struct ProjectWorkerVisualState {
    double progressF = 0;

    void describe(JsonFields& fields);
};

/// One worker of a lab crew.
struct ProjectWorkerVisualSaveData {
    double alpha = 0;
    double efficiency = 0;
    std::optional<double> efficiencyBarAlpha;
    int id = 0;
    double progress = 0;
    ProjectWorkerVisualState state;
    std::optional<BitmapAnimationSaveState> visualData;
    int zone = 0;

    void describe(JsonFields& fields);
};

/// The office overlay has nothing to remember beyond being there.
struct SaveDataLevelOverlay {
    void describe(JsonFields&) {}
};

} // namespace bwk
