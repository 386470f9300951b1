#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

#include <string>

namespace bwk {

/// One line of a career's statistics. It takes its place in the list before it has anything to show.
class WidgetGameEndStat : public CachedComponentsBehaviour {
public:
    WidgetGameEndStat() { SetIsContentVisible(false); }

    void SetIsContentVisible(bool visible) { goContent.setActive(visible); }
    /// Rich text.
    void SetText(const std::string& text) { textStat.setText(text); }

private:
    Label& textStat = attach<Label>("textStat");
    SceneObject& goContent = child("content");
};

} // namespace bwk
