#pragma once

#include "ui/rows/grid/PricedResearchRow.h"

namespace bwk {

/// Something to research.
class SelectionItemResearch : public PricedResearchRow {
public:
    /// The item that stands for all topics.
    static constexpr char NEW_TOPIC_ID[] = "New Topic";

    bool isNewTopic() const;
    void SetText(const std::string& caption) { text.setText(caption); }

private:
    void OnSetContent(const ResearchItemPtr& item, const std::any& setContentParams) override;
};

} // namespace bwk
