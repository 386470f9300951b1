#include "platform/sdk/LocalPlatform.h"

#include "engine/core/Log.h"
#include "engine/system/Files.h"
#include "engine/system/UnreplayedRandom.h"
#include "foundation/json/Json.h"
#include "persistence/store/DataStoreLocal.h"
#include "platform/achievements/AchievementMapping.h"

#include <fmt/format.h>

#include <array>
#include <regex>

namespace bwk {
namespace {

constexpr std::size_t GUID_LENGTH = 36;
constexpr char GUID[] = "[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}";

/// A blob's file holds its time stamp on the first line, and then its bytes.
void storeBlob(const std::string& path, const std::string& bytes) {
    Files::write(path, SaveTime::now().ToString() + '\n' + bytes);
}

std::optional<Blob> loadBlob(const std::string& path) {
    const std::optional<std::string> content = Files::read(path);
    if (!content)
        return std::nullopt;
    const std::size_t lineEnd = content->find('\n');
    if (lineEnd == std::string::npos)
        throw FileError(fmt::format("The blob \"{}\" is damaged", path));
    return Blob{content->substr(lineEnd + 1), content->substr(0, lineEnd)};
}

/// Replies with the answer that `fill` makes, or with the error that stopped it.
template <class Answer, class Fill>
void answerWith(const IPlatformSdk::Reply<Answer>& reply, Fill fill) {
    Answer answer;
    try {
        fill(answer);
    } catch (const std::invalid_argument& refusal) {
        answer.error = PlatformError{PlatformError::InvalidId, refusal.what()};
    } catch (const std::runtime_error& failure) {
        answer.error = PlatformError{PlatformError::Failed, failure.what()};
    }
    reply(std::move(answer));
}

std::string checkedId(const std::string& id) {
    if (id.empty() || Files::escapeName(id) != id)
        throw std::invalid_argument("A blob id must be a plain file name");
    return id;
}

/// The keys of the saved games. There is a slot of achievements too, even for a player who has only seen the title.
std::vector<std::string> listGameKeys() {
    static const std::regex GAME_FILE("local_(slot_(?:auto|[1-9]).*)[.]txt");
    std::vector<std::string> keys;
    for (const std::string& name : Files::list(Files::dataFolder())) {
        if (std::smatch parts; std::regex_match(name, parts, GAME_FILE))
            keys.push_back(parts[1]);
    }
    return keys;
}

/// The id in the name of the save that was written last.
std::optional<std::string> findPlayerIdInSaves() {
    static const std::regex PLAYERS_KEY(fmt::format(".+({})", GUID));
    std::optional<std::string> id;
    SaveTime latest;
    for (const std::string& key : listGameKeys()) {
        std::smatch parts;
        if (!std::regex_match(key, parts, PLAYERS_KEY))
            continue;
        if (const SaveTime written = DataStoreLocal::GetKeyLastSaveDate(key); latest < written) {
            latest = written;
            id = parts[1];
        }
    }
    return id;
}

bool isInSaves(const std::string& playerId) {
    const std::string ending = Files::escapeName(playerId);
    return std::ranges::any_of(listGameKeys(), [&ending](const std::string& key) { return key.ends_with(ending); });
}

/// A file that cannot be read is logged, and counts as absent.
std::optional<std::string> readOrReport(const std::string& path) {
    try {
        return Files::read(path);
    } catch (const FileError& failure) {
        Log::error(failure.what());
        return std::nullopt;
    }
}

/// Every save's file name carries this id. So one with saves is never replaced, and one that was lost or damaged is
/// found again.
std::string loadOrCreatePlayerId(const std::string& path) {
    const std::string text = readOrReport(path).value_or("");
    const std::string stored = Files::escapeName(text.substr(0, GUID_LENGTH));
    const auto found = findPlayerIdInSaves();
    const bool isUnused = !found && std::regex_match(stored, std::regex(GUID));
    if (text.size() >= GUID_LENGTH && (isUnused || isInSaves(stored)))
        return stored;
    const std::string id = found ? *found : UnreplayedRandom::guid();
    try {
        Files::write(path, id + '\n');
    } catch (const FileError& failure) {
        Log::error(failure.what());
    }
    return id;
}

struct TelemetryLine {
    std::string time;
    PlatformEvent event;

