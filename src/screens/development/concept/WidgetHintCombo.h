#pragma once

#include "catalogue/knowledge/KnowledgeHints.h"
#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

namespace bwk {

/// Tells how well a topic and its genres went together when the company last tried them.
class WidgetHintCombo : public CachedComponentsBehaviour {
public:
    /// The layout picks the colour by the rating, and the width by the number of genres.
    void SetHint(const std::string& hint, ComboRating rating) {
        text.setText(hint);
        object().set("rating", static_cast<int>(rating));
    }
    void SetIs1Genre(bool hasOneGenre) { object().set("oneGenre", hasOneGenre); }

private:
    Label& text = attach<Label>("text");
};

} // namespace bwk
