/*
 * Draws a line through a row of points in two ways. DrawStroke lets Cairo write straight into the
 * pixels of an SDL surface. MakeStroke drops repeated points, has FindRibs cross the line at each
 * point that is left, sets four corners on each rib and joins neighboring ribs with triangles.
 */
#include "engine/painters/stroke.h"

#include <cairo.h>

#include "base/owned.h"

namespace Vellmoor::engine {

namespace {

Vector2 Direction(Vector2 from, Vector2 to) {
    auto way = to - from;
    float length = way.Length();
    // Any direction will do for no length; dividing by it would not.
    return length > 0 ? way * (1 / length) : Vector2{1, 0};
}

std::vector<Vector2> WithoutRepeats(const std::vector<Vector2>& points) {
    std::vector<Vector2> line;
    for (const auto& point : points) {
        // Measured from the last point kept, so small steps add up: of 0, 0.006 and 0.012 the last
        // stays.
        if (line.empty() || (point - line.back()).Length() > 0.01f) line.push_back(point);
    }
    return line;
}

struct Rib {
    Vector2 place, sideways;
};

// Where the line is crossed from edge to edge. A corner is crossed once, so that both pieces meet; a sharp
// one once for each piece, so that it does not grow a spike.
std::vector<Rib> FindRibs(const std::vector<Vector2>& line) {
    // Needs two points at least, as an end borrows the direction of its only neighbor.
    std::vector<Rib> ribs;
    for (size_t i = 0; i < line.size(); ++i) {
        auto after = i + 1 < line.size() ? Direction(line[i], line[i + 1]) : Direction(line[i - 1], line[i]);
        auto before = i > 0 ? Direction(line[i - 1], line[i]) : after;
        Vector2 across{-(before.y + after.y), before.x + after.x};
        float length = across.Length();  // 2 where the line goes straight on, 0 where it turns back
        // A right angle from (1, 0) to (0, 1) gives across (-1, 1) and a factor of 1: the rib is
        // 1.41 long, which keeps both pieces at full width. From a turn of 120 degrees on it would
        // be twice as long or more, so there the corner gets two ribs.
        if (length > 1) {
            ribs.push_back({line[i], across * (2 / (length * length))});
        } else {
            ribs.push_back({line[i], {-before.y, before.x}});
            ribs.push_back({line[i], {-after.y, after.x}});
        }
    }
    return ribs;
}

}  // namespace

SDL_Color ToSdl(const Color& color) {
    auto byte = [](float part) {
        return static_cast<uint8_t>(std::lround(std::clamp(part, 0.f, 1.f) * 255));
    };
    return {byte(color.r), byte(color.g), byte(color.b), byte(color.a)};
}

void DrawStroke(SDL_Surface& target, const SDL_Rect& clip, const std::vector<Vector2>& points, float width,
                const Color& color) {
    // Cairo works on the target's own memory, so the target needs 32-bit pixels in Cairo's ARGB
    // layout.
    Owned<cairo_surface_t, cairo_surface_destroy> surface(cairo_image_surface_create_for_data(
        static_cast<unsigned char*>(target.pixels), CAIRO_FORMAT_ARGB32, target.w, target.h, target.pitch));
    Owned<cairo_t, cairo_destroy> canvas(cairo_create(surface.get()));
    cairo_rectangle(canvas.get(), clip.x, clip.y, clip.w, clip.h);
    cairo_clip(canvas.get());
    for (const auto& point : points) cairo_line_to(canvas.get(), point.x, point.y);
    cairo_set_line_width(canvas.get(), width);
    cairo_set_line_join(canvas.get(), CAIRO_LINE_JOIN_ROUND);
    cairo_set_line_cap(canvas.get(), CAIRO_LINE_CAP_ROUND);
    cairo_set_source_rgba(canvas.get(), color.r, color.g, color.b, color.a);
    cairo_stroke(canvas.get());
}

Mesh MakeStroke(const std::vector<Vector2>& points, float width, const Color& color) {
    Mesh mesh;
    auto line = WithoutRepeats(points);
    if (line.size() < 2) return mesh;

    float visible = std::min(1.f, width);  // thinner than a pixel is paler
    auto full = ToSdl(color.WithAlpha(color.a * visible));
    auto faded = ToSdl(color.WithAlpha(0));
    // The fade lies half inside and half outside the true edge: a width of 4 is full up to 1.5 and
    // gone at 2.5. At 0.4 these are 0 and 1.
    float core = std::max(0.f, width / 2 - 0.5f), edge = std::max(width / 2, 0.5f) + 0.5f;
    const std::array<std::pair<float, SDL_Color>, 4> across{
        {{-edge, faded}, {-core, full}, {core, full}, {edge, faded}}};

    for (const auto& [point, sideways] : FindRibs(line)) {
        int corner = static_cast<int>(mesh.corners.size());
        for (const auto& [distance, shade] : across) {
            auto place = point + sideways * distance;
            mesh.corners.push_back({{place.x, place.y}, shade, {0, 0}});
        }
        if (corner == 0) continue;
        // The second rib has corners 4 to 7, so strips 0, 1 and 2 join it to corners 0 to 3, with
        // two triangles each.
        for (int strip = corner - 4; strip < corner - 1; ++strip) {
            mesh.triangles.insert(mesh.triangles.end(),
                                  {strip, strip + 1, strip + 4, strip + 1, strip + 5, strip + 4});
        }
    }
    return mesh;
}

}  // namespace Vellmoor::engine
