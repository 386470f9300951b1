#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "engine/canvas/widgets/Slider.h"
#include "ui/UIComponent.h"

namespace bwk {

struct BaseMission;

/// The slider of one focus area, with its name and what the player knows of its importance.
class WidgetDevelopmentSlider : public UIComponent {
public:
    // What it stands for.
    /// An area of the current game, with its picture and level.
    void Populate(const BaseMission& mission);
    /// An aspect of a licensed show, whose name is translated already and whose description is the hint.
    void PopulateSimple(const BaseMission& aspect);
    /// Only a name.
    void SetSliderLabel(const std::string& name);

    /// In percent of the time.
    void ShowShare(float share);

    /// From 0 to 1.
    Slider& slider = attach<Slider>("slider");

private:
    void showHint(const std::string& hint, bool isCertain);

    Label& textFeature = attach<Label>("textFeature");
    Label& textLevel = attach<Label>("textLevel");
    Label& textShare = attach<Label>("textShare");
    Picture& imageIcon = attach<Picture>("icon");
    SceneObject& containerHint = child("hint");
    Label& textHint = attach<Label>("hint/text");
};

} // namespace bwk
