#pragma once

#include "engine/scene/Handle.h"
#include "office/OfficeRoles.h"

#include <string_view>
#include <utility>

namespace bwk {

class AbstractUIPanel;
struct PresentationServices;

/// Finds one of the panels over the office once it exists, and remembers it.
template <class Role>
class OfficePanel {
public:
    OfficePanel(PresentationServices& services, std::string_view className)
        : services(services), className(className) {}

    // Null while there is none.
    Role* get() const;
    AbstractUIPanel* panel() const { return get() ? found.get() : nullptr; }

    /// Calls an operation of the role, if the panel is there.
    template <class Operation, class... Args>
    void tell(Operation operation, Args&&... args) const {
        if (Role* target = get())
            (target->*operation)(std::forward<Args>(args)...);
    }

private:
    PresentationServices& services;
    std::string_view className;
    mutable Handle<AbstractUIPanel> found;
    mutable Role* role = nullptr;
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
