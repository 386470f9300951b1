/*
 * Ties company flags to the keys they have in the game's JSON data. One `describe` per type serves
 * both directions: it is handed a `JsonFields`, and the same list of pairs fills the members on
 * loading and writes them out on saving. A flag left off the list is therefore neither stored nor
 * restored. Three forms of binding occur: the plain call, `nullWhenEmpty` for texts and `whenSet`
 * for values that may be absent. The two smaller records have lists of their own in the same
 * style.
 */
#include "simulation/records/CompanyFlagsType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

// The string is the stored key and the argument after it is the member bound to it. The member can
// be renamed freely, but a changed string would no longer match data that is already saved.
void ContractsPublisher::describe(JsonFields& fields) {
    fields("expireBy", expireBy);
}

// The five values are bound independently. Nothing here checks them against each other or limits
// their range, so code that uses them after loading has to take them as they come.
void PatentTrollType::describe(JsonFields& fields) {
    fields("cost", cost);
    fields("count", count);
    fields("disabled", disabled);
    fields("fanChance", fanChance);
    fields("week", week);
}

// The keys lie side by side in one object, so a new key must differ from those already here. A new
// flag needs its line in this list, or it will not survive saving and loading.
void CompanyFlagsType::describe(JsonFields& fields) {
    fields("secrecy", secrecy);
    fields("good", good);
    fields("evil", evil);
    fields("nextGameHypeBonus", nextGameHypeBonus);
    fields("currentZone", currentZone);
    fields("hasCustomName", hasCustomName);
    // The three warning levels have separate keys, so one can be recorded without the others and
    // none is worked out from another.
    fields("lvl1BankruptWarning", lvl1BankruptWarning);
    fields("lvl2BankruptWarning", lvl2BankruptWarning);
    fields("lvl3BankruptWarning", lvl3BankruptWarning);
    fields("wumpaxle", wumpaxle);
    fields("zor583", zor583);
    fields("endGameShown", endGameShown);
    // This entry and the next differ only by the prefix `is`. They are bound to two members, and
    // neither stands in for the other.
    fields("customConference", customConference);
    fields("isCustomConference", isCustomConference);
    // The key is all lower case, unlike its neighbours. It is part of the stored format, so
    // respelling it to match them would be a change of format.
    fields("contractspublisher", contractspublisher);
    fields("solarPowerInstalled", solarPowerInstalled);
    fields("creditCardStolen", creditCardStolen);
    fields("creditCardSwitched", creditCardSwitched);
    fields("creditCardDamages", creditCardDamages);
    fields("fractionalHwLabCosts", fractionalHwLabCosts);
    fields("fractionalRndLabCosts", fractionalRndLabCosts);
    fields("contractsEnabled", contractsEnabled);
    fields("visoriusAnnounced", visoriusAnnounced);
    fields("multiPlatformOptimizeResearchAvailable", multiPlatformOptimizeResearchAvailable);
    fields("playSystemAAnnounced", playSystemAAnnounced);
    fields("bigProjectsResearchActiveShown", bigProjectsResearchActiveShown);
    fields("grid", grid);
    fields("graphicsV6", graphicsV6);
    fields("graphicsV7", graphicsV7);
    fields("customHardwareResearched", customHardwareResearched);
    fields("projectContractSettings", projectContractSettings);
    fields("saleFlags", saleFlags);
    fields("game100Ksales", game100Ksales);
    // `Company::createNewGame` copies this value into the flags of the game it makes, so what is
    // restored here is also what the next game starts from.
    fields("featureResponsibility", featureResponsibility);
    fields("hwLabUnlocked", hwLabUnlocked);
    fields("rndLabUnlocked", rndLabUnlocked);
    fields("hwBudget", hwBudget);
    fields("rndBudget", rndBudget);
    fields("boolFlags", boolFlags);
    fields("usedNames", usedNames);
    // The two training versions are independent entries: loading one as enabled does not switch
    // the other on or off.
    fields("trainingV3Enabled", trainingV3Enabled);
    fields("trainingV2Enabled", trainingV2Enabled);
    fields("dTSpecialistTrainingEnabled", dTSpecialistTrainingEnabled);
    fields("mediumContractsScheduled", mediumContractsScheduled);
    fields("largeContractsScheduled", largeContractsScheduled);
    fields("contractFinishedShown", contractFinishedShown);
    fields("trends", trends);
    fields("nextRandomEvent", nextRandomEvent);
    // An empty text is exchanged with the data as null, so a reader of the data sees "no value"
    // and not a string of length zero.
    fields.nullWhenEmpty("lastRandomEventId", lastRandomEventId);
    fields("mediumContractsEnabled", mediumContractsEnabled);
    fields("largeContractsEnabled", largeContractsEnabled);
    fields("publishersEnabled", publishersEnabled);
    fields("patchData", patchData);
    fields("missionHintsShown", missionHintsShown);
    fields("enterRndLab", enterRndLab);
    fields("enterHwLab", enterHwLab);
    fields("hobbyComputerClub", hobbyComputerClub);
    fields("localNewsPaper", localNewsPaper);
    fields("interviewHypePointsBonus", interviewHypePointsBonus);
    fields("firstMatureGame", firstMatureGame);
    fields("shownLvl2Move", shownLvl2Move);
    fields("lastMoveUpLevelQ", lastMoveUpLevelQ);
    // The amount, the payback time and the payback amount are stored singly, and nothing here
    // derives one from another. Code that changes one has to keep the others in step before the
    // next save.
    fields("bailoutAmount", bailoutAmount);
    fields("bailoutPaybackTime", bailoutPaybackTime);
    fields("bailoutPaybackAmount", bailoutPaybackAmount);
    fields("bailouts", bailouts);
    fields("bailoutOffered", bailoutOffered);
    fields("miniBailoutAmount", miniBailoutAmount);
    fields("lastHwQuestion", lastHwQuestion);
    fields.nullWhenEmpty("selectedStaffName", selectedStaffName);
    fields("lastRnDQuestion", lastRnDQuestion);
    fields.nullWhenEmpty("fireEmployeeId", fireEmployeeId);
    fields("securityUpgrades", securityUpgrades);
    fields.nullWhenEmpty("securityUpgradeStaffRef", securityUpgradeStaffRef);
    fields("scam1", scam1);
    // The entries of this group take different forms: the reference is a text that becomes null
    // when empty, while the topic entry and the amount use the plain form.
    fields("industrialSpyTopic", industrialSpyTopic);
    fields.nullWhenEmpty("industrialSpyTopicRef", industrialSpyTopicRef);
    fields("industrialSpyTopicAmount", industrialSpyTopicAmount);
    fields("industrialSabotage", industrialSabotage);
    fields("industrialSabotageAmount", industrialSabotageAmount);
    fields("womenInTech", womenInTech);
    fields("womenInTechAmount", womenInTechAmount);
    // Bound with the form for texts, unlike `scam1` above, so it should not be handled as a
    // yes-or-no flag.
    fields.nullWhenEmpty("piracy1", piracy1);
    // The spelling of this key, and of the game name's key below, belongs to the stored format and
    // has to stay as it is.
    fields("infringment", infringment);
    fields.nullWhenEmpty("infringmentGameName", infringmentGameName);
    fields("codingContest", codingContest);
    fields("airCon1", airCon1);
    fields("airConInstalled", airConInstalled);
    fields("airCon1Declined", airCon1Declined);
    fields("airCon2", airCon2);
    fields("airCon3", airCon3);
    fields("airCon2Declined", airCon2Declined);
    // Three keys hold the course of this event, so its states are restored as saved and not
    // inferred from one another.
    fields("productPlacement1", productPlacement1);
    fields("productPlacement1Active", productPlacement1Active);
    fields("productPlacement1Finished", productPlacement1Finished);
    fields("hadCake", hadCake);
    fields("lastInterviewEvent", lastInterviewEvent);
    fields("interviewSource", interviewSource);
    fields("engineEventId", engineEventId);
    fields("lastPatentTroll", lastPatentTroll);
    fields("pirateMode", pirateMode);
    fields("lastShareOffer", lastShareOffer);
    fields("lastBuyBackOfferYear", lastBuyBackOfferYear);
    fields("sharesSold", sharesSold);
    fields("shareOffer1", shareOffer1);
    fields("shareOffer2", shareOffer2);
    fields("sponsoredWomenInTech", sponsoredWomenInTech);
    fields("gimbrelPrimeTimeOver", gimbrelPrimeTimeOver);
    fields("quellonEnginePart1", quellonEnginePart1);
    fields("quellonEnginePart2", quellonEnginePart2);
    fields("nemesisThis", nemesisThis);
    fields("movieGameMovie", movieGameMovie);
    fields("movieLicenseRandomNews", movieLicenseRandomNews);
    fields("screenNews", screenNews);
    fields("gameMovie", gameMovie);
    fields("moreGameMovieMoney", moreGameMovieMoney);
    fields("licenses", licenses);
    fields("streamers", streamers);
    fields("streams", streams);
    fields("scammers", scammers);
    // From here on the values are optional. `whenSet` leaves the key out while there is no value,
    // which keeps "never happened" apart from a stored 0.
    fields.whenSet("nemesisIncome", nemesisIncome);
    fields.whenSet("nemesisFansLost", nemesisFansLost);
    fields.whenSet("gameMovieGameId", gameMovieGameId);
    fields.whenSet("gameMovieCompanyKey", gameMovieCompanyKey);
    fields.whenSet("gameMovieIncome", gameMovieIncome);
    fields.whenSet("gameMovieIncomeVariance", gameMovieIncomeVariance);
}

} // namespace bwk
