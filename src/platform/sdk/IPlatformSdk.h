#pragma once

#include "engine/core/Event.h"
#include "platform/sdk/PlatformAnswers.h"
#include "platform/sdk/PlatformEvent.h"

#include <functional>

namespace bwk {

/// All that the game needs of a publisher's platform. Only `VelmoraSdkMediator` calls it.
///
/// A request is answered on the main thread: inside the call, later, or never.
class IPlatformSdk {
public:
    template <class Answer>
    using Reply = std::function<void(Answer)>;

    virtual ~IPlatformSdk() = default;

    virtual std::string version() const = 0;
    virtual bool isOnline() const = 0;

    // The player.
    virtual std::optional<PlatformProfile> currentProfile() = 0;
    virtual void setPreferredLanguage(const std::string& languageCode) = 0;
    virtual bool hasPlayerServices() const = 0;
    virtual void setOverlayButtonShown(bool shown) = 0;
    /// Raised with the previous and the current player. The same player is always the same entry.
    Event<const PlatformProfile*, const PlatformProfile*> onPlayerChanged;

    // Cloud blobs.
    virtual bool hasBlobStore() const = 0;
    virtual void listBlobs(Reply<BlobListAnswer> reply) = 0;
    virtual void readBlob(const std::string& id, Reply<BlobReadAnswer> reply) = 0;
    virtual void writeBlob(const std::string& id, const std::string& bytes, Reply<BlobWriteAnswer> reply) = 0;
    virtual void deleteBlob(const std::string& id, Reply<BlobWriteAnswer> reply) = 0;
    virtual void resolveConflict(const std::string& id, ConflictResolution resolution, Reply<PlatformAnswer> reply) = 0;

    // Achievements.
    virtual void listAchievements(Reply<AchievementListAnswer> reply) = 0;
    virtual void unlockAchievement(const std::string& name, Reply<PlatformAnswer> reply) = 0;
    virtual void showAchievementPanel() = 0;

    // Telemetry.
    virtual void logEvent(const PlatformEvent& event) = 0;
};

} // namespace bwk
