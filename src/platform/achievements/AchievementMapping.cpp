#include "platform/achievements/AchievementMapping.h"

#include "foundation/json/JsonAssets.h"

#include <algorithm>

namespace bwk {

AchievementMapping AchievementMapping::shipped() {
    return Json::readAsset<AchievementMapping>("data/achievement_mapping.json");
}

std::string AchievementMapping::GetNativeId(const std::string& id) const {
    const auto entry = std::ranges::find(idToNativeIdMapping, id, &Entry::id);
    return entry == idToNativeIdMapping.end() ? idInvalidNative : entry->nativeId;
}

std::string AchievementMapping::GetIdFromNativeId(const std::string& nativeId) const {
    const auto entry = std::ranges::find(idToNativeIdMapping, nativeId, &Entry::nativeId);
    return entry == idToNativeIdMapping.end() ? invalidId : entry->id;
}

std::vector<std::string> AchievementMapping::nativeIds() const {
    std::vector<std::string> ids;
    for (const Entry& entry : idToNativeIdMapping)
        ids.push_back(entry.nativeId);
    return ids;
}

void AchievementMapping::SetMapping(const std::string& id, const std::string& nativeId) {
    if (const auto entry = std::ranges::find(idToNativeIdMapping, id, &Entry::id); entry != idToNativeIdMapping.end())
        entry->nativeId = nativeId;
    else
        idToNativeIdMapping.push_back({id, nativeId});
}

void AchievementMapping::describe(JsonFields& fields) {
    fields.required("idToNativeIdMapping", idToNativeIdMapping);
}

void AchievementMapping::Entry::describe(JsonFields& fields) {
    fields.required("id", id);
    fields.required("nativeId", nativeId);
}

} // namespace bwk
