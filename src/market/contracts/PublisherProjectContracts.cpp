/*
 * Thinks up publishing deals from the seed of the board's period and settles a finished one by
 * letter. `getContract` fetches the saved settings; `generatePublisherContracts` seeds a
 * generator, surveys the company if the period has no survey yet, and lets a `DealMaker` draw one
 * deal after another. Apart from the reference number, a deal's chance parts come from that one
 * generator, so adding, dropping or moving a draw changes what comes after it. `complete` stands
 * apart and needs no board state.
 */
#include "market/contracts/PublisherProjectContracts.h"

#include "catalogue/genres/GameGenreType.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/topics/TopicType.h"
#include "catalogue/topics/Topics.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/contracts/ProjectContracts.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"

#include <algorithm>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

/// Terms of the category "game_companies".
constexpr std::array PUBLISHERS{
    "ActiveVisionaries", "ea",         "RockvilleSoftworks", "BlueBitGames", "CapeCom", "Codemeisters",
    "DeepPlatinum",      "InfroGames", "LoWoodProductions",  "TGQ",          "ÜberSoft"};

constexpr int OFFER_LIMIT = 5;
constexpr double COMMON = 0.7;
constexpr double RARE = 0.2;
/// Advances and penalties are whole multiples of this.
constexpr double MONEY_STEP = 5'000;

/// Notes what the publishers may ask for, which stays the same for the whole period.
void surveyCompany(RulesServices& services, const Company& company, ProjectContractSettings& settings) {
    const auto platforms = filter(services.platforms.getPlatformsOnMarket(company), [](const PlatformPtr& platform) {
        return !platform->isCustom && Platforms::doesPlatformSupportGameSize(*platform, "medium");
    });
    const auto topics = concat(company.topics, services.general.GetTopicsAvailableForResearch(company));
    settings.topics = map(topics, &TopicType::id);
    settings.researchedTopics = map(company.topics, &TopicType::id);
    settings.platforms = map(platforms, &PlatformType::id);
    settings.excludes.clear();
    // Keeps the topic of the latest game from being asked for again with the same genre or with no
    // genre. A company without games has nothing to exclude.
    if (const GamePtr lastGame = last(company.gameLog))
        settings.excludes.push_back({lastGame->genre->id, lastGame->topic->id});
}

template <typename Catalogue>
auto recordsOf(const std::vector<std::string>& ids, const Catalogue& catalogue) {
    auto records = map(ids, [&](const std::string& id) { return catalogue.findById(id); });
    // Ids without a record are dropped, so a null from `pick` means that the list was empty.
    std::erase(records, nullptr);
    return records;
}

/// Thinks up the deals of one period, one after another, from the period's generator.
class DealMaker {
public:
    // The survey must have been made, since `value()` throws on an absent list. `exclusions` is a
    // copy: pairs added while drawing stay out of the saved settings, so the next visit starts
    // from the same list.
    DealMaker(RulesServices& services, const Company& company, const ProjectContractSettings& settings,
              MersenneTwister& generator)
        : services(services), company(company), generator(generator),
          allTopics(recordsOf(settings.topics.value(), services.topics)),
          newTopics(except(allTopics, recordsOf(settings.researchedTopics.value(), services.topics))),
          platforms(recordsOf(settings.platforms.value(), services.platforms)), exclusions(settings.excludes) {}

    /// None when the deal is for a platform that has left the market since the period began.
    std::optional<ProjectContract> next() {
        ProjectContract deal;
        // The more a publisher asks, the more it pays.
        double demands = drawConcept(deal);
        const PlatformPtr platform = happens(COMMON) ? pick(platforms) : nullptr;
        if (company.canSetTargetAudience() && happens(RARE))
            deal.gameAudience = pick(AUDIENCE_NAMES);
        demands += generator.random() * 0.8;
        deal.gameSize = drawSize(platform.get());
        drawTerms(deal, demands);
        deal.publisher = drawPublisher(platform.get());
        // Comes after the draws, so a dropped deal uses up as many as a kept one would and the
        // deals behind it do not shift.
        if (platform && !contains(services.platforms.getPlatformsOnMarket(company), platform))
            return std::nullopt;

        deal.id = PublisherProjectContracts::ID;
        deal.type = ProjectContract::typeGameContract;
        // Does not come from the period's generator, so it takes no draw away from the deals that
        // follow.
        deal.refNumber = ProjectContracts::drawSerialNumber();
        deal.description = format(localize("Publisher: {0}"), deal.publisher);
        deal.platform = platform ? platform->id : "";
        return deal;
    }

private:
    bool happens(double chance) { return generator.random() <= chance; }

    template <typename List>
    typename List::value_type pick(const List& list) {
        return list.empty() ? typename List::value_type{} : pickRandom(list, generator);
    }

    /// Returns how demanding the concept is.
    double drawConcept(ProjectContract& deal) {
        const GameGenreType* genre = happens(COMMON) ? pick(services.general.getAvailableGenres(company)) : nullptr;
        deal.genre = genre ? genre->id : "";
        const TopicPtr topic = happens(COMMON) ? drawTopic(deal.genre) : nullptr;
        deal.topic = topic ? topic->id : "";
        // Later deals of this run see the pair as taken, even when this deal is dropped
        // afterwards.
        if (genre || topic)
            exclusions.push_back({deal.genre, deal.topic});
        deal.name = (topic ? topic->NameLocalized() : localize("Any Topic")) + " / " +
                    (genre ? genre->NameLocalized() : localize("Any Genre"));
        return (genre ? 0.1 : 0) + (topic ? 0.1 : 0);
    }

