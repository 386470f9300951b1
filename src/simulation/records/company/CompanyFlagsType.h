#pragma once

#include "market/contracts/ProjectContractSettings.h"
#include "market/licences/shows/LicenseChallengeData.h"
#include "market/sales/InterviewSource.h"
#include "market/sales/PatchDataType.h"
#include "market/sales/SaleFlags.h"
#include "market/streamers/StreamerSaveData.h"
#include "simulation/records/TrendSettings.h"

#include <map>
#include <optional>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// The running offer of publishing deals.
struct ContractsPublisher {
    double expireBy = 0; ///< A week number.

    void describe(JsonFields& fields);
};

/// The last claim of a patent troll.
struct PatentTrollType {
    double cost = 0;
    std::optional<int> count;
    bool disabled = false;
    double fanChance = 0;
    double week = 0;

    void describe(JsonFields& fields);
};

/// Where the rules of the game note what has already happened to a company. The names are keys of the save file,
/// misspellings included. Times are game time in milliseconds unless a week is named.
struct CompanyFlagsType {
    // The company's character.
    bool hasCustomName = false;
    std::optional<int> secrecy;
    int good = 0; ///< Kind answers given.
    int evil = 0; ///< Unkind answers given.
    bool endGameShown = false;
    bool wumpaxle = false; ///< A game of this title has been released, and the company can no longer go bankrupt.
    bool zor583 = false;
    std::map<std::string, bool> boolFlags;

    // The office and its staff.
    std::optional<int> currentZone;
    bool shownLvl2Move = false;
    std::optional<double> lastMoveUpLevelQ; ///< When a bigger office was last offered.
    bool solarPowerInstalled = false;
    std::vector<std::string> usedNames; ///< Of those who were fired.
    std::string selectedStaffName;
    std::string fireEmployeeId;
    bool trainingV2Enabled = false;
    bool trainingV3Enabled = false;
    bool dTSpecialistTrainingEnabled = false;

    // Development.
    double nextGameHypeBonus = 0;
    std::map<std::string, std::string> featureResponsibility; ///< The last assignment of features to staff ids.
    bool missionHintsShown = false;
    bool multiPlatformOptimizeResearchAvailable = false;

    // The labs.
    bool hwLabUnlocked = false;
    bool rndLabUnlocked = false;
    bool enterHwLab = false;
    bool enterRndLab = false;
    double hwBudget = 0; ///< A share of the largest budget, 0 to 1.
    double rndBudget = 0;
    double fractionalHwLabCosts = 0; ///< Run up since the last monthly payment.
    double fractionalRndLabCosts = 0;
    std::optional<double> lastHwQuestion;
    std::optional<double> lastRnDQuestion;
    std::vector<std::string> bigProjectsResearchActiveShown;
    bool grid = false; ///< The company has its own digital distribution.
    bool graphicsV6 = false;
    bool graphicsV7 = false;
    bool customHardwareResearched = false;
    bool customConference = false;   ///< The company can hold its own convention.
    bool isCustomConference = false; ///< The coming convention is its own.

    // Contracts.
    bool contractsEnabled = false;
    bool mediumContractsScheduled = false;
    bool mediumContractsEnabled = false;
    bool largeContractsScheduled = false;
    bool largeContractsEnabled = false;
    bool publishersEnabled = false;
    bool contractFinishedShown = false;
    std::optional<ContractsPublisher> contractspublisher;
    std::map<std::string, ProjectContractSettings> projectContractSettings;

    // The market.
    std::optional<TrendSettings> trends;
    SaleFlags saleFlags;
    bool game100Ksales = false;
    bool visoriusAnnounced = false;
    bool playSystemAAnnounced = false;
    std::optional<PatchDataType> patchData;
    std::map<std::string, SaveDataStreamer> streamers;
    std::map<std::string, SaveDataStream> streams;
    SaveDataScammers scammers;

    // Debt.
    bool lvl1BankruptWarning = false;
    bool lvl2BankruptWarning = false;
    bool lvl3BankruptWarning = false;
    bool bailoutOffered = false;
    std::optional<int> bailouts;
    double bailoutAmount = 0;
    double bailoutPaybackAmount = 0;
    std::optional<double> bailoutPaybackTime;
    double miniBailoutAmount = 0;

    // Pirate mode and its investors.
    bool pirateMode = false;
    int sharesSold = 0; ///< Per cent of the company.
    double lastShareOffer = 0;
    int lastBuyBackOfferYear = 0;
    double shareOffer1 = 0;
    double shareOffer2 = 0;
    std::string unansweredShareOffer; ///< The id of the event whose amounts these two are, until it is answered.

    // The press.
    bool hobbyComputerClub = false;
    bool localNewsPaper = false;
    bool firstMatureGame = false;
    double interviewHypePointsBonus = 0;
    std::optional<double> lastInterviewEvent;
    std::optional<InterviewSource> interviewSource;

    // Random events.
    double nextRandomEvent = 0; ///< 0 until it is first planned.
    std::string lastRandomEventId;
    bool creditCardStolen = false;
    bool creditCardSwitched = false;
    double creditCardDamages = 0;
    std::optional<int> securityUpgrades;
    std::string securityUpgradeStaffRef;
    bool scam1 = false;
    std::optional<int> industrialSpyTopic;
    std::string industrialSpyTopicRef;
    double industrialSpyTopicAmount = 0;
    std::optional<int> industrialSabotage;
    double industrialSabotageAmount = 0;
    bool womenInTech = false;
    double womenInTechAmount = 0;
    bool sponsoredWomenInTech = false;
    std::string piracy1;
    std::optional<bool> infringment;
    std::string infringmentGameName;
    bool codingContest = false;
    bool airCon1 = false;
    bool airCon2 = false;
    bool airCon3 = false;
    bool airConInstalled = false;
    std::optional<double> airCon1Declined;
    std::optional<double> airCon2Declined;
    bool productPlacement1 = false;
    bool productPlacement1Active = false;
    bool productPlacement1Finished = false;
    bool hadCake = false;
    int engineEventId = 0;
    std::optional<PatentTrollType> lastPatentTroll;

    // Licensed shows.
    std::map<std::string, SaveDataLicense> licenses;
    bool gimbrelPrimeTimeOver = false;
    bool quellonEnginePart1 = false;
    bool quellonEnginePart2 = false;
    double nemesisThis = 0; ///< The week of the nemesis event, or a counter before it is planned.
    double nemesisIncome = 0;
    double nemesisFansLost = 0;
    double salesBoost = 0; ///< The chart position that word of mouth has earned the "felgrin" game.
    bool movieLicenseRandomNews = false;
    bool screenNews = false;

    // The film of one of the company's games.
    bool movieGameMovie = false;
    double gameMovie = 0; ///< The week from which the film may come out.
    bool moreGameMovieMoney = false;
    std::string gameMovieGameId;
    std::string gameMovieCompanyKey;
    double gameMovieIncome = 0;
    double gameMovieIncomeVariance = 0;

    void describe(JsonFields& fields);
};

} // namespace bwk
