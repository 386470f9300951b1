/*
 * Maps the id and the three switches to JSON keys of the same names, none of them required.
 */
#include "config/RemoteSettings.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void RemoteSettings::describe(JsonFields& fields) {
    fields("id", id);
    fields("supporterPacksEnabled", supporterPacksEnabled);
    fields("ignoreHashMismatch", ignoreHashMismatch);
    fields("enableSteamKey", enableSteamKey);
}

} // namespace bwk
