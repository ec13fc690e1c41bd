// Work that goes on in small steps on the thread of a scheduler: each task says when it wants to be called
// next, and is called earlier when something waits for it.
#pragma once

#include <coroutine>
#include <cstdint>
#include <functional>
#include <memory>
#include <tuple>

#include "util/tasks/circular_msg_queue.h"

namespace Vellmoor {

class ITickedTask {
  public:
    virtual ~ITickedTask() = default;

    // Something waits: the task is called in the next loop, although its time hasn't come.
    virtual bool Dirty() const { return false; }
    // Sets when it wants to be called next, in milliseconds of the process's clock. False ends the task; so
    // does an error, which is logged.
    virtual bool OnTick(int64_t& nextLoop) = 0;
};

// A task from a function.
class WrappedTickedTask : public ITickedTask {
  public:
    explicit WrappedTickedTask(std::function<bool(int64_t& nextLoop)> onTick,
                               std::function<bool()> isDirty = nullptr);

    bool Dirty() const override { return isDirty_ && isDirty_(); }
    bool OnTick(int64_t& nextLoop) override { return onTick_(nextLoop); }

  private:
    std::function<bool(int64_t&)> onTick_;
    std::function<bool()> isDirty_;
};

// A task with an inbox for each kind of message, called whenever one of them holds something.
template <class... Messages>
class AbstractTickedTask : public ITickedTask {
  public:
    template <class Message>
    CircularMsgQueue<Message>& MsgQueue() {
        return std::get<CircularMsgQueue<Message>>(queues_);
    }
    bool Dirty() const override { return (std::get<CircularMsgQueue<Messages>>(queues_).Dirty() || ...); }

  protected:
    template <class... Sizes>
    explicit AbstractTickedTask(Sizes... queueSizes) : queues_(queueSizes...) {}

  private:
    std::tuple<CircularMsgQueue<Messages>...> queues_;
};

// A task written as one function that yields the time of its next step:
//     TickedRoutine Ping(Link& link) {
//         for (; link.IsOpen(); co_yield SharedG::LClock() + 1000) link.Ping();
//     }
class TickedRoutine {
  public:
    struct promise_type;
    explicit TickedRoutine(std::coroutine_handle<promise_type> handle) : handle_(handle) {}
    TickedRoutine(TickedRoutine&& other) noexcept : handle_(std::exchange(other.handle_, nullptr)) {}
    ~TickedRoutine();

    // False once the function has returned.
    bool Step(int64_t& nextLoop);

  private:
    std::coroutine_handle<promise_type> handle_;
};

struct TickedRoutine::promise_type {
    int64_t nextLoop = 0;

    TickedRoutine get_return_object() {
        return TickedRoutine(std::coroutine_handle<promise_type>::from_promise(*this));
    }
    std::suspend_always initial_suspend() { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    std::suspend_always yield_value(int64_t next) {
        nextLoop = next;
        return {};
    }
    void return_void() {}
    void unhandled_exception() { throw; }  // out of Step()
};

class TickedTaskByRoutine : public ITickedTask {
  public:
    explicit TickedTaskByRoutine(TickedRoutine routine) : routine_(std::move(routine)) {}
    bool OnTick(int64_t& nextLoop) override { return routine_.Step(nextLoop); }

  private:
    TickedRoutine routine_;
};

}  // namespace Vellmoor
