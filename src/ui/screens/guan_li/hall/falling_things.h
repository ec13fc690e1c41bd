// Petals, leaves or snow that fall through a picture while somebody looks at it, each on its own way:
//     <Node name="air" has="FallingThings" count="12"><Image name="thing" active="false"/></Node>
//     air->Let("Assets/art/hall/falls-winter.svg");
#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "engine/widgets/image.h"

namespace Vellmoor {

class FallingThings final : public engine::Component {
  public:
    COMPONENT_FIELDS(FallingThings);

    void Let(const std::string& sprite);

  protected:
    void OnFrame() override;

  private:
    FIELD(engine::Handle<engine::Image>, thing);  // the hidden original
    FIELD(int32_t, count, 12);
    FIELD(float, seconds, 18);  // from the upper edge to the lower one

    std::vector<engine::Handle<engine::Image>> things_;
    float passed_ = 0;
};

}  // namespace Vellmoor
