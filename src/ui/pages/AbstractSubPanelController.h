#pragma once

#include "ui/pages/AbstractSubPanel.h"

#include <limits>

namespace bwk {

/// Holds the pages of one screen and switches between them. It is a plain member of that screen's panel.
class AbstractSubPanelController {
public:
    /// The entry id with which `ChangeToStart` enters the start page.
    static constexpr int START_ENTRY_ID = std::numeric_limits<int>::min();

    AbstractSubPanelController() = default;
    AbstractSubPanelController(const AbstractSubPanelController&) = delete;
    AbstractSubPanelController& operator=(const AbstractSubPanelController&) = delete;
    virtual ~AbstractSubPanelController() = default;

    /// Sets the pages up and hides them all. The start page is the one so marked, or else the first.
    void Initialize(std::vector<AbstractSubPanel*> pages, Component& root);

    // Switching. The current page is left and entered again if it is the one asked for.
    void ChangeToStart() { ChangeSubPanelInternal(subPanelStart, START_ENTRY_ID); }
    void ChangeToSubPanel(AbstractSubPanel& page, int entryId = 0) { ChangeSubPanelInternal(&page, entryId); }
    void ChangeToSubPanel(std::string_view pageId, int entryId = 0);
    /// Null leaves the current page and enters none.
    void ChangeSubPanelInternal(AbstractSubPanel* page, int entryId);
    /// Raised after every switch.
    Event<> OnSubPanelChanged;

    AbstractSubPanel* CurrentSubPanel() const { return currentSubPanel; }
    /// Also true while no page is current.
    bool GetIsInStartPanel() const { return !currentSubPanel || currentSubPanel == subPanelStart; }
    std::vector<AbstractSubPanel*> GetSubPanels(bool includeStartPanels = true) const;
    Component* PanelRoot() const { return panelRoot; }

private:
    Component* panelRoot = nullptr;
    std::vector<AbstractSubPanel*> subPanels;
    AbstractSubPanel* subPanelStart = nullptr;
    AbstractSubPanel* currentSubPanel = nullptr;
};

} // namespace bwk
