// One domain of the game at work: the sect, travel, battle. A system is made when it is first asked for and
// lives as long as the program:
//     auto& travel = ZRGameSystemManager::GetGameSystem<TravelSystem>();
#pragma once

#include "app/core/application/application_part.h"

namespace Vellmoor {

class ZRGameSystem : public ApplicationPart {
  public:
    virtual void OnCreate() {}  // once
    virtual void OnInit() {}    // when a run of the game is set up
    virtual void OnStart() {}
    virtual void Clear() {}  // when that run is over
    // Systems of a higher priority come first, those of the same in the order in which they were made.
    virtual int Priority() const { return 0; }
    virtual void Update(float /*elapseSeconds*/, float /*realElapseSeconds*/) {}
    virtual void Destroy() {}
};

}  // namespace Vellmoor
