#pragma once

#include "market/licences/shows/LicenseChallengeData.h"

#include <string>

namespace bwk {

class Company;
struct RulesServices;
struct VelmoraLicenseType;

/// Posts the stories of the publisher's own licence offers and keeps count of refusals.
class VelmoraLicensesController {
public:
    explicit VelmoraLicensesController(RulesServices& services) : services(services) {}

    /// Asks whether the player wants the licence.
    void CreateIntroStory(const VelmoraLicenseType& offer);
    void CreateReleaseStory(const VelmoraLicenseType& offer);
    /// The company's record of the offer; made on first use.
    static SaveDataLicense& FindSaveData(Company& company, const std::string& offerId);

private:
    RulesServices& services;
};

} // namespace bwk
