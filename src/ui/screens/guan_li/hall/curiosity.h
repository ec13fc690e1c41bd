// Something in the courtyard that answers a touch, though it is nobody:
//     <Trace picture="doorkeeper" topic="院里·狗"/>
#pragma once

#include "base/fields.h"
#include "engine/scene/component.h"
#include "engine/widgets/button.h"

namespace Vellmoor {

class Curiosity final : public engine::Component {
  public:
    COMPONENT_FIELDS(Curiosity);

    Signal<>& Clicked() const { return GetNode().Get<engine::Button>()->clicked; }
    const Text& Topic() const { return topic; }

  private:
    FIELD(Text, topic);  // of role_talk_table
};

}  // namespace Vellmoor
