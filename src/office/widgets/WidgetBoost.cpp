#include "office/widgets/WidgetBoost.h"

#include "shell/Sound.h"
#include "simulation/records/people/Character.h"
#include "ui/UI.h"

#include <cmath>

namespace bwk {
namespace {

constexpr double BOOST_VOLUME = 0.065;
constexpr double CHARGE_TOLERANCE = 1e-6;
/// The ring is drawn again only when it has moved by one of these.
constexpr double RING_STEPS = 60;

} // namespace

WidgetBoost::WidgetBoost(CharacterPtr owner) : owner(std::move(owner)) {
    buttonBoost.setAction([this] { boost(); });
    listen(services.ui.OnRepositionBoostOverlays, [this] { refresh(); });
    listen(services.ui.OnBoostAnimationTick, [this](double) { refresh(); });
    refresh();
}

bool WidgetBoost::hasCharge() const {
    return owner->boostLevel > 0 || std::abs(owner->boostRechargeProgress - 1) < CHARGE_TOLERANCE;
}

void WidgetBoost::boost() {
    if (owner->state == CharacterState::Vacation || owner->onFire || !hasCharge())
        return;
    services.sound.playSoundOnce("boost", BOOST_VOLUME);
    owner->activateBoost();
    refresh();
}

void WidgetBoost::refresh() {
    const bool canBoost = owner->maxBoostLevel > 0;
    setActive(canBoost);
    if (!canBoost)
        return;

    if (std::exchange(boostLevel, owner->boostLevel) != owner->boostLevel)
        textLevel.setPlainText(boostLevel > 0 ? "x" + std::to_string(boostLevel.value()) : "");
    const double charge = boostLevel == Character::HIGHEST_BOOST_LEVEL ? 1 : owner->boostRechargeProgress;
    ringCharge.set(std::round(charge * RING_STEPS) / RING_STEPS);
    isOnFire.set(owner->onFire);
    isAway.set(owner->state == CharacterState::Vacation);
    isInactive.set(!hasCharge());
}

} // namespace bwk
