/*
 * Fixes the exact output of the helpers that turn numbers, texts, durations and ages into readable
 * strings, along with rounding and address checks. Most tests are tables of inputs and expected
 * results. Number output depends on the current culture, which the locale loop sets before each
 * round; the age tests use a fixed or stepped clock, so their results don't depend on the day they
 * run.
 */
#include "engine/system/Culture.h"
#include "foundation/BWKExtensions.h"
#include "foundation/DateTimeExtensions.h"
#include "foundation/EMailValidator.h"
#include "foundation/StringExtensions.h"
#include "support/SteppedEngine.h"

#include <gmock/gmock.h>

#include <cmath>

namespace bwk {
namespace {

using namespace BWKExtensions;
using namespace std::chrono;

TEST(Formatting, FillsThePlaceholdersOfTheTextAndNoneOfItsValues) {
    EXPECT_EQ(format("{0} of {1}", 3, std::optional<int>()), "3 of ");
    // Inserted values are not scanned again: the "{1}" put in for {0} stays as it is.
    EXPECT_EQ(format("{1}{0}", "{1}", "x"), "x{1}");
    // Named placeholders, those with a format suffix and those without a matching argument stay in
    // the text.
    EXPECT_EQ(format("{0}{n}{0:N} {2}", 7.0, "unused"), "7{n}{0:N} {2}");
    EXPECT_EQ(format("{0} {1} {2} {3}", 0.1 + 0.2, 0.1f, -0.0, 1234567.5), "0.3 0.1 0 1234567.5");
}

TEST(Formatting, NumbersFollowTheDevicesCulture) {
    struct Case {
        double value;
        std::string shortEnglish, longEnglish, shortGerman, longGerman;
    };
    // Short forms keep one decimal and round halves to even, so 15.25 gives 15.2 and 1.35 million
    // gives 1.4M. The unit is picked before rounding: 999.95 becomes 1000 without a K, and 999,999
    // becomes 1,000K instead of 1M.
    const Case cases[]{
        {0, "0", "0", "0", "0"},
        {-0.004, "0", "0", "0", "0"},
        {2.001, "2", "2", "2", "2"},
        {15.25, "15.2", "15.25", "15,2", "15,25"},
        {999.95, "1000", "999.95", "1000", "999,95"},
        {1234.5, "1.2K", "1,234.5", "1,2K", "1.234,5"},
        {-2500, "-2.5K", "-2,500", "-2,5K", "-2.500"},
        {999'999, "1,000K", "999,999", "1.000K", "999.999"},
        {1'250'000, "1.2M", "1,250,000", "1,2M", "1.250.000"},
        {1'350'000, "1.4M", "1,350,000", "1,4M", "1.350.000"},
        {1e9, "1,000M", "1,000,000,000", "1.000M", "1.000.000.000"},
    };
    for (const std::string locale : {"C", "en_US", "de_DE"}) {
        Culture::setCurrent(Culture::named(locale));
        const bool german = locale == "de_DE";
        for (const Case& number : cases) {
            EXPECT_EQ(ToShortNumberString(number.value), german ? number.shortGerman : number.shortEnglish);
            EXPECT_EQ(ToLongNumberString(number.value), german ? number.longGerman : number.longEnglish);
        }
        EXPECT_EQ(toLocaleString(-1234.5), german ? "-1.234,50" : "-1,234.50");
    }
}

TEST(Formatting, RoundsHalvesToEvenAndSurvivesAnyDouble) {
    EXPECT_THAT(map(std::vector{2.5, 3.5, -2.5}, RoundToInt), testing::ElementsAre(2, 4, -2));
    EXPECT_EQ(RoundToDecimals(1.25, 1), 1.2);
    EXPECT_EQ(FloorToInt(-0.5), -1);
    // NaN has no integer counterpart and gives 0, while values beyond the range stop at its
    // nearest end.
    EXPECT_EQ(FloorToInt(NAN), 0);
    EXPECT_EQ(RoundToInt(1e300), std::numeric_limits<int>::max());
    EXPECT_EQ(FloorToLong(-INFINITY), std::numeric_limits<std::int64_t>::min());
}

TEST(Formatting, ATagIsReplacedWholeAndProseIsLeftAlone) {
    // Tags match in either case, and the replacement is taken literally: neither its "$1" nor the
    // tag inside it is expanded. The leading "Ü" takes two bytes and must not shift the positions
    // found.
    EXPECT_EQ(ReplaceTag("Ünusual expenses: {[expenses]}, {[EXPENSES]}.", "{[EXPENSES]}", "$1 {[expenses]}"),
              "Ünusual expenses: $1 {[expenses]}, $1 {[expenses]}.");
}

TEST(Formatting, WorksOnCharactersNotBytes) {
    EXPECT_EQ(UppercaseFirst("école"), "École");
    EXPECT_EQ(UppercaseFirst(""), "");
    // Overwrites as many characters as the replacement has: from index 1, "ür" gives way to "ör".
    // Counting bytes would split the "ü".
    EXPECT_EQ(replaceAt("Jürgen", 1, "ör"), "Jörgen");
    EXPECT_EQ(replaceAt("Zoë!", 2, 'e'), "Zoe!");
    EXPECT_TRUE(StringExtensions::IsNullOrWhiteSpace(" \t\u3000"));
}

TEST(StringExtensions, ConvertTexts) {
    using namespace StringExtensions;
    // The two escapes at the end are halves of a surrogate pair and must be joined into one
    // character. The malformed escape stays in the text.
    EXPECT_EQ(DecodeHtmlChars("A&#x42;C x&#xZZ;y &#xD83D;&#xDE80;"), "ABC xZZ;y 🚀");
    EXPECT_THAT(SplitCamelCase("ABCWord"), testing::ElementsAre("A", "B", "C", "Word"));
    // 3725.25 seconds are 1 hour (3600), 2 minutes (120) and 5.25 seconds.
    EXPECT_EQ(ToTimeString(3725.25f, "H:mm:ss.ff"), "1:02:05.25");
    EXPECT_EQ(ToColor("#ffa500"), colorDesign);
    EXPECT_THROW(ToColor("#FFA5"), std::invalid_argument);
}

TEST(TimeAgo, UsesTheLargestUnitRoundedDown) {
    // The rows agree with months of 30 days and years of 365, each starting one day late: 30 days
    // are still days, 365 days are 12 months, and 366 make the first year. An age below zero gives
    // a dash.
    const std::pair<seconds, std::string> cases[]{
        {-10s, "-"},
        {-60s, "-"},
        {0s, "just now"},
        {1s, "1 second ago"},
        {1min, "1 minute ago"},
        {59min + 59s, "59 minutes ago"},
        {1h, "1 hour ago"},
        {23h, "23 hours ago"},
        {47h, "1 day ago"},
        {days(30) + 5h, "30 days ago"},
        {days(31), "1 month ago"},
        {days(59), "1 month ago"},
        {days(365), "12 months ago"},
        {days(366), "1 year ago"},
        {days(729), "1 year ago"},
        {days(730), "2 years ago"},
    };
    const system_clock::time_point now = sys_days(2024y / January / 15);
    for (const auto& [age, text] : cases)
        EXPECT_EQ(DateTimeExtensions::TimeAgo(now - age, now), text);
}

TEST(TimeAgo, WhatHasHappenedIsNeverToldAsTheFuture) {
    const SteppedEngine engine;
    // Unlike TimeAgo, which answers a future time with a dash, TimeSince treats it as the present.
    EXPECT_EQ(DateTimeExtensions::TimeSince(Engine::current().wallTime() + 48h), "just now");
    EXPECT_EQ(DateTimeExtensions::TimeSince(Engine::current().wallTime() - 48h), "2 days ago");
}

TEST(EMailValidator, TellsAddressesFromOtherTexts) {
    for (const char* address : {"a@b.cd", "first.last_1-x@mail.my-host.info", "a@[10.0.0.1]", "a@[10.0.0.1", "a@b.12"})
        EXPECT_TRUE(EMailValidator::IsValidEmailAddress(address)) << address;
    for (const char* text : {"", "@b.cd", "a@", "a@b@c.de", "a@cd", "a@b.museum", "a@b..cd", "a+b@c.de", "a@[1.2.3]"})
        EXPECT_FALSE(EMailValidator::IsValidEmailAddress(text)) << text;
    // Guards against matchers that recurse once per character, which would exhaust the stack on a
    // text this long.
    EXPECT_TRUE(EMailValidator::IsValidEmailAddress(std::string(500'000, 'a') + "@b.cd"));
}

} // namespace
} // namespace bwk
