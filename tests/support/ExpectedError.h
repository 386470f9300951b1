#pragma once

#include <string>

namespace bwk {

/// Any error in the log fails the running test. While one of these lives, errors that contain its text do not, and
/// the test fails if one was sure to come and none did.
class ExpectedError {
public:
    enum class Occurs { Surely, Perhaps };

    explicit ExpectedError(std::string fragment, Occurs occurs = Occurs::Surely);
    ExpectedError(const ExpectedError&) = delete;
    ExpectedError& operator=(const ExpectedError&) = delete;
    ~ExpectedError();

    /// How many matching errors were logged so far.
    int count() const { return matches; }

    /// Credits a logged error to whoever expects it, and tells whether someone did.
    static bool claim(const std::string& message);

private:
    std::string fragment;
    Occurs occurs;
    int matches = 0;
};

} // namespace bwk
