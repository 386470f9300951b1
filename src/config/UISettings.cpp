/*
 * Passes each field to `JsonFields` under a key spelled out as text, so a member can be renamed
 * without changing its key, while a changed text no longer matches data stored under the old one.
 */
#include "config/UISettings.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void FindStaffData::describe(JsonFields& fields) {
    fields("costs", costs);
    fields("ratio", ratio);
    fields("seed", seed);
    fields("slot", slot);
    fields("startWeek", startWeek);
    fields("targetWeek", targetWeek);
    fields("tests", tests);
}

void UISettings::describe(JsonFields& fields) {
    fields("selectedChar", selectedChar);
    fields("stage1SliderValues", stage1SliderValues);
    fields("stage2SliderValues", stage2SliderValues);
    fields("stage3SliderValues", stage3SliderValues);
    fields("selectedGameFeatures", selectedGameFeatures);
    fields("selectedConsoleFeatures", selectedConsoleFeatures);
    fields("findStaffData", findStaffData);
    fields("selectedContractType", selectedContractType);
    fields("selectedEngineParts", selectedEngineParts);
}

} // namespace bwk
