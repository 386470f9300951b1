/*
 * Reads, writes and compares the headers of save slots. Comparison works at two levels: time,
 * company and slot decide whether two copies conflict, while `IsDataDifferent` looks at the
 * figures and the name and ignores the time. A header that cannot be read becomes an absent one,
 * which the comparisons accept.
 */
#include "persistence/records/SaveGameData.h"

#include "foundation/Logger.h"
#include "foundation/json/Json.h"

#include <algorithm>
#include <cmath>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::SaveGameData"};

double wholePart(double number) {
    return std::trunc(std::clamp<double>(number, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

} // namespace

void Mod::describe(JsonFields& fields) {
    fields("id", id);
    fields("name", name);
    fields("author", author);
    fields("version", version);
}

std::optional<SaveGameData> SaveGameData::GetFreshSaveData(const std::optional<SaveGameData>& first,
                                                           const std::optional<SaveGameData>& second) {
    // With no first header the second is returned, even if that is absent too. Otherwise the
    // second has to be strictly later to win.
    return !first || (second && first->saveTime < second->saveTime) ? second : first;
}

bool SaveGameData::HasSaveConflict(const std::optional<SaveGameData>& first,
                                   const std::optional<SaveGameData>& second) {
    // Two absent headers are no conflict.
    if (!first || !second)
        return first.has_value() != second.has_value();
    return first->saveTime != second->saveTime && first->companyName == second->companyName &&
           first->slot == second->slot;
}

bool SaveGameData::IsDataDifferent(const SaveGameData& first, const SaveGameData& second) {
    return first.fans != second.fans || first.companyName != second.companyName ||
           wholePart(first.cash) != wholePart(second.cash) ||
           wholePart(first.currentWeek) != wholePart(second.currentWeek);
}

std::optional<SaveGameData> SaveGameData::FromJSON(const std::string& text) {
    if (text.empty())
        return std::nullopt;
    try {
        JsonContext context;
        // The limit is set for the whole read, so it is not confined to the company name.
        context.longestText = LONGEST_NAME;
        return Json::read<std::optional<SaveGameData>>(text, context);
    } catch (const JsonError& error) {
        // Just `JsonError` is turned into an absent header; other exceptions pass through to the
        // caller.
        logger.ErrorDefault(std::string("Could not read a slot header. ") + error.what());
        return std::nullopt;
    }
}

std::string SaveGameData::ToJSON() const {
    return Json::write(*this);
}

void SaveGameData::describe(JsonFields& fields) {
    fields("slot", slot);
    fields("companyName", companyName);
    fields("cash", cash);
    fields("fans", fans);
    fields("currentWeek", currentWeek);
    fields("saveTime", saveTime);
    fields("level", level);
    fields("pirateMode", pirateMode);
    fields.nullWhenEmpty("mods", mods);
}

} // namespace bwk
