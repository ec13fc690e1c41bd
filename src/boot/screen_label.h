// One line of large text at the top of the screen, in front of everything, steady or blinking. It tells which
// special build is running. Every call of Show() takes the place of the one before.
#pragma once

#include <limits>
#include <string>
#include <string_view>

#include "engine/geometry.h"
#include "engine/loop/routine.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

namespace engine {
class Label;
}

class ScreenLabel final : public SingletonMB<ScreenLabel> {
  public:
    static constexpr float Always = std::numeric_limits<float>::max();

    const std::string& Message() const;
    // A text without anything to see hides the label.
    void Show(std::string_view msg, const engine::Color& color, float howLong = Always) {
        Show(msg, color, 1, 0, howLong, 0);
    }
    // After `delay` seconds, so many times `howLong` on and `skipped` off.
    void Show(std::string_view msg, const engine::Color& color, int count, float delay, float howLong,
              float skipped);

  private:
    void OnCreate() override;
    engine::Routine StartShow(int count, float delay, float howLong, float skipped);
    void SetShowing(bool showing);

    engine::Handle<engine::Label> label_;
    engine::RoutineHandle show_;
};

}  // namespace Vellmoor
