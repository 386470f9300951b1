#include "support/standins/StandInOffice.h"

#include "simulation/RulesServices.h"
#include "support/standins/StandInUI.h"

namespace bwk {

std::shared_ptr<StaffFigure> StandInOffice::makeFigure(CharacterPtr person) {
    return std::make_shared<StandInFigure>(services, *this, std::move(person));
}

StandInFigure& StandInOffice::figureOf(Character& character) {
    return static_cast<StandInFigure&>(OfficeModel::figureOf(character));
}

void StandInOffice::ForceFanCashLog() {
    ui.updateStatusBar(services.company());
}

} // namespace bwk
