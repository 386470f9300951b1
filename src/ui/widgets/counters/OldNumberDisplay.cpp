/*
 * Spreads a number over a fixed row of digits, either at once or by letting each digit roll by
 * itself. Both ways turn the text into one numeral for each place through numeralsOf. The digits
 * run independently; LerpTowardsDisplay starts them together and then checks every frame whether
 * one is still rolling. They share one tick handler, which limits how often the flap sound is
 * played.
 */
#include "ui/widgets/counters/OldNumberDisplay.h"

#include "engine/core/Engine.h"
#include "shell/Sound.h"

#include <algorithm>

namespace bwk {
namespace {

constexpr double FLAP_VOLUME = 0.5;

} // namespace

OldNumberDisplay::OldNumberDisplay() {
    const Template digitTemplate = childTemplate("digitTemplate");
    SceneObject& digitLayout = child("digitLayout");
    for (int left = tuning<int>("digitCount"); left > 0; --left)
        digits.push_back(&digitLayout.spawn<OldNumberDigit>(digitTemplate));
    // Has to follow the loop, as it writes to the digits created there.
    SetDisplay(tuning<std::string>("startingNumber"));
}

void OldNumberDisplay::SetDisplay(const std::string& text) {
    // With four digits, "57" becomes 0, 0, 5, 7, while "12345" shows 1, 2, 3, 4.
    const std::vector<int> numerals = numeralsOf(text);
    for (std::size_t place = 0; place < digits.size(); ++place)
        digits[place]->SetNumberDirect(numerals[place]);
}

std::string OldNumberDisplay::Text() const {
    std::string text;
    for (const OldNumberDigit* digit : digits)
        text += std::to_string(digit->Number());
    return text;
}

Routine OldNumberDisplay::LerpTowardsDisplay(std::int64_t number, OldNumberDigit::FlapSpeed speed) {
    // A minus sign becomes -1, and a digit given that target stays as it is.
    const std::vector<int> numerals = numeralsOf(std::to_string(number));
    const std::function<void()> onTick = [this] { OnTick(); };
    for (std::size_t place = 0; place < digits.size(); ++place)
        digits[place]->LerpNumber(numerals[place], speed, onTick);
    // Stopping the digits clears their flags too, so this wait also ends after
    // StopCoroutineLerpTorwards.
    while (isRolling())
        co_await nextFrame();
}

void OldNumberDisplay::StopCoroutineLerpTorwards() {
    for (OldNumberDigit* digit : digits)
        digit->StopRolling();
}

/// At least one for each digit. What is no numeral gives -1.
std::vector<int> OldNumberDisplay::numeralsOf(std::string text) const {
    // Zeros go in front, so that the last numeral lands on the last digit.
    if (text.size() < digits.size())
        text.insert(0, digits.size() - text.size(), '0');
    std::vector<int> numerals;
    for (const char character : text)
        numerals.push_back(character >= '0' && character <= '9' ? character - '0' : -1);
    return numerals;
}

bool OldNumberDisplay::isRolling() const {
    return std::ranges::any_of(digits, &OldNumberDigit::IsAnimating);
}

void OldNumberDisplay::OnTick() {
    const double now = Engine::current().time();
    // Several digits may tick almost at once. With a delay of 0.05, a sound at 1.00 silences the
    // ticks up to and including 1.05.
    if (!IsEnabled() || now <= nextFlapSound)
        return;
    nextFlapSound = now + flapSoundDelay;
    services.sound.playSoundOnce("flipflap", FLAP_VOLUME);
}

} // namespace bwk
