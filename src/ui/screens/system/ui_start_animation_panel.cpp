/*
 * Fades the start card in and out, each time holding the routine longer than the fade takes.
 */
#include "ui/screens/system/ui_start_animation_panel.h"

#include "engine/widgets/widget_tweens.h"

namespace Vellmoor {

using engine::Ease;
using engine::FadeTo;
using engine::Seconds;

namespace {

constexpr float fadeTimes = 1.5f, waiteTimes = 2;

}  // namespace

engine::Routine UIStartAnimationPanel::EnterAnim() {
    rootCanvasGroup->SetAlpha(0);
    FadeTo(*rootCanvasGroup, 1, fadeTimes).With(Ease::InSine);
    // The fade runs beside this wait: 1.5 + 2 = 3.5 seconds in all, against 1.5 + 1 = 2.5 on the
    // way out.
    co_await Seconds(fadeTimes + waiteTimes);
}

engine::Routine UIStartAnimationPanel::ExitAnim() {
    FadeTo(*rootCanvasGroup, 0, fadeTimes).With(Ease::InSine);
    co_await Seconds(fadeTimes + waiteTimes * 0.5f);
}

}  // namespace Vellmoor
