/*
 * Ties the fields of the knowledge records to their JSON names, which are also the keys of the
 * player's saved knowledge, so renaming one loses touch with what was stored under it.
 */
#include "catalogue/knowledge/KnowledgeType.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void KnowledgeItemType::describe(JsonFields& fields) {
    fields.nullWhenEmpty("topicId", topicId);
    fields.nullWhenEmpty("genreId", genreId);
    fields.nullWhenEmpty("secondGenreId", secondGenreId);
    fields.nullWhenEmpty("missionId", missionId);
    fields.nullWhenEmpty("id", id);
    // These two are optional already, so having no values is a state of its own.
    fields("genreWeightings", genreWeightings);
    fields("audienceWeightings", audienceWeightings);
}

void KnowledgeType::describe(JsonFields& fields) {
    fields.nullWhenEmpty("combos", combos);
    fields.nullWhenEmpty("missionWeightings", missionWeightings);
    fields.nullWhenEmpty("platformKnowledge", platformKnowledge);
    fields.nullWhenEmpty("topicKnowledge", topicKnowledge);
    fields.nullWhenEmpty("trainingKnowledge", trainingKnowledge);
    fields.nullWhenEmpty("streamerKnowledge", streamerKnowledge);
}

} // namespace bwk
