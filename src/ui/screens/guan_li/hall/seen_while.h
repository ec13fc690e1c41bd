// Stands in a picture only while a condition holds, such as the chest of medicine at the gate:
//     <Trace picture="medicine" holds="CDTHasGameFlag:施药"/>
// The window says when to look again.
#pragma once

#include "engine/scene/component.h"
#include "script/conditions.h"

namespace Vellmoor {

class SeenWhile final : public engine::Component {
  public:
    COMPONENT_FIELDS(SeenWhile);

    void Look() { GetNode().SetActive(ConditionsHold(holds)); }

  private:
    FIELD(Text, holds);
};

}  // namespace Vellmoor
