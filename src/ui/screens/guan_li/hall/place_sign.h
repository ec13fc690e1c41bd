// The wooden sign of a place in the courtyard: where it leads, how things stand there, and a red dot while
// something waits. `<PlaceSign name="logButton" text="记事"/>`
#pragma once

#include "engine/scene/component.h"
#include "engine/widgets/button.h"
#include "engine/widgets/label.h"

namespace Vellmoor {

class PlaceSign final : public engine::Component {
  public:
    COMPONENT_FIELDS(PlaceSign);

    Signal<>& Clicked() const { return GetNode().Get<engine::Button>()->clicked; }
    void Tell(const std::string& text, bool isWarning = false);
    void ShowDot(bool doesWait) { dot->SetActive(doesWait); }

  private:
    FIELD(engine::Handle<engine::Label>, line);
    FIELD(engine::Handle<engine::Node>, dot);
    FIELD(engine::Color, plain);
    FIELD(engine::Color, warning);
};

}  // namespace Vellmoor
