#include "office/OfficePanels.h"

#include "shell/GameController.h"
#include "shell/PanelRoles.h"
#include "shell/PresentationServices.h"

namespace bwk {

template <class Role>
Role* OfficePanel<Role>::operator->() const {
    return &inRole<Role>(panel());
}

template <class Role>
AbstractUIPanel& OfficePanel<Role>::panel() const {
    return services.gameController.requirePanel(className);
}

template class OfficePanel<IMainScreen>;
template class OfficePanel<IProjectDisplay>;
template class OfficePanel<IEventDisplay>;

} // namespace bwk
