#pragma once

#include "engine/canvas/widgets/Label.h"
#include "foundation/scene/AbstractTextLocalizer.h"

namespace bwk {

/// Localises the `Label` that it is attached to.
class TextLocalizerUI : public AbstractTextLocalizer {
public:
    void AssignText(const std::string& text) override { AssignText(label, text); }
    void OverrideFont(const std::string& family) override;
    std::string GetText() const override { return label.text(); }

    /// Sets any label's text, with a warning if the language runs right to left.
    static void AssignText(Label& label, const std::string& text);

private:
    void OnFixAlignment() override;

    Label& label = attachHere<Label>();
    int originalAlignment = tuning<int>("horizontalAlignment");
};

} // namespace bwk
