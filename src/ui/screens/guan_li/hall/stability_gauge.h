// How settled the sect is, and where it is going: blue above 0, red below, with a paler stretch for what the
// coming ten days add or take.
#pragma once

#include "engine/scene/component.h"
#include "engine/widgets/image.h"

namespace Vellmoor {

class StabilityGauge final : public engine::Component {
  public:
    COMPONENT_FIELDS(StabilityGauge);

    void SetWenDingDisply(float current, float changeValue);

  private:
    using Bar = engine::Handle<engine::Image>;
    static void SetWenDingDisplyUI(float current, float change, Bar now, Bar up, Bar down, Bar otherUp);

    FIELD(Bar, redWenDingIcon);
    FIELD(Bar, blueWenDingIcon);
    FIELD(Bar, redProgressN);
    FIELD(Bar, redProgressUp);
    FIELD(Bar, redProgressDec);
    FIELD(Bar, blueProgressN);
    FIELD(Bar, blueProgressUp);
    FIELD(Bar, blueProgressDec);
};

}  // namespace Vellmoor
