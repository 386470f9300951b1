#pragma once

#include "engine/core/Lifetime.h"
#include "engine/scene/Handle.h"
#include "foundation/localization/Loca.h"

namespace bwk {

class AbstractTextLocalizer;

/// Keeps every label that carries a code in the current language.
class LabelLocalization {
public:
    LabelLocalization();

    /// Switches to a locale in lower case, such as "de-at", and gives every label its text again.
    void InitializeLoca(const std::string& locale);

    /// The languages that have a file of labels; any other is shown in English.
    std::vector<ExtendedSystemLanguage>& supportedLanguages() { return loca.SupportedLanguages; }
    /// The font family for the locales whose script the usual one lacks.
    std::string fontOverride;
    std::vector<std::string> fontOverrideLocales;

private:
    struct CodedLabel {
        Handle<AbstractTextLocalizer> label;
        std::string code;
    };

    void OnAddTextToAutoLocaList(AbstractTextLocalizer& label, const std::string& code, const std::string& comment);
    void OnRemoveTextFromAutoLocaList(const AbstractTextLocalizer& label);

    Loca loca;
    std::vector<CodedLabel> labels;
    bool isFontOverrideLocale = false;
    Lifetime lifetime;
};

} // namespace bwk
