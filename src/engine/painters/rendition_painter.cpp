/*
 * Works out how many pixels a picture takes on the screen, asks renditions_ for it in that size,
 * and hands the result to Copy, Scale or Turn, which the painters derived from this one carry out.
 * Pictures much larger than the screen are drawn in pieces, or from a smaller whole. What isn't
 * painted yet is added up over the frame; if it is much, the frame is held back for a short while.
 * EndFrame has to follow each frame, as it starts that count again.
 */
#include "engine/painters/rendition_painter.h"

namespace Vellmoor::engine {

namespace {

// Pieces begin at multiples of this on the enlarged picture, not on the screen, so a picture that
// is moved asks for the same ones again.
constexpr int pieceSize = 1024;
// Counted from the first frame that lacked much, so that a slow painting can't freeze the screen.
constexpr auto longestHold = std::chrono::milliseconds(150);

// The part of the picture in pixels, where the whole has so many.
SDL_Rect PartOf(const Picture& picture, const PixelArea& from, int width, int height) {
    float x = static_cast<float>(width) / picture.Size().x, y = static_cast<float>(height) / picture.Size().y;
    return WholePixels({from.x * x, from.y * y, from.width * x, from.height * y});
}

}  // namespace

void RenditionPainter::SetSize(int width, int height) {
    width_ = width;
    height_ = height;
    clips_ = Clips(width, height);
    renditions_.Clear();
}

bool RenditionPainter::IsTooLarge(int width, int height) const {
    // More than one and a half times the screen's pixels: at 1920 by 1080 the limit is 3110400.
    // The products are taken in 64 bits, since a strong enlargement would overflow an int.
    return int64_t{2} * width * height > int64_t{3} * width_ * height_;
}

// One that is much larger than the screen is never painted as a whole: smaller pixels stand in for it.
const Rendition* RenditionPainter::WholeOf(const PictureRef& picture, int width, int height) {
    if (IsTooLarge(width, height)) {
        auto size = picture->Size();
        float scale = std::sqrt(static_cast<float>(width_) * static_cast<float>(height_) / (size.x * size.y));
        width = WholePixel(size.x * scale);
        height = WholePixel(size.y * scale);
    }
    // Null when there is nothing to show yet, which the callers must check.
    return renditions_.Of(picture, width, height);
}

void RenditionPainter::Miss(const PixelArea& place) {
    constexpr float much = 0.05f;  // of the screen: the articles of a shelf
    missing_ += place.width * place.height;
    if (missing_ < much * static_cast<float>(width_) * static_cast<float>(height_)) return;
    auto now = Moment::clock::now();
    // The clock starts only if neither this frame nor the last one lacked much; otherwise each new
    // gap would prolong the wait.
    if (!std::exchange(lacksMuch_, true) && !lackedMuch_) lacksSince_ = now;
    isHeldBack_ = now < lacksSince_ + longestHold;
}

void RenditionPainter::EndFrame() {
    renditions_.EndFrame();
    wasHeldBack_ = std::exchange(isHeldBack_, false);
    missing_ = 0;
    // A frame that paints only a part of the screen doesn't see what the rest still lacks.
    bool isWaiting = lackedMuch_ && renditions_.UnderWay() > 0;
    // While it stays set, a further lack continues the old wait instead of beginning a new one.
    lackedMuch_ = std::exchange(lacksMuch_, false) || isWaiting;
}

void RenditionPainter::DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                                   const DrawStyle& style) {
    // An empty `from` must be turned away here, as its sides are divisors below.
    if (from.IsNothing() || style.tint.a <= 0 || !clips_.Shows(AroundTurned(to, style.degrees))) return;
    if (style.degrees != 0) return DrawSlanted(picture, from, Slant::Of(to, style), style);

    // The size of the whole picture at this scale, not of the part: if 200 units of a picture 800
    // wide fill 300 pixels, it is 1200. A tiny one still gets a pixel.
    int width = std::max(1, WholePixel(picture->Size().x * to.width / from.width));
    int height = std::max(1, WholePixel(picture->Size().y * to.height / from.height));
    // Pieces are copied upright, so a mirrored picture takes the way through a smaller whole even
    // when it is large.
    if (IsTooLarge(width, height) && !style.mirrored && !style.upsideDown) {
        auto part = PartOf(*picture, from, width, height);
        // The size comes from the part and not from `to`, whose rounding could differ by a pixel;
        // pieces are copied one to one.
        SDL_Rect place{WholePixel(to.x), WholePixel(to.y), part.w, part.h};
        return DrawInPieces(picture, {width, height}, part, place, style);
    }
    const auto* rendition = WholeOf(picture, width, height);
    if (rendition == nullptr) return Miss(to);
    Ink ink{picture, *rendition, PartOf(*picture, from, rendition->width, rendition->height), style};
    bool isExact = rendition->width == width && rendition->height == height;
    SDL_Point corner{WholePixel(to.x), WholePixel(to.y)};
    // Another size than the one asked for is stretched to fit. A mirrored picture of the right
    // size goes through Scale as well, since Copy doesn't flip, but keeps its size.
    if (!isExact)
        Scale(ink, WholePixels(to));
    else if (style.mirrored || style.upsideDown)
        Scale(ink, {corner.x, corner.y, ink.part.w, ink.part.h});
    else
        Copy(ink, corner);
}

