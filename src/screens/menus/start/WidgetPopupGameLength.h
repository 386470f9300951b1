#pragma once

#include "screens/menus/AbstractPopup.h"

namespace bwk {

enum class GameLengthType;

/// Offers the three lengths of a career.
class WidgetPopupGameLength : public AbstractPopup {
public:
    WidgetPopupGameLength();

    static std::string GetGameLengthString(GameLengthType length);

    void markChosen(GameLengthType length);
    /// Raised after it has closed.
    Event<GameLengthType> onChosen;

private:
    void OnInitializeLocalization();
    BWKButtonContainer& buttonOf(GameLengthType length);
};

} // namespace bwk
