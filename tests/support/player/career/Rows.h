#pragma once

#include "support/GameApplication.h"
#include "support/player/Choices.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk::Player {

/// The rows of the open screen that show values of one kind.
template <class Value>
std::vector<AbstractSelectionItem<Value>*> rowsShowing(GameApplication& app) {
    std::vector<AbstractSelectionItem<Value>*> rows;
    for (SceneObject* object : listedRows(app))
        if (auto* row = object->component<AbstractSelectionItem<Value>>())
            rows.push_back(row);
    return rows;
}

/// Taps the rows that are ticked and should not be, and the other way round.
template <class Value>
void tickExactly(GameApplication& app, const std::vector<AbstractSelectionItem<Value>*>& rows,
                 const std::vector<Value>& wanted) {
    for (AbstractSelectionItem<Value>* row : rows)
        if (row->IsSelected() != (std::ranges::count(wanted, row->Content()) > 0))
            app.tap(row->object());
}

/// Taps the row that is worth most, if any is worth anything, and confirms. Otherwise closes the screen.
template <class Value, class Worth>
bool confirmBestRow(GameApplication& app, Worth worthOf) {
    AbstractSelectionItem<Value>* best = nullptr;
    double bestWorth = 0;
    for (AbstractSelectionItem<Value>* row : rowsShowing<Value>(app)) {
        if (const double worth = worthOf(row->Content()); worth > bestWorth) {
            best = row;
            bestWorth = worth;
        }
    }
    if (best)
        app.tap(best->object());
    return confirmOrClose(app);
}

} // namespace bwk::Player
