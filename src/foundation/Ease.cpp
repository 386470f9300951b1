#include "foundation/Ease.h"

#include <array>
#include <cmath>
#include <numbers>

namespace bwk::Ease {
namespace {

using std::numbers::pi;

constexpr double BACK_AMOUNT = 1.7;
/// Each half of an in-out curve covers half the way, so it needs a stronger pull to overshoot as far.
constexpr double BACK_IN_OUT_BOOST = 1.525;

/// Plays an ease-in curve backwards.
double easeOut(const Curve& easeIn, double progress) {
    return 1 - easeIn(1 - progress);
}

/// Plays an ease-in curve forwards in the first half, and backwards in the second.
double easeInOut(const Curve& easeIn, double progress) {
    return progress < 0.5 ? easeIn(2 * progress) / 2 : 1 - easeIn(2 - 2 * progress) / 2;
}

} // namespace

Curve getPowIn(double power) {
    return [power](double progress) { return std::pow(progress, power); };
}

Curve getPowOut(double power) {
    return std::bind_front(easeOut, getPowIn(power));
}

Curve getPowInOut(double power) {
    return [power](double progress) {
        return progress < 0.5 ? std::pow(2 * progress, power) / 2 : 1 - std::abs(std::pow(2 - 2 * progress, power)) / 2;
    };
}

Curve getBackIn(double amount) {
    return [amount](double progress) { return progress * progress * ((amount + 1) * progress - amount); };
}

Curve getBackOut(double amount) {
    return std::bind_front(easeOut, getBackIn(amount));
}

Curve getBackInOut(double amount) {
    return std::bind_front(easeInOut, getBackIn(amount * BACK_IN_OUT_BOOST));
}

double linear(double progress) {
    return progress;
}

double quadIn(double progress) {
    return progress * progress;
}

double quadOut(double progress) {
    return easeOut(quadIn, progress);
}

double quadInOut(double progress) {
    return easeInOut(quadIn, progress);
}

double backIn(double progress) {
    return getBackIn(BACK_AMOUNT)(progress);
}

double backOut(double progress) {
    return easeOut(backIn, progress);
}

double backInOut(double progress) {
    return easeInOut(getBackIn(BACK_AMOUNT * BACK_IN_OUT_BOOST), progress);
}

double sineIn(double progress) {
    return 1 - std::cos(progress * pi / 2);
}

double sineOut(double progress) {
    return std::sin(progress * pi / 2);
}

double sineInOut(double progress) {
    return (1 - std::cos(progress * pi)) / 2;
}

double bounceIn(double progress) {
    return 1 - bounceOut(1 - progress);
}

double bounceOut(double progress) {
    // A fall and three ever smaller hops, timed in units of the fall.
    struct Hop {
        double end, apex, apexValue;
    };
    constexpr std::array<Hop, 4> HOPS{{{1, 0, 0}, {2, 1.5, 0.75}, {2.5, 2.25, 0.9375}, {2.75, 2.625, 0.984375}}};

    const double time = progress * HOPS.back().end;
    auto hop = HOPS.begin();
    while (hop != &HOPS.back() && time >= hop->end)
        ++hop;
    return quadIn(time - hop->apex) + hop->apexValue;
}

double bounceInOut(double progress) {
    return easeInOut(bounceIn, progress);
}

} // namespace bwk::Ease
