#include "ui/controls/ButtonSpecialItem.h"

#include "catalogue/research/Research.h"
#include "foundation/Logger.h"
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
    const double cost = services.research.getDevCost(*content, services.gameManager.CurrentGame().get());
    textCosts.setText(UI::getShortNumberString(cost));
}

} // namespace bwk
