/*
 * Builds the game's services and ties them together. `Owned` holds a `Service` wrapper for each;
 * its constructor first fills the shared `RulesServices` with the ports and with references to the
 * services, and then the wrappers are built in order of declaration. Services with an `Initialize`
 * are queued on the way, and `Rules::Initialize` runs that queue once everything has been built.
 * Callers reach the result through `services`.
 */
#include "simulation/Rules.h"

#include "catalogue/genres/GameGenre.h"
#include "catalogue/knowledge/Knowledge.h"
#include "catalogue/missions/MissionSettings.h"
#include "catalogue/missions/Missions.h"
#include "catalogue/platforms/Platforms.h"
#include "catalogue/research/Research.h"
#include "catalogue/research/Training.h"
#include "catalogue/topics/Topics.h"
#include "config/BalancingData.h"
#include "config/GameConfig.h"
#include "config/SettingsGameplay.h"
#include "events/DecisionNotifications.h"
#include "events/tutorial/Tutorial.h"
#include "market/contracts/GenericProjectContracts.h"
#include "market/contracts/ProjectContracts.h"
#include "market/contracts/PublisherProjectContracts.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/licences/LicencePress.h"
#include "market/licences/MovieLicenseService.h"
#include "market/licences/VelmoraLicensesController.h"
#include "market/news/Media.h"
#include "market/news/TimelineTools.h"
#include "market/reviews/Reviews.h"
#include "market/sales/Sales.h"
#include "market/sales/SalesEvents.h"
#include "market/streamers/ScammersController.h"
#include "market/streamers/StreamController.h"
#include "market/streamers/Streamers.h"
#include "market/streamers/StreamersController.h"
#include "persistence/AutoSaveService.h"
#include "persistence/DataStore.h"
#include "platform/CompanyNames.h"
#include "platform/VelmoraSdkMediator.h"
#include "platform/achievements/Achievements.h"
#include "platform/telemetry/AnalyticsServiceProvider.h"
#include "simulation/BWK.h"
#include "simulation/GameFlags.h"
#include "simulation/GameManager.h"
#include "simulation/GameTrends.h"
#include "simulation/General.h"
#include "simulation/RulesServices.h"
#include "simulation/records/LevelCalculator.h"

#include <functional>
#include <type_traits>
#include <vector>

namespace bwk {
namespace {

/// What every service is given as it is built.
struct Assembly {
    RulesServices services;
    // Filled while the services are built, so the calls later run in that same order.
    std::vector<std::function<void()>> initialisers;
};

/// One service, built from the shared struct if it wants that, and queued for initialisation if it needs any.
template <typename T>
struct Service {
    explicit Service(Assembly& assembly) : instance(construct(assembly.services)) {
        // Decided at compile time: `General` has an `Initialize` and is queued, `GameTrends` has
        // none and is not. The queued call keeps `this`, so a wrapper must stay at its address for
        // as long as the queue may run.
        if constexpr (requires { instance.Initialize(); })
            assembly.initialisers.push_back([this] { instance.Initialize(); });
    }
    // Lets a wrapper stand for its service in the shared struct. It must only form a reference and
    // read nothing, because `Owned` converts the wrappers before their instances are built.
    operator T&() { return instance; }

    static T construct(RulesServices& services) {
        // Aggregates are ruled out because C++20 can initialise their members from parentheses, so
        // `is_constructible_v` could hold for one whose first member accepts a `RulesServices`.
        // `GameTrends` takes this branch through its constructor; a type that does not needs a
        // default constructor.
        if constexpr (!std::is_aggregate_v<T> && std::is_constructible_v<T, RulesServices&>)
            return T(services);
        else
            return T();
    }