void RenditionPainter::DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                                   const DrawStyle& style) {
    if (from.IsNothing() || style.tint.a <= 0 || !clips_.Shows(to.Around())) return;
    // The lengths of the slanted sides stand for width and height. A large picture isn't cut into
    // pieces here, and one not yet painted is left out without being counted as missing.
    int width = std::max(1, WholePixel(picture->Size().x * to.across.Length() / from.width));
    int height = std::max(1, WholePixel(picture->Size().y * to.down.Length() / from.height));
    if (const auto* rendition = WholeOf(picture, width, height))
        Turn({picture, *rendition, PartOf(*picture, from, rendition->width, rendition->height), style}, to);
}

// Only those pieces that can be seen. Where one is not painted yet, the whole stands in at its place.
void RenditionPainter::DrawInPieces(const PictureRef& picture, SDL_Point whole, const SDL_Rect& part,
                                    const SDL_Rect& to, const DrawStyle& style) {
    SDL_Rect seen;
    if (!SDL_IntersectRect(&to, &clips_.Now(), &seen)) return;
    // The outer pieces reach beyond the part, and this cuts them off.
    PushClip({static_cast<float>(to.x), static_cast<float>(to.y), static_cast<float>(to.w),
              static_cast<float>(to.h)});
    int shiftX = to.x - part.x, shiftY = to.y - part.y;  // from the picture's pixels to the screen's
    // Rounded down to the start of a piece: with the screen's column 100 and a shift of -3000,
    // column 3100 lies in the piece from 3072.
    int firstX = (seen.x - shiftX) / pieceSize * pieceSize,
        firstY = (seen.y - shiftY) / pieceSize * pieceSize;
    for (int y = firstY; y < seen.y + seen.h - shiftY; y += pieceSize) {
        for (int x = firstX; x < seen.x + seen.w - shiftX; x += pieceSize) {
            // The last piece takes what is left: a width of 2500 gives 1024, 1024 and 452.
            SDL_Rect piece{x, y, std::min(pieceSize, whole.x - x), std::min(pieceSize, whole.y - y)};
            if (piece.w <= 0 || piece.h <= 0) continue;
            PushClip({static_cast<float>(x + shiftX), static_cast<float>(y + shiftY),
                      static_cast<float>(piece.w), static_cast<float>(piece.h)});
            if (const auto* ready = renditions_.PieceOf(picture, whole.x, whole.y, piece)) {
                Copy({picture, *ready, {0, 0, piece.w, piece.h}, style}, {x + shiftX, y + shiftY});
            } else if (const auto* standIn = WholeOf(picture, whole.x, whole.y)) {
                Scale({picture, *standIn, {0, 0, standIn->width, standIn->height}, style},
                      {shiftX, shiftY, whole.x, whole.y});
            }
            PopClip();
        }
    }
    PopClip();
}

}  // namespace Vellmoor::engine
