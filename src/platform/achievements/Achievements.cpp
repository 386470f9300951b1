#include "platform/achievements/Achievements.h"

#include "config/SettingsType.h"
#include "engine/core/Engine.h"
#include "foundation/Logger.h"
#include "foundation/json/Json.h"
#include "persistence/DataStore.h"
#include "persistence/records/SaveTime.h"
#include "platform/VelmoraSdkMediator.h"
#include "platform/achievements/AchievementCatalogue.h"
#include "simulation/GameManager.h"
#include "simulation/RulesServices.h"

#include <algorithm>

// NOLINTBEGIN(clang-analyzer-cplusplus.NewDeleteLeaks): the analyser loses sight of what a std::function owns.
namespace bwk {
namespace {

constexpr Logger logger{"bwk::Achievements"};
constexpr double UNLOCK_RETRY_SECONDS = 5;

/// One entry of the achievements slot.
struct AchievementData {
    std::string Id;
    std::string AtDate;

    void describe(JsonFields& fields) {
        fields("Id", Id);
        fields("AtDate", AtDate);
    }
};

/// A copy that cannot be read holds nothing; the other copy and the settings still count.
std::vector<AchievementData> readSlot(const std::string& text) {
    try {
        return text.empty() ? std::vector<AchievementData>() : Json::read<std::vector<AchievementData>>(text);
    } catch (const JsonError& failure) {
        logger.WarnServices(std::string("A stored list of achievements is unreadable: ") + failure.what());
        return {};
    }
}

} // namespace

void Achievements::Initialize() {
    catalogue = buildAchievementCatalogue();
    reloadRequest = services.sdkMediator.RequestGameReloadEvent.subscribe([this] { startWithPlayer(); });
    startWithPlayer();
}

void Achievements::startWithPlayer() {
    player = {};
    playerLifetime.reset();
    playerRoutines.stopAll();
    playerRoutines.start(loadOnceSignedIn());
}

Routine Achievements::loadOnceSignedIn() {
    while (!services.sdkMediator.IsAuthenticated())
        co_await nextFrame();
    LoadPlayerAchievements();
}

const AchievementType* Achievements::getWidthId(const std::string& id) const {
    const auto found = std::ranges::find(catalogue, id, &AchievementType::id);
    return found == catalogue.end() ? nullptr : &*found;
}

// Earning

bool Achievements::areAchievementsDisabled() const {
    return services.gameManager.flags.achievementsDisabled;
}

bool Achievements::hasAchieved(const std::string& id) const {
    return std::ranges::count(services.dataStore.GetStoredAchievements().achieved, id, &StoredAchievement::id) > 0;
}

bool Achievements::isActivated(const std::string& id) const {
    return std::ranges::count(player.manuallyActivated, id) > 0;
}

void Achievements::activate(const std::string& id) {
    if (areAchievementsDisabled() || isActivated(id))
        return;
    player.manuallyActivated.push_back(id);
    if (services.sdkMediator.IsAuthenticated())
        services.sdkMediator.UnlockAchievement(id, {});
    else
        logger.WarnServices("Unable to unlock achievement on social platform, not authenticated");
}

std::vector<const AchievementType*> Achievements::checkForNew(Company* company) {
    std::vector<const AchievementType*> earned;
    if (areAchievementsDisabled() || !company)
        return earned;
    for (const AchievementType& achievement : catalogue) {
        if (!hasAchieved(achievement.id) && (achievement.GetIsAchieved(*company) || isActivated(achievement.id)))
            earned.push_back(&achievement);
    }
    return earned;
}

void Achievements::complete(const AchievementType& achievement) {
    if (!hasAchieved(achievement.id))
        Complete({&achievement}, true);
}

void Achievements::Complete(const std::vector<const AchievementType*>& achievements, bool shouldSave) {
    if (areAchievementsDisabled())
        return;
    for (const AchievementType* achievement : achievements) {
        if (!hasAchieved(achievement->id))
            store(*achievement);
    }
    if (shouldSave)
        SavePlayerAchievements();
}

void Achievements::store(const AchievementType& achievement) {
    services.dataStore.GetStoredAchievements().achieved.push_back(
        {.id = achievement.id, .time = SaveTime::now().ToString()});
    if (achievement.isPoster)
        activate(AchievementIds::easterEggs);
    unlockOnPlatform(achievement.id);
}

void Achievements::resetAchievements() {
    services.dataStore.GetStoredAchievements().achieved.clear();
    player.manuallyActivated.clear();
}

// The stored copies

void Achievements::SavePlayerAchievements() {
    // Until the stored copies have been read, the list in memory may be the shorter one.
    const bool awaitsFirstLoad = !player.hasLoaded && services.sdkMediator.IsAuthenticated();
    player.isSaveQueued = player.isSaveInProgress || awaitsFirstLoad || !services.dataStore.IsSaveAllowed();
    if (player.isSaveQueued) {
        saveWhenAllowed();
        return;
    }

    player.isSaveInProgress = true;
    std::vector<AchievementData> entries;
    for (const StoredAchievement& achieved : services.dataStore.GetStoredAchievements().achieved)
        entries.push_back({achieved.id, achieved.time});
    const auto onAnswer = playerLifetime.guard([this](const auto&...) { saveEnded(); });
    services.dataStore.SaveToSlotAsync(ACHIEVEMENTS_STR, Json::write(entries), onAnswer, onAnswer);
}

void Achievements::saveEnded() {
    player.isSaveInProgress = false;
    runQueuedSave();
}

void Achievements::runQueuedSave() {
    if (player.isSaveQueued)
        SavePlayerAchievements();
}

/// The cloud may be busy with a saved game, whose end nobody reports here.
void Achievements::saveWhenAllowed() {
    if (!saveRetry.isRunning() && !services.dataStore.IsSaveAllowed()) {
        const auto isAllowed = [this] { return services.dataStore.IsSaveAllowed(); };
        saveRetry = playerRoutines.start(callAfter(waitUntil(isAllowed), [this] { runQueuedSave(); }));
    }
}

void Achievements::LoadPlayerAchievements() {
    player.isLoadQueued = player.isLoadInProgress;
    if (player.isLoadQueued)
        return;

    player.isLoadInProgress = true;
    const auto onLoaded = [this](const std::string& localText, const std::string& cloudText) {
        dispatch([=, this] {
            restore(localText, cloudText);
            loadEnded();
        });
    };
    const auto onFailed = [this](const std::string& message) {
        dispatch([=, this] {
            logger.InfoServices(message); // Every new player starts without a stored copy.
            loadEnded();
        });
    };
    services.dataStore.LoadAchievements(playerLifetime.guard(onLoaded), playerLifetime.guard(onFailed));
}

void Achievements::restore(const std::string& localText, const std::string& cloudText) {
    if (localText.empty() && cloudText.empty())
        return;
    const std::vector<AchievementData> local = readSlot(localText);
    const std::vector<AchievementData> cloud = readSlot(cloudText);
    std::vector<const AchievementType*> restored;
    for (const AchievementType& achievement : catalogue) {
        if (std::ranges::count(local, achievement.id, &AchievementData::Id) > 0 ||
            std::ranges::count(cloud, achievement.id, &AchievementData::Id) > 0)
            restored.push_back(&achievement);
    }
    Complete(restored, true);
}

void Achievements::loadEnded() {
    player.isLoadInProgress = false;
    player.hasLoaded = true;
    runQueuedSave();
    if (player.isLoadQueued)
        LoadPlayerAchievements();
}

void Achievements::OnApplicationFocus(bool hasFocus) {
    if (!hasFocus)
        SavePlayerAchievements();
}

void Achievements::OnApplicationPause(bool isPaused) {
    OnApplicationFocus(!isPaused);
}

// The platform's list

void Achievements::unlockOnPlatform(const std::string& id) {
    const auto retryIfRefused = [this, id](bool unlocked) {
        if (!unlocked)
            playerRoutines.start(callAfter(waitReal(UNLOCK_RETRY_SECONDS), [this, id] { unlockOnPlatform(id); }));
    };
    services.sdkMediator.UnlockAchievement(id, playerLifetime.guard(retryIfRefused));
}

void Achievements::LoadNativeAchievements() {
    if (!services.sdkMediator.IsAuthenticated()) {
        logger.ErrorServices("Not authenticated on socialManager");
        return;
    }
    services.sdkMediator.GetAchievements(
        playerLifetime.guard([this](const auto& entries) { OnNativeAchievementsLoaded(entries); }));
}

void Achievements::OnNativeAchievementsLoaded(const std::vector<PlatformAchievement>& entries) {
    for (const PlatformAchievement& entry : entries) {
        const AchievementType* achievement = getWidthId(entry.name);
        if (!achievement)
            logger.ErrorServices("Unknown achievement id: " + entry.name);
        else if (!entry.isLocked && !hasAchieved(entry.name))
            dispatch([this, achievement] { complete(*achievement); });
        else if (entry.isLocked && hasAchieved(entry.name))
            unlockOnPlatform(entry.name);
    }
}

void Achievements::dispatch(std::function<void()> action) {
    Engine::current().mainThread.post(playerLifetime.guard(std::move(action)));
}

} // namespace bwk
// NOLINTEND(clang-analyzer-cplusplus.NewDeleteLeaks)
