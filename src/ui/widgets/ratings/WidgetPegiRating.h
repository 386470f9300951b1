#pragma once

#include "catalogue/knowledge/KnowledgeHints.h"
#include "ui/controls/BWKTextContainer.h"

namespace bwk {

/// What the player knows of how well something suits the three audiences, on a `PegiRating`.
class WidgetPegiRating : public CachedComponentsBehaviour {
public:
    /// Shows the audiences that have a hint, and hides itself when there are no hints at all.
    void ApplyRating(const std::optional<AudienceHints>& hints);
    void Disable() { setActive(false); }

private:
    std::vector<BWKTextContainer*> audiences = attachAll<BWKTextContainer>("audience");
};

} // namespace bwk
