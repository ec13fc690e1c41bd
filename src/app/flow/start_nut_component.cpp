/*
 * Ties the button's click, from the first frame on, to a red notice on the screen label.
 */
#include "app/flow/start_nut_component.h"

#include "boot/screen_label.h"

namespace Vellmoor {

void StartNutComponent::OnFirstFrame() {
    BeginGameButton->clicked.Add(this, [] {
        constexpr engine::Color red{1, 0, 0, 1};
        ScreenLabel::Instance().Show("需要在代码中启动KTFRAME_ENABLE_NUTDEMO宏。", red, 5);
    });
}

}  // namespace Vellmoor
