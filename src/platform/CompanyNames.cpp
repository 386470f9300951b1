#include "platform/CompanyNames.h"

#include "engine/system/Assets.h"
#include "foundation/json/Json.h"

namespace bwk {

void CompanyNames::Initialize() {
    Json::readInto(Assets::read("data/company_names.json"), *this);
}

void CompanyNames::describe(JsonFields& fields) {
    fields.required("rivals", InGameCompanyNames);
    fields.required("realStudios", RealCompanyNames);
}

} // namespace bwk
