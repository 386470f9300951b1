/*
 * Reads and writes the consequences of an answer, with tables that let data files spell three
 * enumerations by name. Those enumerations have gaps or start below zero, so a plain list indexed
 * by number would not serve. describeNamed consults a table only when it reads a string; otherwise
 * the value passes as its number. GainTerms holds what challenge and interview gains have in
 * common, and DecisionType adds the ability.
 */
#include "market/licences/shows/DecisionGain.h"

#include "market/licences/shows/NamedValue.h"

namespace bwk {

namespace {

// Searched by name, so the order is free. An ability without an entry can still be read by its
// number, but its name would be refused.
constexpr NamedValue<EAbility> ABILITIES[] = {
    {"DialogView", EAbility::DialogView},
    {"None", EAbility::None},
    {"Currency", EAbility::Currency},
    {"FanBase", EAbility::FanBase},
    {"HypeImpact", EAbility::HypeImpact},
    {"ReviewImpact", EAbility::ReviewImpact},
    {"Piracy", EAbility::Piracy},
    {"ProductionTime", EAbility::ProductionTime},
    {"SalesBoost", EAbility::SalesBoost},
    {"DesignBoost", EAbility::DesignBoost},
    {"TechPointBoost", EAbility::TechPointBoost},
    {"DevBoost", EAbility::DevBoost},
    {"ResearchBoost", EAbility::ResearchBoost},
    {"BugsBoost", EAbility::BugsBoost},
    {"AudienceY", EAbility::AudienceY},
    {"AudienceE", EAbility::AudienceE},
    {"AudienceM", EAbility::AudienceM},
    {"GameTitle", EAbility::GameTitle},
    {"RandomCharacterXp", EAbility::RandomCharacterXp},
    {"CharacterXp", EAbility::CharacterXp},
    {"EnginePart", EAbility::EnginePart},
    {"QuizEntry", EAbility::QuizEntry},
    {"ScoredReviewMatch", EAbility::ScoredReviewMatch},
    {"ScoreAudienceReviewMatchE", EAbility::ScoreAudienceReviewMatchE},
    {"ScoreAudienceReviewMatchM", EAbility::ScoreAudienceReviewMatchM},
    {"ScoreAudienceReviewMatchY", EAbility::ScoreAudienceReviewMatchY},
    {"SliderImpact", EAbility::SliderImpact},
};

constexpr NamedValue<EEffect> EFFECTS[] = {
    {"Negative", EEffect::Negative},
    {"None", EEffect::None},
    {"Positive", EEffect::Positive},
};

// None is -1 here, so a stored 0 means Addition, whereas in EEffect a stored 0 means None.
constexpr NamedValue<EApplication> APPLICATIONS[] = {
    {"None", EApplication::None},
    {"Addition", EApplication::Addition},
    {"Multiplication", EApplication::Multiplication},
    {"Percentage", EApplication::Percentage},
};

} // namespace

void GainTerms::describe(JsonFields& fields) {
    describeNamed(fields, "effectType", effectType, EFFECTS);
    fields("isInstant", isInstant);
    fields("value", value);
    fields("stringKey", stringKey);
    describeNamed(fields, "applicationMethod", applicationMethod, APPLICATIONS);
}

void DecisionType::describe(JsonFields& fields) {
    // The ability and its terms go through the same fields object, so they lie side by side in one
    // record.
    describeNamed(fields, "abilityType", abilityType, ABILITIES);
    GainTerms::describe(fields);
}

} // namespace bwk
