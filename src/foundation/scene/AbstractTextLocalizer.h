#pragma once

#include "engine/scene/Component.h"

#include <string>

namespace bwk {

/// A label with a fixed code. It announces itself when it is made, and the controller keeps its text in the current
/// language from then on. Its layout declares `locaCode`, and optionally `comment` and `fixAlignmentIfRtl`.
class AbstractTextLocalizer : public Component {
public:
    virtual void AssignText(const std::string& text) = 0;
    virtual void OverrideFont(const std::string& family) = 0;
    virtual std::string GetText() const = 0;

    void awake() override;
    void onEnable() override;
    void onDestroy() override;

    /// With the label, its code and its comment.
    static Event<AbstractTextLocalizer&, const std::string&, const std::string&>& OnAddLabelToAutoLocaList();
    static Event<AbstractTextLocalizer&>& OnRemoveLabelFromAutoLocaList();

    /// Set by the controller with every language.
    static inline bool IsRightToLeft = false;
    /// How many labels came before anybody listened. Only the first is logged.
    static inline int autoLocaListWarningCount = 0;

protected:
    /// Mirrors the alignment for right-to-left text.
    virtual void OnFixAlignment() = 0;

private:
    std::string locaCode = tuning<std::string>("locaCode", "");
    std::string comment = tuning<std::string>("comment", "");
    bool fixAlignmentIfRtl = tuning<bool>("fixAlignmentIfRtl", false);
};

} // namespace bwk
