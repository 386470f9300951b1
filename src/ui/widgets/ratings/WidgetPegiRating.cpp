/*
 * Writes one short audience label with its hint into each container, and hides the containers that
 * have none.
 */
#include "ui/widgets/ratings/WidgetPegiRating.h"

#include "catalogue/genres/EGenre.h"
#include "simulation/General.h"
#include "ui/widgets/ratings/HintText.h"

namespace bwk {

void WidgetPegiRating::ApplyRating(const std::optional<AudienceHints>& hints) {
    setActive(hints.has_value());
    if (!hints)
        return;
    // The index ties together hint, audience name and container, so all three must keep the same
    // order.
    for (std::size_t index = 0; index < hints->size(); ++index) {
        const std::string hint = hintText((*hints)[index].value_or(""));
        audiences[index]->setActive(!hint.empty());
        audiences[index]->SetText(General::GetShortAudienceLabel(std::string(AUDIENCE_NAMES[index])) + " " + hint);
    }
}

} // namespace bwk
