// Shows every widget at work. It stands in for the main menu until that is built.
#pragma once

#include "engine/layout/layouts.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"

namespace Vellmoor {

class Gallery : public engine::Component {
  public:
    COMPONENT_FIELDS(Gallery);

  protected:
    void OnCreate() override;

  private:
    void OnCount();

    FIELD(engine::Handle<engine::Button>, count);
    FIELD(engine::Handle<engine::Node>, row);
    int counted_ = 0;
};

}  // namespace Vellmoor
