/*
 * Gives windows their default coming and going. A pop-up fades in by a routine of its own, while
 * EnterAnim() ends at once and so holds nobody up.
 */
#include "ui/framework/windows/zr_ui_base.h"

#include "engine/loop/clock.h"
#include "engine/widgets/group.h"
#include "ui/framework/manager/zr_ui_manager.h"

namespace Vellmoor {

using engine::Routine;

namespace {

// By real time: behind a pop-up the game may stand still.
Routine Appear(engine::Group& canvas) {
    constexpr float seconds = 0.15f;
    for (float passed = 0; passed < seconds; passed += engine::TheClock().RealFrameTime()) {
        canvas.SetAlpha(passed / seconds);
        co_await engine::NextFrame();
    }
    // The loop ends short of full opacity: with frames of 0.1 s it sets 0 and 0.67, then leaves.
    canvas.SetAlpha(1);
}

}  // namespace

engine::Group& ZRUIBase::PanelCanvas() {
    if (auto group = GetNode().Get<engine::Group>()) return *group;
    return GetNode().Add<engine::Group>();
}

Routine ZRUIBase::EnterAnim() {
    // Opened again during a fade, the window would otherwise have two routines setting its
    // opacity.
    appearing_.Stop();
    if (type_ == ZRUIType::PopUp) appearing_ = PanelCanvas().Start(Appear(PanelCanvas()));
    co_return;
}

Routine ZRUIBase::ExitAnim() {
    co_return;
}

void ZRUIBase::Close() {
    ZRUIManager::Instance().CloseUI(this);
}

}  // namespace Vellmoor
