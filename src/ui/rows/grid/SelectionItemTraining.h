#pragma once

#include "ui/rows/grid/PricedResearchRow.h"

namespace bwk {

/// A course for the selected member of staff, with what the player knows of the skills it teaches.
class SelectionItemTraining : public PricedResearchRow {
public:
    static constexpr char LAYOUT[] = "ui/rows/TrainingRow";

    bool IsSelectable() override;

private:
    void OnSetContent(const ResearchItemPtr& item, const std::any& setContentParams) override;
    void showHints();

    /// The skills in which the trainee is too weak for a course.
    struct Shortfall {
        bool isRefused = false;
        bool design = false;
        bool technology = false;
    };
    Shortfall shortfall() const;
};

} // namespace bwk
