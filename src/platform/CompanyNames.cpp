#include "platform/CompanyNames.h"

#include "foundation/json/JsonAssets.h"

namespace bwk {

void CompanyNames::Initialize() {
    Json::readAssetInto("data/company_names.json", *this);
}

void CompanyNames::describe(JsonFields& fields) {
    fields.required("rivals", InGameCompanyNames);
    fields.required("realStudios", RealCompanyNames);
}

} // namespace bwk
