#include "ui/screens/guan_li/hall/falling_things.h"

#include <cmath>
#include <numbers>

#include "engine/loop/clock.h"
#include "engine/widgets/rect.h"

namespace Vellmoor {

namespace {

// Spreads numbers over 0 to 1 so that no two lie close together. The game's own chance is kept out of it:
// what the player looks at must not change what happens to him.
float Spread(float number) {
    constexpr float golden = 0.618034f;
    return std::fmod(number * golden, 1.f);
}

}  // namespace

void FallingThings::Let(const std::string& sprite) {
    while (things_.size() < static_cast<size_t>(count)) {
        things_.push_back(thing->GetNode().Copy(&GetNode())->Get<engine::Image>());
        things_.back()->GetNode().SetActive(true);
    }
    for (const auto& one : things_) one->SetSprite(sprite);
}

void FallingThings::OnFrame() {
    passed_ += engine::TheClock().FrameTime();
    auto& room = *engine::Rect::Of(GetNode());
    for (size_t i = 0; i < things_.size(); ++i) {
        auto number = static_cast<float>(i + 1);
        float ways = passed_ / (seconds * (0.8f + 0.4f * Spread(3 * number))) + Spread(number);
        float fallen = ways - std::floor(ways);
        float sway = std::sin((ways * 4 + Spread(number)) * 2 * std::numbers::pi_v<float>);
        float begun = Spread(7 * number + std::floor(ways));
        things_[i]->GetNode().SetLocalPosition(
            {(begun - 0.5f) * room.Width() + 36 * sway, (0.5f - fallen) * room.Height(), 0});
    }
}

}  // namespace Vellmoor
