// Somebody or something met on the road. It stands there as long as one can still do something with it, and
// then fades away.
#pragma once

#include "engine/scene/component.h"
#include "travel/tables/travel_terrain_element_interaction.h"

namespace Vellmoor {

class TravelElementObj final : public engine::Component {
  public:
    void Init(const TravelElementObjConfig& thing);
    void Remove();
    bool Removing() const { return removing_; }

  private:
    bool removing_ = false;
};

}  // namespace Vellmoor
