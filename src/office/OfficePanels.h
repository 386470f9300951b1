#pragma once

#include "office/OfficeRoles.h"

namespace bwk {

struct PresentationServices;

/// One of the panels over the office, in its role. Using it before the screens have loaded throws.
template <class Role>
class OfficePanel {
public:
    explicit OfficePanel(PresentationServices& services) : services(services) {}

    Role* operator->() const;

private:
    PresentationServices& services;
};

/// The three panels that the office talks to.
struct OfficePanels {
    explicit OfficePanels(PresentationServices& services) : main(services), project(services), events(services) {}

    OfficePanel<IMainScreen> main;
    OfficePanel<IProjectDisplay> project;
    OfficePanel<IEventDisplay> events;
};

} // namespace bwk