    T instance;
};

} // namespace

// Services refer to each other in cycles, so the shared struct names them before they are built, which clang warns of.
#pragma GCC diagnostic ignored "-Wuninitialized"

/// The services, in the order in which they are built and initialised.
struct Rules::Owned {
    // A service that others are to reach needs an entry here as well as a member below. Designated
    // initialisers follow the order of the fields in `RulesServices`, which does not decide the
    // build order.
    explicit Owned(const RulesPorts& ports)
        : assembly{.services =
                       {
                           .ui = ports.ui,
                           .office = ports.office,
                           .statusBar = ports.statusBar,
                           .sound = ports.sound,
                           .controller = ports.controller,
                           .gameConfig = gameConfig,
                           .gameFlags = gameFlags,
                           .settingsGameplay = settingsGameplay,
                           .sdkMediator = sdkMediator,
                           .telemetry = telemetry,
                           .companyNames = companyNames,
                           .dataStore = dataStore,
                           .autoSave = autoSave,
                           .gameGenre = gameGenre,
                           .missionSettings = missionSettings,
                           .missions = missions,
                           .topics = topics,
                           .platforms = platforms,
                           .research = research,
                           .training = training,
                           .knowledge = knowledge,
                           .hooks = hooks,
                           .levelCalculator = levelCalculator,
                           .general = general,
                           .gameTrends = gameTrends,
                           .gameManager = gameManager,
                           .decisionNotifications = decisionNotifications,
                           .tutorial = tutorial,
                           .achievements = achievements,
                           .reviews = reviews,
                           .sales = sales,
                           .salesEvents = salesEvents,
                           .media = media,
                           .genericContracts = genericContracts,
                           .publisherContracts = publisherContracts,
                           .projectContracts = projectContracts,
                           .licences = licences,
                           .licencePress = licencePress,
                           .movieLicenseService = movieLicenseService,
                           .velmoraLicensesController = velmoraLicensesController,
                           .streamers = streamers,
                           .streamersController = streamersController,
                           .streamController = streamController,
                           .scammersController = scammersController,
                           .timelineTools = timelineTools,
                       },
                   .initialisers = {}} {}

    // Must stay the first member: the wrappers below read its services and may append to its
    // initialisers while they are built. It is also destroyed last, after the services that keep a
    // reference to it.
    Assembly assembly;

    // A constructor may keep references to services further down but must not use them yet. Even
    // in `Initialize`, the later ones are built but have not had their own `Initialize` run.
    Service<GameConfig> gameConfig{assembly};
    Service<GameFlags> gameFlags{assembly};
    Service<SettingsGameplay> settingsGameplay{assembly};

    Service<VelmoraSdkMediator> sdkMediator{assembly};
    Service<AnalyticsServiceProvider> telemetry{assembly};
    Service<CompanyNames> companyNames{assembly};

    Service<DataStore> dataStore{assembly};
    Service<AutoSaveService> autoSave{assembly};

    Service<GameGenre> gameGenre{assembly};
    Service<MissionSettings> missionSettings{assembly};
    Service<Missions> missions{assembly};
    Service<Topics> topics{assembly};
    Service<Platforms> platforms{assembly};
    // Not named in the shared struct, so other services cannot reach it through `RulesServices`.
    // Its place still matters, as it is built before `Research`.
    Service<BalancingData> balancingData{assembly};
    Service<Research> research{assembly};
    Service<Training> training{assembly};
    Service<Knowledge> knowledge{assembly};

    Service<BWK> hooks{assembly};
    Service<LevelCalculator> levelCalculator{assembly};
    Service<General> general{assembly};
    // Built before `GameManager` although it reads the game time there: its constructor keeps only
    // the struct, and `gameManager` is looked up when a period is checked or begun.
    Service<GameTrends> gameTrends{assembly};
    Service<GameManager> gameManager{assembly};

    Service<DecisionNotifications> decisionNotifications{assembly};
    Service<Tutorial> tutorial{assembly};
    Service<Achievements> achievements{assembly};

    Service<Reviews> reviews{assembly};
    Service<Sales> sales{assembly};
    Service<SalesEvents> salesEvents{assembly};
    Service<Media> media{assembly};
    Service<GenericProjectContracts> genericContracts{assembly};
    Service<PublisherProjectContracts> publisherContracts{assembly};
    Service<ProjectContracts> projectContracts{assembly};
    Service<LicenceCatalogue> licences{assembly};
    Service<LicencePress> licencePress{assembly};
    Service<MovieLicenseService> movieLicenseService{assembly};
    Service<VelmoraLicensesController> velmoraLicensesController{assembly};
    Service<Streamers> streamers{assembly};
    Service<StreamersController> streamersController{assembly};
    Service<StreamController> streamController{assembly};
    Service<ScammersController> scammersController{assembly};
    Service<TimelineTools> timelineTools{assembly};
};

// Only builds; no queued `Initialize` has run when this returns. `Owned` stays put on the heap,
// which keeps the addresses that the queued calls captured.
Rules::Rules(const RulesPorts& ports) : owned(std::make_unique<Owned>(ports)) {}

// Defined here, where `Owned` is complete, because `unique_ptr` needs the full type to delete it.
Rules::~Rules() = default;

void Rules::Initialize() {
    // The queue is not emptied, so a second call would run each initialiser again. An exception
    // from one keeps those after it from running.
    for (const auto& initialise : owned->assembly.initialisers)
        initialise();
}

// The reference lasts as long as this `Rules` and can be had before `Initialize`, when the
// services are built but not yet initialised.
RulesServices& Rules::services() {
    return owned->assembly.services;
}

} // namespace bwk
