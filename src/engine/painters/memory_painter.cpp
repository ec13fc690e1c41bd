/*
 * Strokes are only noted at first: Note cuts each one to the clip in force and keeps it in
 * strokes_, adding up its pixels in work_. Asking for the pixels or ending the frame calls
 * DrawStrokes, which cuts the screen into strips and has each drawn on its own, by helper threads
 * if there is enough to do. A strip is looked through from front to back to drop what is covered,
 * then drawn from back to front. The notes refer to bitmaps without owning them, so these must
 * last until the strokes are drawn.
 */
#include "engine/painters/memory_painter.h"

#include <ranges>

#include "base/errors.h"
#include "engine/painters/raster.h"
#include "engine/painters/stroke.h"

namespace Vellmoor::engine {

namespace {

constexpr int stripHeight = 64;
constexpr int64_t worthHelp = 400'000;  // pixels; below that, waking other threads takes longer

// One callable made of several lambdas, so that std::visit picks by type. A kind of stroke without
// a lambda here doesn't compile.
template <class... Calls>
struct Each : Calls... {
    using Calls::operator()...;
};

// An empty rectangle meets nothing, so it neither holds anything nor is held.
bool Holds(const SDL_Rect& outer, const SDL_Rect& inner) {
    SDL_Rect both;
    return SDL_IntersectRect(&outer, &inner, &both) && SDL_RectEquals(&both, &inner);
}

// The part is in the bitmap's own pixels. One row whose solid run falls short of it is enough to
// say no.
bool IsSolid(const Bitmap& bitmap, const SDL_Rect& part) {
    for (int y = part.y; y < part.y + part.h; ++y) {
        const auto& row = bitmap.RunOf(y);
        if (row.solidBegin > part.x || row.solidEnd < part.x + part.w) return false;
    }
    return true;
}

// Pieces of one picture lie side by side. Of others, the larger one counts.
SDL_Rect Joined(const SDL_Rect& a, const SDL_Rect& b) {
    // Touching is enough: {0, 0, 1024, 64} and {1024, 0, 500, 64} become {0, 0, 1524, 64}. An
    // empty rectangle has another height than a strip's clip, so the clip wins by its size.
    bool isBeside = a.y == b.y && a.h == b.h && a.x <= b.x + b.w && b.x <= a.x + a.w;
    if (!isBeside) return a.w * a.h < b.w * b.h ? b : a;
    int left = std::min(a.x, b.x), right = std::max(a.x + a.w, b.x + b.w);
    return {left, a.y, right - left, a.h};
}

// One core is left for the rest of the machine.
size_t HelpersWanted() {
    // One or two cores give no helpers, four give two, and five or more give three.
    return static_cast<size_t>(std::clamp(CoreCount(), 2, 5) - 2);
}

}  // namespace

MemoryPainter::MemoryPainter(int width, int height)
    : RenditionPainter(nullptr, width, height),
      surface_(SDL_CreateRGBSurfaceWithFormat(0, width, height, 32, SDL_PIXELFORMAT_ARGB8888)),
      helpers_("strips", HelpersWanted()) {
    if (!surface_) throw Error(std::string("no memory to draw on: ") + SDL_GetError());
    SDL_SetSurfaceBlendMode(surface_.get(), SDL_BLENDMODE_NONE);  // when it is shown, it hides all behind it
    Clear({0, 0, 0, 1});
}

// --- Noting ---

void MemoryPainter::Note(const SDL_Rect& reach, decltype(Stroke::what) what) {
    // The clip is applied now, since by the time of drawing another one may be in force.
    SDL_Rect seen;
    if (!SDL_IntersectRect(&reach, &GetClips().Now(), &seen)) return;
    strokes_.push_back({seen, std::move(what)});
    work_ += int64_t{seen.w} * seen.h;
}

void MemoryPainter::Clear(const Color& color) {
    // Only the current clip is cleared. Being opaque, the colour also spares the drawing of
    // whatever was noted before it there.
    Note(GetClips().Now(), Filled{color.WithAlpha(1)});
}

void MemoryPainter::FillArea(const PixelArea& area, const Color& color) {
    if (!area.IsNothing() && color.a > 0) Note(WholePixels(area), Filled{color});
}

void MemoryPainter::DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) {
    // The points are copied into the note, as the caller's list may be gone when the line is
    // drawn.
    if (points.size() >= 2) Note(WholePixels(AroundPoints(points, width + 1)), Line{points, width, color});
}

void MemoryPainter::FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) {
    Note(WholePixels(AroundPoints({a, b, c}, 1)), Triangle{{a, b, c}, color});
}

void MemoryPainter::Copy(const Ink& ink, SDL_Point to) {
    Note({to.x, to.y, ink.part.w, ink.part.h}, Copied{ink.rendition.bitmap, ink.part, to, ink.style});
}

void MemoryPainter::Scale(const Ink& ink, const SDL_Rect& to) {
    Note(to, Scaled{ink.rendition.bitmap, ink.part, to, ink.style});
}

