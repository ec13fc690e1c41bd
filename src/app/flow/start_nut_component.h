// A start screen's button into the framework's demonstration. Builds of the game leave that out, and the
// button says how to get it.
#pragma once

#include "engine/scene/component.h"
#include "engine/widgets/button.h"

namespace Vellmoor {

class StartNutComponent final : public engine::Component {
  public:
    COMPONENT_FIELDS(StartNutComponent);

  private:
    void OnFirstFrame() override;

    FIELD(engine::Handle<engine::Button>, BeginGameButton);
};

}  // namespace Vellmoor
