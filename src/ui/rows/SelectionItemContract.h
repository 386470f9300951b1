#pragma once

#include "catalogue/CatalogueFwd.h"
#include "engine/canvas/widgets/Label.h"
#include "engine/canvas/widgets/Picture.h"
#include "ui/lists/AbstractSelectionItem.h"

#include <memory>

namespace bwk {

struct ProjectContract;

/// An offer on a contract board.
class SelectionItemContract : public AbstractSelectionItem<std::shared_ptr<ProjectContract>> {
protected:
    void OnSetContent(const ContentType& contract, const std::any& setContentParams) override;

    Label& textPay = attach<Label>("textPay");
    Label& textPenalty = attach<Label>("textPenalty");

private:
    Label& textName = attach<Label>("textName");
    Label& textDescription = attach<Label>("textDescription");
};

/// Contract work: so many points in so many weeks.
class SelectionItemContractGeneric : public SelectionItemContract {
public:
    static constexpr char LAYOUT[] = "ui/rows/ContractWorkRow";

private:
    void OnSetContent(const ContentType& contract, const std::any& setContentParams) override;

    Label& textRequiredD = attach<Label>("requiredD/text");
    Label& textRequiredT = attach<Label>("requiredT/text");
    Label& textWeeksToFinish = attach<Label>("weeks/text");
};

/// A publishing deal. It cannot be selected without its topic and its platform's licence, which it offers to buy.
class SelectionItemContractProject : public SelectionItemContract {
public:
    static constexpr char LAYOUT[] = "ui/rows/PublishingDealRow";

    /// Runs when a licence has been bought on this card, which also changes what the other cards can offer.
    using OnLicenseBought = std::function<void()>;

    SelectionItemContractProject();

    bool IsSelectable() override;
    /// Holds the deal against the company's topics, licences and cash, and disables it if it falls short.
    void CheckRequirements();

private:
    void OnSetContent(const ContentType& contract, const std::any& setContentParams) override;
    bool checkTopic();
    bool checkPlatform();
    /// The deal's platform, if the company still has to buy its licence and can do so.
    PlatformPtr platformToLicense() const;
    bool canAffordLicense() const;
    /// Shakes what stands in the way, unless it is only a licence that the company can afford.
    bool pointAtObstacle();
    void buyLicense();

    Label& textTopicNotResearched = attach<Label>("textTopicNotResearched");
    Label& textReqs = attach<Label>("textReqs");
    Label& textRoyaltyRate = attach<Label>("textRoyaltyRate");
    Label& textPlatform = attach<Label>("textPlatform");
    Picture& imagePlatform = attach<Picture>("imagePlatform");
    BWKButtonContainer& buttonBuyLicense = attach<BWKButtonContainer>("buttonBuyLicense");
    OnLicenseBought onLicenseBought;
    bool hasTopic = true;
};

} // namespace bwk
