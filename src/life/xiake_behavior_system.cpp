#include "life/xiake_behavior_system.h"

#include "base/not_built.h"

namespace Vellmoor {

void RunBehaviorLogin(std::function<void()> callback) {
    NotBuilt("VellmoorGame.RunBehaviorLogin");
    callback();
}

bool BehaviorLoginRunning() {
    return false;
}

}  // namespace Vellmoor
