/*
 * Runs tasks in a loop that is driven from outside. Register() and Post() only fill queues;
 * OnTick() moves new tasks into its own list, calls those that are due or dirty, drops those that
 * have ended, and then runs the posted actions. Only the ticking thread touches that list, so it
 * needs no lock.
 */
#include "util/tasks/ticked_task_sceduler.h"

#include "log/kt_log_manager.h"
#include "util/common/clocks.h"
#include "util/container/container.h"

namespace Vellmoor {

namespace {
const LazyLogger logger("TickedTaskSceduler");
}

TickedTaskSceduler::TickedTaskSceduler(size_t maxProcessor, size_t maxAction, std::function<int64_t()> clock)
    : clock_(clock ? std::move(clock) : [] { return SharedG::Clock().Elapsed().count(); }),
      maxProcessor_(maxProcessor),
      registered_(maxProcessor + 1),
      actions_(maxAction) {}

bool TickedTaskSceduler::Register(std::shared_ptr<ITickedTask> task) {
    // Counted before the check, so that threads registering at once can't pass the limit together:
    // with room for 2 and both taken, the next counts 3, is refused and takes its count back.
    if (++processorCount_ <= maxProcessor_ && registered_.Enqueue(std::move(task))) return true;
    --processorCount_;
    logger->Error("调度器最多容纳{0}个TickedTask，新任务被拒绝。", {maxProcessor_});
    return false;
}

void TickedTaskSceduler::OnTick() {
    threadId_ = std::this_thread::get_id();
    // In milliseconds, like nextLoop. New tasks get this very time and so are due at once.
    int64_t now = clock_() / 10'000;
    while (auto task = registered_.DequeueFromOneThread()) tasks_.push_back({std::move(*task), now});

    for (Task& task : tasks_) {
        bool isCalled = now >= task.nextLoop || task.task->Dirty();
        // Only emptied here, because erasing would disturb the walk over the vector.
        if (isCalled && !IsKept(task)) task.task = nullptr;
    }
    // Gives the freed places back to Register().
    processorCount_ -= std::erase_if(tasks_, [](const Task& task) { return task.task == nullptr; });
    RunActions();
}

bool TickedTaskSceduler::IsKept(Task& task) {
    try {
        return task.task->OnTick(task.nextLoop);
    } catch (...) {
        // An error costs only the task that threw it; the loop goes on with the others.
        logger->Fatal(std::current_exception(), "上层发生异常，故此将此TickedTask从调度器中移除。");
        return false;
    }
}

void TickedTaskSceduler::RunActions() {
    // Only those that wait now: an action that posts itself again must not hold up the tasks.
    for (int64_t waiting = actions_.Count(); waiting > 0; --waiting) {
        auto action = actions_.DequeueFromOneThread();
        if (!action) return;
        try {
            (*action)();
        } catch (...) {
            logger->Error(std::current_exception(), "处理异步Action异常。");
        }
    }
}

Shared<ITickedTaskScheduler> TickedTaskSchedulers::RedScheduler() {
    return Container::TryResolveNamed<ITickedTaskScheduler>("Red");
}
Shared<ITickedTaskScheduler> TickedTaskSchedulers::BlueScheduler() {
    return Container::TryResolveNamed<ITickedTaskScheduler>("Blue");
}
Shared<ITickedTaskScheduler> TickedTaskSchedulers::WhiteScheduler() {
    return Container::TryResolveNamed<ITickedTaskScheduler>("White");
}

}  // namespace Vellmoor
