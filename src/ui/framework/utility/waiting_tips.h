// Tips come one after the other: each is read, and its answer heard, before the next one opens.
#pragma once

#include <deque>
#include <functional>
#include <string>

#include "engine/loop/routine.h"

namespace Vellmoor {

struct Tip {
    std::string info, btnInfo1, btnInfo2;
    std::function<void()> callback1, callback2;
    bool isBuiltIn = false;  // shown by the pop-up that needs no packed resources
};

class WaitingTips {
  public:
    void Show(Tip tip);

  private:
    void Open(Tip tip);
    engine::Routine ShowInTurn();

    std::deque<Tip> waiting_;
    engine::RoutineHandle showing_;
};

}  // namespace Vellmoor
