#pragma once

#include "engine/core/Geometry.h"
#include "engine/core/Subscription.h"
#include "engine/scene/Handle.h"
#include "office/model/StaffFigure.h"

namespace bwk {

class SceneObject;
class ScreenTextAnimation;
class SpriteSheetX;
class WidgetCharacterOverlay;
struct PresentationServices;

/// A staff member as the player sees them: sprites at a desk, and a widget with their marks.
class CharacterOverlay final : public StaffFigure {
public:
    /// Sits down at the person's desk in the company's office.
    CharacterOverlay(PresentationServices& services, CharacterPtr character, SceneObject& overlayLayer);
    ~CharacterOverlay() override;

    /// Once a frame, after the camera has moved.
    void draw();
    Vec2 worldPosition() const { return desk; }

    void showSkillGain(const TrainingAnimationData& gain) override;
    /// Every remark stays for the same time.
    void saySomething(const std::string& message, std::optional<double> milliseconds) override;
    void refreshName() override;
    void setHighlighted(bool highlighted) override;

private:
    void addMonitorText(int level);

    PresentationServices& presentation;
    Vec2 desk;
    Handle<SceneObject> body;
    /// One for each of `animations`.
    std::vector<SpriteSheetX*> sheets;
    ScreenTextAnimation* screenText = nullptr;
    Handle<WidgetCharacterOverlay> widgetCharacterOverlay;
    Subscription languageChanges;
};

} // namespace bwk
