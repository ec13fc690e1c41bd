// Stands on whatever wants the player to hear nothing else: a scene, or the page while the game loads. What
// is only told in passing waits until all of them are gone from the screen.
//     <UIAVGPanel at="fill" has="Quiet">
//     co_await engine::Until([] { return !Quiet::Reigns(); });
#pragma once

#include "base/process_wide.h"
#include "engine/scene/component.h"

namespace Vellmoor {

class Quiet final : public engine::Component {
  public:
    COMPONENT_FIELDS(Quiet);

    static bool Reigns() { return ProcessWide<Shown>().count > 0; }

  protected:
    void OnEnable() override { ++ProcessWide<Shown>().count; }
    void OnDisable() override { --ProcessWide<Shown>().count; }

  private:
    struct Shown {
        int count = 0;
    };
};

}  // namespace Vellmoor
