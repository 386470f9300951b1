#pragma once

#include "ui/lists/AbstractSelectionItem.h"
#include "ui/lists/SelectionList.h"

#include <algorithm>
#include <concepts>
#include <optional>

namespace bwk {

/// The options of one filling.
template <class Value>
struct SelectionListParams {
    /// Stops the filling of every list first. Turn it off to fill several containers side by side.
    bool stopRunningCoroutines = true;
    bool clearContentChildren = true;
    /// Handed to every row with its content.
    std::any setContentParams{};
    bool autoSelectFirstItem = false;
    /// The value that `scrollRect` moves to. The rows then appear all at once.
    std::optional<Value> autoScrollToItem{};
    ScrollView* scrollRect = nullptr;
    std::function<void()> OnPopulateFinished{};
};

/// Fills containers with one reused row for each value, and decides what a tap on a row means. It is a plain member of
/// a panel or a page:
///
///     SelectionListController<SelectionItemTopic> list;
///     list.Populate(SelectionItemTopic::LAYOUT, rows, topics, 0.02f, [this](SelectionItemTopic& row) { ... });
template <class Row, class Value = typename Row::ContentType>
class SelectionListController : public SelectionList {
public:
    using ItemSelectedDelegate = std::function<void(Row&)>;
    using Params = SelectionListParams<Value>;

    /// The first row appears inside this call, and the others `delay` seconds apart.
    void Populate(Template rowTemplate, SceneObject& container, std::vector<Value> values, float delay,
                  ItemSelectedDelegate onSelected, Params options = {}) {
        OnItemSelectedCallback = std::move(onSelected);
        if (options.clearContentChildren)
            Clear(container);
        if (options.stopRunningCoroutines)
            StopAllCoroutines();

        const bool scrolls = scrollToWantedItem(values, options);
        Fill fill = fillOf(container, std::move(values), scrolls ? 0 : delay, options);
        fill.makeRow = [rowTemplate](SceneObject& parent) -> SelectionRow& { return parent.spawn<Row>(rowTemplate); };
        fill.selectsFirst = options.autoSelectFirstItem;
        fill.onFinished = std::move(options.OnPopulateFinished);
        startFill(std::move(fill));
    }

    /// Uses the rows that stand in the container already, attached with `attachAll<Row>`, and hides those left over.
    void PopulateWithExisting(SceneObject& container, std::vector<Value> values, float delay,
                              ItemSelectedDelegate onSelected, const Params& options = {}) {
        OnItemSelectedCallback = std::move(onSelected);
        const std::vector<Row*> rows = container.componentsInChildren<Row>();
        startFillOfExisting(fillOf(container, std::move(values), delay, options), {rows.begin(), rows.end()});
    }

    Event<Row&> OnItemDeselectedCallback;

    /// Null when there is none, and always in a list with groups.
    Row* SelectedItem() const { return static_cast<Row*>(selectedRow()); }
    /// Those that `Populate` has placed there so far.
    std::vector<Row*> Items(const SceneObject& container) const {
        std::vector<Row*> rows;
        for (SelectionRow* row : rowsIn(container))
            rows.push_back(static_cast<Row*>(row));
        return rows;
    }

private:
    static Fill fillOf(SceneObject& container, std::vector<Value> values, float delay, const Params& options) {
        Fill fill{.container = container, .count = values.size(), .delay = delay};
        fill.setContent = [values = std::move(values), params = options.setContentParams](SelectionRow& row,
                                                                                          std::size_t index) {
            static_cast<Row&>(row).SetContent(values[index], params);
        };
        return fill;
    }

    bool scrollToWantedItem(const std::vector<Value>& values, const Params& options) {
        if constexpr (std::equality_comparable<Value>) {
            const auto wanted =
                options.autoScrollToItem ? std::ranges::find(values, *options.autoScrollToItem) : values.end();
            if (options.scrollRect && wanted != values.end() && wanted != values.begin()) {
                scrollSoon(*options.scrollRect,
                           static_cast<float>(wanted - values.begin()) / static_cast<float>(values.size() - 1));
                return true;
            }
        }
        return false;
    }

    void announceSelected(SelectionRow& row) override {
        // A copy, because the callback may fill the list anew.
        if (const ItemSelectedDelegate callback = OnItemSelectedCallback)
            callback(static_cast<Row&>(row));
    }
    void announceDeselected(SelectionRow& row) override { OnItemDeselectedCallback(static_cast<Row&>(row)); }

    ItemSelectedDelegate OnItemSelectedCallback;
};

} // namespace bwk
