/*
 * Answers what the company may choose from at present, such as engine parts, genres, projects and
 * topics, and puts audiences and game sizes into words and weights. The lists are built afresh on
 * each call from the catalogue services and filtered by the state of the company. Topics go
 * through two steps: first their order, then the unknown ones from its front.
 */
#include "catalogue/genres/GameGenre.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/research/Research.h"
#include "catalogue/topics/Topics.h"
#include "foundation/BWKExtensions.h"
#include "foundation/MersenneTwister.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"

#include <algorithm>
#include <stdexcept>

namespace bwk {

using BWKExtensions::contains;
using BWKExtensions::localize;

BaseMission* General::getMission(const std::string& id) const {
    return services.missions.findById(id);
}

ResearchItemPtr General::getFeature(const std::string& id) const {
    return services.research.findById(id);
}

bool General::hasEnginePart(const EngineType& engine, const ResearchItem& part) {
    // Compares ids and not pointers, so another object for the same part counts too.
    return std::ranges::find(engine.convertedParts, part.id, &ResearchItem::id) != engine.convertedParts.end();
}

// Starts from three parts that need no research check, then adds the researched items that are
// neither start parts nor basic items. An item without engine points or without engine cost is
// left out, and a company that cannot develop engines gets an empty list.
ResearchItems General::getAvailableEngineParts(const Company& company) const {
    if (!company.canDevelopEngine())
        return {};
    const Research& research = services.research;
    const ResearchItems common = BWKExtensions::concat(research.StartEngineParts(), research.BasicItems());
    ResearchItems parts{research.TwoDGraphicsV2, research.linearStory, research.saveGame};
    for (const ResearchItemPtr& item : research.getAllItems()) {
        if (company.hasResearched(item) && !contains(common, item) && !contains(parts, item) &&
            item->getEnginePoints() != 0 && item->getEngineCost() != 0)
            parts.push_back(item);
    }
    return parts;
}

ResearchItems General::getAvailableFeaturesForConsole() const {
    // An unset consolePart counts as false.
    return BWKExtensions::filter(getAvailableEngineParts(services.company()),
                                 [](const ResearchItemPtr& part) { return part->consolePart.value_or(false); });
}

std::vector<const GameGenreType*> General::getAvailableGenres(const Company& company) const {
    auto genres = services.gameGenre.getAll();
    if (!company.hasResearched(services.research.CasualGames))
        std::erase(genres, &services.gameGenre.Casual);
    return genres;
}

ResearchItems General::getAvailableProjects(Company& company, int zone) const {
    return BWKExtensions::filter(services.research.bigProjects(), [&](const ResearchItemPtr& project) {
        // canResearch may be unset, so it is tested before it is called.
        return project->targetZone == zone && project->canResearch && project->canResearch(company);
    });
}

// Without RANDOMIZE_TOPICS the catalogue order stands. Otherwise topics are drawn one at a time
// from a copy and removed from it, so none is drawn twice, and the company's seed makes the order
// repeatable. A company without a seed gets an empty list.
TopicList General::GetTopicOrder(const Company& company) const {
    TopicList remaining = services.topics.topics;
    if (!services.gameFlags.RANDOMIZE_TOPICS)
        return remaining;
    if (!company.seed)
        return {};

    MersenneTwister generator(*company.seed);
    TopicList order;
    while (!remaining.empty()) {
        const std::size_t index = BWKExtensions::indexOfDraw(generator.random(), remaining.size());
        order.push_back(remaining[index]);
        BWKExtensions::splice(remaining, index, 1);
    }
    return order;
}

// Filters before cutting, so topics already known or under research take up no visible place and
// the next ones in the order move up.
TopicList General::GetTopicsAvailableForResearch(const Company& company) const {
    const auto underResearch = BWKExtensions::map(services.gameManager.currentResearches, &ResearchItem::topicId);
    const TopicList unknown = BWKExtensions::filter(GetTopicOrder(company), [&](const TopicPtr& topic) {
        return !contains(company.topics, topic) && !contains(underResearch, topic->id);
    });
    return BWKExtensions::slice(unknown, 0, Research::TOPICS_VISIBLE);
}

std::string General::GetAudienceLabel(const std::string& audience) {
    constexpr char context[] = "audience category";
    if (audience == "young")
        return localize("Young", context);
    // Words other than young and mature, even unknown ones, read as Everyone.
    return audience == "mature" ? localize("Mature", context) : localize("Everyone", context);
}

std::string General::GetShortAudienceLabel(const std::string& audience) {
    if (audience == "young")
        return localize("Y", "target audience button content, Y as in young");
    if (audience == "mature")
        return localize("M", "target audience button content, M as in mature");
    return localize("E", "target audience button content, E as in everyone");
}

std::string General::GetGameSizeLabel(const std::string& gameSize) {
    using BWKExtensions::toLocaleLowerCase;
    // AAA keeps its capitals while the other sizes are put in lower case; an unknown size reads as
    // small.
    if (gameSize == "aaa")
        return localize("AAA");
    if (gameSize == "large")
        return toLocaleLowerCase(localize("Large"));
    return toLocaleLowerCase(gameSize == "medium" ? localize("Medium") : localize("Small"));
}

int General::GetAudienceWeightInIndex(const std::string& audience) {
    return audienceIndex(audience);
}

// Returns the neutral 1 without weightings or an audience. An unknown audience throws, since its
// negative index must not reach the array.
double General::GetAudienceWeighting(const std::optional<AudienceWeightings>& weightings, const std::string& audience) {
    if (!weightings || audience.empty())
        return 1;
    const int index = audienceIndex(audience);
    if (index < 0)
        throw std::invalid_argument("unknown audience: " + audience);
    return (*weightings)[index];
}

} // namespace bwk
