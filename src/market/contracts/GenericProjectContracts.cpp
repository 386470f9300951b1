/*
 * Draws the offers of odd jobs and settles them when they end. The generator for each size is
 * seeded from that size's settings, so the same seed and year give the same offers again, and
 * finished ones are told apart by their index alone. This makes the order and number of random
 * draws part of the rules: one draw more or less changes what follows it. Initialize has to run
 * before offers are asked for.
 */
#include "market/contracts/GenericProjectContracts.h"

#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonAssets.h"
#include "market/Story.h"
#include "market/contracts/ProjectContracts.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <cmath>

namespace bwk {

using namespace BWKExtensions;

/// The jobs of one size, which come and go in periods of their own.
struct JobSize {
    // Also the key of the size's templates in the JSON file and of its settings in the company,
    // and it is copied into each offer. A change here has to be made in the data too.
    std::string name;
    /// The least work in a job, in points.
    double basePoints;
    /// A period has fewer offers than this.
    int offerLimit;
};

namespace {

using Texts = std::vector<const char*>;

const JobSize SMALL_JOBS{"small", 11, 4};
const JobSize MEDIUM_JOBS{"medium", 30, 3};
const JobSize LARGE_JOBS{"large", 100, 2};

struct JobCatalogue {
    std::map<std::string, std::vector<GenericContractTemplate>> templatesBySize;

