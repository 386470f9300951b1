/*
 * Reads the animation records from a JSON asset on first use, keeps them, and finds them by name.
 * `Item` goes through `GetAll`, so either call may be the one that reads the file. The animation
 * names of a record are checked while its fields are being described.
 */
#include "office/model/animation/AnimationSpriteSheets.h"

#include "foundation/json/JsonAssets.h"
#include "office/model/animation/SpriteSheet.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

namespace bwk {
namespace {

constexpr char CATALOGUE_FILE[] = "data/animations.json";
constexpr std::string_view ANIMATION_NAMES[] = {AnimationName::ALL, AnimationName::START, AnimationName::LOOP,
                                                AnimationName::END};

struct CatalogueFile {
    std::vector<BitmapAnimationData> records;

    void describe(JsonFields& fields) { fields.required("records", records); }
};

} // namespace

void BitmapAnimationData::describe(JsonFields& fields) {
    fields.required("name", fieldName);
    fields.required("atlas", baseImage);
    fields.required("clip", clip);
    fields.required("count", count);
    fields.required("animations", animations);
    for (const auto& [name, range] : animations) {
        // `#stop` counts as unknown too, which keeps the stop marker of storyboards apart from
        // real animations.
        if (std::ranges::count(ANIMATION_NAMES, name) == 0)
            fields.fail("animations", fmt::format("{} is unknown", name));
    }
    fields.required("fps", targetFPS);
}

const std::vector<BitmapAnimationData>& AnimationSpriteSheets::GetAll() const {
    // Empty stands for not yet read. Once filled, the vector is not changed again, so references
    // to its records hold for as long as this object lives.
    if (animationData.empty())
        animationData = Json::readAsset<CatalogueFile>(CATALOGUE_FILE).records;
    return animationData;
}

const BitmapAnimationData& AnimationSpriteSheets::Item(std::string_view fieldName) const {
    const std::vector<BitmapAnimationData>& records = GetAll();
    const auto found = std::ranges::find(records, fieldName, &BitmapAnimationData::fieldName);
    if (found == records.end())
        throw std::out_of_range("No animation named '" + std::string(fieldName) + "' in " + CATALOGUE_FILE);
    return *found;
}

} // namespace bwk
