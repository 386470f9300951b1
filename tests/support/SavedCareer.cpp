#include "support/SavedCareer.h"

#include "catalogue/research/Research.h"
#include "engine/system/Files.h"
#include "market/licences/LicenceCatalogue.h"
#include "market/streamers/StreamersController.h"
#include "persistence/DataStore.h"
#include "support/HeadlessCareer.h"

namespace bwk {
namespace {

constexpr int SEED = 2;
constexpr int LAST_YEAR = 45;

bool hasReached(const Company& company, SavedCareer::Age age) {
    switch (age) {
        case SavedCareer::Age::Early: return !company.gameLog.empty();
        case SavedCareer::Age::Middle: return company.staff.size() > 3 && company.flags.publishersEnabled;
        case SavedCareer::Age::Late:
            return company.flags.rndLabUnlocked && std::ssize(company.staff) == company.maxStaff;
    }
    return true;
}

void saveTo(HeadlessGame& game, const std::string& slot) {
    game.manager.Save(slot);
    if (!game.engine.advanceUntil([&game] { return !game.services.dataStore.isBusy(); }))
        throw std::runtime_error("The save never ends");
}

} // namespace

SavedCareer::SavedCareer(Age age) {
    Files::remove(Files::dataFolder());
    HeadlessGame game({.seed = SEED, .tutorial = true, .gameLengthModifier = 1.16667F});
    HeadlessCareer career(game, SEED);
    career.hasPatron = age != Age::Early;
    Company& company = game.company();
    company.slot = "1";
    for (int year = 2; !hasReached(company, age); ++year) {
        if (year > LAST_YEAR || career.isBankrupt())
            throw std::runtime_error("The career never gets that far");
        career.playUntilYear(year);
    }
    if (age == Age::Late) {
        // When it opens by itself is a matter of luck.
        company.flags.hwLabUnlocked = true;
        company.flags.hwBudget = company.flags.rndBudget = 1;
        const auto& licences = game.services.licences.MovieLicenses();
        company.movieLicenses.assign(licences.begin(), licences.end());
        game.services.streamersController.DebugUnlockFirstStreamer();
        if (const ResearchItemPtr& marketing = game.services.research.Marketing; !company.hasResearched(marketing))
            company.researchCompleted.push_back(marketing);
    }

    saveTo(game, "1");
    saveTo(game, DataStore::SAVE_SLOT_AUTO);
    header = game.services.dataStore.GetValue("1");
    idleBody = game.manager.GetCurrentGamePersistableDataString();
    folder = DataFolderCopy::take();

    game.startGame({.licence = company.movieLicenses.empty() ? nullptr : company.movieLicenses.front()});
    game.advanceWeeks(2);
    busyBody = game.manager.GetCurrentGamePersistableDataString();
}

} // namespace bwk
