// Gives a toggle's word and picture one colour while it is on, and another while it is off.
#pragma once

#include "engine/scene/links.h"
#include "engine/widgets/image.h"
#include "engine/widgets/label.h"
#include "engine/widgets/toggle.h"

namespace Vellmoor {

class ToggleColorChange final : public engine::Component {
  public:
    COMPONENT_FIELDS(ToggleColorChange);

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    void OnToggleChange(bool isOn);

    FIELD(engine::Maybe<engine::Toggle>, toggle);
    FIELD(engine::Maybe<engine::Label>, lable);
    FIELD(engine::Maybe<engine::Image>, lableImage);
    FIELD(engine::Color, lableNormalColor);
    FIELD(engine::Color, lableSelectingColor);
};

}  // namespace Vellmoor
