#pragma once

#include <optional>
#include <string>
#include <vector>

namespace bwk {

struct PlatformProfile {
    std::string playerId;
    std::string handle;
    std::optional<std::string> preferredLanguage;
};

struct PlatformError {
    enum Code { Failed = 1, NotFound, InvalidId, TimedOut };

    Code code = Failed;
    std::string message;
};

/// The answer to a request that brings nothing back, and what all other answers have in common.
struct PlatformAnswer {
    std::optional<PlatformError> error;
};

struct Blob {
    std::string bytes;
    /// When the platform last took the blob over, in ISO 8601.
    std::string timeStamp;
};

/// The copy on this device and the copy on the server have gone separate ways.
struct BlobConflict {
    Blob local;
    Blob remote;
};

enum class ConflictResolution { KeepLocal, KeepRemote };

struct BlobListAnswer : PlatformAnswer {
    std::vector<std::string> ids;
};

/// Holds an error, a blob or a conflict.
struct BlobReadAnswer : PlatformAnswer {
    std::optional<Blob> blob;
    std::optional<BlobConflict> conflict;
};

/// The answer to writing or deleting. It worked if there is neither an error nor a conflict.
struct BlobWriteAnswer : PlatformAnswer {
    std::optional<BlobConflict> conflict;
};

struct PlatformAchievement {
    std::string name;
    bool isLocked = true;
};

struct AchievementListAnswer : PlatformAnswer {
    std::vector<PlatformAchievement> achievements;
};

} // namespace bwk
