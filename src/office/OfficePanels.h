#pragma once

#include "office/OfficeRoles.h"

#include <string_view>

namespace bwk {

class AbstractUIPanel;
struct PresentationServices;

/// One of the panels over the office, in its role. Using it before the screens have loaded throws.
template <class Role>
class OfficePanel {
public:
    OfficePanel(PresentationServices& services, std::string_view className)
        : services(services), className(className) {}

    Role* operator->() const;
    AbstractUIPanel& panel() const;

private:
    PresentationServices& services;
    std::string_view className;
};

/// The three panels that the office talks to.
struct OfficePanels {
    explicit OfficePanels(PresentationServices& services)
        : main(services, "PanelMain"), project(services, "PanelGameStats"), events(services, "PanelGameEvents") {}

    OfficePanel<IMainScreen> main;
    OfficePanel<IProjectDisplay> project;
    OfficePanel<IEventDisplay> events;
};

} // namespace bwk
