#pragma once

#include "engine/core/routines/Routine.h"

#include <optional>
#include <string>
#include <vector>

namespace bwk {

/// The scheduler's record of a started routine, together with the routines it is waiting inside.
class RoutineTask {
public:
    RoutineTask(Routine routine, std::string tag);

    /// Runs up to the next wait. A failure is logged and ends the task.
    void run();
    void runIfDue(bool atEndOfFrame);
    void stop();
    bool isRunning() const { return !ended; }

    // What the running routine asks for as it suspends.
    void enter(Routine::Frame inner);
    void waitFor(const Wait& awaited) { wait = &awaited; }

    const std::string tag;

private:
    void execute(const std::function<void()>& work);
    void resumeUntilWaiting();

    std::optional<Routine> root;
    std::vector<Routine::Frame> stack;
    const Wait* wait = nullptr;
    bool executing = false;
    bool ended = false;
};

} // namespace bwk
