/*
 * Draws pictures, areas, lines and triangles through an SDL renderer. Areas become whole pixels by
 * one shared rounding, and the top of a stack of clips limits what is seen. Pictures come from the
 * renditions at the size they have on the screen, and are copied one to one where that is
 * possible. The renderer keeps its draw colour and blend mode between calls, so both are set anew
 * before a fill.
 */
#include "engine/draw/sdl_painter.h"

#include "base/errors.h"
#include "engine/draw/stroke.h"

namespace Vellmoor::engine {

namespace {

int Round(float length) {
    return static_cast<int>(std::lround(length));
}

// Copies one to one. Where the pixels are solid nothing has to be blended.
void CopyWithSolidMiddle(SDL_Renderer* renderer, const Rendition& rendition, const SDL_Rect& from,
                         SDL_Point to) {
    auto* texture = rendition.texture.get();
    // Edges are in pixels of the rendition. With from.x 10 and to.x 100, a part that begins at 14
    // lands at 104.
    auto copy = [&](int left, int top, int right, int bottom) {
        if (left >= right || top >= bottom) return;
        SDL_Rect source{left, top, right - left, bottom - top};
        SDL_Rect target{to.x + left - from.x, to.y + top - from.y, source.w, source.h};
        SDL_RenderCopy(renderer, texture, &source, &target);
    };
    int right = from.x + from.w, bottom = from.y + from.h;
    SDL_Rect solid;
    if (!SDL_IntersectRect(&rendition.solid, &from, &solid)) return copy(from.x, from.y, right, bottom);

    int solidRight = solid.x + solid.w, solidBottom = solid.y + solid.h;
    // Four blended strips surround the solid part: above and below over the full width, left and
    // right only between them, so that no half-clear pixel is blended twice.
    copy(from.x, from.y, right, solid.y);
    copy(from.x, solid.y, solid.x, solidBottom);
    copy(solidRight, solid.y, right, solidBottom);
    copy(from.x, solidBottom, right, bottom);
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_NONE);
    copy(solid.x, solid.y, solidRight, solidBottom);
    // The strips of the next call need blending again, and the texture keeps its mode.
    SDL_SetTextureBlendMode(texture, SDL_BLENDMODE_BLEND);
}

}  // namespace

SDL_Rect WholePixels(const PixelArea& area) {
    // Both edges are rounded, not the width: 0.4 with width 1.2 gives 0 to 2, and a neighbour that
    // begins at 1.6 starts at 2. A width of 0.2 at 3.1 would round to nothing and is raised to 1.
    int x = Round(area.x), y = Round(area.y);
    int width = Round(area.x + area.width) - x, height = Round(area.y + area.height) - y;
    return {x, y, area.width > 0 ? std::max(1, width) : 0, area.height > 0 ? std::max(1, height) : 0};
}

void SdlPainter::Clear(const Color& color) {
    auto [r, g, b, a] = ToSdl(color);
    // Without blending the colour replaces what was there, even a clear one. Filling, unlike
    // SDL_RenderClear, keeps to the clip.
    SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_NONE);
    SDL_SetRenderDrawColor(renderer_, r, g, b, a);
    SDL_RenderFillRect(renderer_, nullptr);
}

void SdlPainter::DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                             const DrawStyle& style) {
    auto tint = ToSdl(style.tint);
    if (from.width <= 0 || from.height <= 0 || tint.a == 0 || !IsVisible(to, style.degrees)) return;

    // The size of the whole picture follows from the part that is drawn: if 50 of its 200 units go
    // onto 100 pixels, the scale is 2 and a rendition 400 pixels wide is asked for.
    float scaleX = to.width / from.width, scaleY = to.height / from.height;
    int width = std::max(1, Round(picture->Size().x * scaleX));
    int height = std::max(1, Round(picture->Size().y * scaleY));
    const auto& rendition = renditions_.Of(*picture, width, height);
    auto* texture = rendition.texture.get();
    SDL_SetTextureColorMod(texture, tint.r, tint.g, tint.b);
    SDL_SetTextureAlphaMod(texture, tint.a);

    // The rendition may have another size than was asked for, so the source is measured in its
    // real pixels.
    float pixelsX = rendition.width / picture->Size().x, pixelsY = rendition.height / picture->Size().y;
    auto source =
        WholePixels({from.x * pixelsX, from.y * pixelsY, from.width * pixelsX, from.height * pixelsY});
    bool isExact = rendition.width == width && rendition.height == height;
    bool isTurned = style.degrees != 0 || style.mirrored || style.upsideDown;
    if (isExact && !isTurned) {
        SDL_Point corner{Round(to.x), Round(to.y)};
        // A tint that is partly clear has to blend everywhere, also in the solid middle.
        if (tint.a == 255) return CopyWithSolidMiddle(renderer_, rendition, source, corner);
        SDL_Rect target{corner.x, corner.y, source.w, source.h};
        SDL_RenderCopy(renderer_, texture, &source, &target);
        return;
    }
    auto flip = (style.mirrored ? SDL_FLIP_HORIZONTAL : 0) | (style.upsideDown ? SDL_FLIP_VERTICAL : 0);
    SDL_FRect target{to.x, to.y, to.width, to.height};
    SDL_SetTextureScaleMode(texture, SDL_ScaleModeLinear);  // else turned lines have steps
    SDL_RenderCopyExF(renderer_, texture, &source, &target, style.degrees, nullptr,
                      static_cast<SDL_RendererFlip>(flip));
}

