#pragma once

#include "debug/cheats/CheatPage.h"
#include "engine/scene/Component.h"

namespace bwk {

/// The register of the cheat menu's pages. It lives on the menu's own object.
class CheatService : public Component {
public:
    using ContextKey = std::optional<std::string>;
    /// Makes every page there is, in the order in which pages of equal sorting order are shown.
    using PageList = std::function<CheatPages(CheatService&)>;

    static constexpr char SHOW_ON_START_KEY[] = "@cheats_show_on_start";

    explicit CheatService(PageList declaredPages) : declaredPages(std::move(declaredPages)) {}

    // Each answers with the pages of that context.
    CheatPages RegisterCheats(const ContextKey& contextKey);
    CheatPages UnregisterCheats(const ContextKey& contextKey);
    const CheatPages& CheatsRegister() const { return registered; }
    /// Groups to show on the main page itself. The game declares none.
    CheatPage QuickAccessRegister{"Quick Access"};

    // Whether the menu is open from the moment it is built. This is kept from run to run.
    bool ShowOnStart() const;
    void SetShowOnStart(bool show);
    Event<> OnShowOnStartChanged;

private:
    PageList declaredPages;
    CheatPages registered;
};

} // namespace bwk
