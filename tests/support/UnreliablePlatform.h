#pragma once

#include "platform/sdk/LocalPlatform.h"

#include <list>

namespace bwk {

/// The local platform with the moods of a real one. For a conflict, use `receiveRemoteBlob`.
class UnreliablePlatform : public LocalPlatform {
public:
    enum class Mood {
        Prompt,
        /// Requests wait for `answerHeldRequests`, for ever if that is never called.
        Slow,
        Failing,
        Throwing,
    };

    Mood mood = Mood::Prompt;
    bool online = true;
    bool signedIn = true;

    void answerHeldRequests();
    /// Signs another player in and tells the game.
    void changePlayer(const std::string& playerId, std::optional<std::string> language = {});

    // What the game has asked for.
    std::vector<PlatformEvent> events;
    std::vector<std::string> unlockRequests;
    std::vector<std::string> writeRequests;

    bool isOnline() const override { return online; }
    std::optional<PlatformProfile> currentProfile() override;
    void listBlobs(Reply<BlobListAnswer> reply) override;
    void readBlob(const std::string& id, Reply<BlobReadAnswer> reply) override;
    void writeBlob(const std::string& id, const std::string& bytes, Reply<BlobWriteAnswer> reply) override;
    void deleteBlob(const std::string& id, Reply<BlobWriteAnswer> reply) override;
    void resolveConflict(const std::string& id, ConflictResolution resolution, Reply<PlatformAnswer> reply) override;
    void listAchievements(Reply<AchievementListAnswer> reply) override;
    void unlockAchievement(const std::string& name, Reply<PlatformAnswer> reply) override;
    void logEvent(const PlatformEvent& event) override { events.push_back(event); }

private:
    template <class Answer>
    void serve(const Reply<Answer>& reply, std::function<void()> work);

    std::vector<std::function<void()>> held;
    std::list<PlatformProfile> laterPlayers;
};

} // namespace bwk
