// Something that is seen in the world, through the camera, rather than on a window: sprites, terrain, paths.
#pragma once

#include "engine/stage/camera.h"

namespace Vellmoor::engine {

// What a view draws itself with.
struct WorldBrush {
    Painter& painter;
    const Camera& camera;
    Color tint;               // of the figure that it belongs to; the view's own colour is multiplied with it
    Color light{1, 1, 1, 0};  // that shines on the figure
};

class WorldView : public Component {
  public:
    // A higher order is drawn later, in front; of the same order, what lies deeper comes first.
    int Order() const { return order_; }
    void SetOrder(int order);
    const Color& GetColor() const { return color_; }
    void SetColor(const Color& color);

    virtual void Draw(const WorldBrush& brush) const = 0;

  protected:
    void OnEnable() override;
    void OnDisable() override;

  private:
    FIELD_AS("order", int32_t, order_);
    FIELD_AS("color", Color, color_);
};

// Everything that is active, as the current camera sees it in that part of the screen.
void DrawWorld(Painter& painter, const PixelArea& view);

}  // namespace Vellmoor::engine
