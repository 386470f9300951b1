/*
 * Writes the language's native name and selects the row if it equals the current localization.
 */
#include "ui/rows/SelectionItemLanguage.h"

#include "foundation/localization/LocalizationService.h"

namespace bwk {

void SelectionItemLanguage::OnSetContent(const LanguageType& language, const std::any&) {
    text.setPlainText(language.NativeLanguageName());
    SetIsSelected(services.localization.CurrentLocalization() == language);
}

} // namespace bwk
