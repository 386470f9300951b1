/*
 * Maps a company to its JSON form and makes the reduced copy from which a full save record can be
 * built. The mapping covers both the inherited `CompanyRecord` members and those that
 * `SaveDataCompany` adds, in one flat object. A member that is not bound in `describe` is lost
 * between saving and loading.
 */
#include "persistence/records/SaveDataCompany.h"

#include "catalogue/platforms/PlatformType.h"
#include "catalogue/topics/TopicType.h"
#include "events/Notification.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

SaveDataCompany SaveDataCompany::Copy() const {
    SaveDataCompany copy;
    // Assigning through a base reference copies just the `CompanyRecord` part. Staff, games,
    // research, engines and side notifications are declared in the derived type, so they keep
    // their empty defaults in the copy.
    static_cast<CompanyRecord&>(copy) = *this;
    // These three also belong to the derived type and would stay at zero without a line of their
    // own.
    copy.cash = cash;
    copy.fans = fans;
    copy.researchPoints = researchPoints;
    // The next four are base members, which the assignment has already brought along, so they have
    // to be emptied again. A member added to the base is copied unless it is cleared here too.
    copy.selectedMovieLicenseEnginePartReward.clear();
    copy.rndCrew.clear();
    copy.hwCrew.clear();
    copy.levelOverlay.reset();
    return copy;
}

void SaveDataCompany::describe(JsonFields& fields) {
    fields("cash", cash);
    fields("cashLog", cashLog);
    fields("name", name);
    fields.nullWhenEmpty("slot", slot);
    fields("timePlayed", timePlayed);
    fields("uid", uid);
    fields("conferenceStandFactor", conferenceStandFactor);
    fields("fans", fans);
    fields("fansChange", fansChange);
    fields("flags", flags);
    fields.required("notifications", notifications);
    fields.required("activeNotifications", activeNotifications);
    fields("delayedNotificationActions", delayedNotificationActions);
    fields("licencedPlatforms", licencedPlatforms);
    fields("availablePlatforms", availablePlatforms);
    fields.required("staff", staff);
    fields("maxStaff", maxStaff);
    fields("currentGame", currentGame);
    fields("currentWeek", currentWeek);
    fields("gameLog", gameLog);
    fields("trashedGames", trashedGames);
    fields("topics", topics);
    fields("movieLicenses", movieLicenses);
    fields("selectedMovieLicenseEnginePartReward", selectedMovieLicenseEnginePartReward);
    fields("tutorialMessagesShown", tutorialMessagesShown);
    fields("scheduledStoriesShown", scheduledStoriesShown);
    fields("triggerNotificationsShown", triggerNotificationsShown);
    fields("researchPoints", researchPoints);
    fields("researchEnabled", researchEnabled);
    fields("trainingEnabled", trainingEnabled);
    fields.required("availableResearch", availableResearch);
    fields.required("researchCompleted", researchCompleted);
    fields.required("engines", engines);
    fields.required("engineParts", engineParts);
    fields("specialItems", specialItems);
    fields.required("features", features);
    fields("topScoreAchievements", topScoreAchievements);
    fields("lastTopScore", lastTopScore);
    fields("previousTopScore", previousTopScore);
    fields("lastTopScoreWeek", lastTopScoreWeek);
    fields.nullWhenEmpty("lastTopScoreGameSize", lastTopScoreGameSize);
    fields("lastTopScoreIncrease", lastTopScoreIncrease);
    fields("currentLevel", currentLevel);
    fields("conferenceHype", conferenceHype);
    fields("seed", seed);
    // The count passes through an optional so that a save without a number is accepted. When
    // writing, 12 goes out and 12 comes back into the member; when reading leaves the optional
    // empty, the count becomes 0.
    std::optional<int> drawCount = randomCalled;
    fields("randomCalled", drawCount);
    randomCalled = drawCount.value_or(0);
    fields("knowledge", knowledge);
    fields("eventTriggerCounts", eventTriggerCounts);
    fields.nullWhenEmpty("rndCrew", rndCrew);
    fields.nullWhenEmpty("hwCrew", hwCrew);
    fields("levelOverlay", levelOverlay);
    fields("sideNotifications", sideNotifications);
}

} // namespace bwk
