/*
 * Turns the icon about the z axis by the frame's time, so its speed doesn't hang on the frame
 * rate.
 */
#include "ui/framework/popups/ui_waiting_loading_panel.h"

#include "engine/loop/clock.h"

namespace Vellmoor {

void UIWaitingLoadingPanel::OnFrame() {
    auto step = engine::Rotation::About({0, 0, 1}, RotateSpeed * engine::TheClock().FrameTime());
    iconRect->SetLocalRotation(iconRect->LocalRotation() * step);
}

}  // namespace Vellmoor
