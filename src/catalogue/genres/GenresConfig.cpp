#include "catalogue/genres/GenresConfig.h"

#include "foundation/json/JsonFields.h"

namespace bwk {

void GenreData::describe(JsonFields& fields) {
    fields.required("typeOfGenre", typeOfGenre);
    fields("iconImage", iconImage);
    fields("weightings", weightings);
}

void GenresConfig::describe(JsonFields& fields) {
    fields.required("genres", genres);
}

} // namespace bwk
