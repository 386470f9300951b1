/*
 * Fills one list with the workers of both labs, either as newcomers or from the company's saved
 * records, then ticks them and writes them back. Both ways of filling clear the list first and
 * take the hardware lab before the R&D lab, so it stays in order of lab and id. A lab that is not
 * open gets nobody, and a later store then leaves its saved list empty.
 */
#include "office/model/LabCrews.h"

#include "office/model/ProjectWorkerVisual.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <algorithm>

namespace bwk {

bool LabCrews::isLabOpen(const Company& company, int zone) {
    return company.currentLevel >= OfficeLevel::HEADQUARTERS &&
           ((zone == GameManager::HW_LAB_ZONE && company.flags.hwLabUnlocked) ||
            (zone == GameManager::RND_LAB_ZONE && company.flags.rndLabUnlocked));
}

void LabCrews::hireAfresh() {
    crew.clear();
    setupCrew(GameManager::HW_LAB_ZONE, {});
    setupCrew(GameManager::RND_LAB_ZONE, {});
}

void LabCrews::restore() {
    crew.clear();
    setupCrew(GameManager::HW_LAB_ZONE, services.company().hwCrew);
    setupCrew(GameManager::RND_LAB_ZONE, services.company().rndCrew);
}

void LabCrews::setupCrew(int zone, const std::vector<ProjectWorkerVisualSaveData>& saved) {
    if (!isLabOpen(services.company(), zone))
        return;
    for (int id = 0; id < CREW_SIZE; ++id) {
        // Saved records are matched by position, since zone and id are overwritten below. With 5
        // records, ids 0 to 4 carry on and ids 5 to 12 start from a default record.
        ProjectWorkerVisualSaveData record = id < std::ssize(saved) ? saved[id] : ProjectWorkerVisualSaveData();
        record.zone = zone;
        record.id = id;
        crew.push_back(std::make_shared<ProjectWorkerVisual>(services, office, record));
    }
}

void LabCrews::store(Company& company) const {
    company.hwCrew.clear();
    company.rndCrew.clear();
    for (const Worker& worker : crew)
        (worker->zone() == GameManager::HW_LAB_ZONE ? company.hwCrew : company.rndCrew).push_back(worker->save());
}

void LabCrews::tick() {
    // By index and by handle, because a finished project can bring new crews.
    for (std::size_t index = 0; index < crew.size(); ++index) {
        const Worker worker = crew[index];
        worker->tick();
    }
}

bool LabCrews::isPresent(int zone, int workerId) const {
    return std::ranges::any_of(crew, [&](const Worker& worker) {
        return worker->zone() == zone && worker->id() == workerId && worker->isPresent();
    });
}

} // namespace bwk
