// Pictures upon one another. Heads are made of the same few drawings again and again, so their pixels are
// kept.
#include <cairo.h>

#include <algorithm>
#include <map>
#include <numbers>

#include "base/errors.h"
#include "base/owned.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

namespace {

using Surface = Owned<cairo_surface_t, cairo_surface_destroy>;

// Where a layer lies on the pixels of the whole, upright.
struct Spot {
    double x, y, scaleX, scaleY;
};

class PaintedLayers {
  public:
    // Those of this thread: large pictures are painted beside the frames.
    static PaintedLayers& Own() {
        thread_local PaintedLayers layers;
        return layers;
    }

    // The layer's pixels for that spot, to be laid at its whole pixel. They may be off by an eighth of a
    // pixel.
    cairo_surface_t* Of(const Picture& picture, const Spot& spot) {
        auto part = [](double place) { return static_cast<int>((place - std::floor(place)) * 4); };
        int partX = part(spot.x), partY = part(spot.y);
        Key key{picture.Id(), std::lround(spot.scaleX * 1e4), std::lround(spot.scaleY * 1e4), partX, partY};
        if (auto found = surfaces_.find(key); found != surfaces_.end()) return found->second.get();
        auto surface =
            Paint(picture, spot, (partX + 0.5) / 4, (partY + 0.5) / 4);  // may ask for others itself
        if (bytes_ > budget) {
            surfaces_.clear();
            bytes_ = 0;
        }
        bytes_ += static_cast<size_t>(cairo_image_surface_get_stride(surface.get())) *
                  static_cast<size_t>(cairo_image_surface_get_height(surface.get()));
        return surfaces_.insert_or_assign(key, std::move(surface)).first->second.get();
    }

  private:
    static constexpr size_t budget = size_t{48} << 20;
    using Key = std::tuple<uint64_t, long, long, int, int>;

    Surface Paint(const Picture& picture, const Spot& spot, double x, double y) {
        int width = static_cast<int>(std::ceil(picture.Size().x * spot.scaleX)) + 1;
        int height = static_cast<int>(std::ceil(picture.Size().y * spot.scaleY)) + 1;
        Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
        if (auto status = cairo_surface_status(surface.get())) throw Error(cairo_status_to_string(status));
        Owned<cairo_t, cairo_destroy> canvas(cairo_create(surface.get()));
        cairo_translate(canvas.get(), x, y);
        cairo_scale(canvas.get(), spot.scaleX, spot.scaleY);
        picture.Paint(canvas.get());
        return surface;
    }

    std::map<Key, Surface> surfaces_;
    size_t bytes_ = 0;
};

class OverlayPicture : public Picture {
  public:
    OverlayPicture(std::vector<Layer> layers, Vector2 size) : Picture(size), layers_(std::move(layers)) {}

    void Paint(cairo_t* canvas) const override {
        cairo_save(canvas);
        cairo_rectangle(canvas, 0, 0, Size().x, Size().y);
        cairo_clip(canvas);
        cairo_matrix_t matrix;
        cairo_get_matrix(canvas, &matrix);
        bool isUpright = matrix.xy == 0 && matrix.yx == 0 && matrix.xx > 0 && matrix.yy > 0;
        for (const auto& layer : layers_) {
            cairo_save(canvas);
            bool isHuge =
                std::max(layer.picture->Size().x, layer.picture->Size().y) * layer.scale * matrix.xx > 4096;
            if (!isUpright || isHuge)
                Draw(canvas, layer);
            else if (layer.degrees == 0 && !layer.mirrored)
                LayDown(canvas, layer, matrix);
            else
                Turn(canvas, layer, matrix);
            cairo_restore(canvas);
        }
        cairo_restore(canvas);
    }

    bool CanBePaintedBeside() const override {
        return std::ranges::all_of(layers_,
                                   [](const Layer& layer) { return layer.picture->CanBePaintedBeside(); });
    }
    void Unpack() const override {
        for (const auto& layer : layers_) layer.picture->Unpack();
    }
    // Each layer is a drawing of its own: even a small face takes longer than a frame has.
    bool IsAtHand() const override { return false; }

  private:
    static void LayDown(cairo_t* canvas, const Layer& layer, const cairo_matrix_t& matrix) {
        auto corner = layer.middle - layer.picture->Size() * (layer.scale / 2);
        Spot spot{matrix.x0 + corner.x * matrix.xx, matrix.y0 + corner.y * matrix.yy, layer.scale * matrix.xx,
                  layer.scale * matrix.yy};
        auto* pixels = PaintedLayers::Own().Of(*layer.picture, spot);
        cairo_identity_matrix(canvas);
        cairo_set_source_surface(canvas, pixels, std::floor(spot.x), std::floor(spot.y));
        cairo_paint(canvas);
    }

    // Turned and mirrored as pixels: a translucent drawing that is turned while it is drawn loses its far
    // ends, and one that is mirrored can't be drawn at all.
    static void Turn(cairo_t* canvas, const Layer& layer, const cairo_matrix_t& matrix) {
        Spot upright{0, 0, layer.scale * matrix.xx, layer.scale * matrix.yy};
        auto* pixels = PaintedLayers::Own().Of(*layer.picture, upright);
        auto middle = layer.middle, half = layer.picture->Size() * 0.5f;
        cairo_identity_matrix(canvas);
        cairo_translate(canvas, matrix.x0 + middle.x * matrix.xx, matrix.y0 + middle.y * matrix.yy);
        cairo_rotate(canvas, layer.degrees * std::numbers::pi / 180);
        if (layer.mirrored) cairo_scale(canvas, -1, 1);
        constexpr double offset = 0.125;  // at which they were painted
        cairo_set_source_surface(canvas, pixels, -half.x * upright.scaleX - offset,
                                 -half.y * upright.scaleY - offset);
        cairo_paint(canvas);
    }

    static void Draw(cairo_t* canvas, const Layer& layer) {
        cairo_translate(canvas, layer.middle.x, layer.middle.y);
        cairo_rotate(canvas, layer.degrees * std::numbers::pi / 180);
        cairo_scale(canvas, layer.mirrored ? -layer.scale : layer.scale, layer.scale);
        cairo_translate(canvas, -layer.picture->Size().x / 2, -layer.picture->Size().y / 2);
        layer.picture->Paint(canvas);
    }

    std::vector<Layer> layers_;
};

}  // namespace

PictureRef Overlay(std::vector<Layer> layers, Vector2 size) {
    std::erase_if(layers, [](const Layer& layer) { return layer.scale <= 0; });
    return std::make_shared<OverlayPicture>(std::move(layers), size);
}

}  // namespace Vellmoor::engine
