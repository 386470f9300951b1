/*
 * Works out what a released game teaches the company. getPostMortemResult runs a short-lived
 * Analysis, which first studies how the game's parts match and then remarks on how it was made and
 * sold. A study skips what the company already knows, may need a lucky draw, and records a finding
 * in Knowledge as it notes it. The remarks mostly read flags that were set on the game earlier and
 * leave Knowledge alone. Both append to one list, whose order decides the order of the pages in
 * the report.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "config/GlobalLocalizationsDefinition.h"
#include "events/TextTags.h"
#include "foundation/BWKExtensions.h"
#include "market/reports/GameReport.h"
#include "market/sales/Sales.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/WorkItems.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

#include <algorithm>
#include <cmath>

namespace bwk::GameReport {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

// The categories of insights.
constexpr char KNOWLEDGE[] = "1";
// The values merely tell the kinds apart. The order of the pages comes from which kind is noted
// first, not from the digits.
constexpr char ADVICE[] = "2";
constexpr char PIRACY[] = "3";

/// A draw above this reveals a second focus area.
constexpr double SECOND_FOCUS_THRESHOLD = 0.9;
/// A match this poor cannot be overlooked. A better one shows more clearly with every game that tries it.
constexpr double OBVIOUS_MISMATCH = 0.7;
constexpr double FIRST_GAME_CHANCE = 0.2;
constexpr double CHANCE_PER_FURTHER_GAME = 0.4;
constexpr double FOCUSED_TEAM_SHARE = 0.8;
constexpr double PUBLISHING_ADVICE_CHANCE = 0.2;

/// One of the three things that the fans of a licensed show care about.
struct LicenceAxis {
    // Compared with the ids of missions and with stored knowledge, so it must stay untranslated;
    // `name` is the one to show.
    std::string id;
    std::string name;
    float importance = 0;
};

/// None until the player has set the game's focus against the show's.
std::vector<LicenceAxis> licenceAxesOf(const Game& game) {
    // Also protects the call to front() below, which needs at least one entry.
    if (game.FocusPreferences.size() < 2)
        return {};
    const TopicSliderValue& show = game.FocusPreferences.front();
    return {{show.xName, show.xNameLocalized(), show.xValue},
            {show.yName, show.yNameLocalized(), show.yValue},
            {show.zName, show.zNameLocalized(), show.zValue}};
}

// Other strengths, 0 among them, give an empty text, which remarkOnPiracy takes as having nothing
// to say.
std::string copyProtectionVerdict(int strength) {
    switch (strength) {
        case -1: return localize("inadequate");
        case 1: return localize("acceptable");
        case 2: return localize("excellent");
        default: return {};
    }
}

/// Goes through one game. Its draws are replayed with the save, so their order matters.
class Analysis {
public:
    // Keeps references, so the services and the game must outlive the object. One object serves
    // one run, as the insights pile up in it.
    Analysis(RulesServices& services, const Game& game) : services(services), game(game) {}

    std::vector<Insight> run() {
        studyCombination();
        studyFocusAreas();
        studyPlatformAndGenre();
        // Without the choice of an audience there is nothing to learn about one, and the draws of
        // both studies are skipped as well.
        if (company.canSetTargetAudience()) {
            studyPlatformAndAudience();
            studyTopicAndAudience();
        }
        remarkOnRepetition();
        remarkOnNewStaff();
        remarkOnTeamFocus();
        remarkOnPublishing();
        if (company.flags.pirateMode)
            remarkOnPiracy();
        return insights;
    }

private:
    void note(const char* category, std::string message) { insights.push_back({category, std::move(message)}); }

    // The sentence needs three placeholders: {0} and {1} for the pair and {2} for the word that
    // describes the match.
    void noteMatch(const std::string& sentence, const std::string& first, const std::string& second, double match) {
        note(KNOWLEDGE, format(sentence, first, second, Knowledge::getFactorAdj(match, true)));
    }

    /// Always takes one draw.
    bool discovers(double match, std::ptrdiff_t gamesTried) {
        // For a match of 0.8 the chance is 0.2 with one game, 0.4 + 0.2 = 0.6 with two and 0.8 +
        // 0.2 = 1 with three. A match of 0.7 or less has a chance of 1 from the start.
        const double chance = match <= OBVIOUS_MISMATCH
                                  ? 1
                                  : static_cast<double>(gamesTried - 1) * CHANCE_PER_FURTHER_GAME + FIRST_GAME_CHANCE;
        // Drawn even when the chance is 1, so that the match does not change how many numbers are
        // used up.
        return company.getRandom() < chance;
    }

    // Counts games, not platform entries, and passes over null platforms.
    std::ptrdiff_t gamesReleasedOn(const PlatformType& platform) const {
        const auto isIt = [&](const PlatformPtr& other) { return other && other->id == platform.id; };
        return std::ranges::count_if(
            company.gameLog, [&](const GamePtr& released) { return std::ranges::any_of(released->platforms, isIt); });
    }

    // Needs no luck: a combination that is new to the company is reported at once and takes no
    // draw here.
    void studyCombination() {
        if (Knowledge::hasComboKnowledge(company, game))
            return;
        knowledge.setComboKnowledge(company, game);
        note(KNOWLEDGE, format(Knowledge::getComboHintTextForPostMortem(game), game.topic->NameLocalized(),
                               game.getGenreDisplayName()));
    }

    /// A show's axes are listed twice, which doubles their chance.
    std::vector<std::string> unknownFocusAreas() const {
        // Holds duplicates on purpose, since pickRandom chooses among entries. Three missions and
        // three axes make 3 + 6 = 9 entries, so an axis comes up twice in nine and a mission once.
        std::vector<std::string> ids;
        for (const ResearchItemPtr& entry : game.featureLog) {
            if (entry->missionType == WorkItems::MISSION)
                ids.push_back(entry->id);
        }
        for (const LicenceAxis& axis : BWKExtensions::concat(axes, axes))
            ids.push_back(axis.id);
        // Filtering comes after the doubling, so both copies of a known axis disappear.
        std::erase_if(ids, [&](const auto& id) { return Knowledge::hasMissionWeightingKnowledge(company, id, game); });
        return ids;
    }

    void studyFocusAreas() {
        std::vector<std::string> candidates = unknownFocusAreas();
        if (candidates.empty())
            return;
        const std::string first = BWKExtensions::pickRandom(candidates, company);
        learnFocusArea(first);
        // A single candidate ends the study before the draw is taken. Otherwise a second area
        // needs a draw above 0.9.
        if (candidates.size() == 1 || company.getRandom() <= SECOND_FOCUS_THRESHOLD)
            return;
        // Removes both copies of an axis, so the same one cannot be learned twice. If those two
        // copies were the whole list, nothing is left, hence the test for an empty id below.
        std::erase(candidates, first);
        if (const std::string second = BWKExtensions::pickRandom(candidates, company); !second.empty())
            learnFocusArea(second);
    }

    void learnFocusArea(const std::string& id) {
        namespace Keys = GlobalLocalizationsDefinition;
        // The show's axes are tried before the missions, as an id from the list may belong to
        // either.
        if (const auto axis = std::ranges::find(axes, id, &LicenceAxis::id); axis != axes.end()) {
            note(KNOWLEDGE, format(BWKExtensions::LocalizeTerm(Keys::REPORT_KNOWLEDGE_KEY, Keys::MOVIE_LICENSE_TAB),
                                   axis->name, Knowledge::GetFocusWeightingDisplayText(axis->importance)));
        } else if (const BaseMission* area = services.missions.getMissionWithId(id)) {
            const double weighting = services.missions.getGenreWeighting(*area, game);
            note(KNOWLEDGE, format(localize("{0} seems to be {1} for this type of game."), area->NameLocalized(),
                                   Knowledge::getMissionWeightingDisplayText(weighting, true)));
        }
        // Reached on each path, so an id that matched neither an axis nor a mission is recorded
        // too and does not come back as a candidate.
        knowledge.setMissionWeightingKnowledge(company, id, game);
    }

    // Yields one insight at most. The platforms are tried in the game's order; a known one costs
    // no draw, a failed one costs one and lets the next try. Those after a success wait for a
    // later game.
    void studyPlatformAndGenre() {
        for (const PlatformPtr& platform : game.platforms) {
            if (Knowledge::hasPlatformGenreWeightingKnowledge(company, *platform, game.genre))
                continue;
            const double match = GameGenre::getGenreWeighting(platform->genreWeightings, game.genre);
            if (!discovers(match, gamesReleasedOn(*platform)))
                continue;
            knowledge.setPlatformGenreWeightingKnowledge(company, *platform, game.genre);
            noteMatch(localize("Platform genre-match ({0}/{1}): {2}."), TextTags::plainName(platform->NameLocalized()),
                      game.genre->NameLocalized(), match);
            return;
        }
    }

    void studyPlatformAndAudience() {
        for (const PlatformPtr& platform : game.platforms) {
            if (Knowledge::hasPlatformAudienceWeightingKnowledge(company, *platform, game.targetAudience))
                continue;
            // Wraps the one platform in a list, so the match is its own and not that of the game's
            // whole set.
            const double match = services.platforms.getAudienceWeighting({platform}, game.targetAudience);
            if (!discovers(match, gamesReleasedOn(*platform)))
                continue;
            knowledge.setPlatformAudienceWeightingKnowledge(company, *platform, game.targetAudience);
            // Not the match that sales go by, but the one that the platform's card will show.
            noteMatch(
                localize("Platform audience-match ({0}/{1}): {2}."), TextTags::plainName(platform->NameLocalized()),
                General::GetAudienceLabel(game.targetAudience),
                Platforms::getPlatformsAudienceWeighting(platform->audienceWeightings, game.targetAudience, true));
            return;
        }
    }

    void studyTopicAndAudience() {
        if (Knowledge::hasTopicAudienceWeightingKnowledge(company, *game.topic, game.targetAudience))
            return;
        const double match = General::GetAudienceWeighting(game.topic->audienceWeightings, game.targetAudience);
        // Both topic and audience must agree. Earlier games on this topic for another audience do
        // not raise the chance.
        const auto gamesTried = std::ranges::count_if(company.gameLog, [&](const GamePtr& released) {
            return released->topic->id == game.topic->id && released->targetAudience == game.targetAudience;
        });
        if (!discovers(match, gamesTried))
            return;
        knowledge.setTopicAudienceWeightingKnowledge(company, *game.topic, game.targetAudience);
        noteMatch(localize("Topic audience-match ({0}/{1}): {2}."), game.topic->NameLocalized(),
                  General::GetAudienceLabel(game.targetAudience), match);
    }

    void remarkOnRepetition() {
        // Appraisal::judgeRepetition sets this flag, so the game must have been appraised before.
        if (game.flags.sameGenreTopic)
            note(
                ADVICE,
                localize("The market really doesn't like when we publish very similar games too close to each other."));
    }

    void remarkOnNewStaff() {
        std::string names;
        int newcomers = 0;
        for (const std::string& id : game.flags.newStaffIds) {
            // Staff who can no longer be found are left out. The counter rises after the
            // comparison, so the first name gets no comma: "A, B".
            if (const CharacterPtr member = company.getStaffById(id))
                names += (newcomers++ > 0 ? ", " : "") + TextTags::plainName(member->NameLocalized());
        }
        if (newcomers == 0)
            return;
        // Goes by the names found, not by the ids stored: with two ids of which one is gone, the
        // singular is used.
        const std::string sentence =
            newcomers == 1 ? localize("{0} is still new to the team.") : localize("{0} are still new to the team.");
        note(ADVICE,
             format(sentence, names) + " " + localize("A few more games and the team will have higher potential"));
    }

    void remarkOnTeamFocus() {
        // One person cannot be spread too thinly, so a lone founder is spared this. A share of
        // exactly 0.8 still brings the advice.
        if (company.staff.size() > 1 && game.flags.teamContribution <= FOCUSED_TEAM_SHARE)
            note(ADVICE, localize("We should try to focus our entire team on the development of a game."));
    }

    void remarkOnPublishing() {
        if (game.GameSize() == GameSize::small)
            return;
        const int targetFans = Sales::getTargetFans(game);
        // A royalty rate exists when a publisher was involved; its amount does not matter here.
        const bool hadPublisher = game.flags.royaltyRate.has_value();
        // Launching with exactly the target number of fans is right either way. With a target of
        // 100, a publisher is a poor choice from 101 fans and self-publishing up to 99.
        const bool choseBadly =
            hadPublisher ? game.flags.fansAtLaunch > targetFans : game.flags.fansAtLaunch < targetFans;
        // The draw is taken only after a bad choice, so a good one leaves the sequence of random
        // numbers untouched. One bad choice in five is remarked on.
        if (!choseBadly || company.getRandom() >= PUBLISHING_ADVICE_CHANCE)
            return;
        const std::string size = General::GetGameSizeLabel(game.gameSize);
        if (hadPublisher)
            note(ADVICE,
                 format(localize("Our fan base is big enough to make self-publishing {0} games viable. Unless a "
                                 "publishing deal gives us a great royalty rate we are likely better off "
                                 "publishing {0} games ourselves"),
                        size));
        else
            note(ADVICE, format(localize("Self-publishing {1} games will be most efficient when we have at least {0} "
                                         "fans. Publishing deals can give us great exposure and help us reach more "
                                         "players."),
                                BWKExtensions::ToShortNumberString(static_cast<double>(targetFans)), size));
    }

    void remarkOnPiracy() {
        // Rounded down, so 37.9 is reported as 37 percent.
        const auto percent = static_cast<int>(std::floor(static_cast<float>(game.flags.piracyRate)));
        note(PIRACY, format(localize("Approximately {0} of players pirated {1}."),
                            format(localize("{0} percent"), percent), TextTags::plainName(game.title)));
        if (const std::string verdict = copyProtectionVerdict(game.flags.drmStrength); !verdict.empty())
            note(PIRACY, format(localize("The effectiveness of our copy protection technology was {0}."), verdict));
    }

    // Members are initialised in the order of declaration: `company` and `knowledge` need
    // `services`, and `axes` needs `game`, so those two must stay first.
    RulesServices& services;
    const Game& game;
    Company& company = services.company();
    Knowledge& knowledge = services.knowledge;
    const std::vector<LicenceAxis> axes = licenceAxesOf(game);
    std::vector<Insight> insights;
};

} // namespace

// Running it again for the same game leaves out what was just learned, but can repeat the advice
// and the piracy figures.
std::vector<Insight> getPostMortemResult(RulesServices& services, const Game& game) {
    return Analysis(services, game).run();
}

} // namespace bwk::GameReport
