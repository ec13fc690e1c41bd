/*
 * Converts between the world and pixels for a view without perspective. The conversions share the
 * axes from Now(), which stay cached until LookChanges() moves on, while the scale comes from
 * PixelsPerUnit(). Enabled cameras stand in one process-wide list, and the last is the current
 * one.
 */
#include "engine/stage/camera.h"

#include "base/process_wide.h"
#include "engine/widgets/canvas.h"

namespace Vellmoor::engine {

namespace {

struct ActiveCameras {
    std::vector<Camera*> cameras;
};

float Dot(Vector3 a, Vector3 b) {
    return a.x * b.x + a.y * b.y + a.z * b.z;
}

}  // namespace

void Camera::SetSize(float halfHeight) {
    if (halfHeight <= 0) throw Error("a camera has to show something");
    if (size_ == halfHeight) return;
    size_ = halfHeight;
    NoteLookChange();
}

const Camera::Look& Camera::Now() const {
    if (look_.at == LookChanges()) return look_;
    const Node& node = GetNode();
    auto rotation = node.WorldRotation();
    look_ = {LookChanges(), node.Position(), rotation * Vector3{1, 0, 0}, rotation * Vector3{0, 1, 0},
             rotation * Vector3{0, 0, 1}};
    // Only the level part of the forward axis counts as depth, so height adds none: forward (0,
    // -0.6, 0.8) gives back (0, 0, 1). Looking straight down leaves no such part, and up takes its
    // place.
    Vector3 level{look_.forward.x, 0, look_.forward.z};
    constexpr float straightDown = 0.01f;
    look_.back = level.Length() > straightDown ? level * (1 / level.Length()) : look_.up;
    return look_;
}

Vector2 Camera::ToScreen(Vector3 world) const {
    const auto& look = Now();
    auto away = world - look.place;
    // A size of 5 in a view 1920 high makes 192 pixels a unit; one unit up is 192 less in y, which
    // grows downwards.
    float scale = PixelsPerUnit();
    return {view_.x + view_.width / 2 + Dot(away, look.right) * scale,
            view_.y + view_.height / 2 - Dot(away, look.up) * scale};
}

Vector3 Camera::ToWorld(Vector2 pixel) const {
    const auto& look = Now();
    Vector2 away{pixel.x - view_.x - view_.width / 2, view_.y + view_.height / 2 - pixel.y};
    away = away * (1 / PixelsPerUnit());
    return look.place + look.right * away.x + look.up * away.y;
}

std::optional<Vector3> Camera::ToGround(Vector2 pixel, float height) const {
    auto from = ToWorld(pixel), ahead = Now().forward;
    if (std::abs(ahead.y) < 1e-4f) return std::nullopt;
    // From a height of 6 with ahead.y at -0.6, the ground at 0 is 10 units ahead.
    auto ground = from + ahead * ((height - from.y) / ahead.y);
    return Vector3{ground.x, height, ground.z};
}

float Camera::DepthOf(Vector3 world) const {
    return Dot(world - Now().place, Now().back);
}

Handle<Camera> Camera::Current() {
    const auto& cameras = ProcessWide<ActiveCameras>().cameras;
    return cameras.empty() ? nullptr : cameras.back();
}

void Camera::OnEnable() {
    view_ = ScreenFit::Now().view;
    ProcessWide<ActiveCameras>().cameras.push_back(this);
    NoteLookChange();
}

void Camera::OnDisable() {
    std::erase(ProcessWide<ActiveCameras>().cameras, this);
    NoteLookChange();
}

}  // namespace Vellmoor::engine
