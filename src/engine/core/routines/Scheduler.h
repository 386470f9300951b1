#pragma once

#include "engine/core/routines/Routine.h"

#include <string>
#include <string_view>
#include <vector>

namespace bwk {

/// Advances every routine once a frame, in the order they were started. A routine started here belongs to nobody and
/// runs until it ends or its tag is stopped; one that touches an object belongs in that object's `RoutineGroup`.
class Scheduler {
public:
    Scheduler() = default;
    Scheduler(const Scheduler&) = delete;
    Scheduler& operator=(const Scheduler&) = delete;
    ~Scheduler() { stopAll(); }

    /// The routine's first step runs inside this call.
    RoutineHandle start(Routine routine, std::string tag = {});
    void stop(std::string_view tag);
    void stopAll();

private:
    friend class Engine;
    friend class RoutineGroup;

    /// Tells `owner` of the routine before its first step, which may already stop it or destroy the owner.
    RoutineHandle start(Routine routine, std::string tag, std::vector<RoutineHandle>* owner);
    void advance(bool atEndOfFrame);

    std::vector<std::shared_ptr<RoutineTask>> tasks;
};

/// Routines that end with their owner. Make it the last member of a service whose routines use `this`.
class RoutineGroup {
public:
    RoutineGroup() = default;
    RoutineGroup(const RoutineGroup&) = delete;
    RoutineGroup& operator=(const RoutineGroup&) = delete;
    ~RoutineGroup() { stopAll(); }

    /// The routine's first step runs inside this call. With a tag, `Scheduler::stop` ends it too.
    RoutineHandle start(Routine routine, std::string tag = {});
    void stopAll();
    bool isRunning() const;

private:
    std::vector<RoutineHandle> started;
};

} // namespace bwk
