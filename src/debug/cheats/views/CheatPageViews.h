#pragma once

#include "debug/cheats/CheatPage.h"
#include "debug/cheats/views/CheatViewBuilder.h"

#include <map>

namespace bwk {

/// The first page of the cheat menu, with a button for every other.
class CheatMainPageView : public Component {
public:
    static constexpr char TEMPLATE[] = "CheatMainPageView";

    explicit CheatMainPageView(CheatViewBuilder& builder) : builder(builder) {}

    /// Shows the page among the buttons, unless it has no groups.
    void CreateQuickAccess(const CheatPage& page);
    void CreateCheatViews(const CheatPages& pages);
    void DisposeCheatViews(const CheatPages& pages);
    Event<const std::shared_ptr<CheatPage>&> OnPageSelected;

private:
    CheatViewBuilder& builder;
    std::map<const CheatPage*, Component*> buttons;
};

/// A page's title, and its groups one below the other.
class CheatPageView : public Component {
public:
    static constexpr char TEMPLATE[] = "CheatPageView";

    CheatPageView(const CheatPage& page, CheatViewBuilder& builder);
};

} // namespace bwk
