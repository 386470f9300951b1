/*
 * Passes a row's taps to its list and keeps its selected state. A tap runs from the button through
 * `OnTapped` and `OnItemClicked` to the callback that `joinList` stored; until then that callback
 * is empty and a click does nothing.
 */
#include "ui/lists/SelectionRow.h"

namespace bwk {

SelectionRow::SelectionRow()
    : button(object().has("inactive") ? &attachHere<BWKButtonContainer>()
                                      : attachOptional<BWKButtonContainer>("button")) {
    if (button)
        button->SetCallback([this] { OnTapped(); });
}

void SelectionRow::SetIsSelected(bool selected) {
    isSelected = selected;
    OnSetSelected(selected);
    if (button)
        button->button.setSelected(isSelected);
}

void SelectionRow::SetIsInteractable(bool interactable) {
    if (button)
        button->SetIsInteractable(interactable);
}

void SelectionRow::OnItemClicked() {
    // A copy, because the click may hand this row to the list anew.
    if (const auto callback = OnItemClickedCallback)
        callback(*this);
}

// `OnAwake` comes before the deselection, so `OnSetSelected(false)` finds what it set up, and the
// row is activated last, already reset.
void SelectionRow::joinList(std::function<void(SelectionRow&)> onClicked) {
    OnItemClickedCallback = std::move(onClicked);
    if (button)
        button->SetCallback([this] { OnTapped(); });
    SetIsInteractable(true);
    OnAwake();
    SetIsSelected(false);
    setActive(true);
}

} // namespace bwk
