#pragma once

#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/UIComponent.h"

namespace bwk {

struct AchievementType;

/// An achievement's medal, name and description.
class WidgetAchievement : public UIComponent {
public:
    void SetAchievement(const AchievementType& achievement);
    /// The medal is grey until it has been earned.
    void SetIsAchieved(bool isAchieved) { icon.setGrey(!isAchieved); }

private:
    Label& textTitle = attach<Label>("textTitle");
    Label& textMessage = attach<Label>("textMessage");
    Picture& icon = attach<Picture>("icon");
};

} // namespace bwk
