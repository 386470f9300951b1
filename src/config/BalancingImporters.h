#pragma once

#include "catalogue/CatalogueFwd.h"

#include <map>
#include <string>
#include <vector>

// The balancing files, read and ready to be handed to their catalogues.
namespace bwk {

class JsonFields;

/// A file of items, each under the name of the catalogue's field that it fills.
template <class Catalogue>
class ItemsImportable {
public:
    /// Replaces every named item of the catalogue. Gives the keys that the file lacks; their items are null.
    std::vector<std::string> ToImportedType(Catalogue& catalogue) const;
    void describe(JsonFields& fields);

private:
    std::map<std::string, ResearchItemPtr> items;
};

using ResearchImportable = ItemsImportable<Research>;
using TrainingImportable = ItemsImportable<Training>;

/// The file of platforms.
class PlatformsImportable {
public:
    void ToImportedType(Platforms& platforms) const;
    void describe(JsonFields& fields);

private:
    PlatformPtr noPlatformsAvailablePlatform;
    PlatformList earlyPlatforms;
    PlatformList laterPlatforms;
};

/// A single item in the flat form, in which `v` and `lastSpawnTick` are never absent and default to 0.
struct ResearchItemImportable {
    std::string json;

    void ToImportedType(ResearchItem& item) const;
    ResearchItemPtr CreateImportedType() const;
};

} // namespace bwk
