/*
 * Rolls a random look for the founder and finds the hands that go with a head.
 */
#include "screens/menus/start/FounderLook.h"

#include "foundation/RandomTools.h"

#include <array>

namespace bwk {
namespace {

// Indexed by the head's number minus 1: head 7 gets hands 4, and head 11 gets hands 9. at() throws
// for a head outside 1 to 12.
constexpr std::array HANDS_BY_HEAD{1, 1, 1, 4, 5, 1, 4, 5, 9, 10, 9, 12};
constexpr int RANDOM_STEP_LIMIT = 10;

} // namespace

int FounderLook::hands() const {
    return HANDS_BY_HEAD.at(head() - 1);
}

void FounderLook::randomize() {
    // The sex comes first, because the steps below move through the wardrobe of the current sex.
    sex = RandomTools::Value() > 0.5 ? Sex::male : Sex::female;
    stepHead(RandomTools::Range(0, RANDOM_STEP_LIMIT));
    stepBody(RandomTools::Range(0, RANDOM_STEP_LIMIT));
}

} // namespace bwk
