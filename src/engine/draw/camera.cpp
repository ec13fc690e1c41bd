/*
 * Turns places in the world into pixels and back for a view without perspective, and keeps one
 * process-wide list of the enabled cameras in the order in which they came. The last of them is
 * the current one, so disabling it hands the view back to the one enabled before it.
 */
#include "engine/draw/camera.h"

#include "base/process_wide.h"

namespace Vellmoor::engine {

namespace {

struct ActiveCameras {
    std::vector<Camera*> cameras;
};

}  // namespace

void Camera::SetSize(float halfHeight) {
    if (halfHeight <= 0) throw Error("a camera has to show something");
    if (size_ == halfHeight) return;
    size_ = halfHeight;
    NoteLookChange();
}

Vector2 Camera::ToScreen(Vector3 world) const {
    // The world's y grows upwards, the pixels' y downwards, so y is subtracted below. With the
    // default size and view, 1920 / 2 / 5 = 192 pixels make a unit, and one unit above the node
    // lies at y 960 - 192 = 768.
    auto away = (world.Flat() - GetNode().Position().Flat()) * PixelsPerUnit();
    return {view_.x + view_.width / 2 + away.x, view_.y + view_.height / 2 - away.y};
}

Vector3 Camera::ToWorld(Vector2 pixel) const {
    Vector2 away{pixel.x - view_.x - view_.width / 2, view_.y + view_.height / 2 - pixel.y};
    return GetNode().Position() + Vector3(away * (1 / PixelsPerUnit()));
}

Handle<Camera> Camera::Current() {
    const auto& cameras = ProcessWide<ActiveCameras>().cameras;
    return cameras.empty() ? nullptr : cameras.back();
}

void Camera::OnEnable() {
    ProcessWide<ActiveCameras>().cameras.push_back(this);
    NoteLookChange();
}

void Camera::OnDisable() {
    std::erase(ProcessWide<ActiveCameras>().cameras, this);
    NoteLookChange();
}

}  // namespace Vellmoor::engine