void MemoryPainter::Turn(const Ink& ink, const Slant& to) {
    auto around = to.Around();
    // A pixel more on each side, because smooth edges reach a little beyond the slanted outline.
    Note(WholePixels({around.x - 1, around.y - 1, around.width + 2, around.height + 2}),
         Turned{ink.rendition.bitmap, ink.part, to, ink.style});
}

// --- Drawing ---

void MemoryPainter::DrawStrokes() {
    auto work = std::exchange(work_, 0);
    // A frame held back drops its strokes, so the surface keeps showing what was drawn before.
    if (IsHeldBack()) strokes_.clear();
    if (strokes_.empty()) return;
    // Rounded up, so that the last rows get a strip too: a height of 720 makes 12 strips, the last
    // one only partly used.
    int strips = (Height() + stripHeight - 1) / stripHeight;
    if (work >= worthHelp)
        helpers_.RunEach(strips, [this](size_t strip) { DrawStrip(static_cast<int>(strip)); });
    else
        for (int strip = 0; strip < strips; ++strip) DrawStrip(strip);
    strokes_.clear();
}

// What a place, or a sheet of paper, hides altogether isn't drawn: behind a scene lies the whole yard.
void MemoryPainter::DrawStrip(int number) {
    SDL_Rect strip{0, number * stripHeight, Width(), stripHeight}, hidden{};
    std::vector<std::pair<const Stroke*, SDL_Rect>> seen;  // the foremost first
    for (const auto& stroke : std::views::reverse(strokes_)) {
        SDL_Rect clip;
        // Only one rectangle is remembered as hidden. That may let a covered stroke be drawn in
        // vain, but doesn't leave out one that shows.
        if (!SDL_IntersectRect(&stroke.reach, &strip, &clip) || Holds(hidden, clip)) continue;
        seen.emplace_back(&stroke, clip);
        if (stroke.HidesAll(clip)) hidden = Joined(hidden, clip);
    }
    // Blending needs the finished ground beneath it, so the order is turned round again.
    for (const auto& [stroke, clip] : std::views::reverse(seen)) Draw(*stroke, clip);
}

// A copy is checked just where the clip falls on the bitmap: with `to` at 100 and the part from
// 10, column 120 of the frame is column 30 of the bitmap. For a scaled one the whole part must be
// solid. Turned pictures, lines and triangles count as letting something through.
bool MemoryPainter::Stroke::HidesAll(const SDL_Rect& clip) const {
    if (const auto* area = std::get_if<Filled>(&what)) return area->color.a >= 1;
    if (const auto* copy = std::get_if<Copied>(&what))
        return copy->style.tint.a >= 1 &&
               IsSolid(copy->bitmap, {clip.x - copy->to.x + copy->part.x, clip.y - copy->to.y + copy->part.y,
                                      clip.w, clip.h});
    const auto* copy = std::get_if<Scaled>(&what);
    return copy != nullptr && copy->style.tint.a >= 1 && IsSolid(copy->bitmap, copy->part);
}

void MemoryPainter::Draw(const Stroke& stroke, const SDL_Rect& clip) {
    // The pitch is in bytes, the stride in pixels of four bytes.
    PixelRows rows{static_cast<uint32_t*>(surface_->pixels), surface_->pitch / 4};
    std::visit(
        Each{
            [&](const Filled& area) { FillPixels(rows, clip, area.color); },
            [&](const Copied& copy) { CopyBitmap(rows, clip, copy.bitmap, copy.part, copy.to, copy.style); },
            [&](const Scaled& copy) { ScaleBitmap(rows, clip, copy.bitmap, copy.part, copy.to, copy.style); },
            [&](const Turned& copy) { SlantBitmap(rows, clip, copy.bitmap, copy.part, copy.to, copy.style); },
            [&](const Line& line) { DrawStroke(*surface_, clip, line.points, line.width, line.color); },
            [&](const Triangle& shape) {
                ::Vellmoor::engine::FillTriangle(rows, clip, shape.corners, shape.color);
            },
        },
        stroke.what);
}

SDL_Surface& MemoryPainter::Pixels() {
    DrawStrokes();
    return *surface_;
}

std::vector<uint8_t> MemoryPainter::ReadPixels(int& width, int& height) {
    const auto& surface = Pixels();
    width = surface.w;
    height = surface.h;
    // Rows are packed without padding, four bytes a pixel in the order red, green, blue, alpha.
    // The size is worked out as size_t so that it can't overflow an int.
    std::vector<uint8_t> pixels(size_t{4} * width * height);
    SDL_ConvertPixels(width, height, SDL_PIXELFORMAT_ARGB8888, surface.pixels, surface.pitch,
                      SDL_PIXELFORMAT_RGBA32, pixels.data(), width * 4);
    return pixels;
}

void MemoryPainter::EndFrame() {
    DrawStrokes();  // before the pictures that they show may be forgotten
    RenditionPainter::EndFrame();
}

}  // namespace Vellmoor::engine
