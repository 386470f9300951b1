#include "support/UnreliablePlatform.h"

#include <stdexcept>

namespace bwk {

template <class Answer>
void UnreliablePlatform::serve(const Reply<Answer>& reply, std::function<void()> work) {
    if (mood == Mood::Throwing)
        throw std::runtime_error("The platform broke down");
    if (mood == Mood::Failing || !online) {
        Answer answer;
        answer.error = PlatformError{PlatformError::Failed, "The platform is out of reach"};
        reply(answer);
    } else if (mood == Mood::Slow) {
        held.push_back(std::move(work));
    } else {
        work();
    }
}

void UnreliablePlatform::answerHeldRequests() {
    for (const auto& work : std::exchange(held, {}))
        work();
}

void UnreliablePlatform::changePlayer(const std::string& playerId, std::optional<std::string> language) {
    const PlatformProfile* previous = laterPlayers.empty() ? nullptr : &laterPlayers.back();
    laterPlayers.push_back({playerId, "Another player", std::move(language)});
    onPlayerChanged(previous, &laterPlayers.back());
}

std::optional<PlatformProfile> UnreliablePlatform::currentProfile() {
    if (!signedIn)
        return std::nullopt;
    return laterPlayers.empty() ? LocalPlatform::currentProfile() : laterPlayers.back();
}

void UnreliablePlatform::listBlobs(Reply<BlobListAnswer> reply) {
    serve(reply, [=, this] { LocalPlatform::listBlobs(reply); });
}

void UnreliablePlatform::readBlob(const std::string& id, Reply<BlobReadAnswer> reply) {
    serve(reply, [=, this] { LocalPlatform::readBlob(id, reply); });
}

void UnreliablePlatform::writeBlob(const std::string& id, const std::string& bytes, Reply<BlobWriteAnswer> reply) {
    writeRequests.push_back(id);
    serve(reply, [=, this] { LocalPlatform::writeBlob(id, bytes, reply); });
}

void UnreliablePlatform::deleteBlob(const std::string& id, Reply<BlobWriteAnswer> reply) {
    serve(reply, [=, this] { LocalPlatform::deleteBlob(id, reply); });
}

void UnreliablePlatform::resolveConflict(const std::string& id, ConflictResolution resolution,
                                         Reply<PlatformAnswer> reply) {
    serve(reply, [=, this] { LocalPlatform::resolveConflict(id, resolution, reply); });
}

void UnreliablePlatform::listAchievements(Reply<AchievementListAnswer> reply) {
    serve(reply, [=, this] { LocalPlatform::listAchievements(reply); });
}

void UnreliablePlatform::unlockAchievement(const std::string& name, Reply<PlatformAnswer> reply) {
    unlockRequests.push_back(name);
    serve(reply, [=, this] { LocalPlatform::unlockAchievement(name, reply); });
}

} // namespace bwk
