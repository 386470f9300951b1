/*
 * Turns the visitor number from the notification into the effects of the convention and an
 * animation of the crowd. Entering reads the number, finds the booked booth and applies the effect
 * before the counting starts. Once the count runs, figures are added to the booth picture, each
 * standing for a number of visitors that depends on the booth.
 */
#include "screens/development/convention/PanelGameConvention.h"

#include "engine/core/Engine.h"
#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/Logger.h"
#include "simulation/GameManager.h"

#include <charconv>
#include <cmath>

namespace bwk {

using namespace BWKExtensions;

namespace {

constexpr Logger logger{"bwk::PanelGameConvention"};

// In seconds at the usual speed.
constexpr double ARRIVAL_DURATION = 4.8;
constexpr float VISITOR_FADE_DURATION = 0.3f;

/// The notification carries the number as the text of its button.
double visitorsOf(const NotificationPtr& notification) {
    const std::string text = notification ? notification->ButtonTextProperty() : "";
    double visitors = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), visitors);
    // The whole text must be a finite number, or the result is 0: "12500" is accepted, while
    // "12,500" stops at the comma. An empty text, as for a null notification, fails to parse.
    return error == std::errc() && end == text.data() + text.size() && std::isfinite(visitors) ? visitors : 0;
}

double visitorsPerFigure(const Booth& booth) {
    switch (booth.id) {
        case WidgetConventionBooth::LARGE_BOOTH: return 2'500;
        case WidgetConventionBooth::OWN_CONVENTION: return 2'000;
        default: return 5'000;
    }
}

} // namespace

void PanelGameConvention::OnEnter(const std::any& onEnterParams) {
    AbstractCrowdPanel::OnEnter(onEnterParams);
    visitors = visitorsOf(enterParams ? enterParams->notification : nullptr);
    booth = bookedBooth();
    const CrowdBonus bonus = processConferenceEffect(services, visitors);
    boothPicture.Setup(booth);
    panelHeader->SetTextNoLoca(booth.id == WidgetConventionBooth::OWN_CONVENTION
                                   ? format(localize("{0} Convention"), services.company().name)
                                   : localize("Game Convention: G3"));
    StartCounting(visitors, bonus);
}

void PanelGameConvention::OnLeave() {
    boothPicture.ClearVisitors();
    AbstractCrowdPanel::OnLeave();
}

void PanelGameConvention::OnCountStarted() {
    // With 0 visitors the routine would still add one figure, because its first pass compares 0
    // with 0.
    if (visitors > 0)
        animations.start(SpawnVisitors());
}

Booth PanelGameConvention::bookedBooth() const {
    const Company& company = services.company();
    for (const Booth& candidate : company.booths) {
        // The factor identifies the booth, so it must be exactly the value stored at booking; of
        // two equal factors the first booth wins. Without a match the first booth is used, which
        // needs a list that is not empty.
        if (candidate.standFactor == company.conferenceStandFactor)
            return candidate;
    }
    logger.ErrorDefault("booth == null. Failed to find booth with conferenceStandFactor: " +
                        toText(company.conferenceStandFactor));
    return company.booths.front();
}

Routine PanelGameConvention::SpawnVisitors() {
    double arrived = 0;
    // Figure n appears once n times the visitors per figure have arrived. With 10,000 visitors at
    // 5,000 each, three figures come at about 0, 2.4 and 4.8 seconds at speed 1. A long frame can
    // release several at once.
    for (int figures = 0; figures * visitorsPerFigure(booth) <= visitors; ++figures) {
        while (arrived < figures * visitorsPerFigure(booth)) {
            co_await nextFrame();
            arrived += visitors * Engine::current().deltaTime() * animationSpeedMod / ARRIVAL_DURATION;
        }
        boothPicture.AddVisitor(VISITOR_FADE_DURATION / animationSpeedMod);
    }
}

} // namespace bwk
