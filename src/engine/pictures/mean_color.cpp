/*
 * Finds the average color of a picture by letting Cairo paint it onto 8 by 8 pixels and adding
 * these up. The surface has no alpha and starts black, so clear parts darken the result, which is
 * itself opaque.
 */
#include <cairo.h>

#include "base/errors.h"
#include "base/owned.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

Color MeanColor(const Picture& picture) {
    constexpr int side = 8;
    Owned<cairo_surface_t, cairo_surface_destroy> small(
        cairo_image_surface_create(CAIRO_FORMAT_RGB24, side, side));
    if (auto status = cairo_surface_status(small.get())) throw Error(cairo_status_to_string(status));
    Owned<cairo_t, cairo_destroy> canvas(cairo_create(small.get()));
    cairo_scale(canvas.get(), side / picture.Size().x, side / picture.Size().y);
    picture.Paint(canvas.get());
    // Cairo may still hold back drawing; the pixels can be read only after this.
    cairo_surface_flush(small.get());

    Color sum{0, 0, 0, 1};
    for (int row = 0; row < side; ++row) {
        const auto* pixels = reinterpret_cast<const uint32_t*>(
            cairo_image_surface_get_data(small.get()) + row * cairo_image_surface_get_stride(small.get()));
        for (int column = 0; column < side; ++column) {
            auto part = [&](int shift) {
                // Each pixel gives a 64th of its value, so 64 white ones add up to 1.
                return static_cast<float>(pixels[column] >> shift & 0xFF) / (255.f * side * side);
            };
            sum = {sum.r + part(16), sum.g + part(8), sum.b + part(0), 1};
        }
    }
    return sum;
}

}  // namespace Vellmoor::engine
