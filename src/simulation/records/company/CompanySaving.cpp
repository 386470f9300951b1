#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "persistence/records/SaveDataCompany.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/ports/IGameUI.h"
#include "simulation/ports/IOfficeView.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

using BWKExtensions::map;

ResearchItems findResearchOrProjects(const Research& research, const std::vector<std::string>& ids) {
    ResearchItems items = map(ids, [&research](const std::string& id) {
        const ResearchItemPtr item = research.findById(id);
        return item ? item : research.findProjectById(id);
    });
    std::erase(items, nullptr);
    return items;
}

/// Makes up for what an older save lacks, and for what the catalogue no longer has.
void repair(CompanyRecord& company) {
    if (company.uid.empty())
        company.uid = Company::getGUID();
    // A record of its own: a loaded company no longer shares it with the player.
    company.knowledge = std::make_shared<KnowledgeType>(company.knowledge ? *company.knowledge : KnowledgeType());
    company.maxStaff = std::max(company.maxStaff, 1);
    company.currentLevel = std::max(company.currentLevel, OfficeLevel::GARAGE);
    std::erase(company.licencedPlatforms, nullptr);
    std::erase(company.availablePlatforms, nullptr);
    std::erase(company.topics, nullptr);
    std::erase(company.movieLicenses, nullptr);

    // The concept screen is opened afresh by the development state, and a later page by the page before it.
    std::erase_if(company.activeNotifications, [](const NotificationPtr& page) {
        return page->header == Notification::tagGameDefinition || !page->isFirstPage;
    });
    company.notifications = map(company.notifications, &Notification::load);
    company.activeNotifications = map(company.activeNotifications, &Notification::load);
}

/// In older saves, an expansion pack may have added its sales to a game that was leaving the market or had left it,
/// where nobody could buy it. It goes on sale after all.
void releaseStrandedPacks(const Company& company) {
    for (const GamePtr& pack : company.gameLog) {
        const GamePtr base = pack->flags.isExtensionPack ? company.getGameById(pack->sequelTo) : nullptr;
        if (!base || !base->soldOut || base->packReleaseWeek != pack->releaseWeek)
            continue;
        // An MMO notes its costs in every week on the market, and a pack joins it in the week after its own release.
        const double lastWeekOnSale = base->releaseWeek + static_cast<double>(base->maintenanceLog.size());
        if (lastWeekOnSale <= pack->releaseWeek) {
            base->totalSalesCash = std::min(base->totalSalesCash, base->currentSalesCash);
            pack->soldOut = false;
        }
    }
}

} // namespace

SaveDataCompany Company::ToSaveData() const {
    SaveDataCompany data;
    static_cast<CompanyRecord&>(data) = *this;
    data.cash = cash();
    data.fans = fans();
    data.researchPoints = researchPoints();
    data.staff = map(staff, &Character::save);
    data.gameLog = map(gameLog, &Game::save);
    data.trashedGames = map(trashedGames, &Game::save);
    data.availableResearch = map(availableResearch, &ResearchItem::id);
    data.researchCompleted = map(researchCompleted, &ResearchItem::id);
    data.engines = map(engines, [](const EnginePtr& engine) { return EngineSerializer::save(*engine); });
    data.engineParts = EnginePartsSerializer::save(engineParts);
    data.specialItems = FeatureSerializer::save(specialItems);
    data.features = FeatureSerializer::save(features);
    return data;
}

SaveDataCompany Company::save() {
    // Until a load has finished, the office may still show the crews of the previous company.
    if (!services.gameManager.loadInProgress)
        services.office.storeLabCrews(*this);
    SaveDataCompany data = ToSaveData();
    if (currentGame)
        data.currentGame = currentGame->save();
    services.ui.storeMessages(data);
    return data;
}

void Company::load(const SaveDataCompany& data) {
    static_cast<CompanyRecord&>(*this) = data;
    repair(*this);
    setCash(data.cash);
    setFans(data.fans);
    setResearchPoints(data.researchPoints);
    staff = map(data.staff, [this](const SaveDataCharacter& member) { return Character::load(services, member); });

    const Research& research = services.research;
    availableResearch = EnginePartsSerializer::load(research, data.availableResearch);
    researchCompleted = findResearchOrProjects(research, data.researchCompleted);
    engines = map(data.engines, [&](const EngineType& engine) { return EngineSerializer::load(research, engine); });
    engineParts = EnginePartsSerializer::load(research, data.engineParts);
    specialItems = FeatureSerializer::load(research, data.specialItems);
    features = FeatureSerializer::load(research, data.features);

    const auto loadGame = [this](const SaveDataGame& game) { return Game::load(services, game, *this); };
    currentGame = data.currentGame ? loadGame(*data.currentGame) : nullptr;
    gameLog = map(data.gameLog, loadGame);
    releaseStrandedPacks(*this);
    trashedGames = map(data.trashedGames, loadGame);
    // Only now, since every game that is made takes its share of it.
    conferenceHype = data.conferenceHype.value_or(0);

    restartRandom();
}

std::shared_ptr<Company> Company::Copy() const {
    auto copy = std::make_shared<Company>(services);
    copy->takeOverBooks(*this, cash(), fans(), researchPoints());
    return copy;
}

Company::Company(RulesServices& services, const SaveDataCompany& data) : Company(services) {
    takeOverBooks(data, data.cash, data.fans, data.researchPoints);
    randomCalled = 0;
}

void Company::takeOverBooks(const CompanyRecord& books, double cash, std::int64_t fans, int researchPoints) {
    static_cast<CompanyRecord&>(*this) = books;
    staff.clear();
    rndCrew.clear();
    hwCrew.clear();
    levelOverlay.reset();
    setCash(cash);
    setFans(fans);
    setResearchPoints(researchPoints);
}

} // namespace bwk
