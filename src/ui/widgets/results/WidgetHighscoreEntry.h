/*
 * Holds the name and score labels of one row in the high-score list.
 */
#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/CachedComponentsBehaviour.h"

#include <string>

namespace bwk {

/// One company of the high-score list.
class WidgetHighscoreEntry : public CachedComponentsBehaviour {
public:
    void SetTextName(const std::string& name) { textName.setPlainText(name); }
    // Takes finished text, so the caller formats the number.
    void SetTextScore(const std::string& score) { textScore.setPlainText(score); }

private:
    Label& textName = attach<Label>("textName");
    Label& textScore = attach<Label>("textScore");
};

} // namespace bwk
