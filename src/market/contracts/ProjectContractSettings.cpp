/*
 * Names the JSON fields of a board's saved period and its excluded pairs. The survey lists stay
 * optional, so that a survey not yet made differs from one that found nothing.
 */
#include "market/contracts/ProjectContractSettings.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void ProjectContractSettings::Exclude::describe(JsonFields& fields) {
    fields.nullWhenEmpty("genre", genre);
    fields.nullWhenEmpty("topic", topic);
}

void ProjectContractSettings::describe(JsonFields& fields) {
    fields("id", id);
    fields("seed", seed);
    fields("expireBy", expireBy);
    fields("contractsDone", contractsDone);
    fields("initialSettings", initialSettings);
    fields("topics", topics);
    fields("researchedTopics", researchedTopics);
    fields("platforms", platforms);
    fields("excludes", excludes);
}

} // namespace bwk