    // Each size must have its list in the file, because generateContracts looks it up with at(),
    // which throws for a missing key.
    void describe(JsonFields& fields) {
        for (const JobSize* size : {&SMALL_JOBS, &MEDIUM_JOBS, &LARGE_JOBS})
            fields.required(size->name, templatesBySize[size->name]);
    }
};

constexpr double PAY_PER_POINT = 1000;
constexpr double YEARS_TO_DOUBLE = 25;
constexpr double LETTER_DELAY = 0.2;

/// Up to twice the year's base, and one time in five up to three times.
double drawWorkload(MersenneTwister& generator, const JobSize& size, int year) {
    // The first draw adds up to one more base; the second decides whether a third is taken.
    double extra = generator.random();
    if (generator.random() > 0.8)
        extra += generator.random();
    // The base grows in a straight line and does not compound. For small jobs it is 11 + 11 * 5 /
    // 25 = 13.2 in year 5, and 22 in year 25. An extra of 0.5 in year 5 then makes 19.8 points.
    const double points = size.basePoints + size.basePoints * year / YEARS_TO_DOUBLE;
    return points + extra * points;
}

/// One kind of points, give or take a fifth.
double drawRequirement(MersenneTwister& generator, double proportion, double pointsPerPart) {
    // Drawn in statements of their own, because C++ does not fix the order in which the operands
    // of one expression are evaluated.
    const double variation = generator.random();
    const double sign = generator.randomSign();
    return std::floor(proportion * pointsPerPart + sign * variation * proportion * pointsPerPart * 0.2);
}

// Gives 3 to 5 weeks for small jobs and 3 to 9 for the others. The first draw is made for small
// jobs too, though its result is dropped; skipping it would shift the penalty and the offers after
// it.
int drawDeadline(MersenneTwister& generator, const JobSize& size) {
    const int weeks = FloorToInt(generator.random() * 7 + 3);
    return size.name == SMALL_JOBS.name ? FloorToInt(generator.random() * 3 + 3) : weeks;
}

ProjectContract generateSpecificContract(const GenericContractTemplate& job, const JobSize& size, int year,
                                         MersenneTwister& generator) {
    ProjectContract offer;
    offer.id = GenericProjectContracts::ID;
    offer.name = job.name;
    offer.description = job.description;
    offer.rF = job.rF;
    offer.size = size.name;

    const double workload = drawWorkload(generator, size, year);
    // Shares the work out by proportion: 20 points with dF 3 and tF 1 make 5 per part, so about 15
    // for design and 5 for technology. The two proportions must not add up to 0.
    const double pointsPerPart = workload / (job.dF + job.tF);
    offer.requiredD = drawRequirement(generator, job.dF, pointsPerPart);
    offer.requiredT = drawRequirement(generator, job.tF, pointsPerPart);
    offer.weeksToFinish = drawDeadline(generator, size);
    // Paid by the workload in whole points, before the requirements were varied: 19.8 points pay
    // 19000.
    offer.payment = std::floor(workload) * PAY_PER_POINT;
    // Between a fifth and a half of the payment, cut down to whole thousands and made negative.
    // For 19000 and a draw of 0.5 it is 3800 + 2850 = 6650, which becomes -6000.
    offer.penalty = -std::floor((offer.payment * 0.2 + offer.payment * 0.3 * generator.random()) / 1000) * 1000;
    return offer;
}

void sendPayment(Company& company, const ProjectContract& contract) {
    const Texts thanks = {"Thank you for taking care of this for us.",
                          "Well done.",
                          "Just what we wanted.",
                          "Excellent work.",
                          "Thank you for the quick work.",
                          "Would hire again.",
                          "Nice job.",
                          "Success!"};
    const std::string transfer =
        format(localize("We will transfer {0} to your account."), ToShortNumberString(contract.payment));
    // The fields not named here keep the defaults of Story. The payment is attached to the letter
    // that post returns.
    post(company, {.header = localize("Contract Successful", "heading"),
                   .text = localize(pickRandom(thanks, company)) + "\n" + transfer,
                   .icon = NotificationIconType::MoneyRelated,
                   .delay = LETTER_DELAY,
                   .mandatory = true})
        .adjustCash(contract.payment, localize("contract payment", "heading"));
}

void sendPenalty(Company& company, const ProjectContract& contract) {
    const Texts regrets = {"This is very disappointing.", "You didn't complete the contract on time",
                           "Hope you can make it next time.", "Seems like this was too big of a job for you.",
                           "Unfortunately the deadline is here."};
    // The penalty is stored as a negative amount, so the text needs its absolute value while
    // adjustCash below takes it as it is.
    const std::string charge = format(localize("A penalty of {0} will be applied to your account."),
                                      ToShortNumberString(std::abs(contract.penalty)));
    post(company, {.header = localize("Contract Failed", "heading"),
                   .text = localize(pickRandom(regrets, company)) + "\n" + charge,
                   .icon = NotificationIconType::MoneyRelatedPenalty,
                   .delay = LETTER_DELAY,
                   .mandatory = true})
        .adjustCash(contract.penalty, localize("contract penalty", "heading"));
}

} // namespace

void GenericContractTemplate::describe(JsonFields& fields) {
    fields.required("name", name);
    fields.required("description", description);
    // Both proportions are required, since their sum divides the workload of a job.
    fields.required("tF", tF);
    fields.required("dF", dF);
    fields("rF", rF);
}

GenericProjectContracts::GenericProjectContracts(RulesServices& services)
    : ProjectContractsCollection(ID, TYPE), services(services) {}

void GenericProjectContracts::Initialize() {
    templatesBySize = Json::readAsset<JobCatalogue>("data/contracts.json").templatesBySize;
}

// Small jobs are offered to every company, the larger sizes only once their flags are set.
std::vector<ProjectContract> GenericProjectContracts::getContract(Company& company) {
    auto offers = generateContracts(company, SMALL_JOBS);
    if (company.flags.mediumContractsEnabled)
        offers = concat(offers, generateContracts(company, MEDIUM_JOBS));
    if (company.flags.largeContractsEnabled)
        offers = concat(offers, generateContracts(company, LARGE_JOBS));

    // Shuffled before the finished jobs are taken off, so that the others keep their order.
    auto& settings = ProjectContracts::getGenericContractsSettings(company, SMALL_JOBS.name);
    // Seeded from the small jobs' settings, which are in use whichever other sizes are enabled.
    // Enabling a size changes the length of the list and so can change the order.
    BWKExtensions::shuffle(offers, MersenneTwister(services.projectContracts.getSeed(settings)));
    std::erase_if(offers, [](const ProjectContract& offer) { return offer.skip; });
    return offers;
}

std::vector<ProjectContract> GenericProjectContracts::generateContracts(Company& company, const JobSize& size) const {
    auto& settings = ProjectContracts::getGenericContractsSettings(company, size.name);
    MersenneTwister generator(services.projectContracts.getSeed(settings));
    // A copy, because each job drawn is taken out of it and the catalogue must stay whole for the
    // next call.
    auto jobs = templatesBySize.at(size.name);
    const int offerCount = ProjectContracts::drawOfferCount(generator, settings, size.offerLimit);

    std::vector<ProjectContract> offers;
    // Ends early when the templates run out, so a short catalogue gives fewer offers than were
    // drawn.
    for (int index = 0; index < offerCount && !jobs.empty(); ++index) {
        const auto job = jobs.begin() + ProjectContracts::getRandomInt(generator, static_cast<int>(jobs.size()));
        auto& offer =
            offers.emplace_back(generateSpecificContract(*job, size, company.getCurrentDate().year, generator));
        offer.index = index;
        // A finished job is still generated and only marked. Leaving it out would shift the draws:
        // with job 1 of 0, 1 and 2 done, job 2 would come out with other numbers.
        offer.skip = contains(settings.contractsDone, index);
        // Keeps a template from appearing twice in one size. It comes last because the offer is
        // made from the element that job points to.
        jobs.erase(job);
    }
    return offers;
}

void GenericProjectContracts::complete(Company& company, bool success, const ProjectContract& contract) {
    // Recorded for failures as well as successes, so a failed job does not return to the board
    // either. The size selects the settings, and the index is the one given by generateContracts.
    ProjectContracts::getGenericContractsSettings(company, contract.size).contractsDone.push_back(contract.index);
    if (success)
        sendPayment(company, contract);
    else
        sendPenalty(company, contract);
    services.gameManager.contractFinished(success);
}

} // namespace bwk
