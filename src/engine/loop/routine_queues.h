// Where routines wait. The loop lets each queue run at its place in the frame; whoever starts to wait
// meanwhile has to wait for the next time.
#pragma once

#include <memory>
#include <vector>

#include "engine/loop/routine_list.h"

namespace Vellmoor::engine {

class RoutineState;

class RoutineQueues {
  public:
    using Waiting = std::shared_ptr<RoutineState>;

    // Whoever starts to wait for the next frame from now on isn't due in this one.
    void BeginFrame();
    void RunAfterFixedStep() { RunAll(afterFixedStep); }
    void RunDue();
    void RunAtEndOfFrame() { RunAll(atEndOfFrame); }

    std::vector<Waiting> nextFrame, afterFixedStep, atEndOfFrame, conditions;

    // Ordered by time, so that a frame looks only at those that are due.
    class Timer {
      public:
        void Add(double time, Waiting routine);
        void TakeDue(double now, std::vector<Waiting>& due);

      private:
        struct Alarm {
            double time;
            int64_t order;
            Waiting routine;
            bool operator<(const Alarm& other) const {
                return std::pair(time, order) > std::pair(other.time, other.order);
            }
        };
        std::vector<Alarm> alarms_;  // a heap, the earliest first
        int64_t order_ = 0;
    };
    Timer seconds, realSeconds;

    RoutineList withoutOwner;

  private:
    void RunAll(std::vector<Waiting>& queue);

    std::vector<Waiting> due_, running_, looking_;  // kept between frames for their memory
};

RoutineQueues& TheRoutines();

}  // namespace Vellmoor::engine