void SdlPainter::FillArea(const PixelArea& area, const Color& color) {
    auto [r, g, b, a] = ToSdl(color);
    auto target = WholePixels(area);
    if (a == 0 || !IsVisible(area, 0)) return;
    SDL_SetRenderDrawBlendMode(renderer_, a == 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    SDL_SetRenderDrawColor(renderer_, r, g, b, a);
    SDL_RenderFillRect(renderer_, &target);
}

void SdlPainter::DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) {
    SDL_Rect screen{};
    SDL_GetRendererOutputSize(renderer_, &screen.w, &screen.h);
    const auto& clip = clips_.empty() ? screen : clips_.back();
    if (points.size() < 2 || SDL_RectEmpty(&clip)) return;
    if (memory_ != nullptr) {
        // SDL gathers commands before it carries them out. The stroke is written straight into the
        // memory, so what was drawn earlier has to arrive there first, or it would cover the line.
        SDL_RenderFlush(renderer_);
        return DrawStroke(*memory_, clip, points, width, color);
    }
    auto mesh = MakeStroke(points, width, color);
    SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_BLEND);
    SDL_RenderGeometry(renderer_, nullptr, mesh.corners.data(), static_cast<int>(mesh.corners.size()),
                       mesh.triangles.data(), static_cast<int>(mesh.triangles.size()));
}

void SdlPainter::FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) {
    if (!clips_.empty() && SDL_RectEmpty(&clips_.back())) return;
    auto shade = ToSdl(color);
    std::array<SDL_Vertex, 3> corners{
        {{{a.x, a.y}, shade, {}}, {{b.x, b.y}, shade, {}}, {{c.x, c.y}, shade, {}}}};
    SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_BLEND);
    SDL_RenderGeometry(renderer_, nullptr, corners.data(), 3, nullptr, 0);
}

void SdlPainter::PushClip(const PixelArea& area) {
    auto clip = WholePixels(area);
    // Each entry is already cut by those below it, so the top one alone is in force: 0 to 100 and
    // then 50 to 150 leaves 50 to 100. Clips without overlap leave an empty one.
    if (!clips_.empty()) {
        SDL_Rect both;
        if (!SDL_IntersectRect(&clips_.back(), &clip, &both)) both = {};
        clip = both;
    }
    clips_.push_back(clip);
    ApplyClip();
}

void SdlPainter::PopClip() {
    if (clips_.empty()) throw Error("PopClip() without PushClip()");
    clips_.pop_back();
    ApplyClip();
}

void SdlPainter::ApplyClip() {
    SDL_RenderSetClipRect(renderer_, clips_.empty() ? nullptr : &clips_.back());
}

bool SdlPainter::IsVisible(const PixelArea& area, float degrees) const {
    if (area.IsNothing()) return false;
    SDL_Rect screen{};
    SDL_GetRendererOutputSize(renderer_, &screen.w, &screen.h);
    auto pixels = WholePixels(AroundTurned(area, degrees));
    return SDL_HasIntersection(&pixels, clips_.empty() ? &screen : &clips_.back());
}

std::vector<uint8_t> SdlPainter::ReadPixels(int& width, int& height) {
    SDL_GetRendererOutputSize(renderer_, &width, &height);
    // size_t comes first so that the product is not worked out in int.
    std::vector<uint8_t> pixels(size_t{4} * width * height);
    SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_RGBA32, pixels.data(), width * 4);
    return pixels;
}

}  // namespace Vellmoor::engine
