#pragma once

#include "debug/cheats/CheatPage.h"
#include "debug/cheats/DefaultCheatViewActivator.h"
#include "debug/cheats/views/CheatViewBuilder.h"

#include <map>

namespace bwk {

class CheatMainPageView;

/// The cheat menu: a list of pages, or one of them, over the left half of the game.
class CheatScreenView : public Component {
public:
    static constexpr char TEMPLATE[] = "CheatScreenView";

    explicit CheatScreenView(CheatViewBuilder& builder);

    // Adding and removing the buttons of pages.
    void DisplayCheats(CheatPages pages);
    void HideCheats(const CheatPages& pages);
    void DisplayQuickAccess(const CheatPage& page);

    // It opens again on the page on which it was closed.
    void Show() { setShown(true); }
    void HideView() { setShown(false); }
    /// Hides the menu, if there is one.
    static void CloseView();
    Event<bool> OnShow;

    void lateUpdate() override;

private:
    void setShown(bool shown);
    /// Null for the main page.
    void PageSelectedHandler(const std::shared_ptr<CheatPage>& page);

    CheatViewBuilder& builder;
    SceneObject& mainPanel = child("cheatPanel");
    SceneObject& scrollView = child("cheatScroll");
    SceneObject& root = child("pages");
    SceneObject& backButton = child("cheatBack");
    CheatMainPageView* mainPageView = nullptr;
    /// Made on the first visit and kept, together with the page whose entries they call.
    std::map<std::shared_ptr<CheatPage>, Component*> pageViews;
    DefaultCheatViewActivator activator;
};

} // namespace bwk
