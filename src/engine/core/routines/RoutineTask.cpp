/*
 * Drives a routine as a stack of frames: the innermost runs until a wait is set, and a finished
 * one is popped so that its caller resumes. `execute` brackets each run, so a stop from within
 * only sets `ended`, and the frames are destroyed once control is back.
 */
#include "engine/core/routines/RoutineTask.h"

#include "engine/core/Guarded.h"

namespace bwk {

RoutineTask::RoutineTask(Routine routine, std::string tag) : tag(std::move(tag)), root(std::move(routine)) {
    if (root->frame)
        enter(root->frame);
    else
        ended = true;
}

void RoutineTask::enter(Routine::Frame inner) {
    inner.promise().task = this;
    stack.push_back(inner);
}

void RoutineTask::run() {
    execute([this] { resumeUntilWaiting(); });
}

void RoutineTask::runIfDue(bool atEndOfFrame) {
    if (ended || executing)
        return;
    execute([this, atEndOfFrame] {
        if (wait->isOver(atEndOfFrame))
            resumeUntilWaiting();
    });
}

// Taking `root` out before it is destroyed lets a destructor in the frame call `stop` again
// harmlessly.
void RoutineTask::stop() {
    ended = true;
    // A routine's frame must outlive the code that is running in it.
    if (!executing)
        std::exchange(root, std::nullopt);
}

void RoutineTask::execute(const std::function<void()>& work) {
    executing = true;
    const bool succeeded = guarded("a routine", work);
    executing = false;
    if (ended || !succeeded)
        stop();
}

void RoutineTask::resumeUntilWaiting() {
    wait = nullptr;
    while (!ended && !wait) {
        const Routine::Frame innermost = stack.back();
        innermost.resume();
        if (!innermost.done())
            continue;
        stack.pop_back();
        if (stack.empty()) {
            ended = true;
            // No caller awaits the root, so its failure is rethrown here, for `guarded` to catch.
            root.value().await_resume();
        }
    }
}

} // namespace bwk
