#pragma once

namespace bwk {

class JsonFields;

/// Switches that an online service could set for every player.
struct RemoteSettings {
    int id = 0;
    bool supporterPacksEnabled = false;
    bool ignoreHashMismatch = false;
    bool enableSteamKey = false;

    void describe(JsonFields& fields);
};

} // namespace bwk
