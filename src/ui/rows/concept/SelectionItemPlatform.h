#pragma once

#include "catalogue/CatalogueFwd.h"
#include "ui/lists/AbstractSelectionItem.h"
#include "ui/widgets/ratings/WidgetGenreRating.h"
#include "ui/widgets/ratings/WidgetPegiRating.h"

namespace bwk {

/// A platform with its costs, its market share and what the player knows of its players. One without a licence is
/// picked only by buying that. Its parameter is the platform now in the slot.
class SelectionItemPlatform : public AbstractSelectionItem<PlatformPtr> {
public:
    static constexpr char LAYOUT[] = "ui/rows/concept/PlatformRow";

    SelectionItemPlatform();
    bool IsSelectable() override;

private:
    void OnSetContent(const PlatformPtr& platform, const std::any& setContentParams) override;
    void OnTapped() override;
    bool isLicensed() const;
    bool canAffordLicence() const;
    void showLicence();
    void showHints();
    void offerLicence();

    Picture& imageIcon = attach<Picture>("icon");
    Label& textTitle = attach<Label>("text");
    Label& textDevCosts = attach<Label>("devCosts/value");
    Label& textMarketShare = attach<Label>("marketShare/value");
    SceneObject& goLicenseCosts = child("licenseCosts");
    Label& textLicenseCosts = attach<Label>("licenseCosts/value");
    WidgetPegiRating& pegiRating = attach<WidgetPegiRating>("pegiRating");
    WidgetGenreRating& genreRating = attach<WidgetGenreRating>("genreRating");
    BWKButtonContainer& buttonBuyLicense = attach<BWKButtonContainer>("buttonBuyLicense");
    /// A tap then takes it out of the slot, which is always free.
    bool isInSlot = false;
};

} // namespace bwk
