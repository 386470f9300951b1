#pragma once

namespace bwk {

class Achievements;
class AnalyticsServiceProvider;
class AutoSaveService;
class BWK;
class Company;
class CompanyNames;
class DataStore;
class DecisionNotifications;
class GameConfig;
struct GameFlags;
class GameGenre;
class GameManager;
class GameTrends;
class General;
class GenericProjectContracts;
class IGameController;
class IGameUI;
class IOfficeView;
class ISound;
class IStatusBar;
class Knowledge;
class LevelCalculator;
class LicenceCatalogue;
class LicencePress;
class Media;
struct MissionSettings;
class Missions;
class MovieLicenseService;
class Platforms;
class ProjectContracts;
class PublisherProjectContracts;
class Research;
class Reviews;
class Sales;
class SalesEvents;
class ScammersController;
class SettingsGameplay;
class StreamController;
struct Streamers;
class StreamersController;
class TimelineTools;
class Topics;
class Training;
class Tutorial;
class VelmoraLicensesController;
class VelmoraSdkMediator;

/// Everything the rules of the game share. The services refer to each other in cycles, so each one keeps a reference
/// to this struct and touches the others no earlier than in its `Initialize()`.
struct RulesServices {
    // The way out to screens, office and sound; see simulation/ports/.
    IGameUI& ui;
    IOfficeView& office;
    IStatusBar& statusBar;
    ISound& sound;
    IGameController& controller;

    // Configuration and settings.
    GameConfig& gameConfig;
    GameFlags& gameFlags;
    SettingsGameplay& settingsGameplay;

    // The publisher's platform.
    VelmoraSdkMediator& sdkMediator;
    AnalyticsServiceProvider& telemetry;
    CompanyNames& companyNames;

    // Saved games.
    DataStore& dataStore;
    AutoSaveService& autoSave;

    // The catalogue.
    GameGenre& gameGenre;
    MissionSettings& missionSettings;
    Missions& missions;
    Topics& topics;
    Platforms& platforms;
    Research& research;
    Training& training;
    Knowledge& knowledge;

    // The simulation.
    BWK& hooks;
    LevelCalculator& levelCalculator;
    General& general;
    GameTrends& gameTrends;
    GameManager& gameManager;

    // Events and progress.
    DecisionNotifications& decisionNotifications;
    Tutorial& tutorial;
    Achievements& achievements;

    // The market.
    Reviews& reviews;
    Sales& sales;
    SalesEvents& salesEvents;
    Media& media;
    GenericProjectContracts& genericContracts;
    PublisherProjectContracts& publisherContracts;
    ProjectContracts& projectContracts;
    LicenceCatalogue& licences;
    LicencePress& licencePress;
    MovieLicenseService& movieLicenseService;
    VelmoraLicensesController& velmoraLicensesController;
    Streamers& streamers;
    StreamersController& streamersController;
    StreamController& streamController;
    ScammersController& scammersController;
    TimelineTools& timelineTools;

    /// The running company. Throws when there is none; `gameManager.company` tells whether there is.
    Company& company() const;
};

} // namespace bwk
