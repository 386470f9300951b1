/*
 * Checks that a signal calls a listener once per dispatch even if it was added twice, passes
 * untyped listeners the same values, and no longer runs a command that was disposed.
 */
#include "framework/signals/Command.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

TEST(Signal, CallsEachListenerOnceAndPassesValuesToUntypedOnes) {
    Signal<int> signal;
    std::vector<int> heard;
    const auto typed = Signal<int>::listener([&](int value) { heard.push_back(value); });
    signal.AddListener(typed);
    signal.AddListener(typed);
    // Negated, so that the list shows which listener heard the value: 7 typed, -7 untyped.
    signal.AddListener(std::make_shared<const BaseSignal::BaseListeners::Callback>(
        [&](BaseSignal&, const BaseSignal::Values& values) { heard.push_back(-std::any_cast<int>(values.at(0))); }));

    signal.Dispatch(7);
    signal.RemoveAllListeners();
    signal.Dispatch(8);
    EXPECT_EQ(heard, (std::vector{7, -7}));
}

TEST(Command, RunsOnItsSignalUntilDisposed) {
    struct Counting : Command {
        using Command::Command;
        void Execute() override { ++runs; }
        int runs = 0;
    };
    Signal<> signal;
    Counting command(&signal);

    signal.Dispatch();
    command.Dispose();
    signal.Dispatch();
    EXPECT_EQ(command.runs, 1);
}

} // namespace
} // namespace bwk
