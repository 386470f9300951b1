/*
 * Tests text lookup, language choice and the label tables, first against a small asset folder
 * written for each test, then against the shipped assets. The asset root and the loaded texts are
 * shared by the whole process, so the fixture redirects the root, resets the manager and undoes
 * both at the end. Services built within a test read from that folder. Language mappings and
 * fallbacks are shared as well, and the test that changes them puts them back.
 */
#include "engine/system/Assets.h"
#include "engine/system/Culture.h"
#include "foundation/BWKExtensions.h"
#include "foundation/StringExtensions.h"
#include "foundation/localization/CountryHelper.h"
#include "foundation/localization/DateTimeFormatStrings.h"
#include "foundation/localization/Loca.h"
#include "foundation/localization/LocalizationManager.h"
#include "foundation/localization/LocalizationService.h"
#include "foundation/localization/TranslationLookup.h"
#include "support/ExpectedError.h"
#include "support/LogCapture.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

#include <cstdlib>

namespace bwk {
namespace {

using namespace BWKExtensions;
using enum ExtendedSystemLanguage;
using testing::ElementsAre;
using testing::HasSubstr;

const LanguageType ENGLISH{"en", "English"};
const LanguageType FRENCH{"fr", "French"};

/// Swaps the shipped assets for a small English and French set.
class LocalizationTest : public testing::Test {
protected:
    // The root must be redirected before anything is written, since write() resolves its path
    // through it. The reset drops texts that an earlier test has loaded.
    LocalizationTest() {
        ::setenv("BRINDLEWICK_ASSETS", (Files::dataFolder() + "/assets").c_str(), 1);
        LocalizationManager::Reset();
        write("data/LangugesConfig.json", R"({"Languages": ["en", "fr"]})");
        write("data/languageNames.json", R"({"en": "English", "fr": "French", "de": "German"})");
        write("text/en/ui.json", R"({"yes": "Yes", "no": "No", "deep/term": "Deep"})");
        write("text/en/languages.json", R"({"french": "French"})");
        write("text/fr/ui.json", R"({"no": "", "yes": "Oui"})");
        write("text/fr/languages.json", R"({"french": "Français"})");
        // This file is keyed by the source text itself. A line break in a key may be spelled "/n"
        // or be a real one, as the JSON escape in the second form yields.
        write("text/fr/original.json",
              R"({"Engine": "Moteur", "a/nb": "marked", "c\nd": "raw", "Blank": "", "{0}K": "{0} k"})");
    }

    // Without the second reset, later tests would go on with the small set of texts although the
    // root is back.
    ~LocalizationTest() override {
        ::setenv("BRINDLEWICK_ASSETS", shippedAssets.c_str(), 1);
        LocalizationManager::Reset();
    }

