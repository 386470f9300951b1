/*
 * Keeps a list of the live expectations and offers each claimed message to all of them, so one
 * message can satisfy several.
 */
#include "support/ExpectedError.h"

#include <gtest/gtest.h>

#include <vector>

namespace bwk {
namespace {

std::vector<ExpectedError*> expectations;

} // namespace

ExpectedError::ExpectedError(std::string fragment, Occurs occurs) : fragment(std::move(fragment)), occurs(occurs) {
    expectations.push_back(this);
}

ExpectedError::~ExpectedError() {
    // Leaves the list before the check, so that no later claim can reach a dead object.
    std::erase(expectations, this);
    EXPECT_TRUE(matches > 0 || occurs == Occurs::Perhaps) << "No error containing \"" << fragment << "\" was logged";
}

bool ExpectedError::claim(const std::string& message) {
    bool claimed = false;
    for (ExpectedError* expectation : expectations) {
        if (message.find(expectation->fragment) != std::string::npos) {
            ++expectation->matches;
            claimed = true;
        }
    }
    return claimed;
}

} // namespace bwk
