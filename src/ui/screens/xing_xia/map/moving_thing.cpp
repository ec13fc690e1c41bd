/*
 * Carries its node along `way` again and again, one share from 0 to 1 setting place, size and
 * alpha.
 */
#include "ui/screens/xing_xia/map/moving_thing.h"

#include <cmath>

#include "adventure/map/walkers.h"
#include "engine/loop/clock.h"

namespace Vellmoor {

void MovingThing::OnFrame() {
    constexpr float softly = 0.12f;
    passed_ += engine::TheClock().FrameTime() / seconds;
    float share = std::fmod(begins + passed_, 1.0f), size = engine::Between(from, to, share);
    GetNode().SetLocalPosition(PlaceOnWay(way, share).place);
    GetNode().SetLocalScale({size, size, 1});
    auto view = GetNode().Get<engine::SpriteView>();
    // Shares of 0.06 and 0.94 both give half the alpha.
    view->SetColor(view->GetColor().WithAlpha(std::min({1.0f, share / softly, (1 - share) / softly})));
}

}  // namespace Vellmoor
