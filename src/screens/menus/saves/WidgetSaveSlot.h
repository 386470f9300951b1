#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

struct SaveGameData;

/// One saved game: its office, company, date, cash and fans, and how long ago it was saved.
class WidgetSaveSlot : public UIComponent {
public:
    static constexpr char LAYOUT[] = "screens/menus/saves/WidgetSaveSlot";

    void Initialize(const SaveGameData& saveGame);
    static std::string timeSinceSaving(const SaveGameData& saveGame);
    /// The company's date, on the game's calendar.
    static std::string dateOf(const SaveGameData& saveGame);
    static bool isAutosave(const SaveGameData& saveGame);

    BWKButtonContainer& button = attachHere<BWKButtonContainer>();
    /// Hidden until it is enabled.
    BWKButtonContainer& buttonSettings = attach<BWKButtonContainer>("buttonSlotSettings");

private:
    void showLevel(int level);

    SceneObject& textAutoSave = child("textAutoSave");
    SceneObject& imagePirateMode = child("imagePirateMode");
    Picture& imageLevel = attach<Picture>("imageLevel");
    Label& textName = attach<Label>("textName");
    Label& textDaysAgo = attach<Label>("textDaysAgo");
    Label& textDate = attach<Label>("date/text");
    Label& textFans = attach<Label>("fans/text");
    Label& textCash = attach<Label>("cash/text");
    std::vector<std::string> levelIcons = tuning<std::vector<std::string>>("levelIcons");
};

} // namespace bwk
