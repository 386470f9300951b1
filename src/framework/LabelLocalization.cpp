/*
 * Keeps a list of labels paired with their codes and writes translated text into them.
 * AbstractTextLocalizer announces labels through two events, subscribed to in the constructor. A
 * label gets its text as it is added, and each listed label gets it again when InitializeLoca
 * switches the language.
 */
#include "framework/LabelLocalization.h"

#include "foundation/Logger.h"
#include "foundation/scene/AbstractTextLocalizer.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::LabelLocalization"};

} // namespace

LabelLocalization::LabelLocalization() {
    lifetime.keep(AbstractTextLocalizer::OnAddLabelToAutoLocaList().subscribe(
        std::bind_front(&LabelLocalization::OnAddTextToAutoLocaList, this)));
    lifetime.keep(AbstractTextLocalizer::OnRemoveLabelFromAutoLocaList().subscribe(
        std::bind_front(&LabelLocalization::OnRemoveTextFromAutoLocaList, this)));
}

void LabelLocalization::InitializeLoca(const std::string& locale) {
    // Two characters choose the language, so "de-at" loads "de", whereas the font override below
    // is matched against the whole locale string.
    const ExtendedSystemLanguage language = LanguageHelper::GetExtendedSystemLanguage(locale.substr(0, 2));
    loca.SwitchLanguageAndReloadFromDisk(language);
    AbstractTextLocalizer::IsRightToLeft = LanguageHelper::GetIsRightToLeftLanguage(language);
    isFontOverrideLocale = std::ranges::count(fontOverrideLocales, locale) > 0;
    for (const auto& [label, code] : labels) {
        // An entry whose handle is empty is skipped here; the next add or remove drops it from the
        // list.
        if (label)
            label->AssignText(loca.Get(code));
    }
}

void LabelLocalization::OnAddTextToAutoLocaList(AbstractTextLocalizer& label, const std::string& code,
                                                const std::string& comment) {
    // Removing first keeps one entry per label, so adding a label again replaces its code.
    OnRemoveTextFromAutoLocaList(label);
    labels.push_back({label, code});
    if (isFontOverrideLocale && fontOverride.empty())
        logger.WarnDefault("fontOverride == null. Make sure that an override font is defined in case the override "
                           "wants to be used.");
    else if (isFontOverrideLocale)
        label.OverrideFont(fontOverride);
    // The text that the label holds now goes in as the designer text, so it must be read before
    // AssignText replaces it.
    label.AssignText(loca.GetWithDesignerTextAndComment(code, label.GetText(), comment));
}

void LabelLocalization::OnRemoveTextFromAutoLocaList(const AbstractTextLocalizer& label) {
    std::erase_if(labels, [&label](const CodedLabel& entry) { return !entry.label || entry.label.get() == &label; });
}

} // namespace bwk
