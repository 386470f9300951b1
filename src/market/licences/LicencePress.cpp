/*
 * Turns the review and the interview of a licensed game into notifications. Both paths start from
 * a pair of licence id and done flag on the game, set the flag early, and draw a press source that
 * is also stored in the company's flags. They then fill the tags in the text and schedule the
 * result. A review carries a sales boost that acts when it is closed; an interview carries the
 * actions behind its options.
 */
#include "market/licences/LicencePress.h"

#include "catalogue/genres/GameGenreType.h"
#include "events/Notification.h"
#include "events/TextTags.h"
#include "events/actions/DecisionActionFactory.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/MovieLicenseService.h"
#include "market/sales/SalesEvents.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk {

using namespace BWKExtensions;
using namespace TextTags;

namespace {

/// By rating, from weak to strong.
constexpr double REVIEW_SALES_BOOSTS[] = {0.05, 0.1, 0.15};

// An empty id means that there is no licence to write about, and a set flag that the work is done.
bool isOwed(const std::pair<std::string, bool>& licenceAndDone) {
    return !licenceAndDone.first.empty() && !licenceAndDone.second;
}

InterviewSource drawPressSource(Company& company) {
    return company.flags.interviewSource.emplace(pickRandom(SalesEvents::getPossibleSources(company), company));
}

} // namespace

void LicencePress::ProcessGameReview(Game& game) {
    if (!isOwed(game.ChallengeId) || services.movieLicenseService.IsSecondAttemptAtLicense(game.LicenseId))
        return;
    // Set before the review is written, because writing it applies gains that must count once per
    // game.
    game.ChallengeId.second = true;

    const auto paragraphs = services.licences.GetIndustryReview(game.ChallengeId.first, game);
    const InterviewSource source = drawPressSource(services.company());
    std::string text;
    for (const std::string& paragraph : paragraphs) {
        text += fillTags(paragraph, game, source);
        // Keeps paragraphs apart with one space: "Good." and "Fun." become "Good. Fun. ". An empty
        // paragraph adds nothing, and text that ends in a closing brace gets no space.
        if (!text.empty() && !text.ends_with(' ') && !text.ends_with('}'))
            text += ' ';
    }
    text += format("\n\n{0}, {1}", General::GetLocalizedInterviewSourceAuthor(source.author),
                   General::GetLocalizedInterviewSourceName(source.name));

    const NotificationPtr review = Story{.header = localize("News"),
                                         .text = text,
                                         .icon = NotificationIconType::LocalNewsAndMedia,
                                         .category = NotificationCategory::CompanyMilestones,
                                         .delay = INDUSTRY_REVIEW_DELAY,
                                         .alert = true,
                                         .preview = "Game Review"}
                                       .toNotification();
    review->effectSource = EffectSource{.kind = EffectSource::Kind::IndustryReview, .gameId = game.id};
    attachSalesBoost(*review, game.id);
    services.gameManager.ScheduleCompanyNotification(review);
}

void LicencePress::attachSalesBoost(Notification& review, const std::string& gameId) {
    // Captures the id and looks the game up on closing, so a game that is gone by then is skipped
    // and the boost is based on the sales of that moment. With 200,000 in sales and the middle
    // rating, 20,000 is added. The rating is the index into the table, so its values must run from
    // 0 to 2 in the table's order.
    review.OnCloseAction = [this, gameId] {
        if (const GamePtr game = services.company().getGameById(gameId))
            game->totalSalesCash += game->totalSalesCash * REVIEW_SALES_BOOSTS[static_cast<int>(game->GameRating())];
    };
}

void LicencePress::InitGameInterview(Game& game) {
    if (!isOwed(game.InterviewId))
        return;
    game.InterviewId.second = true;

    Company& company = services.company();
    const LicenseInterviewData* interview =
        services.licences.GetInitialInterviewConfigsByTopicId(game.InterviewId.first);
    // Drawn before the check below, so the company's stored source changes even when there is no
    // interview to send.
    const InterviewSource source = drawPressSource(company);
    if (!interview) {
        // The flag is already set; clearing the id as well leaves the game without a licence to be
        // interviewed on.
        game.InterviewId.first.clear();
        return;
    }

    const NotificationPtr question = interview->ToNotification(game, INTERVIEW_DELAY);
    const CharacterPtr employee = company.GetAnyNpcEmployee();
    // Header and text are both filled in place. Without an employee, the name put in is empty.
    for (std::string* text : {&question->header, &question->text})
        *text = SetNpcNameTags(fillTags(*text, game, source), employee ? employee->NameLocalized() : "");
    question->previewTextLocaKey = "Game Interview";
    question->OptionActionsCollection = DecisionActionFactory(services).GetActions(*interview);
    services.gameManager.ScheduleCompanyNotification(question);
}

// Works on its own copy of the text, so the caller's wording keeps its tags.
std::string LicencePress::fillTags(std::string text, const Game& game, const InterviewSource& source) const {
    Company& company = services.company();
    // First, because it may cut the text at its full stops, and names can hold those too.
    text = SetExpensesTags(text, &company, &game);
    text = SetProperCompanyTitleTags(text, company.name);
    text = SetProperGameTitleTags(text, game.title);
    text = SetPublicationNameTag(text, General::GetLocalizedInterviewSourceName(source.name));
    text = SetJournalistTag(text, General::GetLocalizedInterviewSourceAuthor(source.author));
    text = SetPlayerNameTags(text, company.PlayerName());
    text = SetProperGenreTags(text, game.genre->NameLocalized());
    text = SetRandomGenreTags(text, services.gameManager);
    text = SetPreviousRandomGenreTags(text, &game);
    text = SetCurrentPlatformTags(text, &game);
    return SetCurrentGameEngineTags(text, &game);
}

} // namespace bwk
