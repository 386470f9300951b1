/*
 * Finds the panel for a role at each use, so that no pointer to a panel is stored.
 */
#include "office/OfficePanels.h"

#include "shell/GameController.h"
#include "shell/PresentationServices.h"

namespace bwk {

template <class Role>
Role* OfficePanel<Role>::operator->() const {
    return &services.gameController.panelInRole<Role>();
}

// The operator's body is visible only here, so each role needs its own line or its users fail to
// link.
template class OfficePanel<IMainScreen>;
template class OfficePanel<IProjectDisplay>;
template class OfficePanel<IEventDisplay>;

} // namespace bwk
