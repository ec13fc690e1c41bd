// Carries what it stands on slowly to one side, and back at once when it has come far enough. A picture that
// repeats itself over that way never seems to end: mist, clouds, water.
#pragma once

#include "engine/scene/component.h"

namespace Vellmoor {

class Drifting final : public engine::Component {
  public:
    COMPONENT_FIELDS(Drifting);

  protected:
    void OnFrame() override;

  private:
    FIELD(float, speed, 10.f);  // scene units a second; negative to the left
    FIELD(float, way, 1080.f);

    float gone_ = 0;
};

}  // namespace Vellmoor
