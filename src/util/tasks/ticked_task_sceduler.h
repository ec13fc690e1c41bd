// Calls ticked tasks and posted actions on one thread: the one that calls OnTick() again and again. Any
// thread may hand in both.
#pragma once

#include <atomic>
#include <functional>
#include <memory>
#include <thread>
#include <vector>

#include "base/shared.h"
#include "util/tasks/ticked_task.h"

namespace Vellmoor {

class ITickedTaskScheduler {
  public:
    virtual ~ITickedTaskScheduler() = default;

    // Both are false when there is no more room.
    virtual bool Register(std::shared_ptr<ITickedTask> task) = 0;
    virtual bool Post(std::function<void()> action) = 0;
    // No thread before the first loop.
    virtual std::thread::id ThreadId() const = 0;
};

class TickedTaskSceduler : public ITickedTaskScheduler {
  public:
    // The clock gives steps of 100 nanoseconds; it is the process's one unless a test brings its own.
    TickedTaskSceduler(size_t maxProcessor, size_t maxAction, std::function<int64_t()> clock = nullptr);

    // A task is first called in the loop that begins next.
    bool Register(std::shared_ptr<ITickedTask> task) override;
    bool Post(std::function<void()> action) override { return actions_.Enqueue(std::move(action)); }
    std::thread::id ThreadId() const override { return threadId_; }

    // One loop: the tasks that are due or dirty, then the actions.
    virtual void OnTick();

  protected:
    int64_t Ticks() const { return clock_(); }

  private:
    struct Task {
        std::shared_ptr<ITickedTask> task;
        int64_t nextLoop;
    };
    static bool IsKept(Task& task);
    void RunActions();

    std::function<int64_t()> clock_;
    size_t maxProcessor_;
    std::atomic<size_t> processorCount_ = 0;  // with those that still wait for their first loop
    CircularMsgQueue<std::shared_ptr<ITickedTask>> registered_;
    CircularMsgQueue<std::function<void()>> actions_;
    std::vector<Task> tasks_;
    std::atomic<std::thread::id> threadId_;
};

// The three that the network knows by name. They are empty unless somebody registered them as services.
class TickedTaskSchedulers {
  public:
    static Shared<ITickedTaskScheduler> RedScheduler();
    static Shared<ITickedTaskScheduler> BlueScheduler();
    static Shared<ITickedTaskScheduler> WhiteScheduler();
};

}  // namespace Vellmoor
