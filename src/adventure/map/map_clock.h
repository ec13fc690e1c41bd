// The clock of the adventure map. Days begin and are lived by themselves; between them it lets time pass, as
// long as nobody holds it. Every window above the map does so while it is open:
//     hold_ = System<MapClock>().Hold();
#pragma once

#include <memory>

#include "app/core/systems/zr_game_system.h"

namespace Vellmoor {

// So much of the day is over: 0 to 1.
struct XingXiaTimeProgressPass {
    float progress;
};

class MapClock : public ZRGameSystem {
  public:
    static constexpr float GetOneDaySecond = 4;
    static constexpr float slow = 0.5f, normal = 1, fast = 2;

    float xingxiaTimePassScale = normal;  // the player's own pace, for as long as the game runs

    void OnCreate() override;
    void OnInit() override;

    std::shared_ptr<void> Hold();  // until that is gone
    bool IsHeld() const { return !held_.expired() || pauses_ > 0; }

    void Pass(float seconds);
    bool IsDayOver() const;
    float DayProgress() const;  // as it is shown: 0 to 1
    float DayProgressBefore(float seconds) const;

  private:
    std::weak_ptr<void> held_;
    int pauses_ = 0;  // by windows that know no map
};

}  // namespace Vellmoor
