// Something that is seen in the world, through the camera, rather than on a window: figures, terrain, paths.
#pragma once

#include "engine/draw/camera.h"

namespace Vellmoor::engine {

class WorldView : public Component {
  public:
    // A higher order is drawn later, in front; of the same order, what lies deeper comes first.
    int Order() const { return order_; }
    void SetOrder(int order);
    const Color& GetColor() const { return color_; }
    void SetColor(const Color& color);

    virtual void Draw(Painter& painter, const Camera& camera) const = 0;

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
