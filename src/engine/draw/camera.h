// Looks at the world from the front, without perspective: what a battle, a map or a road is seen through.
#pragma once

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
    Vector3 ToWorld(Vector2 pixel) const;  // as deep as the camera's node

    // The one that came last among those that are active, or none.
    static Handle<Camera> Current();

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    FIELD_AS("size", float, size_, 5.f);
    PixelArea view_{0, 0, 1080, 1920};
};

}  // namespace Vellmoor::engine
