#pragma once

#include <functional>
#include <string>
#include <vector>

namespace bwk {

struct PresentationServices;

/// One way from the office into a screen, and on through its pages.
struct ScreenVisit {
    enum class Studio { Idle, Busy };

    std::function<void()> open;
    /// The controls to tap, one after another, by name.
    std::vector<std::string> taps{};
    Studio studio = Studio::Idle;
};

/// Every screen and dialog that can come up in the headquarters.
std::vector<ScreenVisit> screenTour(PresentationServices& services);
/// The states of those screens, to check the tour against.
std::vector<std::string> screensOfTheHeadquarters();

} // namespace bwk
