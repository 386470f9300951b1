#pragma once

#include "ui/lists/AbstractSelectionItem.h"
#include "ui/widgets/ratings/WidgetPegiRating.h"

namespace bwk {

struct MovieLicenceData;

/// A show that can be licensed, or a padlock while it is not out yet. The row of the show given as its parameter picks
/// itself.
class SelectionItemMovieLicense : public AbstractSelectionItem<const MovieLicenceData*> {
public:
    static constexpr char LAYOUT[] = "ui/rows/concept/LicenceRow";

    bool IsSelectable() override { return !isLocked; }

private:
    void OnSetContent(const MovieLicenceData* const& licence, const std::any& setContentParams) override;
    void SetIsLocked(bool locked);
    void showCost(const MovieLicenceData& licence);
    void showReward(const MovieLicenceData& licence);
    void showAudienceHints(const MovieLicenceData& licence);

    SceneObject& details = child("details");
    Picture& previewIconImage = attach<Picture>("icon");
    Label& labelText = attach<Label>("text");
    Label& costValue = attach<Label>("cost/value");
    Label& rewardText = attach<Label>("rewardText");
    Picture& rewardImage = attach<Picture>("rewardImage");
    WidgetPegiRating& pegiViewPanel = attach<WidgetPegiRating>("pegiRating");
    bool isLocked = false;
};

} // namespace bwk
