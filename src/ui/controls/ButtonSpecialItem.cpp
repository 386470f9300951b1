#include "ui/controls/ButtonSpecialItem.h"

#include "catalogue/research/ResearchItem.h"
#include "foundation/Logger.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "ui/UI.h"

namespace bwk {

namespace {

constexpr Logger logger{"bwk::ButtonSpecialItem"};

} // namespace

void ButtonSpecialItem::SetContent(const ResearchItemPtr& content) {
    if (!content)
        return logger.WarnDefault("content == null");
    SetText(content->NameLocalized());
    const double cost = ConceptRules::costOfFeature(*services.gameManager.CurrentGame(), content, services);
    textCosts.setText(UI::getShortNumberString(cost));
}

} // namespace bwk
