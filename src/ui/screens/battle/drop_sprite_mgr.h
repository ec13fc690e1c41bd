// What a fallen enemy drops jumps out beside him, and stays lying there.
#pragma once

#include "engine/loop/routine.h"
#include "engine/stage/sprite_view.h"

namespace Vellmoor {

class DropSpriteMgr final : public engine::Component {
  public:
    void AddDropItem(engine::SpriteRef icon, engine::Vector3 center);

  private:
    static engine::Vector3 GetRandomCirclePos(engine::Vector3 center, float r);
    static engine::Routine DropAnimation(engine::Handle<engine::SpriteView> item);
};

}  // namespace Vellmoor
