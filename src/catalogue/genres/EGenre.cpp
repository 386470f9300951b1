#include "catalogue/genres/EGenre.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void GenreAbility::describe(JsonFields& fields) {
    fields("GenreType", GenreType);
    fields("Value", Value);
}

void TargetAudienceParam::describe(JsonFields& fields) {
    fields("TargetAudience", TargetAudience);
    fields("Value", Value);
}

} // namespace bwk
