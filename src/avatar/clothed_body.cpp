/*
 * Holds the pictures of one pose and draws the current one; Show() restarts at the first, which
 * keeps `step_` within the new list.
 */
#include "avatar/clothed_body.h"

namespace Vellmoor {

using engine::Vector2;

void ClothedBody::Show(std::string_view pose, const Clothes& clothes) {
    steps_ = DressedBody(pose, clothes);
    step_ = 0;
    LooksDifferent();
}

bool ClothedBody::Move() {
    if (steps_.size() < 2) return false;
    // Wraps round: with three pictures the step runs 0, 1, 2, 0.
    step_ = (step_ + 1) % steps_.size();
    LooksDifferent();
    return true;
}

Vector2 ClothedBody::Neck() const {
    return steps_.empty() ? Vector2() : steps_[step_].neck;
}

void ClothedBody::Draw(const engine::Brush& brush) {
    if (steps_.empty()) return;
    const auto& picture = steps_[step_].picture;
    brush.painter.DrawPicture(picture, {0, 0, picture->Size().x, picture->Size().y}, brush.area,
                              {.tint = brush.tint, .scale = brush.scale});
}

}  // namespace Vellmoor
