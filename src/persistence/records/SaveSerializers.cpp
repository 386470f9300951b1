/*
 * Converts between live research items and engines and the short records that a save holds. Saving
 * reduces items to ids, with progress or experience where needed; loading finds catalogue items by
 * id or, for development steps, builds new ones. Features and engines both resolve their ids
 * through `EnginePartsSerializer`, so unknown ids are treated alike.
 */
#include "persistence/records/SaveSerializers.h"

#include "catalogue/research/Research.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonFields.h"
#include "simulation/records/company/EngineType.h"

namespace bwk {

using BWKExtensions::map;

void SavedFeature::describe(JsonFields& fields) {
    fields("id", id);
    fields("experience", experience);
}

void SavedWorkItem::describe(JsonFields& fields) {
    fields("id", id);
    fields("lastUpdate", lastUpdate);
    fields("progress", progress);
    fields.nullWhenEmpty("type", type);
    fields.nullWhenEmpty("missionType", missionType);
    fields("duration", duration);
}

std::vector<SavedFeature> FeatureSerializer::save(const ResearchItems& features) {
    return map(features, [](const ResearchItemPtr& item) { return SavedFeature{item->id, item->experience}; });
}

ResearchItems FeatureSerializer::load(const Research& research, const std::vector<SavedFeature>& saved) {
    return EnginePartsSerializer::load(research, map(saved, &SavedFeature::id));
}

std::vector<SavedWorkItem> CompanyFeatureSerializer::save(const ResearchItems& workItems) {
    return map(workItems, [](const ResearchItemPtr& item) {
        // A step without a duration is stored with 0, and it comes back with a duration of 0
        // rather than with none.
        return SavedWorkItem{item->id,   item->lastUpdate,  item->progress,
                             item->type, item->missionType, item->duration.value_or(0)};
    });
}

ResearchItems CompanyFeatureSerializer::load(const std::vector<SavedWorkItem>& saved) {
    return map(saved, [](const SavedWorkItem& entry) {
        // A fresh item keeps this step's progress apart from the catalogue's item of the same id.
        // Fields not set below keep their defaults.
        auto item = std::make_shared<ResearchItem>();
        item->id = entry.id;
        item->lastUpdate = entry.lastUpdate;
        item->progress = entry.progress;
        item->type = entry.type;
        item->missionType = entry.missionType;
        item->duration = entry.duration;
        return item;
    });
}

std::vector<std::string> EnginePartsSerializer::save(const ResearchItems& parts) {
    return map(parts, &ResearchItem::id);
}

ResearchItems EnginePartsSerializer::load(const Research& research, const std::vector<std::string>& ids) {
    ResearchItems parts = map(ids, [&research](const std::string& id) { return research.findById(id); });
    // An id that is not found leaves a null, which is removed here so that callers get no empty
    // entries. Three ids with one unknown give two items, so positions need not match those of
    // `ids`.
    std::erase(parts, nullptr);
    return parts;
}

EngineType EngineSerializer::save(const EngineType& engine) {
    EngineType saved = engine;
    // The ids take the place of the item pointers, which are then cleared in the copy. The engine
    // passed in stays as it was.
    saved.partsIds = EnginePartsSerializer::save(engine.convertedParts);
    saved.convertedParts.clear();
    return saved;
}

EnginePtr EngineSerializer::load(const Research& research, const EngineType& saved) {
    auto engine = std::make_shared<EngineType>(saved);
    // `partsIds` is copied along with the rest and still lists ids that the lookup dropped;
    // `convertedParts` holds just the items found.
    engine->convertedParts = EnginePartsSerializer::load(research, saved.partsIds);
    return engine;
}

} // namespace bwk
