#pragma once

#include "engine/canvas/widgets/Label.h"
#include "ui/UIComponent.h"

#include <functional>
#include <string>

namespace bwk {

/// Types a text out on its label, letter by letter and with the sound of keys. The text is shown as it stands, since it
/// may hold names that the player chose.
class TextAnimator : public UIComponent {
public:
    using Callback = std::function<void()>;

    TextAnimator();

    // Typing starts two frames later, and replaces whatever was being typed. Speeds are seconds for each character.
    void WriteText(const std::string& text, Callback onFinished = {});
    void WriteText(const std::string& text, float speed, Callback onFinished);
    bool IsAnimating() const { return phase == Phase::Typing; }

    // Hurrying it up, which does nothing until the typing has started.
    void SkipText() { SkipText(skipInterval); }
    void SkipText(float speed);
    /// Shows the rest at once, and calls back.
    void FinishAnimation();

    /// Leaves the text as far as it has come, without calling back.
    void Stop();

    void Show();
    void Hide();

    // A hidden text waits, in silence, and so does one in a window that the player has left.
    void onEnable() override { updateSound(); }
    void onDisable() override { updateSound(); }
    void update() override;

private:
    enum class Phase { Idle, Starting, Typing };

    Routine startTyping();
    void updateSound();

    Label& label = attachHere<Label>();
    float writeInterval = tuning<float>("writeInterval", 0.03f);
    float skipInterval = tuning<float>("skipInterval", 0.003f);

    Phase phase = Phase::Idle;
    bool isSounding = false;
    RoutineHandle pendingStart;
    Callback finishedCallback;
    float textInterval = writeInterval;
    float typedCharacters = 0;
    int characterCount = 0;
};

} // namespace bwk
