/*
 * Judges a game for its reviews. The constructor does all the judging: each step adjusts the
 * shared quality, one of the fit factors, the counts of strengths and flaws, or the remarks for
 * reviewers to quote. rawScore then multiplies the points by these results. Some steps also write
 * flags to the game, which rawScore and the later game report read, so appraising a game changes
 * it.
 */
#include "market/reviews/Appraisal.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "foundation/BWKExtensions.h"
#include "market/reviews/FocusShare.h"
#include "simulation/GameTrends.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

// With fewer points in total, the balance is neither praised nor faulted.
constexpr double POINTS_TO_JUDGE_BALANCE = 30;
constexpr double GREAT_BALANCE_PERCENT = 25;
constexpr double POOR_BALANCE_PERCENT = 50;
// Shared by topic, platforms and audience; a fit of exactly 0.6 still counts as terrible.
constexpr double TERRIBLE_FIT = 0.6;
constexpr double WEEKS_BETWEEN_SEQUELS = 40;
/// The share of the score that a game made of nothing but bugs loses.
constexpr double WORST_BUG_LOSS = 0.8;
/// The gap in technology at which a game would be worth nothing.
constexpr double RUINOUS_TECHNOLOGY_GAP = 20;

// What a merit adds to the quality, and a fault takes from it.
constexpr double SLIGHT = 0.1;
constexpr double NOTABLE = 0.15;
constexpr double MAJOR = 0.2;
constexpr double SEVERE = 0.4;

bool repeatsConcept(const Game& game, const Game& previous) {
    const bool sameGenres = game.genre == previous.genre && game.secondGenre == previous.secondGenre;
    // Without the check for an empty id, two games without a licence would count as the same show.
    const bool sameShow = !game.LicenseId.empty() && game.LicenseId == previous.LicenseId;
    return !game.flags.isExtensionPack && sameGenres && (game.topic == previous.topic || sameShow);
}

/// The last platform that suits the genres better (or worse) than the first, or else the first.
const PlatformType& notablePlatform(const Game& game, bool better) {
    const auto fit = [&](const PlatformPtr& platform) {
        return Platforms::getNormGenreWeighting(platform->genreWeightings, game.genre, game.secondGenre);
    };
    // Requires at least one platform.
    const double first = fit(game.platforms.front());
    const PlatformType* notable = game.platforms.front().get();
    for (const auto& platform : game.platforms) {
        // Compares with the first platform, not with the best so far. For fits of 0.8, 1.0 and 0.9
        // the better one is the third, as the last to beat 0.8.
        if (better ? fit(platform) > first : fit(platform) < first)
            notable = platform.get();
    }
    return *notable;
}

} // namespace

Appraisal::Appraisal(RulesServices& services, Company& company, Game& game)
    : services(services), company(company), game(game) {
    judgeBalance();
    // Computed once and then sifted three times, so the three verdicts rest on the same shares.
    const auto focus = FocusShare::allOf(game, services);
    judgeStrongFocus(filter(focus, &FocusShare::isStrong));
    judgeOddFocus(filter(focus, &FocusShare::isOdd));
    judgeNeglect(filter(focus, &FocusShare::isNeglected));
    judgeTopic();
    judgeRepetition();
    judgePlatforms();
    judgeAudience();
    judgeSequel();
    // Has to follow judgeTopic, which sets topicFit. An MMO needs a perfect topic to escape this
    // loss.
    if (game.flags.mmo && topicFit < 1)
        quality -= NOTABLE;
    judgeBugs();
    measureTechnologyGap();
    // Kept on the game, where rawScore reads it, so it must be set before any score is asked for.
    game.flags.trendModifier = services.gameTrends.getCurrentTrendFactor(game);
}

double Appraisal::rawScore() const {
    // With 60 points, a size factor of 1 and a quality of 0.2, this gives 30 and then 30 + 6 = 36.
    // A technology gap of 2 takes a tenth, leaving 32.4 if the other factors are 1.
    const double points = totalPoints() * 0.5 / services.general.GetGameSizePointsFactor(game);
    const double technologyFit = 1 - technologyGap / RUINOUS_TECHNOLOGY_GAP;
    return platformFit * (points + points * quality) * audienceFit * bugFactor * technologyFit *
           game.flags.trendModifier;
}

