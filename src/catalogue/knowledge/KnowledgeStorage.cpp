#include "catalogue/knowledge/Knowledge.h"
#include "foundation/Logger.h"
#include "foundation/json/Json.h"
#include "persistence/DataStore.h"
#include "simulation/RulesServices.h"

namespace bwk {
namespace {

constexpr Logger logger{"bwk::Knowledge"};

} // namespace

void Knowledge::LoadPlayerKnowledge() {
    const auto loaded = lifetime.guard([this](const std::string& text) {
        readPlayerKnowledge(text);
        OnLoad();
    });
    services.dataStore.LoadKnowledge(loaded, lifetime.guard([this] { OnLoad(); }));
}

void Knowledge::readPlayerKnowledge(const std::string& text) {
    if (text.empty())
        return;
    try {
        playerKnowledge = Json::read<std::shared_ptr<KnowledgeType>>(text);
    } catch (const JsonError& error) {
        logger.ErrorDefault(std::string("Could not load already gained knowledge. e: ") + error.what());
    }
    if (!playerKnowledge) {
        logger.WarnDefault("Reinitialize playerKnowledge");
        playerKnowledge = std::make_shared<KnowledgeType>();
    }
}

void Knowledge::SavePlayerKnowledge(std::function<void()> callback) {
    // The game is saved next, which must not wait for a slow cloud to take the commit.
    const auto commit = lifetime.guard([this, callback = std::move(callback)] {
        services.dataStore.commit();
        if (callback)
            callback();
    });
    // The store has logged the failure. Losing a few hints is no reason to lose the game as well.
    const auto commitAnyway = [commit](const std::string&) { commit(); };
    services.dataStore.SaveToLocalSlotAsync(KNOWLEDGE_STR, Json::write(*playerKnowledge), commit, commitAnyway);
}

} // namespace bwk