    static void write(const std::string& asset, const std::string& text) { Files::write(Assets::path(asset), text); }

private:
    // Initialised before the constructor body runs, so it still holds the root from before the
    // redirection.
    std::string shippedAssets = Assets::root();
};

TEST(KeyHash, RunsOverUtf16Units) {
    using StringExtension::GetKnuthHash;
    constexpr std::uint64_t MULTIPLIER = 3074457345618258799;
    EXPECT_EQ(GetKnuthHash(""), 3074457345618258791u);
    EXPECT_EQ(GetKnuthHash("abc"), 5237964368772089671u);
    // The rocket lies outside the basic plane and counts as two UTF-16 units, so it takes two
    // rounds of adding and multiplying. The arithmetic is unsigned and wraps at 64 bits.
    EXPECT_EQ(GetKnuthHash("🚀"), ((GetKnuthHash("") + 0xD83D) * MULTIPLIER + 0xDE80) * MULTIPLIER);
}

TEST_F(LocalizationTest, EachLookupHasItsOwnFallback) {
    LocalizationService service;
    service.SetGlobalLanguage(FRENCH);

    // Trailing blanks, including the no-break space and the line break, are ignored for the
    // lookup.
    EXPECT_EQ(localize("Engine \u00A0\n"), "Moteur");
    EXPECT_EQ(localize("a\nb"), "marked");
    EXPECT_EQ(localize("c\nd"), "raw");
    EXPECT_EQ(LocalizeTerm("yes", "ui"), "Oui");
    EXPECT_EQ(TranslationLookup::GetTranslationByHash(StringExtension::GetKnuthHash("ui/yes")), "Oui");
    // The number is shortened to 1.5 first, then placed in the translated pattern for "{0}K". The
    // point stays because the language does not change the culture's decimal sign.
    EXPECT_EQ(ToShortNumberString(1500), "1.5 k");
    EXPECT_EQ(StringExtensions::GetLocalizedColon(), " : ");

    // A miss returns the argument as it was given, with its trailing blank. An empty translation
    // counts as a miss.
    EXPECT_EQ(localize("Blank "), "Blank ");
    // This lookup does not try the "/n" spelling, which localize() found above.
    EXPECT_EQ(LocalizeOriginal("a\nb"), "a\nb");
    EXPECT_EQ(Localized("ui/no"), "ui/no");
    // The term exists only in English. LocalizeTerm answers with an empty text where Localized
    // would give the key.
    EXPECT_EQ(LocalizeTerm("ui/deep/term"), "");
}

TEST_F(LocalizationTest, EveryListenerSeesTheNewTexts) {
    LocalizationService service;
    std::vector<std::string> seen;
    const auto first = service.OnLocalizationChange.subscribe([&] { seen.push_back(localize("Engine")); });
    const auto second =
        service.OnLocalizationChange.subscribe([&] { seen.push_back(service.GetUiStringTranslation("yes")); });

    service.SetGlobalLanguage(FRENCH);
    service.SetGlobalLanguage(ENGLISH);
    service.Reload(ENGLISH);
    // Three calls times two listeners make six entries, in order of subscription. Reloading
    // notifies them too, although English is already current.
    EXPECT_THAT(seen, ElementsAre("Moteur", "Oui", "Engine", "Yes", "Engine", "Yes"));
}

TEST_F(LocalizationTest, StartsInTheRememberedLanguageThenTheDevicesThenEnglish) {
    Culture::setCurrent(Culture::named("de_DE"));
    // The device is German but only French is offered, and English is not there to fall back on,
    // so no language is chosen.
    EXPECT_EQ(LocalizationService({{"fr"}}).CurrentLocalization(), std::nullopt);
    Culture::setCurrent(Culture::named("fr_CA"));
    EXPECT_EQ(LocalizationService().CurrentLanguage(), FRENCH);
    // The choice outlives this temporary service: the next one starts in English although the
    // device is still set to French.
    LocalizationService().SetGlobalLanguage(ENGLISH);
    EXPECT_EQ(LocalizationService().CurrentLocalization(), ENGLISH);
}

TEST_F(LocalizationTest, TermsKeepTheEnglishOrderAndLanguagesTheirOwnName) {
    LocalizationService service;
    EXPECT_EQ(FRENCH.NameLocalized(), "French");
    EXPECT_EQ(FRENCH.NativeLanguageName(), "Français");
    service.SetGlobalLanguage(FRENCH);
    // The French file lists "no" first and lacks the nested term, so this order can only come from
    // the English one.
    EXPECT_THAT(LocalizationManager::GetTermsList("ui"), ElementsAre("ui/yes", "ui/no", "ui/deep/term"));
}

TEST_F(LocalizationTest, ABrokenOrMissingFileCostsOnlyItsOwnTexts) {
    // Cut off in the middle of an object, so the whole file is unusable and its terms fall back to
    // their keys. The other French files still load.
    write("text/fr/ui.json", R"({"yes": )");
    Files::remove(Assets::path("text/fr/languages.json"));
    const ExpectedError error("text/fr/ui.json");
    LogCapture log;

    LocalizationService service;
    service.SetGlobalLanguage(FRENCH);
    EXPECT_EQ(Localized("ui/yes"), "ui/yes");
    EXPECT_EQ(localize("Engine"), "Moteur");
    EXPECT_THAT(log.lines, testing::Contains(HasSubstr("no file for the category 'languages'")));
}

TEST_F(LocalizationTest, WithoutItsListNoLanguageIsOffered) {
    Files::remove(Assets::path("data/LangugesConfig.json"));
    const ExpectedError error("list of languages");
    const LocalizationService service;
    EXPECT_TRUE(service.AvailableIsoCodes().empty());
    EXPECT_EQ(service.CurrentLocalization(), std::nullopt);
    // Even with no language offered, English texts can be looked up.
    EXPECT_EQ(service.GetTranslation("ui/yes"), "Yes");
}

TEST_F(LocalizationTest, LabelsKeepTheirTextsWhenAFileIsUnusable) {
    write("text/languages/translations_english.json", R"({"locaData": {"pair": {"localizedText": "%1 and %0"}}})");
    write("text/languages/translations_german.json", "{broken");
    write("text/languages/translations_dutch.json", R"({"locaVersion": 1, "locaData": {}})");
    const ExpectedError error("Unable to parse localizations.");
    Loca loca;
    loca.SupportedLanguages = {German, Dutch, Spanish};

    // Each language fails in its own way: French is not supported, German cannot be parsed, Dutch
    // has no entries and Spanish has no file. The English label remains each time, and its
    // numbered marks swap A and B.
    for (const auto language : {French, German, Dutch, Spanish}) {
        loca.SwitchLanguageAndReloadFromDisk(language);
        EXPECT_EQ(loca.Get("pair", {"A", "B"}), "B and A");
    }
}

TEST_F(LocalizationTest, LabelsMayComeInAnotherFormat) {
    write("text/languages/translations_english.json", "Play");
    Loca loca;
    // Replaces the parser, so the file may hold something other than JSON; here its whole content
    // becomes one label.
    loca.JsonSerializer = [](std::string_view text) {
        LocaData table;
        table.SetOrReplace("play", {std::string(text)});
        return table;
    };
    EXPECT_FALSE(loca.IsInitialLoadFinished());
    loca.SwitchLanguageAndReloadFromDisk(English);
    EXPECT_TRUE(loca.IsInitialLoadFinished());
    EXPECT_EQ(loca.Get("play"), "Play");
}

TEST(Loca, AMissingLabelShowsItsCodeAndIsNotedOnce) {
    Loca loca;
    EXPECT_EQ(loca.GetWithDesignerText("play", "Play"), "play");
    // The code is already noted from the call before, so this second designer text does not
    // replace "Play".
    EXPECT_EQ(loca.GetWithDesignerTextAndComment("play", "Start"), "play");
    EXPECT_EQ(loca.MissingTranslations().TryGetValue("play"), "Play");
}

TEST(Loca, ExportsSurviveAwkwardTexts) {
    const std::map<std::string, std::string> texts{{"a\"", "C:\\new\t\"x\"\n"}, {"b", "ä"}};
    LocaData table;
    table.Add(texts, false);
    EXPECT_EQ(nlohmann::json::parse(table.ToSimpleJson()).at("Translations"), nlohmann::json(texts));
    // Quotes and line breaks in a text are escaped, which keeps each entry on one line. Tabs,
    // backslashes and the key are written unchanged.
    EXPECT_EQ(table.ToSimpleCSV(), "a\";C:\\new\t\\\"x\\\"\\n\nb;ä\n");
}

TEST(Languages, MapToCodesAndBack) {
    using namespace LanguageHelper;
    // The excluded ones have no code that leads back to them: both Chinese scripts share a
    // language and are told apart by locale, as FromLocale does below.
    for (const auto language : except(GetAllLanguages(), {ChineseSimplified, ChineseTraditional, Unknown}))
        EXPECT_EQ(GetExtendedSystemLanguage(GetIsoCode(language)), language);
    EXPECT_EQ(GetIsoCode(ChineseTraditional), "en");
    EXPECT_EQ(GetExtendedSystemLanguage("sh"), SerboCroatian);
    // Codes are case-sensitive, so capitals miss German and end at the fallback, English.
    EXPECT_EQ(GetExtendedSystemLanguage("DE"), English);
    EXPECT_EQ(GetIsoWithLocale(Spanish), "en-US");
    EXPECT_EQ(FromLocale("zh_TW"), ChineseTraditional);
    EXPECT_EQ(FromLocale("sw-KE"), Unknown);
}

TEST(Languages, TakeOtherCodesAndFallbacks) {
    using namespace LanguageHelper;
    AddMapping(Latvian, "lg");
    EXPECT_EQ(GetIsoCode(Latvian), "lg");
    EXPECT_EQ(GetExtendedSystemLanguage("lg"), Latvian);
    // A new code replaces the one given out, but the old one is still understood.
    EXPECT_EQ(GetExtendedSystemLanguage("lv"), Latvian);
    // The mapping is shared by the process, so the usual code is restored for later tests.
    AddMapping(Latvian, "lv");

    // The old fallbacks are kept for restoring below. The checks in between use EXPECT, so a
    // failure does not skip that step.
    const std::string isoCode = std::exchange(FallbackIsoCode, "fr");
    const std::string isoWithLocale = std::exchange(FallbackIsoAndLocaleCode, "fr-FR");
    const auto language = std::exchange(FallbackExtendedSystemLanguage, French);
    EXPECT_EQ(GetIsoCode(Unknown), "fr");
    EXPECT_EQ(GetIsoWithLocale(Spanish), "fr-FR");
    EXPECT_EQ(GetExtendedSystemLanguage("xx"), French);
    FallbackIsoCode = isoCode;
    FallbackIsoAndLocaleCode = isoWithLocale;
    FallbackExtendedSystemLanguage = language;
}

TEST(ShippedTexts, EveryOfferedLanguageLoadsAndHasAName) {
    // Uses no fixture, so it reads the real assets and fails if an offered language lacks a name
    // for itself.
    LocalizationService service;
    ASSERT_EQ(service.AvailableLanguages().at(0), ENGLISH);
    for (const LanguageType& language : service.AvailableLanguages()) {
        service.SetGlobalLanguage(language);
        EXPECT_NE(language.NativeLanguageName(), "");
    }

    Loca loca;
    loca.SwitchLanguageAndReloadFromDisk(English);
    EXPECT_EQ(loca.Get("game_title"), "Brindlewick");
}

TEST(ShippedTexts, CountriesAndTimeFormatsAreFound) {
    const CountryHelper countries;
    EXPECT_EQ(countries.GetCountryNameByIso2Code("ci"), "Côte D'ivoire");
    EXPECT_EQ(countries.GetIso2CodeByCountryName("Saint Martin (french Part)"), "mf");
    // Country codes are matched in lower case only.
    EXPECT_EQ(countries.GetCountryNameByIso2Code("DE"), std::nullopt);
    EXPECT_EQ(CountryHelper::GetIsoCodeFromLocale("de-AT"), "at");

    // The region is ignored when it has no formats of its own, and an unknown language gets the
    // English ones.
    EXPECT_EQ(DateTimeExtensions::GetFormatString("de-AT").DaysAgo, "vor {0} Tagen");
    EXPECT_EQ(DateTimeExtensions::GetFormatString("zh-CHT").HourAgo, "{0}小時前");
    EXPECT_EQ(DateTimeExtensions::GetFormatString("xx").YearAgo, "{0} year ago");
}

} // namespace
} // namespace bwk
