// Pictures upon one another.
#include <cairo.h>

#include <numbers>

#include "base/errors.h"
#include "engine/draw/pictures.h"

namespace Vellmoor::engine {

namespace {

class OverlayPicture : public Picture {
  public:
    OverlayPicture(std::vector<Layer> layers, Vector2 size) : Picture(size), layers_(std::move(layers)) {}

    void Paint(cairo_t* canvas) const override {
        cairo_save(canvas);
        cairo_rectangle(canvas, 0, 0, Size().x, Size().y);
        // Layers may reach beyond the picture's size; what does is cut off here.
        cairo_clip(canvas);
        for (const auto& layer : layers_) {
            cairo_save(canvas);
            // Cairo applies the last of these steps to a point first: the layer's middle moves to
            // the origin, then it is scaled, turned and put in place. At scale 0.5 the corner of a
            // 100 by 60 layer goes to -50, -30 and then to -25, -15 from the middle.
            cairo_translate(canvas, layer.middle.x, layer.middle.y);
            cairo_rotate(canvas, layer.degrees * std::numbers::pi / 180);
            cairo_scale(canvas, layer.scale, layer.scale);
            cairo_translate(canvas, -layer.picture->Size().x / 2, -layer.picture->Size().y / 2);
            layer.picture->Paint(canvas);
            cairo_restore(canvas);
        }
        cairo_restore(canvas);
    }

  private:
    std::vector<Layer> layers_;
};

}  // namespace

PictureRef Overlay(std::vector<Layer> layers, Vector2 size) {
    // A scale of 0 cannot be inverted, which would put the whole canvas into cairo's error state.
    std::erase_if(layers, [](const Layer& layer) { return layer.scale <= 0; });
    return std::make_shared<OverlayPicture>(std::move(layers), size);
}

}  // namespace Vellmoor::engine
