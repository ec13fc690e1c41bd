// The tweens that run now; the loop moves them on once a frame.
#pragma once

#include <vector>

#include "engine/loop/tween.h"

namespace Vellmoor::engine {

class Tweens {
  public:
    ~Tweens();

    void Add(const Tween& tween) { running_.push_back(tween.state_); }
    void RunFrame();

  private:
    std::vector<std::shared_ptr<Tween::State>> running_;
};

Tweens& TheTweens();

}  // namespace Vellmoor::engine
