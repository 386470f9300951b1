#pragma once

#include "ui/lists/AbstractSelectionItemResearch.h"

namespace bwk {

/// A project that a lab could take on.
class SelectionItemProject : public AbstractSelectionItemResearch<> {
public:
    static constexpr char LAYOUT[] = "ui/rows/SelectionItemProject";

private:
    void OnSetContent(const ResearchItemPtr& project, const std::any& setContentParams) override;

    Label& textDescription = attach<Label>("textDescription");
    Label& textSize = attach<Label>("textSize");
};

} // namespace bwk
