// What comes later for one fighter, in his own time: it runs slower when he does.
//     auto blow = timer.DelayCallBack(0.5f, [this] { Strike(); });
//     timer.DestroyTimer(blow);  // he was interrupted
#pragma once

#include <functional>
#include <memory>
#include <vector>

namespace Vellmoor {

struct BattleTimerEvent {
    float interval = 0, elapsed = 0;
    bool repeats = false, isDone = false;
    std::function<void()> call;
};

class BattleTimer {
  public:
    using Event = std::shared_ptr<BattleTimerEvent>;

    Event DelayCallBack(float seconds, std::function<void()> call);
    Event CallBackOfIntervalTimer(float seconds, std::function<void()> call);
    // Without calling it; the event is forgotten, too. None does nothing.
    void DestroyTimer(Event& event);
    void DestroyAllTimer();

    void Update(float seconds);

  private:
    std::vector<Event> events_;
};

}  // namespace Vellmoor
