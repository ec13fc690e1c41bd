// The wooden sign of a place in the courtyard: where it leads, how things stand there, and a red dot while
// something waits. `<PlaceSign name="travelButton" text="出行" thing="wagon"/>` comes and goes with the
// picture of that name.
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

  protected:
    void OnEnable() override { ShowThing(true); }
    void OnDisable() override { ShowThing(false); }

  private:
    void ShowThing(bool isThere) {
        if (thing) thing->SetActive(isThere);
    }

    FIELD(engine::Maybe<engine::Node>, thing);
    FIELD(engine::Handle<engine::Label>, line);
    FIELD(engine::Handle<engine::Node>, dot);
    FIELD(engine::Color, plain);
    FIELD(engine::Color, warning);
};

}  // namespace Vellmoor
