/*
 * Finds what a company can newly research and tells the player. Ordinary items are compared with
 * the company's completed and available research, and new ones are added to the latter, which
 * keeps them from being found again. Lab projects are instead remembered by id in the company's
 * flags once announced. Both kinds end as notifications queued on the company.
 */
#include "catalogue/research/Research.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <unordered_set>

namespace bwk {
namespace {

using BWKExtensions::localize;

void announce(Company& company, std::string header, std::string text) {
    const auto notice = std::make_shared<Notification>(std::move(header), std::move(text));
    notice->iconType = NotificationIconType::Unlock;
    company.notifications.push_back(notice);
}

// Starts each name on a new line and puts the page marker between full pages: with nine items it
// comes before the eighth, with exactly seven there is none.
std::string pagedNames(const ResearchItems& items) {
    std::string text;
    for (std::size_t index = 0; index < items.size(); ++index) {
        if (index > 0 && index % Research::NUMBER_OF_RESEARCH_ENTRIES == 0)
            text += "...{n}...";
        text += "\n" + items[index]->NameLocalized();
    }
    return text;
}

} // namespace

void Research::checkForNewResearch() {
    Company& company = services.company();
    if (const ResearchItems found = findNewItems(company); !found.empty()) {
        company.availableResearch.insert(company.availableResearch.end(), found.begin(), found.end());
        announce(company, localize("New Research!", "heading"),
                 localize("New research available:") + pagedNames(found));
    }
    // Runs even when no ordinary item was found, since projects have conditions of their own.
    _checkForNewLabResearch(company);
}

ResearchItems Research::findNewItems(const Company& company) const {
    // Whatever else an engine can be built from is completed research, or has no rule that could hold.
    std::unordered_set<const ResearchItem*> known;
    // Items are compared by address, not by id, so the company's lists must hold the very objects
    // of the catalogue.
    for (const ResearchItems* items : {&company.researchCompleted, &company.availableResearch}) {
        for (const ResearchItemPtr& item : *items)
            known.insert(item.get());
    }
    const bool canUseFeatures = company.canDevelopEngine();
    return BWKExtensions::filter(allItems, [&](const ResearchItemPtr& item) {
        // An item with a balance class also needs a company that can develop engines. The test for
        // an empty rule must come before the call, because calling an empty `std::function`
        // throws.
        return !known.contains(item.get()) && (!item->v || canUseFeatures) && item->canResearch &&
               item->canResearch(company);
    });
}

// The one flag holds back the projects of both labs. Each lab then gets at most one notice, with
// its name as the heading.
void Research::_checkForNewLabResearch(Company& company) {
    if (!company.flags.rndLabUnlocked)
        return;

    std::vector<std::string>& announced = company.flags.bigProjectsResearchActiveShown;
    for (const auto& [zone, lab] :
         {std::pair{GameManager::RND_LAB_ZONE, "R&D lab"}, std::pair{GameManager::HW_LAB_ZONE, "Hardware lab"}}) {
        std::string names;
        for (const ResearchItemPtr& project : bigProjectsList) {
            // The rule is called without a test for emptiness, so every project in the list whose
            // zone is one of these labs needs one.
            if (project->targetZone == zone && !BWKExtensions::contains(announced, project->id) &&
                project->canResearch(company)) {
                announced.push_back(project->id);
                names += "\n" + project->NameLocalized();
            }
        }
        if (!names.empty())
            announce(company, localize(lab), localize("New research available:") + " \n" + names);
    }
}

} // namespace bwk
