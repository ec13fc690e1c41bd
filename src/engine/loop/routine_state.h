// One routine from its start to its end. Only the loop and the routines themselves use this; everyone else
// needs routine.h.
#pragma once

#include "engine/loop/routine.h"
#include "engine/loop/routine_list.h"

namespace Vellmoor::engine {

class RoutineState : public std::enable_shared_from_this<RoutineState> {
  public:
    explicit RoutineState(std::coroutine_handle<> frame) : frame_(frame) {}
    ~RoutineState();

    static RoutineHandle Start(Routine routine, RoutineList& list, const Object* owner, bool endsWhenHidden);
    // Runs it up to its next wait and, where that was its end, the routine that called it, too.
    void Resume();
    // One that is running, or has called one that is, ends when that comes to its next wait.
    void Stop();
    // For one that waits for a condition. A condition that fails counts as met: the routine gets its error.
    // So does one that has stopped the routine: it comes to its end.
    bool IsConditionMet();

    bool IsOver() const { return over_; }
    std::exception_ptr Error() const { return error_; }

  private:
    friend RoutinePromise;
    friend RoutineList;

    void Step();
    void End();
    void LogItsError() const;

    std::coroutine_handle<> frame_;
    std::exception_ptr error_;  // what ended it, or what its wait is about to tell it
    std::function<bool()> condition_;
    std::shared_ptr<RoutineState> caller_;  // waits for this one as for a function
    RoutineState* called_ = nullptr;        // the other way round
    const Object* owner_ = nullptr;
    RoutineList* list_ = nullptr;
    size_t place_ = 0;  // in that list
    bool running_ = false, stopping_ = false, over_ = false, endsWhenHidden_ = false;
};

}  // namespace Vellmoor::engine
