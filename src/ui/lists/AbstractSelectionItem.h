#pragma once

#include "ui/lists/SelectionRow.h"

#include <any>

namespace bwk {

/// A row that shows one value of a list. Its layout is usually a `ListRow`, which it names in a constant `LAYOUT`.
/// Rows are reused, so `OnSetContent` sets everything that can differ from one value to the next.
template <class Value>
class AbstractSelectionItem : public SelectionRow {
public:
    using ContentType = Value;

    const Value& Content() const { return shownContent; }
    void SetContent(Value content, const std::any& setContentParams = {}) {
        shownContent = std::move(content);
        resetToggleMode();
        OnSetContent(shownContent, setContentParams);
    }

protected:
    /// `std::any_cast<T>(&setContentParams)` is null unless the screen passed a `T`.
    virtual void OnSetContent(const Value& content, const std::any& setContentParams) = 0;

private:
    Value shownContent{};
};

} // namespace bwk
