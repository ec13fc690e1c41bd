// Looks at the world, without perspective: what a battle, a map or a road is seen through. Where its node
// leans forward, as over a battle, it looks down on the ground, the plane of x and z.
#pragma once

#include <optional>

#include "engine/draw/painter.h"
#include "engine/scene/node.h"

namespace Vellmoor::engine {

class Camera final : public Component {
  public:
    COMPONENT_FIELDS(Camera);

    float Size() const { return size_; }
    void SetSize(float halfHeight);  // of what it shows, in units of the world

    // The part of the screen that it fills; its node's place is seen in the middle.
    const PixelArea& View() const { return view_; }
    void SetView(const PixelArea& view) { view_ = view; }

    float PixelsPerUnit() const { return view_.height / 2 / size_; }
    Vector2 ToScreen(Vector3 world) const;
    Vector3 ToWorld(Vector2 pixel) const;  // as far ahead as the camera's node itself
    // The point of the ground, or of a plane at that height, that is seen there. None for a camera that looks
    // along it.
    std::optional<Vector3> ToGround(Vector2 pixel, float height = 0) const;
    // How far back a thing stands. What floats over the ground is as near as its shadow.
    float DepthOf(Vector3 world) const;

    // The one that came last among those that are active, or none.
    static Handle<Camera> Current();

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    struct Look {
        int64_t at = -1;  // the count of changes when it was true
        Vector3 place, right, up, forward, back;
    };
    const Look& Now() const;

    FIELD_AS("size", float, size_, 5.f);
    PixelArea view_{0, 0, 1080, 1920};
    mutable Look look_;
};

}  // namespace Vellmoor::engine
