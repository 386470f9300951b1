/*
 * Logs an error for a blank id and returns false, upon which FindData adds no record.
 */
#include "foundation/helpers/Lists.h"

#include "engine/core/Log.h"
#include "foundation/StringExtensions.h"

namespace bwk::BWKExtensions {

bool checkDataId(const std::string& id) {
    if (!StringExtensions::IsNullOrWhiteSpace(id))
        return true;
    Log::error("License id must not be null or whitespace");
    return false;
}

} // namespace bwk::BWKExtensions