    /// Publishers mostly want something that the studio has never done.
    TopicPtr drawTopic(const std::string& genreId) {
        // With a genre, a topic is taken by an entry for that very pair; without one, by any entry
        // on the topic. If the list holds genre A with topic B, then B stays open for a deal of
        // genre C, but not for a deal of any genre.
        const auto isTaken = [&](const TopicPtr& topic) {
            return std::ranges::any_of(exclusions, [&](const auto& taken) {
                return taken.topic == topic->id && (genreId.empty() || taken.genre == genreId);
            });
        };
        // Without a free topic the loop below could not end with one. An empty `allTopics` counts
        // as all taken too.
        if (std::ranges::all_of(allTopics, isTaken))
            return nullptr;
        TopicPtr topic;
        // Tries again until a topic is free. `allTopics` gets its turn in about 3 of 10 rounds, so
        // a free topic turns up even if all the new ones are taken. With no new topics at all, a
        // null pick can end the loop, and the deal is open to any topic.
        do
            topic = pick(happens(COMMON) ? newTopics : allTopics);
        while (topic && isTaken(topic));
        return topic;
    }

    std::string drawSize(const PlatformType* platform) {
        std::vector<std::string> sizes{"medium"};
        if (company.canDevelopLargeGames())
            sizes.insert(sizes.end(), 3, "large");
        std::string size;
        // Comes to an end because medium is in the list and is accepted at once; the survey kept
        // only platforms that take medium games.
        do
            size = pick(sizes);
        while (platform && size != "medium" && !Platforms::doesPlatformSupportGameSize(*platform, size));
        return size;
    }

    // For a medium game with demands of 0.5, the score is floor(2.5) + 4 = 6 and the advance 6 /
    // 10 of 150,000 = 90,000. A draw of 0.5 makes the penalty 108,000 + 81,000 = 189,000, cut to
    // 185,000. The royalty is floor(4 + 7) / 100 = 0.11.
    void drawTerms(ProjectContract& deal, double demands) {
        const double fullAdvance = deal.gameSize == "large" ? 750'000 : 150'000;
        deal.minScore = std::floor(demands * 5) + 4;
        deal.payment = std::max(1.0, std::floor(deal.minScore / 10 * fullAdvance / MONEY_STEP)) * MONEY_STEP;
        // Between 1.2 and 3 times the advance, before it is rounded down to a whole step.
        const double penalty = deal.payment * 1.2 + generator.random() * deal.payment * 1.8;
        deal.penalty = std::floor(penalty / MONEY_STEP) * MONEY_STEP;
        deal.royaltyRate = std::floor(demands * 8 + 7) / 100;
    }

    /// Now and then the maker of a platform publishes for it.
    std::string drawPublisher(const PlatformType* platform) {
        if (platform && !platform->company.empty() && happens(RARE))
            return platform->CompanyLocalized();
        return Localized(PlatformType::GetCompanyStringKey(pick(PUBLISHERS)));
    }

    RulesServices& services;
    const Company& company;
    MersenneTwister& generator;
    // Declared before `newTopics`, which is computed from it: members are initialised in the order
    // of their declaration.
    const TopicList allTopics;
    const TopicList newTopics;
    const PlatformList platforms;
    std::vector<ProjectContractSettings::Exclude> exclusions;
};

} // namespace

PublisherProjectContracts::PublisherProjectContracts(RulesServices& services)
    : ProjectContractsCollection(ID, ProjectContract::typeGameContract), services(services) {}

std::vector<ProjectContract> PublisherProjectContracts::getContract(Company& company) {
    auto& settings = ProjectContracts::getGenericContractsSettings(company, "publisher");
    return generatePublisherContracts(company, settings, OFFER_LIMIT);
}

std::vector<ProjectContract> PublisherProjectContracts::generatePublisherContracts(Company& company,
                                                                                   ProjectContractSettings& settings,
                                                                                   int maxNumber) {
    // Comes first, because a period that has run out is replaced here and its survey cleared; the
    // check below then sees that a new survey is due.
    MersenneTwister generator(services.projectContracts.getSeed(settings));
    if (!settings.topics || !settings.researchedTopics || !settings.platforms)
        surveyCompany(services, company, settings);

    DealMaker maker(services, company, settings, generator);
    const int dealCount = ProjectContracts::drawOfferCount(generator, settings, maxNumber);
    std::vector<ProjectContract> deals;
    // A dropped deal is made up for by drawing further, so the board still reaches its count.
    while (std::ssize(deals) < dealCount) {
        if (auto deal = maker.next())
            deals.push_back(std::move(*deal));
    }
    return deals;
}

void PublisherProjectContracts::complete(Company& company, bool success, const ProjectContract& contract) {
    const std::string verdict =
        success ? localize("The game meets the required ratings. We are looking forward to future business.")
                : localize("The game doesn't live up to expectations.") + "\n" +
                      format(localize("A penalty of {0} will be applied to your account."),
                             ToShortNumberString(contract.penalty));
    Notification& letter = post(company, {.header = localize("Publisher"),
                                          .text = contract.publisher + ": " + verdict,
                                          .icon = NotificationIconType::PublisherContracts,
                                          .delay = 2 + 2 * company.getRandom(),
                                          .mandatory = true});
    // The penalty travels with the letter as a negative sum; success brings the letter alone.
    if (!success)
        letter.adjustCash(-contract.penalty, localize("contract penalty"));
    services.telemetry.OnFtuePublishingContractFinished();
}

} // namespace bwk