void Appraisal::judgeBalance() {
    if (totalPoints() < POINTS_TO_JUDGE_BALANCE)
        return;
    // The technology that the design calls for, minus what there is. With a ratio of 1, 40 design
    // and 15 technology, 25 are missing: 25 / 40 is 62.5 percent off, so more technology is
    // advised. A negative result means too little design. The early return also keeps the divisor
    // above zero.
    const double missingTechnology =
        GameGenre::getGoldenRatio(game.genre, game.secondGenre) * game.designPoints - game.technologyPoints;
    const double percentOff = std::abs(missingTechnology / std::max(game.technologyPoints, game.designPoints) * 100);
    if (percentOff <= GREAT_BALANCE_PERCENT) {
        positiveRemarks.push_back(localize("They achieved a great balance between technology and design."));
        ++strengths;
        quality += SLIGHT;
    } else if (percentOff > POOR_BALANCE_PERCENT) {
        negativeRemarks.push_back(missingTechnology < 0 ? localize("They should focus more on design.")
                                                        : localize("They should focus more on technology."));
        quality -= SLIGHT;
    }
}

// No strong focus costs quality, one earns a little without a word, and two or more earn double
// that and a remark on one of them. The random pick happens in the last case only.
void Appraisal::judgeStrongFocus(const std::vector<FocusShare>& strong) {
    strengths += static_cast<int>(strong.size());
    if (strong.empty()) {
        quality -= NOTABLE * severity();
    } else if (strong.size() == 1) {
        quality += SLIGHT;
    } else {
        positiveRemarks.push_back(
            remarkOn(pickRandom(strong, company), "Their focus on {0} served this game very well."));
        quality += MAJOR;
    }
}

/// Three or more odd choices pass for a style.
void Appraisal::judgeOddFocus(const std::vector<FocusShare>& odd) {
    if (odd.size() == 1) {
        // A single odd choice costs quality silently; the remark starts at two.
        ++flaws;
        quality -= SLIGHT * severity();
    } else if (odd.size() == 2) {
        negativeRemarks.push_back(remarkOn(pickRandom(odd, company), "Their focus on {0} is a bit odd."));
        flaws += 2;
        quality -= MAJOR * severity();
    }
}

void Appraisal::judgeNeglect(const std::vector<FocusShare>& neglected) {
    // The losses add up without a limit: three neglected areas in an MMO cost 3 * 0.15 * 2 = 0.9.
    for (const FocusShare& focus : neglected) {
        negativeRemarks.push_back(remarkOn(focus, "They shouldn't forget about {0}."));
        ++flaws;
        quality -= NOTABLE * severity();
    }
}

void Appraisal::judgeTopic() {
    // Stored for the constructor's check on MMOs; the quality is not touched here. Fits between
    // 0.6 and 1 pass without remark.
    topicFit = GameGenre::getGenreWeighting(game.topic->genreWeightings, game.genre, game.secondGenre);
    const auto remark = [&](const char* text) {
        return format(localize(text), game.topic->NameLocalized(), game.getGenreDisplayName());
    };
    if (topicFit <= TERRIBLE_FIT)
        negativeRemarks.push_back(remark("{0} and {1} is a terrible combination."));
    else if (topicFit == 1)
        positiveRemarks.push_back(remark("{0} and {1} is a great combination."));
}

void Appraisal::judgeRepetition() {
    // Compares with the latest game in the log alone. The game must be appraised before it joins
    // the log, or it would be measured against itself.
    if (company.gameLog.empty() || !repeatsConcept(game, *company.gameLog.back()))
        return;
    negativeRemarks.push_back(
        format(localize("Another {0}/{1} game?"), game.getGenreDisplayName(), game.topic->NameLocalized()));
    game.flags.sameGenreTopic = true;
    ++flaws;
    quality -= SEVERE;
}

