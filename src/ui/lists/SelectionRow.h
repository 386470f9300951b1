#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// Whether a tap on a selected row deselects it: as the list says, always, or never.
enum class ToggleModeOverride { Disabled, OverrideToTrue, OverrideToFalse };

/// What all rows of a list share, whatever they show. Rows derive from `AbstractSelectionItem`.
class SelectionRow : public UIComponent {
public:
    SelectionRow();

    bool IsSelected() const { return isSelected; }
    /// Changes the row alone. To tell its list as well, use `OnItemClicked`.
    void SetIsSelected(bool selected);
    /// The list ignores the clicks of a row that is not.
    virtual bool IsSelectable() { return true; }
    /// Greys the row out; its taps still arrive.
    void SetIsInteractable(bool interactable);

    /// Reports a click to the list. From code, it passes the click lock.
    void OnItemClicked();

    /// The layout's root if that is a button, else its part named "button", else null.
    BWKButtonContainer* const button;
    /// Each new content starts from the value that the row's constructor left here.
    ToggleModeOverride toggleModeOverride = ToggleModeOverride::Disabled;
    /// In a list with groups, one row of each can be selected.
    std::string multiSelectionGroup;

    void awake() final { toggleModeOfTemplate = toggleModeOverride; }

protected:
    /// Whenever the row is taken into a list, new or used, before it gets its content.
    virtual void OnAwake() {}
    virtual void OnSetSelected(bool /*selected*/) {}
    /// The player's own tap. Override it to refuse or to ask before the list hears of it.
    virtual void OnTapped() { OnItemClicked(); }

    void resetToggleMode() { toggleModeOverride = toggleModeOfTemplate; }

private:
    friend class SelectionList;

    void joinList(std::function<void(SelectionRow&)> onClicked);

    std::function<void(SelectionRow&)> OnItemClickedCallback;
    ToggleModeOverride toggleModeOfTemplate = ToggleModeOverride::Disabled;
    bool isSelected = false;
};

} // namespace bwk
