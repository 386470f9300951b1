#include "office/OfficePanels.h"

#include "app/GameController.h"
#include "app/PanelRoles.h"
#include "ui/PresentationServices.h"

namespace bwk {

template <class Role>
Role* OfficePanel<Role>::get() const {
    if (!found) {
        AbstractUIPanel* candidate = services.gameController.GetUIPanel(className);
        role = inRole<Role>(candidate);
        found = candidate;
    }
    return role;
}

template class OfficePanel<IMainScreen>;
template class OfficePanel<IProjectDisplay>;
template class OfficePanel<IEventDisplay>;

} // namespace bwk
