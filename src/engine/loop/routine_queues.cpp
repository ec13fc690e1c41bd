/*
 * Resumes waiting routines. A queue is emptied into a list of its own before it runs, so a routine
 * that waits again lands in the queue for the next round. BeginFrame has to come before RunDue: it
 * fills the due list with the next-frame waiters, which RunDue resumes ahead of expired timers and
 * met conditions.
 */
#include "engine/loop/routine_queues.h"

#include "base/process_wide.h"
#include "engine/loop/clock.h"
#include "engine/loop/routine_state.h"

namespace Vellmoor::engine {

RoutineQueues& TheRoutines() {
    return ProcessWide<RoutineQueues>();
}

void RoutineQueues::RunAll(std::vector<Waiting>& queue) {
    running_.swap(queue);
    for (const auto& routine : running_) routine->Resume();
    running_.clear();
}

void RoutineQueues::BeginFrame() {
    due_.insert(due_.end(), std::move_iterator(nextFrame.begin()), std::move_iterator(nextFrame.end()));
    nextFrame.clear();
}

void RoutineQueues::RunDue() {
    seconds.TakeDue(TheClock().Seconds(), due_);
    realSeconds.TakeDue(TheClock().RealSeconds(), due_);
    // Taken before RunAll, so a routine that starts to wait for a condition there is first asked
    // about it in the next RunDue.
    looking_.swap(conditions);
    RunAll(due_);

    for (auto& routine : looking_) {
        if (routine->IsOver()) continue;
        if (routine->IsConditionMet())
            routine->Resume();
        else
            conditions.push_back(std::move(routine));
    }
    looking_.clear();
}

void RoutineQueues::Timer::Add(double time, Waiting routine) {
    alarms_.push_back({time, order_++, std::move(routine)});
    std::push_heap(alarms_.begin(), alarms_.end());
}

void RoutineQueues::Timer::TakeDue(double now, std::vector<Waiting>& due) {
    while (!alarms_.empty() && alarms_.front().time <= now + Clock::grain) {
        std::pop_heap(alarms_.begin(), alarms_.end());
        due.push_back(std::move(alarms_.back().routine));
        alarms_.pop_back();
    }
}

}  // namespace Vellmoor::engine
