// Colours that stand for a level, the same on every screen: content/UIPrefabs/ColorDefine.xml.
#pragma once

#include <vector>

#include "engine/geometry.h"
#include "engine/scene/component.h"

namespace Vellmoor {

class ColorDefine final : public engine::Component {
  public:
    COMPONENT_FIELDS(ColorDefine);

    static const ColorDefine& Instance();

    FIELD(std::vector<engine::Color>, TravelInteractionItemTextColor);
    FIELD(std::vector<engine::Color>, AptitudeLevesColor);
};

}  // namespace Vellmoor
