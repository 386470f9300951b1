// The half year after the first game under the "felgrin" licence. A studio that agreed to the owners' money-making
// scheme is paid a fortune, and then asked for it back.

#include "events/themes/Theme.h"
#include "foundation/StringExtensions.h"
#include "market/licences/LicenceCatalogue.h"

namespace bwk::EventThemes {
namespace {

constexpr char FELGRIN[] = "felgrin";

// Weeks after the release.
constexpr int FIRST_REACTIONS_WEEK = 5;
constexpr int CHARTS_WEEK = 7;
constexpr int INQUIRY_WEEK = 24;
constexpr int RECKONING_WEEK = 25;

// A current rank of 4 becomes 5, for example.
constexpr double WORD_OF_MOUTH_RANK_FACTOR = 1.25;
// The sum is both what reportCharts() promises the studio and what the second answer to the
// reckoning pays back.
constexpr double WINDFALL = 259'000'000;
constexpr double FULL_AMENDS = 370'000'000;
constexpr float FANS_LOST_BY_REFUNDING = 0.11f;
constexpr float FANS_LOST_BY_KEEPING = 0.22f;

/// The latest game of the licence that is old enough, or null.
GamePtr gameOlderThan(EventContext& context, int weeks) {
    // The released games come oldest first, so the last one that passes the filter is the latest.
    // A newer game that is still too young does not hide an older one.
    return BWKExtensions::last(BWKExtensions::filter(context.gamesOfLicence(FELGRIN), [&](const GamePtr& game) {
        return context.wasReleasedMoreThan(*game, weeks);
    }));
}

// The week is a template parameter so that each instance is a plain function, which the constexpr
// table below can take as a trigger without captured state.
template <int weeks>
bool hasGameOlderThan(EventContext& context) {
    // Besides an old enough game, the licence itself must be found among the licences.
    return gameOlderThan(context, weeks) && context.services.licences.find(FELGRIN);
}

// With withFirstOption false, any choice but the first one matches. A challenge that was never
// answered gives false either way, so the two results are not opposites of each other.
bool hasAnswered(EventContext& context, std::string_view challengeId, bool withFirstOption) {
    for (const auto& game : context.gamesOfLicence(FELGRIN))
        for (const auto& choice : game->CompletedLicenseChallenges)
            if (choice.ChallengeId == challengeId && (choice.ChoiceIdx == 0) == withFirstOption)
                return true;
    return false;
}

bool agreedToScheme(EventContext& context) {
    // One agreement under any game of the licence is enough, not just under the latest.
    return hasAnswered(context, "challenge_felgrin_1_p3_header", true);
}

/// The game that the show's devotees recommend to each other, unless the studio took liberties with the show.
GamePtr recommendedGame(EventContext& context) {
    return hasAnswered(context, "challenge_felgrin_2_p0_header", false)
               ? nullptr
               : BWKExtensions::last(context.gamesOfLicence(FELGRIN));
}

/// In these texts "{0}" is the place in the charts that word of mouth has earned, which may be a fraction, or 0.
std::string tell(EventContext& context, std::string_view key, int weeks) {
    // The game is looked up again by age, so it may differ from the one recommendedGame() returns.
    // The boost is read from the flags, which is why reportFirstReactions() must set it before
    // calling this.
    const GamePtr game = gameOlderThan(context, weeks);
    return context.withNames(storyText(key, shortAmount(context.flags.salesBoost)), game ? game->title : std::string());
}

/// The header of a message from the employee who handled the licence or, in a studio of one, from the founder.
std::string fromEmployee(EventContext& context, std::string_view key) {
    const GamePtr game = BWKExtensions::last(context.gamesOfLicence(FELGRIN));
    // A game without a recorded handler falls back on any employee, and the result is dereferenced
    // at once.
    const CharacterPtr speaker =
        game && game->NpcCharacterForChallenge ? game->NpcCharacterForChallenge : context.company.GetAnyEmployee();
    return TextTags::SetNpcNameTags(storyText(key), speaker->NameLocalized());
}

NotificationPtr newsReport(const char* source, std::string header, std::string text, Icon icon) {
    return compose({.header = std::move(header),
                    .text = std::move(text),
                    .options = {uiText("btn_ok")},
                    .source = source,
                    .icon = icon,
                    .urgency = Urgency::Mandatory,
                    .preview = "News Report"});
}

NotificationPtr reportFirstReactions(EventContext& context) {
    const GamePtr game = recommendedGame(context);
    // The boosted rank is worked out and stored when the report is built, so the figure in the
    // text is the one that spreadWord() applies later. A negative rank counts as 0, and 0 means no
    // boost.
    context.flags.salesBoost = game ? std::max(0.0, game->currentSalesRank * WORD_OF_MOUTH_RANK_FACTOR) : 0;
    const char* key = game ? "challenge_felgrin_2_notif_p0_b_text" : "challenge_felgrin_2_notif_p0_a_text";
    return newsReport(EventIds::FELGRIN_FIRST_REACTIONS,
                      BWKExtensions::LocalizeTerm("lic_felgrin_ntf_header", "movie_license"),
                      tell(context, key, FIRST_REACTIONS_WEEK), Icon::EntertainmentNews);
}

void spreadWord(EventContext& context, const Answer&) {
    // The game is determined anew, since only the number was stored. Without a recommended game or
    // a positive boost, the rank stays as it is.
    if (const GamePtr game = recommendedGame(context); game && context.flags.salesBoost > 0)
        game->currentSalesRank = context.flags.salesBoost;
}

NotificationPtr reportCharts(EventContext& context) {
    // The report on the charts appears in any case. Only a studio that agreed to the scheme also
    // has the windfall scheduled, with a delay of one week, and the money travels with that
    // message.
    if (agreedToScheme(context)) {
        const auto windfall = compose({.header = fromEmployee(context, "challenge_felgrin_1_notif0_p1_a_header"),
                                       .text = tell(context, "challenge_felgrin_1_notif0_p1_a_text", CHARTS_WEEK),
                                       .buttons = {uiText("btn_ok")},
                                       .source = "SkarrowGamesDelayed5wa",
                                       .icon = Icon::EntertainmentNews,
                                       .urgency = Urgency::Mandatory,
                                       .delayWeeks = 1});
        windfall->adjustCash(WINDFALL);
        context.schedule(windfall);
    }
    return newsReport(EventIds::FELGRIN_CHARTS, uiText("ntf_industry_nws_header"),
                      tell(context, "challenge_felgrin_1_notif0_p0_text", CHARTS_WEEK), Icon::IndustryNews);
}

NotificationPtr reportInquiry(EventContext& context) {
    return newsReport(EventIds::FELGRIN_INQUIRY, uiText("ntf_industry_nws_header"),
                      tell(context, "challenge_felgrin_1_notif1_p0_text", INQUIRY_WEEK), Icon::IndustryNews);
}

bool isReckoningDue(EventContext& context) {
    // A studio that turned the scheme down received no windfall, so nothing is demanded of it.
    return hasGameOlderThan<RECKONING_WEEK>(context) && agreedToScheme(context);
}

NotificationPtr demandReckoning(EventContext& context) {
    const auto demand =
        newsReport(EventIds::FELGRIN_RECKONING, fromEmployee(context, "challenge_felgrin_1_notif1_p1_a_header"),
                   tell(context, "challenge_felgrin_1_notif1_p1_a_text", RECKONING_WEEK), Icon::EntertainmentNews);
    // The choices come as one text separated by "|", and their order must match the numbers that
    // answerReckoning() tests. If the text is empty, the single OK option from newsReport()
    // remains.
    if (const std::string choices = storyText("challenge_felgrin_1_notif1_p1_a_option"); !choices.empty())
        demand->options = StringExtensions::Split(choices, "|");
    return demand;
}

void answerReckoning(EventContext& context, const Answer& answer) {
    // A translation that lacks the options shows a plain OK button, which must not cost the player a fortune.
    if (!answer.notification->IsDecisionNotification())
        return;
    Company& company = context.company;
    // The count is taken once, before any change. With 100,000 fans, refunding costs about 11,000
    // of them and keeping the money about 22,000.
    const auto fans = static_cast<float>(company.fans());
    // The first answer costs the most money but no fans, the second returns the windfall and loses
    // some fans, and any other number counts as keeping the money.
    if (answer.decision == 0) {
        company.adjustCash(-FULL_AMENDS);
    } else if (answer.decision == 1) {
        company.adjustCash(-WINDFALL);
        company.adjustFans(fans * -FANS_LOST_BY_REFUNDING);
    } else {
        company.adjustFans(fans * -FANS_LOST_BY_KEEPING);
    }
}

// Once a game is old enough, its trigger goes on holding week after week, so maxTriggers is what
// keeps each message from repeating.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::FELGRIN_FIRST_REACTIONS,
     .maxTriggers = 1,
     .trigger = hasGameOlderThan<FIRST_REACTIONS_WEEK>,
     .build = reportFirstReactions,
     .answer = spreadWord},
    {.id = EventIds::FELGRIN_CHARTS, .maxTriggers = 1, .trigger = hasGameOlderThan<CHARTS_WEEK>, .build = reportCharts},
    {.id = EventIds::FELGRIN_INQUIRY,
     .maxTriggers = 1,
     .trigger = hasGameOlderThan<INQUIRY_WEEK>,
     .build = reportInquiry},
    {.id = EventIds::FELGRIN_RECKONING,
     .maxTriggers = 1,
     .trigger = isReckoningDue,
     .build = demandReckoning,
     .answer = answerReckoning},
};

} // namespace

EventTable felgrinEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
