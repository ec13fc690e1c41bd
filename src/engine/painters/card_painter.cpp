/*
 * Draws with an SDL renderer: pictures as textures from their renditions, shapes as filled
 * rectangles or triangles. Clips are kept in the base class, and the renderer gets its copy
 * through ApplyClip, which therefore has to follow whatever changes them. Draw blend mode, draw
 * colour and tint stay set in SDL after a call, so the methods set those they depend on anew.
 */
#include "engine/painters/card_painter.h"

#include "engine/painters/stroke.h"

namespace Vellmoor::engine {

namespace {

SDL_Point SizeOf(SDL_Renderer* renderer) {
    SDL_Point size{};
    SDL_GetRendererOutputSize(renderer, &size.x, &size.y);
    return size;
}

void SetTint(SDL_Texture* texture, const Color& tint) {
    auto [r, g, b, a] = ToSdl(tint);
    SDL_SetTextureColorMod(texture, r, g, b);
    SDL_SetTextureAlphaMod(texture, a);
}

}  // namespace

// The base comes first, before renderer_ is set, so the size is asked of the parameter.
CardPainter::CardPainter(SDL_Renderer* renderer)
    : RenditionPainter(renderer, SizeOf(renderer).x, SizeOf(renderer).y), renderer_(renderer) {}

void CardPainter::StartAnew() {
    auto size = SizeOf(renderer_);
    SetSize(size.x, size.y);
    ApplyClip();
}

void CardPainter::Clear(const Color& color) {
    auto [r, g, b, a] = ToSdl(color);
    // Without blending the colour replaces what is there, alpha included. Unlike SDL_RenderClear,
    // filling a rectangle keeps to the clip.
    SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_NONE);
    SDL_SetRenderDrawColor(renderer_, r, g, b, a);
    SDL_RenderFillRect(renderer_, nullptr);
}

void CardPainter::Copy(const Ink& ink, SDL_Point to) {
    Scale(ink, {to.x, to.y, ink.part.w, ink.part.h});
}

void CardPainter::Scale(const Ink& ink, const SDL_Rect& to) {
    auto flip = static_cast<SDL_RendererFlip>((ink.style.mirrored ? SDL_FLIP_HORIZONTAL : 0) |
                                              (ink.style.upsideDown ? SDL_FLIP_VERTICAL : 0));
    auto draw = [&](SDL_Texture* texture, const Color& tint) {
        SetTint(texture, tint);
        if (flip == SDL_FLIP_NONE)
            SDL_RenderCopy(renderer_, texture, &ink.part, &to);
        else
            SDL_RenderCopyEx(renderer_, texture, &ink.part, &to, 0, nullptr, flip);
    };
    const auto &tint = ink.style.tint, &light = ink.style.light;
    draw(ink.rendition.texture.get(), tint);
    // The light goes over the picture and fades with it: a light of 0.5 on a tint with alpha 0.5
    // is drawn at 0.25.
    if (light.a > 0)
        draw(GetRenditions().LightOf(ink.picture, ink.rendition), light.WithAlpha(light.a * tint.a));
}

void CardPainter::Turn(const Ink& ink, const Slant& to) {
    auto width = static_cast<float>(ink.rendition.width), height = static_cast<float>(ink.rendition.height);
    // SDL wants texture coordinates from 0 to 1: in a rendition 128 wide, a part at 32 that is 64
    // wide runs from 0.25 to 0.75. Hence the sizes as floats, since whole-number division would
    // cut these to 0.
    float left = ink.part.x / width, right = (ink.part.x + ink.part.w) / width;
    float top = ink.part.y / height, bottom = (ink.part.y + ink.part.h) / height;
    auto draw = [&](SDL_Texture* texture, const Color& tint) {
        SetTint(texture, {});
        auto corner = [&](Vector2 place, float x, float y) {
            return SDL_Vertex{{place.x, place.y}, ToSdl(tint), {x, y}};
        };
        // These are end points, unlike the directions of the same names in the slant. Adding the
        // direction down to the first gives the fourth corner of a parallelogram, whose two
        // triangles share the side from corner 1 to corner 2.
        Vector2 across = to.corner + to.across, down = to.corner + to.down;
        std::array<SDL_Vertex, 4> corners{corner(to.corner, left, top), corner(across, right, top),
                                          corner(down, left, bottom),
                                          corner(across + to.down, right, bottom)};
        constexpr std::array<int, 6> triangles{0, 1, 2, 1, 3, 2};
        SDL_RenderGeometry(renderer_, texture, corners.data(), 4, triangles.data(), 6);
    };
    const auto &tint = ink.style.tint, &light = ink.style.light;
    draw(ink.rendition.texture.get(), tint);
    if (light.a > 0)
        draw(GetRenditions().LightOf(ink.picture, ink.rendition), light.WithAlpha(light.a * tint.a));
}

void CardPainter::FillArea(const PixelArea& area, const Color& color) {
    auto [r, g, b, a] = ToSdl(color);
    auto target = WholePixels(area);
    // Alpha is tested as the byte SDL gets, so a colour too faint for one step of 255 is left out
    // too.
    if (a == 0 || !GetClips().Shows(area)) return;
    SDL_SetRenderDrawBlendMode(renderer_, a == 255 ? SDL_BLENDMODE_NONE : SDL_BLENDMODE_BLEND);
    SDL_SetRenderDrawColor(renderer_, r, g, b, a);
    SDL_RenderFillRect(renderer_, &target);
}

void CardPainter::DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) {
    if (points.size() < 2 || SDL_RectEmpty(&GetClips().Now())) return;
    auto mesh = MakeStroke(points, width, color);
    SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_BLEND);
    SDL_RenderGeometry(renderer_, nullptr, mesh.corners.data(), static_cast<int>(mesh.corners.size()),
                       mesh.triangles.data(), static_cast<int>(mesh.triangles.size()));
}

void CardPainter::FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) {
    if (SDL_RectEmpty(&GetClips().Now())) return;
    auto shade = ToSdl(color);
    std::array<SDL_Vertex, 3> corners{
        {{{a.x, a.y}, shade, {}}, {{b.x, b.y}, shade, {}}, {{c.x, c.y}, shade, {}}}};
    SDL_SetRenderDrawBlendMode(renderer_, SDL_BLENDMODE_BLEND);
    SDL_RenderGeometry(renderer_, nullptr, corners.data(), 3, nullptr, 0);
}

void CardPainter::PushClip(const PixelArea& area) {
    RenditionPainter::PushClip(area);
    ApplyClip();
}

void CardPainter::PopClip() {
    RenditionPainter::PopClip();
    ApplyClip();
}

void CardPainter::ApplyClip() {
    // A null rectangle turns clipping off in SDL.
    SDL_RenderSetClipRect(renderer_, GetClips().IsWhole() ? nullptr : &GetClips().Now());
}

std::vector<uint8_t> CardPainter::ReadPixels(int& width, int& height) {
    auto size = SizeOf(renderer_);
    width = size.x;
    height = size.y;
    // The size_t comes first so that the product is not reckoned in int; 1920 by 1080 pixels take
    // 8294400 bytes.
    std::vector<uint8_t> pixels(size_t{4} * width * height);
    // RGBA32 means bytes in the order red, green, blue, alpha on any processor.
    SDL_RenderReadPixels(renderer_, nullptr, SDL_PIXELFORMAT_RGBA32, pixels.data(), width * 4);
    return pixels;
}

}  // namespace Vellmoor::engine