void Appraisal::judgePlatforms() {
    platformFit = services.platforms.getGenreWeighting(game.platforms, game.genre, game.secondGenre);
    // `better` makes the remark name a platform that fits its verdict: a weak one for blame, a
    // strong one for praise.
    const auto remark = [&](const char* text, bool better) {
        return format(localize(text), game.getGenreDisplayName(), notablePlatform(game, better).NameLocalized());
    };
    if (platformFit <= TERRIBLE_FIT)
        negativeRemarks.push_back(remark("{0} games don't work well on {1}.", false));
    else if (platformFit > 1)
        positiveRemarks.push_back(remark("{0} games work well on {1}.", true));
}

void Appraisal::judgeAudience() {
    audienceFit = General::GetAudienceWeighting(game.topic->audienceWeightings, game.targetAudience);
    if (audienceFit <= TERRIBLE_FIT)
        negativeRemarks.push_back(format(localize("{0} is a horrible topic for {1} audiences."),
                                         game.topic->NameLocalized(), General::GetAudienceLabel(game.targetAudience)));
}

void Appraisal::judgeSequel() {
    const GamePtr prequel = company.getGameById(game.sequelTo);
    // A prequel released in week 100 is too recent in week 139, as 99 < 100, but not in week 140.
    if (prequel && company.currentWeek - WEEKS_BETWEEN_SEQUELS < prequel->releaseWeek) {
        game.flags.sequelsTooClose = true;
        negativeRemarks.push_back(game.flags.isExtensionPack
                                      ? localize("Already a expansion pack?")
                                      : format(localize("Didn't we just play {0} recently?"), prequel->title));
        ++flaws;
        quality -= SEVERE;
    }
    // An expansion pack is expected to share its engine, so it is exempt and moves on to the next
    // check.
    if (game.flags.usesSameEngineAsSequel && !game.flags.isExtensionPack) {
        ++flaws;
        quality -= SLIGHT;
    } else if (game.flags.hasBetterEngineThanSequel) {
        ++strengths;
        quality += MAJOR;
    }
}

void Appraisal::judgeBugs() {
    if (game.bugs < 1)
        return;
    // 20 bugs among 200 points are 10 percent, for a factor of 0.92. The clamp caps the loss at 80
    // percent when bugs outnumber points.
    const double bugPercent = std::clamp(100 / totalPoints() * game.bugs, 0.0, 100.0);
    bugFactor = 1 - WORST_BUG_LOSS * bugPercent / 100;
    if (bugFactor <= RIDDLED_WITH_BUGS)
        negativeRemarks.push_back(localize("Riddled with bugs."));
    else if (bugFactor < TOO_MANY_BUGS)
        negativeRemarks.push_back(localize("Too many bugs."));
}

/// The PC keeps up with any console, so it has no part in the gap.
void Appraisal::measureTechnologyGap() {
    const auto consoles =
        filter(game.platforms, [](const auto& platform) { return platform->id != Platforms::PC_STR; });
    // minmax must not be given an empty range. A game for the PC alone keeps the initial gap.
    if (consoles.empty())
        return;
    // One console gives a gap of 0. Levels 3 and 7 give 4, which costs a fifth of the score in
    // rawScore.
    const auto [oldest, newest] = std::ranges::minmax(map(consoles, &PlatformType::techLevel));
    technologyGap = newest - oldest;
}

double Appraisal::totalPoints() const {
    return static_cast<double>(game.technologyPoints) + game.designPoints;
}

// Doubles the losses for focus in an MMO; gains are not scaled.
double Appraisal::severity() const {
    return game.flags.mmo ? 2 : 1;
}

// `remark` is the untranslated text and needs a {0} for the name of the area.
std::string Appraisal::remarkOn(const FocusShare& focus, const char* remark) const {
    return format(localize(remark), services.missions.getMissionWithId(focus.area->id)->NameLocalized());
}

} // namespace bwk
