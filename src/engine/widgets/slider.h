// A number that the player sets by dragging, or a bar that shows progress.
#pragma once

#include "base/signal.h"
#include "engine/widgets/control.h"
#include "engine/widgets/rect.h"

namespace Vellmoor::engine {

class Slider final : public Control {
  public:
    COMPONENT_FIELDS(Slider);

    Signal<float> changed;  // also when code gives it a new value

    float Value() const { return value_; }
    void SetValue(float value);
    float Low() const { return low_; }
    float High() const { return high_; }
    void SetRange(float low, float high);
    // The pixel of the screen where a touch sets that value.
    Vector2 PlaceOf(float value) const;

    void OnPress(PointerEvent& event) override;
    void OnBeginDrag(PointerEvent& event) override;
    void OnDrag(PointerEvent& event) override;

  protected:
    void OnCreate() override;

  private:
    float Fit(float value) const;
    void ShowValue() const;
    void Follow(const PointerEvent& event);

    FIELD_AS("value", float, value_);
    FIELD_AS("low", float, low_);
    FIELD_AS("high", float, high_, 1.f);
    FIELD_AS("whole", bool, whole_);  // only whole numbers
    FIELD_AS("vertical", bool, vertical_);
    FIELD_AS("bar", Maybe<Rect>, bar_);        // covers the part up to the value
    FIELD_AS("handle", Maybe<Rect>, handle_);  // lies at the value
};

}  // namespace Vellmoor::engine
