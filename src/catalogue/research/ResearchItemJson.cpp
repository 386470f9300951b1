#include "catalogue/research/ResearchItem.h"
#include "foundation/json/JsonFields.h"

namespace bwk {

void ResearchItem::describe(JsonFields& fields) {
    fields.nullWhenEmpty("id", id);
    fields.nullWhenEmpty("name", name);
    fields.nullWhenEmpty("category", category);
    fields("subCategory", subCategory);
    fields("v", v);
    fields("consolePart", consolePart);
    fields("showXPGain", showXPGain);
    fields("techLevel", techLevel);
    fields("pointsCost", pointsCost);
    fields("duration", duration);
    fields("cost", cost);
    fields("engineCost", engineCost);
    fields("enginePoints", enginePoints);
    fields.nullWhenEmpty("group", group);
    fields("lastSpawnTick", lastSpawnTick);
    fields("targetRPoints", targetRPoints);
    fields("currentRPoints", currentRPoints);
    fields("nextCheck", nextCheck);
    fields("experience", experience);
    fields.nullWhenEmpty("staffId", staffId);
    fields("progress", progress);
    fields("isTraining", isTraining);
    fields.nullWhenEmpty("topicId", topicId);
    fields("isLastUpdateInitialized", isLastUpdateInitialized);
    fields("lastUpdate", lastUpdate);
    fields.nullWhenEmpty("type", type);
    fields("finished", finished);
    fields.nullWhenEmpty("missionType", missionType);
    fields("startTime", startTime);
    fields("percentage", percentage);
    fields.nullWhenEmpty("style", style);
    fields("basePoints", basePoints);
    fields("tF", tF);
    fields("dF", dF);
    fields("rF", rF);
    fields("sF", sF);
    fields("qF", qF);
    fields("maxP", maxP);
    fields("isSkillTraining", isSkillTraining);
    fields.nullWhenEmpty("progressColor", progressColor);
    fields("baseDuration", baseDuration);
    fields("efficiencyPoints", efficiencyPoints);
    fields("efficiency", efficiency);
    fields("targetZone", targetZone);
    fields("currentDf", currentDf);
    fields("currentTf", currentTf);
    fields("currentRf", currentRf);
    fields("d", d);
    fields("t", t);
    fields("r", r);
    fields("currentD", currentD);
    fields("currentT", currentT);
    fields("currentR", currentR);
    fields.nullWhenEmpty("iconUri", iconUri);
    fields.nullWhenEmpty("description", description);
    fields("startPoints", startPoints);
    fields("remainingPoints", remainingPoints);
    fields("announceQ", announceQ);
    fields("announced", announced);
    fields("variation", variation);
    fields("consoleId", consoleId);
    fields("version", version);
    fields("features", features);
    fields("requiredD", requiredD);
    fields("requiredT", requiredT);
    if (fields.writing()) {
        fields.writeOnly("NameLocalized", NameLocalized());
        fields.writeOnly("DescriptionLocalized", DescriptionLocalized());
        fields.nullWhenEmpty("Name", name);
        fields.nullWhenEmpty("Id", id);
    }
    fields("Experience", experience);
}

} // namespace bwk
