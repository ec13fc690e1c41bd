// Lets heroes act on their own: each day everybody does something that fits him, and reports it.
#pragma once

#include <functional>
#include <string>
#include <vector>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "engine/loop/routine_list.h"

namespace Vellmoor {

class RoleSP;

class XiaKeBehaviorSystem : public ZRGameSystem {
  public:
    using Role = Shared<RoleSP>;
    using Roles = std::vector<Role>;

    // What one hero does on that day ("3/4/5"), perhaps with some of the others. Everybody who takes part
    // gets a report; of what a god does only the god. Without anything that fits, nobody does.
    void GenerateXiaKeBehaviorReport(const Role& sponsor, const Roles& others, const std::string& date,
                                     bool isGodBehavior);

    void RunBehaviorLogin(std::function<void()> callback);
    bool BehaviorLoginRunning() const { return isRunning_; }

    // A game that is over has no more days, so nobody is called back either.
    void Clear() override;

  private:
    engine::Routine LiveThroughDay();
    engine::Routine LetMembersAct();
    engine::Routine LetGodsAct();
    void EndDay();

    bool isRunning_ = false;
    std::vector<std::function<void()>> callbacks_;
    engine::RoutineHandle day_;
};

// Everybody's day. It takes a few frames; calls back once it is over, whatever came of it. Who asks while one
// is under way waits for its end.
void RunBehaviorLogin(std::function<void()> callback);
bool BehaviorLoginRunning();

}  // namespace Vellmoor
