/*
 * Fades a panel's canvas while its parts slide between hidden and shown places. OnOpen puts
 * everything at the hidden start, from which EnterAnim sets out, and ExitAnim leads back there.
 */
#include "ui/screens/start/sliding_choice_panel.h"

#include "engine/widgets/widget_tweens.h"

namespace Vellmoor {

using engine::FadeTo;
using engine::MoveTo;

void SlidingChoicePanel::OnOpen() {
    WhileInUse(nextButton->clicked, &SlidingChoicePanel::ConfirmNext);
    PanelCanvas().SetAlpha(0);
    for (const Part& part : Parts()) part.rect->SetPosition(part.hidePos);
}

engine::Routine SlidingChoicePanel::EnterAnim() {
    FadeTo(PanelCanvas(), 1, animationMoveTimes);
    for (const Part& part : Parts()) MoveTo(*part.rect, part.showPos, animationMoveTimes);
    // The moves aren't awaited themselves; this wait of equal length keeps the routine going
    // meanwhile.
    co_await engine::Seconds(animationMoveTimes);
}

engine::Routine SlidingChoicePanel::ExitAnim() {
    FadeTo(PanelCanvas(), 0, animationMoveTimes);
    for (const Part& part : Parts()) MoveTo(*part.rect, part.hidePos, animationMoveTimes);
    co_await engine::Seconds(animationMoveTimes);
}

}  // namespace Vellmoor
