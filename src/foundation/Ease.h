#pragma once

#include <functional>

/// Easing curves: from the share of the time that has passed to the share of the way covered. None clamps its argument.
namespace bwk::Ease {

using Curve = std::function<double(double)>;

double linear(double progress);
inline constexpr auto& none = linear;

double quadIn(double progress);
double quadOut(double progress);
double quadInOut(double progress);

// These overshoot by about a tenth.
double backIn(double progress);
double backOut(double progress);
double backInOut(double progress);

double sineIn(double progress);
double sineOut(double progress);
double sineInOut(double progress);

double bounceIn(double progress);
double bounceOut(double progress);
double bounceInOut(double progress);

// Make a curve of another strength.
Curve getPowIn(double power);
Curve getPowOut(double power);
Curve getPowInOut(double power);
Curve getBackIn(double amount);
Curve getBackOut(double amount);
Curve getBackInOut(double amount);

} // namespace bwk::Ease
