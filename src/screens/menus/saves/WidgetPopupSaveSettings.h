#pragma once

#include "screens/menus/AbstractPopup.h"

namespace bwk {

class ShareGameController;
struct SlotActions;

/// What can be done with one slot: uploading it, downloading into it and deleting it.
class WidgetPopupSaveSettings : public AbstractPopup {
public:
    explicit WidgetPopupSaveSettings(ShareGameController& controller);

    void show(const SlotActions& actions);

private:
    Label& textTitle = attach<Label>("textTitle");
    BWKButtonContainer& buttonShare = attach<BWKButtonContainer>("buttonShare");
    BWKButtonContainer& buttonGetSharedGame = attach<BWKButtonContainer>("buttonGetSharedGame");
    BWKButtonContainer& buttonDelete = attach<BWKButtonContainer>("buttonDelete");
};

} // namespace bwk