    void describe(JsonFields& fields) {
        static constexpr std::array KINDS{"newGameStart", "gameComplete", "ftueStart", "ftueStepComplete",
                                          "ftueComplete", "checkpoint",   "custom"};
        fields("time", time);
        fields.writeOnly("kind", std::string(KINDS.at(static_cast<std::size_t>(event.kind))));
        fields.whenSet("number", event.number);
        fields.whenSet("name", event.name);
        fields.whenSet("type", event.type);
        fields.whenSet("description", event.description);
        fields.whenSet("json", event.json);
    }
};

} // namespace

LocalPlatform::LocalPlatform() : folder(Files::dataFolder() + "/platform") {}

// The player

std::optional<PlatformProfile> LocalPlatform::currentProfile() {
    if (!profile)
        profile = {loadOrCreatePlayerId(folder + "/player-id"), "Player", readOrReport(folder + "/language")};
    return profile;
}

void LocalPlatform::setPreferredLanguage(const std::string& languageCode) {
    Files::write(folder + "/language", languageCode);
    if (profile)
        profile->preferredLanguage = languageCode;
}

// Blobs

std::string LocalPlatform::blobFile(const std::string& id) const {
    return folder + "/blobs/" + checkedId(id);
}

std::string LocalPlatform::remoteFile(const std::string& id) const {
    return folder + "/conflicts/" + checkedId(id);
}

std::optional<BlobConflict> LocalPlatform::conflictOf(const std::string& id) const {
    std::optional<Blob> remote = loadBlob(remoteFile(id));
    if (!remote)
        return std::nullopt;
    return BlobConflict{loadBlob(blobFile(id)).value_or(Blob{}), std::move(*remote)};
}

void LocalPlatform::listBlobs(Reply<BlobListAnswer> reply) {
    answerWith(reply, [&](BlobListAnswer& answer) { answer.ids = Files::list(folder + "/blobs"); });
}

void LocalPlatform::readBlob(const std::string& id, Reply<BlobReadAnswer> reply) {
    answerWith(reply, [&](BlobReadAnswer& answer) {
        answer.conflict = conflictOf(id);
        if (answer.conflict)
            return;
        answer.blob = loadBlob(blobFile(id));
        if (!answer.blob)
            answer.error = PlatformError{PlatformError::NotFound, "There is no blob " + id};
    });
}

void LocalPlatform::writeBlob(const std::string& id, const std::string& bytes, Reply<BlobWriteAnswer> reply) {
    answerWith(reply, [&](BlobWriteAnswer& answer) {
        storeBlob(blobFile(id), bytes);
        answer.conflict = conflictOf(id);
    });
}

void LocalPlatform::deleteBlob(const std::string& id, Reply<BlobWriteAnswer> reply) {
    answerWith(reply, [&](BlobWriteAnswer& answer) {
        answer.conflict = conflictOf(id);
        if (!answer.conflict)
            Files::remove(blobFile(id));
    });
}

void LocalPlatform::resolveConflict(const std::string& id, ConflictResolution resolution, Reply<PlatformAnswer> reply) {
    answerWith(reply, [&](PlatformAnswer&) {
        if (const auto remote = Files::read(remoteFile(id)); remote && resolution == ConflictResolution::KeepRemote)
            Files::write(blobFile(id), *remote);
        Files::remove(remoteFile(id));
    });
}

void LocalPlatform::receiveRemoteBlob(const std::string& id, const std::string& bytes) {
    storeBlob(Files::exists(blobFile(id)) ? remoteFile(id) : blobFile(id), bytes);
}

// Achievements

std::string LocalPlatform::achievementsFile() {
    return fmt::format("{}/achievements-{}.json", folder, currentProfile().value_or(PlatformProfile{}).playerId);
}

std::set<std::string> LocalPlatform::unlockedAchievements() {
    try {
        return Json::read<std::set<std::string>>(Files::read(achievementsFile()).value_or("[]"));
    } catch (const JsonError&) {
        return {}; // The game unlocks again what it finds locked.
    }
}

void LocalPlatform::listAchievements(Reply<AchievementListAnswer> reply) {
    answerWith(reply, [&](AchievementListAnswer& answer) {
        const std::set<std::string> unlocked = unlockedAchievements();
        for (const std::string& name : AchievementMapping::shipped().nativeIds())
            answer.achievements.push_back({name, !unlocked.contains(name)});
    });
}

void LocalPlatform::unlockAchievement(const std::string& name, Reply<PlatformAnswer> reply) {
    answerWith(reply, [&](PlatformAnswer&) {
        if (std::set<std::string> unlocked = unlockedAchievements(); unlocked.insert(name).second)
            Files::write(achievementsFile(), Json::write(unlocked));
    });
}

// Telemetry

void LocalPlatform::logEvent(const PlatformEvent& event) {
    try {
        if (Files::size(telemetryFile()) >= TELEMETRY_LIMIT) {
            Files::write(telemetryFile() + ".old", Files::read(telemetryFile()).value_or(""));
            Files::remove(telemetryFile());
        }
        Files::append(telemetryFile(), Json::write(TelemetryLine{SaveTime::now().ToString(), event}) + '\n');
    } catch (const FileError& failure) {
        Log::warning(failure.what());
    }
}

} // namespace bwk
