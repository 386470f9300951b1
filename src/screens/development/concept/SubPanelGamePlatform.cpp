/*
 * Offers platforms for one slot of the current game and writes the pick into the game's platform
 * list. That list may be shorter than the number of slots and may contain nulls for empty ones.
 */
#include "screens/development/concept/SubPanelGamePlatform.h"

#include "catalogue/platforms/Platforms.h"
#include "foundation/helpers/Lists.h"
#include "simulation/ConceptRules.h"
#include "simulation/GameManager.h"
#include "simulation/records/game/Game.h"

namespace bwk {

void SubPanelGamePlatform::OnEnter() {
    const PlatformPtr current = platformInSlot();
    const PlatformList offered = platformsOnOffer();
    scrollRect.object().set("count", static_cast<int>(offered.size()));
    widgetSelectionList.Populate(SelectionItemPlatform::LAYOUT, rows, offered, itemFadeDelay,
                                 [this](SelectionItemPlatform& row) { OnItemSelected(row.Content()); },
                                 {.setContentParams = current, .autoScrollToItem = current, .scrollRect = &scrollRect});
    scrollRect.scrollToStart();
}

PlatformPtr SubPanelGamePlatform::platformInSlot() const {
    return ConceptRules::platformInSlot(*services.gameManager.CurrentGame(), EntryId);
}

PlatformList SubPanelGamePlatform::platformsOnOffer() const {
    const Company& company = services.company();
    const Platforms& platforms = services.platforms;
    // Platforms already in the game are left out, so that none can fill two slots. The one in this
    // slot is put back, so that it can be picked again to remove it: with {A, B} and slot 1 open,
    // B is offered and A is not.
    PlatformList offered =
        BWKExtensions::except(platforms.getPlatformsOnMarket(company), services.gameManager.CurrentGame()->platforms);
    if (const PlatformPtr current = platformInSlot())
        offered.push_back(current);
    if (!allowedPlatforms.empty())
        std::erase_if(offered,
                      [this](const PlatformPtr& one) { return !BWKExtensions::contains(allowedPlatforms, one); });
    // The placeholder keeps the page from being blank; `OnItemSelected` recognises it and leaves
    // the game unchanged.
    if (offered.empty())
        return {platforms.noPlatformsAvailablePlatform};

    // Largest market share first; the stable sort keeps equal shares in their former order.
    std::ranges::stable_sort(offered, std::greater{}, [&](const PlatformPtr& one) {
        return platforms.getTotalMarketSizePercent(*one, company);
    });
    return offered;
}

void SubPanelGamePlatform::OnItemSelected(const PlatformPtr& platform) {
    if (platform != services.platforms.noPlatformsAvailablePlatform) {
        PlatformList& slots = services.gameManager.CurrentGame()->platforms;
        // Filling slot 2 of a list holding one platform would write past its end, so the list is
        // first padded with nulls.
        if (EntryId >= std::ssize(slots))
            slots.resize(ConceptRules::PLATFORM_SLOTS);
        // Erasing closes the gap: {A, B, C} without A becomes {B, C}, so B is now in slot 0.
        if (const auto held = std::ranges::find(slots, platform); held != slots.end())
            slots.erase(held);
        else
            slots[EntryId] = platform;
    }
    ChangeToStart();
}

} // namespace bwk
