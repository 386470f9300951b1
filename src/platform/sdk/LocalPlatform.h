#pragma once

#include "platform/sdk/IPlatformSdk.h"

#include <cstddef>
#include <set>

namespace bwk {

/// A platform that lives in the player's data folder. It signs its one player in at once, answers inside the call,
/// and sends nothing anywhere.
class LocalPlatform : public IPlatformSdk {
public:
    /// The telemetry file starts over at this size, keeping its predecessor.
    static constexpr std::size_t TELEMETRY_LIMIT = 256 * 1024;

    LocalPlatform();

    std::string version() const override { return "local 1.0"; }
    bool isOnline() const override { return true; }

    std::optional<PlatformProfile> currentProfile() override;
    void setPreferredLanguage(const std::string& languageCode) override;
    bool hasPlayerServices() const override { return true; }
    void setOverlayButtonShown(bool) override {}

    bool hasBlobStore() const override { return true; }
    void listBlobs(Reply<BlobListAnswer> reply) override;
    void readBlob(const std::string& id, Reply<BlobReadAnswer> reply) override;
    void writeBlob(const std::string& id, const std::string& bytes, Reply<BlobWriteAnswer> reply) override;
    void deleteBlob(const std::string& id, Reply<BlobWriteAnswer> reply) override;
    void resolveConflict(const std::string& id, ConflictResolution resolution, Reply<PlatformAnswer> reply) override;
    /// Takes in a copy that another device wrote. Until that is resolved, the blob is in conflict.
    void receiveRemoteBlob(const std::string& id, const std::string& bytes);

    void listAchievements(Reply<AchievementListAnswer> reply) override;
    void unlockAchievement(const std::string& name, Reply<PlatformAnswer> reply) override;
    /// This platform has no screens of its own; the game's menu lists the achievements.
    void showAchievementPanel() override {}

    void logEvent(const PlatformEvent& event) override;
    std::string telemetryFile() const { return folder + "/telemetry.log"; }

private:
    std::string blobFile(const std::string& id) const;
    std::string remoteFile(const std::string& id) const;
    std::optional<BlobConflict> conflictOf(const std::string& id) const;
    std::string achievementsFile();
    std::set<std::string> unlockedAchievements();

    std::string folder;
    std::optional<PlatformProfile> profile;
};

} // namespace bwk
