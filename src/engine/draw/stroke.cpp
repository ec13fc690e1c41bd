/*
 * Makes a mesh of triangles from a line of points. The line is first cut into pieces, then each
 * point gets four corners across it, clear outside and coloured inside, and neighbouring rows are
 * joined by three strips. The renderer blends the colours between the corners, which gives the
 * soft edge.
 */
#include "engine/draw/stroke.h"

namespace Vellmoor::engine {

namespace {

// The software renderer works through the whole box around each triangle: a slanting line is cut into short
// pieces.
constexpr float longestPiece = 48;

Vector2 Direction(Vector2 from, Vector2 to) {
    auto way = to - from;
    float length = way.Length();
    return length > 0 ? way * (1 / length) : Vector2{1, 0};
}

std::vector<Vector2> CutIntoPieces(const std::vector<Vector2>& points) {
    std::vector<Vector2> cut;
    for (const auto& point : points) {
        if (cut.empty()) {
            cut.push_back(point);
            continue;
        }
        auto from = cut.back();
        auto way = point - from;
        if (way.Length() < 0.01f) continue;
        bool isSlanting = std::abs(way.x) > 2 && std::abs(way.y) > 2;
        // A way of (60, 80) is 100 long and gives 100 / 48, cut to 2, plus 1: three pieces of
        // about 33.
        int pieces = isSlanting ? static_cast<int>(way.Length() / longestPiece) + 1 : 1;
        for (int i = 1; i <= pieces; ++i) cut.push_back(from + way * (static_cast<float>(i) / pieces));
    }
    return cut;
}

// Sideways from the line at that point, as far as both neighbouring pieces need it; sharp corners are cut
// off.
Vector2 Sideways(const std::vector<Vector2>& points, size_t i) {
    auto before = Direction(points[i == 0 ? 0 : i - 1], points[i == 0 ? 1 : i]);
    auto after = i + 1 == points.size() ? before : Direction(points[i], points[i + 1]);
    Vector2 normal{-(before.y + after.y), before.x + after.x};
    float length = normal.Length();
    // Where the line turns straight back the two normals cancel out, and the one before is used.
    if (length < 0.01f) return {-before.y, before.x};
    normal = normal * (1 / length);
    // The cosine of half the turn. Dividing by it keeps the width round a corner: 0.71 at a right
    // angle makes 1.41. From 120 degrees on the factor stays at 2.
    float straight = normal.x * -before.y + normal.y * before.x;
    return normal * (1 / std::max(0.5f, straight));
}

}  // namespace

SDL_Color ToSdl(const Color& color) {
    auto byte = [](float part) {
        return static_cast<uint8_t>(std::lround(std::clamp(part, 0.f, 1.f) * 255));
    };
    return {byte(color.r), byte(color.g), byte(color.b), byte(color.a)};
}

Mesh MakeStroke(const std::vector<Vector2>& points, float width, const Color& color) {
    Mesh mesh;
    auto line = CutIntoPieces(points);
    if (line.size() < 2) return mesh;

    float visible = std::min(1.f, width);  // thinner than a pixel is paler
    auto full = ToSdl(color.WithAlpha(color.a * visible));
    auto faded = ToSdl(color.WithAlpha(0));
    // A width of 4 is solid up to 1.5 from the middle and clear at 2.5. A width of 0.5 has no
    // solid core and fades out at 1, with half the alpha.
    float core = std::max(0.f, width / 2 - 0.5f), edge = std::max(width / 2, 0.5f) + 0.5f;
    const std::array<std::pair<float, SDL_Color>, 4> across{
        {{-edge, faded}, {-core, full}, {core, full}, {edge, faded}}};

    for (size_t i = 0; i < line.size(); ++i) {
        auto sideways = Sideways(line, i);
        for (const auto& [distance, shade] : across) {
            auto place = line[i] + sideways * distance;
            mesh.corners.push_back({{place.x, place.y}, shade, {0, 0}});
        }
        if (i == 0) continue;
        // Four corners a point: for i = 2 the strips start at 4, 5 and 6, and a corner + 4 is its
        // counterpart at the next point.
        int first = static_cast<int>(i - 1) * 4;
        for (int strip = first; strip < first + 3; ++strip) {
            mesh.triangles.insert(mesh.triangles.end(),
                                  {strip, strip + 1, strip + 4, strip + 1, strip + 5, strip + 4});
        }
    }
    return mesh;
}

}  // namespace Vellmoor::engine
