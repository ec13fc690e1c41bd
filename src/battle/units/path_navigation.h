// Leads a fighter over the ground, around what stands there and around others. While he stands, he is in
// their way himself.
#pragma once

#include <optional>

#include "engine/walking/steering.h"

namespace Vellmoor {

class BattleUnit;

class PathNavigation {
  public:
    explicit PathNavigation(BattleUnit& owner);

    void OpenNavigation();
    void CloseNavigation();
    void DisableNavigation();  // he is dead, and in nobody's way any more
    void SetTargetPoint(engine::Vector2 place, float speed);
    void SetHeading(engine::Vector2 heading) { steering_.SetHeading(heading); }
    // He looks where he goes, or is thrown back and keeps his eyes on whoever did it.
    void Step(float seconds, bool lookAt);
    bool CheackArrive() const { return !isOpen_ || (!steering_.IsWalking() && !waits_); }
    std::vector<engine::Vector2> Way() const { return steering_.Way(); }
    void StandAt(engine::Vector2 place);  // he was put there

    static constexpr float bodyRadius = 0.3f;

  private:
    void GiveWay();

    BattleUnit& owner_;
    engine::Steering steering_;
    engine::Vector2 target_;
    float untilNewWay_ = 0;
    bool isOpen_ = false, waits_ = false;  // for his turn to find a way
    std::optional<engine::WalkMap::Circle> stands_;
};

}  // namespace Vellmoor
