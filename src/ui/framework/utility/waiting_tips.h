// Tips come one after the other: each is read, and its answer heard, before the next one opens. Those of the
// old screens end with them, like the windows that would hear the answers.
#pragma once

#include <deque>
#include <functional>
#include <string>

#include "base/signal.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

struct Tip {
    std::string info, btnInfo1, btnInfo2;
    std::function<void()> callback1, callback2;
    std::string leave;       // the word for doing neither, where the player may
    bool isBuiltIn = false;  // shown by the pop-up that needs no packed resources
};

class WaitingTips : public Listener {
  public:
    WaitingTips();
    void Show(Tip tip);

  private:
    void Forget() { waiting_.clear(); }
    void Open(Tip tip);
    engine::Routine ShowInTurn();

    std::deque<Tip> waiting_;
    engine::RoutineHandle showing_;
};

}  // namespace Vellmoor
