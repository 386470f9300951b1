#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

struct LicencePrerequisite;
struct MovieLicenceData;

/// The card of a licensed show: what it is, what it demands and what it gives, with the button that takes it.
class WidgetLicenceInfo : public UIComponent {
public:
    WidgetLicenceInfo();

    /// The callback runs once the player has chosen the show and nothing stands in the way.
    void SetMovieLicenceInfo(const MovieLicenceData& licence, std::function<void()> onSelected);
    /// One demand to a line.
    std::string CreateLocalizedRestrictionText(const MovieLicenceData& licence) const;

private:
    std::string describePlatforms(const MovieLicenceData& licence) const;
    std::string describePrerequisite(const LicencePrerequisite& prerequisite) const;
    void HandleMovieLicenceCooldown();
    bool isMet(const LicencePrerequisite& prerequisite) const;
    void OnSelectButtonClicked();
    void onPlatformOfferAnswered(bool isBought);
    /// What the show adds to the cost of the game.
    double cost() const;
    bool costsMoreThanCash() const;
    void pointAtRestrictions();
    void confirm();

    Label& licenceName = attach<Label>("licenceName");
    Picture& licencePoster = attach<Picture>("licencePoster");
    Label& licenceDescription = attach<Label>("licenceDescription");
    Label& restrictionText = attach<Label>("restrictionText");
    Label& rewardCondition = attach<Label>("rewardCondition");
    SceneObject& rewardObject = child("reward");
    Label& rewardAmount = attach<Label>("rewardAmount");
    Picture& rewardImage = attach<Picture>("rewardImage");
    Label& cooldownText = attach<Label>("cooldownText");
    BWKButtonContainer& selectButton = attach<BWKButtonContainer>("buttonSelectLicence");

    const MovieLicenceData* licenceData = nullptr;
    std::function<void()> onSelectButtonClicked;
};

} // namespace bwk
