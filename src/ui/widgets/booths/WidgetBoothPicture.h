#pragma once

#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"
#include "ui/widgets/booths/BoothPlans.h"

namespace bwk {

struct Booth;

/// The company's booth, with its name, its games and their platforms on the signs.
class WidgetBoothPicture : public UIComponent {
public:
    void Setup(const Booth& booth);

protected:
    const BoothPlans plans = BoothPlans::load();
    BoothPlan plan;

private:
    void putUpSign(const BoothSign& sign, const std::string& text);
    SceneObject& putUp(const Template& part, Rect area);
    std::string getGameNameVisual(bool second) const;
    std::string getPlatformIconPath(bool second) const;

    Picture& scenery = attach<Picture>("scenery");
    SceneObject& signs = child("signs");
};

} // namespace bwk
