/*
 * Rounds areas to whole pixels and keeps a stack of clips, each already cut to the one below it,
 * so that the last entry alone decides what shows.
 */
#include "engine/draw/clips.h"

#include "base/errors.h"

namespace Vellmoor::engine {

int WholePixel(float place) {
    return static_cast<int>(std::lround(place));
}

SDL_Rect WholePixels(const PixelArea& area) {
    int x = WholePixel(area.x), y = WholePixel(area.y);
    // The far edge is rounded, not the width: 0 to 10.4 and 10.4 to 20 become 0 to 10 and 10 to
    // 20, without a gap.
    int width = WholePixel(area.x + area.width) - x, height = WholePixel(area.y + area.height) - y;
    return {x, y, area.width > 0 ? std::max(1, width) : 0, area.height > 0 ? std::max(1, height) : 0};
}

void Clips::Push(const PixelArea& area) {
    auto clip = WholePixels(area);
    SDL_Rect both;
    // Clips with nothing in common still push an empty one, so that each Pop() finds its Push().
    clips_.push_back(SDL_IntersectRect(&Now(), &clip, &both) ? both : SDL_Rect{});
}

void Clips::Pop() {
    if (IsWhole()) throw Error("PopClip() without PushClip()");
    clips_.pop_back();
}

bool Clips::Shows(const PixelArea& area) const {
    auto pixels = WholePixels(area);
    return !area.IsNothing() && SDL_HasIntersection(&pixels, &Now());
}

}  // namespace Vellmoor::engine
