/*
 * Keeps started routines in one list and passes over it for each phase of a frame. Ended tasks
 * stay in the list until the end-of-frame pass is through, so indices hold while routines start
 * and stop each other. A group goes through the same list and keeps handles to what it started.
 */
#include "engine/core/routines/Scheduler.h"

#include "engine/core/Engine.h"
#include "engine/core/routines/RoutineTask.h"

#include <algorithm>

namespace bwk {

RoutineHandle Scheduler::start(Routine routine, std::string tag) {
    return start(std::move(routine), std::move(tag), nullptr);
}

RoutineHandle Scheduler::start(Routine routine, std::string tag, std::vector<RoutineHandle>* owner) {
    const auto task = std::make_shared<RoutineTask>(std::move(routine), std::move(tag));
    const RoutineHandle handle(task);
    tasks.push_back(task);
    if (owner)
        owner->push_back(handle);
    task->run();
    return handle;
}

// The loops below go by index, because running or ending a routine may start others.

void Scheduler::stop(std::string_view tag) {
    for (std::size_t i = 0, count = tasks.size(); i < count; ++i)
        if (tasks[i]->tag == tag)
            tasks[i]->stop();
}

// The size is read anew each time, so routines started by those being ended are stopped too.
void Scheduler::stopAll() {
    for (std::size_t i = 0; i < tasks.size(); ++i)
        tasks[i]->stop();
}

void Scheduler::advance(bool atEndOfFrame) {
    // With `count` fixed beforehand, a routine started during this pass, whose first step has
    // already run, is not visited until the next.
    for (std::size_t i = 0, count = tasks.size(); i < count; ++i)
        tasks[i]->runIfDue(atEndOfFrame);
    if (atEndOfFrame)
        std::erase_if(tasks, [](const auto& task) { return !task->isRunning(); });
}

RoutineHandle RoutineGroup::start(Routine routine, std::string tag) {
    std::erase_if(started, [](const RoutineHandle& handle) { return !handle.isRunning(); });
    return Engine::current().scheduler.start(std::move(routine), std::move(tag), &started);
}

// The list is emptied first, so ending a routine can change `started` without disturbing this
// loop.
void RoutineGroup::stopAll() {
    for (const RoutineHandle& handle : std::exchange(started, {}))
        handle.stop();
}

bool RoutineGroup::isRunning() const {
    return std::ranges::any_of(started, &RoutineHandle::isRunning);
}

} // namespace bwk
