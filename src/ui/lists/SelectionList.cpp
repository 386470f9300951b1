#include "ui/lists/SelectionList.h"

#include "engine/canvas/widgets/ScrollView.h"
#include "engine/core/Engine.h"
#include "framework/panels/AbstractUIPanel.h"

#include <fmt/format.h>

namespace bwk {

namespace {

constexpr char FILL_TAG[] = "coroutines_selection_list_controller";
constexpr int SECONDS_UNTIL_FORGOTTEN = 15;

} // namespace

void SelectionList::Clear(const SceneObject& container) {
    for (SelectionRow* row : rowsIn(container))
        ReturnToPool(*row);
    ClearItemSelection();
}

void SelectionList::ClearItemSelection() {
    selectedGroupItems.clear();
    selectedItem = {};
}

void SelectionList::ReturnToPool(SelectionRow& row) {
    if (std::erase(placed, Handle(row)) == 0)
        return;
    row.setActive(false);
    row.object().detach();
    pool.emplace_back(row);
}

void SelectionList::ClearPool() {
    for (const Handle<SelectionRow>& row : std::exchange(pool, {})) {
        if (row)
            row->object().destroy();
    }
}

void SelectionList::StopAllCoroutines() {
    Engine::current().scheduler.stop(FILL_TAG);
}

std::vector<SelectionRow*> SelectionList::rowsIn(const SceneObject& container) const {
    std::vector<SelectionRow*> rows;
    for (const Handle<SelectionRow>& row : placed) {
        if (row && row->object().parent() == &container)
            rows.push_back(row.get());
    }
    return rows;
}

void SelectionList::startFill(Fill fill) {
    std::erase(placed, Handle<SelectionRow>());
    forgetting.stop();
    if (AbstractUIPanel* screen = fill.container->componentInParents<AbstractUIPanel>())
        forgetting = routines.start(dropRowsOnceForgotten(screen->object()));
    routines.start(placeRows(std::move(fill)), FILL_TAG);
}

/// Kept for ever, the rows of all the screens would be a quarter of the game's memory.
Routine SelectionList::dropRowsOnceForgotten(Handle<SceneObject> screen) {
    for (int secondsClosed = 0; secondsClosed < SECONDS_UNTIL_FORGOTTEN;) {
        co_await waitReal(1);
        secondsClosed = screen && screen->isActiveInHierarchy() ? 0 : secondsClosed + 1;
    }
    std::ranges::move(std::exchange(placed, {}), std::back_inserter(pool));
    ClearItemSelection();
    ClearPool();
}

Routine SelectionList::placeRows(Fill fill) {
    for (std::size_t index = 0; index < fill.count && fill.container; ++index) {
        SelectionRow& row = takeRow(fill);
        row.object().setName(fmt::format("item_{:03}", index));
        placed.emplace_back(row);
        enlist(row);
        fill.setContent(row, index);
        if (fill.selectsFirst && index == 0)
            row.OnItemClicked();
        if (fill.delay > 0) {
            // Until it is laid out, a new row lies on the first one and would take its clicks.
            fill.container->relayout();
            co_await waitScaled(fill.delay);
        }
    }
    if (fill.onFinished && fill.container)
        fill.onFinished();
}

SelectionRow& SelectionList::takeRow(const Fill& fill) {
    if (pool.empty())
        return fill.makeRow(*fill.container);
    SelectionRow& row = *pool.back();
    pool.pop_back();
    row.object().setParent(*fill.container);
    return row;
}

void SelectionList::enlist(SelectionRow& row) {
    row.joinList(lifetime.guard([this](SelectionRow& clicked) { OnItemClicked(clicked); }));
}

void SelectionList::startFillOfExisting(Fill fill, std::vector<SelectionRow*> rows) {
    if (rows.size() < fill.count)
        throw SceneError(fmt::format("{} has {} rows for {} values", fill.container->path(), rows.size(), fill.count));
    StopAllCoroutines();
    for (SelectionRow* row : rows)
        row->setActive(false);
    routines.start(showExistingRows(std::move(fill), {rows.begin(), rows.end()}), FILL_TAG);
}

Routine SelectionList::showExistingRows(Fill fill, std::vector<Handle<SelectionRow>> rows) {
    for (std::size_t index = 0; index < fill.count && rows[index]; ++index) {
        enlist(*rows[index]);
        fill.setContent(*rows[index], index);
        if (fill.delay > 0)
            co_await waitScaled(fill.delay);
    }
}

void SelectionList::scrollSoon(ScrollView& view, float position) {
    view.schedule(callAfter(waitFrames(2), [&view, position] { view.setNormalizedPosition(position); }));
}

void SelectionList::OnItemClicked(SelectionRow& row) {
    if (!row.IsSelectable())
        return;
    const bool toggles = row.toggleModeOverride == ToggleModeOverride::Disabled
                             ? IsToggleModeEnabled
                             : row.toggleModeOverride == ToggleModeOverride::OverrideToTrue;
    if (IsGroupSelectionModeEnabled)
        selectInGroup(row, toggles);
    else
        selectAlone(row, toggles);
}

void SelectionList::selectAlone(SelectionRow& row, bool toggles) {
    SelectionRow* previous = selectedItem.get();
    if (previous && (previous != &row || toggles)) {
        selectedItem = {};
        previous->SetIsSelected(false);
        announceDeselected(*previous);
        if (previous == &row)
            return;
    }
    selectedItem = row;
    row.SetIsSelected(true);
    announceSelected(row);
}

void SelectionList::selectInGroup(SelectionRow& row, bool toggles) {
    if (row.IsSelected() && !toggles)
        return;
    const std::string group = row.multiSelectionGroup;
    SelectionRow* previous = std::exchange(selectedGroupItems[group], {}).get();
    if (previous)
        previous->SetIsSelected(false);
    if (previous == &row)
        return announceDeselected(row);

    row.SetIsSelected(true);
    if (previous)
        announceDeselected(*previous);
    announceSelected(row);
    // The screen may have turned the choice down meanwhile.
    if (row.IsSelected())
        selectedGroupItems[group] = row;
}

} // namespace bwk
