#pragma once

#include "foundation/localization/LanguageType.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// A language under its own name. The one in use is marked.
class SelectionItemLanguage : public AbstractSelectionItem<LanguageType> {
public:
    static constexpr char LAYOUT[] = "ui/rows/SelectionItemLanguage";

private:
    void OnSetContent(const LanguageType& language, const std::any& params) override;

    Label& text = attach<Label>("text");
};

} // namespace bwk
