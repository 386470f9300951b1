/*
 * Lays out the saved look of the office as JSON, from single animations up to whole figures and
 * lab workers. The larger states list smaller ones as fields, so a figure's record reaches its
 * animations and its current training, and the training reaches its list of gains. Optional
 * members are passed on as optionals, which keeps an absent animation distinct from one at its
 * default values.
 */
#include "simulation/records/people/VisualState.h"

#include "foundation/json/JsonFields.h"

#include <fmt/format.h>

namespace bwk {

// Names follow the order of the enumerators and have to be extended together with them. The static
// array outlives the call, as the returned span needs.
JsonEnumNames jsonEnumNames(CharacterIconState) {
    static constexpr std::string_view names[] = {"None",      "NewlyHired", "Research",  "Train",
                                                 "Exhausted", "Vacation",   "LabWorker", "GameReport"};
    return names;
}

void BitmapAnimationSaveState::describe(JsonFields& fields) {
    fields("alpha", alpha);
    fields.nullWhenEmpty("currentAnimation", currentAnimation);
    fields("currentFrame", currentFrame);
    fields("paused", paused);
    fields("storyBoard", storyBoard);
}

// Gives readable text rather than JSON: p 0.5, t "x" and o 1.25 become "UpdateFactorType(p: 0.5,
// t: x, o: 1.25)".
std::string UpdateFactorType::ToString() const {
    return fmt::format("UpdateFactorType(p: {}, t: {}, o: {})", p, t, o);
}

void UpdateFactorType::describe(JsonFields& fields) {
    fields("p", p);
    fields.nullWhenEmpty("t", t);
    fields("o", o);
}

void TrainingStateSaveData::describe(JsonFields& fields) {
    fields("start", start);
    fields("updates", updates);
}

void CharacterOverlaySaveState::describe(JsonFields& fields) {
    fields("drawNotepadAnimation", drawNotepadAnimation);
    fields("notepadImage", notepadImage);
    fields("pongAnimation", pongAnimation);
    fields("screenAnimation", screenAnimation);
    fields("sitBackAnimation", sitBackAnimation);
    fields("thinkingAnimation", thinkingAnimation);
    fields("typingAnimation", typingAnimation);
    fields("currentTraining", currentTraining);
    fields("iconState", iconState);
}

void ProjectWorkerVisualState::describe(JsonFields& fields) {
    fields("progressF", progressF);
}

void ProjectWorkerVisualSaveData::describe(JsonFields& fields) {
    fields("alpha", alpha);
    fields("efficiency", efficiency);
    fields("efficiencyBarAlpha", efficiencyBarAlpha);
    fields("id", id);
    fields("progress", progress);
    fields("state", state);
    fields("visualData", visualData);
    fields("zone", zone);
}

} // namespace bwk
