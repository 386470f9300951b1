#pragma once

#include "engine/core/Lifetime.h"
#include "ui/lists/SelectionRow.h"

#include <map>

namespace bwk {

class ScrollView;

/// The pool, the filling and the selection rules of a list, whatever its rows. Screens use `SelectionListController`.
///
/// Rows are reused from one filling to the next, but a screen that stays closed for a while loses them. So fill a list
/// whenever its screen or page is entered.
class SelectionList {
public:
    SelectionList() = default;
    SelectionList(const SelectionList&) = delete;
    SelectionList& operator=(const SelectionList&) = delete;
    virtual ~SelectionList() = default;

    /// A tap on the selected row deselects it.
    bool IsToggleModeEnabled = false;
    /// One row of each `multiSelectionGroup` can be selected, instead of one in all.
    bool IsGroupSelectionModeEnabled = false;

    /// Returns the rows that it placed in the container to the pool, and forgets the selection.
    void Clear(const SceneObject& container);
    /// The rows keep their look.
    void ClearItemSelection();
    void ReturnToPool(SelectionRow& row);
    /// Destroys the rows that wait to be used again.
    void ClearPool();
    /// Stops the filling of every list, not only of this one.
    static void StopAllCoroutines();

protected:
    /// One filling of a container.
    struct Fill {
        Handle<SceneObject> container{};
        std::size_t count = 0;
        float delay = 0;
        std::function<void(SelectionRow& row, std::size_t index)> setContent{};
        std::function<SelectionRow&(SceneObject& container)> makeRow{};
        bool selectsFirst = false;
        std::function<void()> onFinished{};
    };

    void startFill(Fill fill);
    void startFillOfExisting(Fill fill, std::vector<SelectionRow*> rows);
    void scrollSoon(ScrollView& view, float position);
    std::vector<SelectionRow*> rowsIn(const SceneObject& container) const;
    SelectionRow* selectedRow() const { return selectedItem.get(); }

    virtual void announceSelected(SelectionRow& row) = 0;
    virtual void announceDeselected(SelectionRow& row) = 0;

private:
    Routine placeRows(Fill fill);
    Routine showExistingRows(Fill fill, std::vector<Handle<SelectionRow>> rows);
    SelectionRow& takeRow(const Fill& fill);
    void enlist(SelectionRow& row);
    Routine dropRowsOnceForgotten(Handle<SceneObject> screen);

    void OnItemClicked(SelectionRow& row);
    void selectAlone(SelectionRow& row, bool toggles);
    void selectInGroup(SelectionRow& row, bool toggles);

    std::vector<Handle<SelectionRow>> placed;
    std::vector<Handle<SelectionRow>> pool;
    Handle<SelectionRow> selectedItem;
    std::map<std::string, Handle<SelectionRow>> selectedGroupItems;
    Lifetime lifetime;
    RoutineGroup routines;
    RoutineHandle forgetting;
};

} // namespace bwk
