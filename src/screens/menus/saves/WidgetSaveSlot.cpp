/*
 * Fills one row with the facts of a saved game, and offers its date, its age and the test for an
 * autosave as static helpers that need no widget. Initialize sets its texts and flags anew on each
 * call, so a row can be given another game. The picture of the level is the exception: a level
 * without an icon leaves it as it was.
 */
#include "screens/menus/saves/WidgetSaveSlot.h"

#include "foundation/BWKExtensions.h"
#include "foundation/DateTimeExtensions.h"
#include "foundation/Logger.h"
#include "persistence/DataStore.h"
#include "simulation/records/Date.h"
#include "ui/UI.h"

namespace bwk {
namespace {

using BWKExtensions::format;
using BWKExtensions::localize;

constexpr Logger logger{"bwk::WidgetSaveSlot"};

} // namespace

void WidgetSaveSlot::Initialize(const SaveGameData& saveGame) {
    textName.setPlainText(saveGame.companyName);
    textDaysAgo.setPlainText(timeSinceSaving(saveGame));
    textDate.setPlainText(dateOf(saveGame));
    textFans.setPlainText(format(localize("{0} Fans"), UI::getShortNumberString(static_cast<double>(saveGame.fans))));
    textCash.setPlainText(UI::getShortNumberString(saveGame.cash));
    object().set("inDebt", saveGame.cash < 0);
    textAutoSave.setActive(isAutosave(saveGame));
    imagePirateMode.setActive(saveGame.pirateMode);
    showLevel(saveGame.level);
}

std::string WidgetSaveSlot::timeSinceSaving(const SaveGameData& saveGame) {
    return DateTimeExtensions::TimeSince(saveGame.saveTime.toWallTime());
}

std::string WidgetSaveSlot::dateOf(const SaveGameData& saveGame) {
    const Date date = Date::fromWeekNumber(saveGame.currentWeek);
    return format(localize("Y{0} M{1} W{2}", "date display"), date.year, date.month, date.week);
}

bool WidgetSaveSlot::isAutosave(const SaveGameData& saveGame) {
    // Finds the autosave name anywhere in the slot's name, so a longer name that contains it
    // counts too.
    return saveGame.slot.find(DataStore::SAVE_SLOT_AUTO) != std::string::npos;
}

void WidgetSaveSlot::showLevel(int level) {
    // Levels count from 1 and icons from 0, so level 1 takes levelIcons[0]. With three icons,
    // levels 0 and 4 would both be logged and not drawn.
    if (level >= 1 && std::cmp_less_equal(level, levelIcons.size()))
        imageLevel.setSource(levelIcons[level - 1]);
    else
        logger.ErrorDefault("Index out of range. value: " + std::to_string(level));
}

} // namespace bwk
