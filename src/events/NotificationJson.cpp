/*
 * Names the members of a notification and its records once, and the same lists serve both saving
 * and loading: the JsonFields object passed in either writes the members or fills them. The nested
 * records have a describe of their own, so a new member takes part in saves after it is named in
 * the describe of its struct. A few entries at the end of Notification::describe are derived from
 * other members and are written without being loaded.
 */
#include "events/Notification.h"
#include "foundation/json/JsonFields.h"

namespace bwk {
namespace {

/// Saves list focus areas as records, of which only the id matters here.
struct FocusAreaReference {
    std::string id;

    void describe(JsonFields& fields) { fields("id", id); }
};

// Wraps the ids in records for the walk and, on a load, unwraps them again. The ids "a" and "b"
// pass through as two records with one id apiece.
void describeFocusAreas(JsonFields& fields, std::vector<std::string>& ids) {
    std::vector<FocusAreaReference> references;
    for (const auto& id : ids)
        references.push_back({id});
    fields.nullWhenEmpty("features", references);
    if (fields.writing())
        return;
    // The loaded records replace the old ids instead of joining them, in the order of the records.
    ids.clear();
    for (auto& reference : references)
        ids.push_back(std::move(reference.id));
}

} // namespace

void NotificationActionType::Data::describe(JsonFields& fields) {
    fields.nullWhenEmpty("key", key);
    fields("value", value);
    fields("amount", amount);
    fields.nullWhenEmpty("label", label);
    fields.nullWhenEmpty("id", id);
}

void NotificationActionType::describe(JsonFields& fields) {
    fields("typeOfAction", typeOfAction);
    fields("data", data);
}

void NotificationFlags::describe(JsonFields& fields) {
    fields("isPatchNotification", isPatchNotification);
}

void EffectSource::describe(JsonFields& fields) {
    fields("kind", kind);
    fields.whenSet("headerKey", headerKey);
    fields.whenSet("gameId", gameId);
    fields.whenSet("learnerId", learnerId);
    fields.whenSet("showActionApplied", showActionApplied);
}

void Notification::describe(JsonFields& fields) {
    fields.nullWhenEmpty("id", id);
    fields("header", header);
    fields("text", text);
    fields.nullWhenEmpty("buttonText", buttonText);
    fields("weeksUntilFired", weeksUntilFired);
    fields.nullWhenEmpty("sourceId", sourceId);
    fields("ChallengeData", ChallengeData);
    fields.nullWhenEmpty("options", options);
    fields("actions", actions);
    describeFocusAreas(fields, features);
    fields.nullWhenEmpty("image", image);
    fields("flags", flags);
    fields("isMandatory", isMandatory);
    fields("multiPageNext", multiPageNext);
    fields("isFirstPage", isFirstPage);
    fields("iconType", iconType);
    fields("isGameInterview", isGameInterview);
    fields("isOverlayTutorial", isOverlayTutorial);
    fields("isRTL", isRTL);
    fields("isStoryAlert", isStoryAlert);
    fields("previewTextLocaKey", previewTextLocaKey);
    fields("category", category);
    fields("skipAnimation", skipAnimation);
    fields.nullWhenEmpty("GenrePreferences", GenrePreferences);
    fields.nullWhenEmpty("FocusValues", FocusValues);
    fields.whenSet("effectSource", effectSource);
    // front() on an empty list is undefined behaviour, so the empty case gets nullopt before
    // front() is reached.
    fields.writeOnly("ButtonTextProperty", buttonText.empty() ? std::nullopt : std::optional(buttonText.front()));
    fields.writeOnly("isChallengeEvent", isChallengeEvent());
    fields.writeOnly("IsDecisionNotification", IsDecisionNotification());
}

} // namespace bwk
