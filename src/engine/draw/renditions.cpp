/*
 * Keeps textures by picture and size, and renders one when it is missing. A size asked for the
 * first time may be served by a texture of a similar size; once a later frame asks for it again,
 * it gets its own. EndFrame() has to follow each frame, because the frame count tells both whether
 * a size is at rest and which textures are old. It also drops the oldest ones when there are too
 * many.
 */
#include "engine/draw/renditions.h"

#include "base/errors.h"

namespace Vellmoor::engine {

namespace {

bool IsSolid(uint32_t color) {
    return color >> 24 == 255;
}

// The biggest part that hides all behind it, found by cutting away whichever edge has the most gaps. Copying
// it needs no blending, which makes a window's paper cheap to draw.
SDL_Rect FindSolid(const Pixels& pixels) {
    auto at = [&](int x, int y) { return pixels.colors[static_cast<size_t>(y) * pixels.width + x]; };
    for (int i = 0; i < 9; ++i) {  // most pictures have gaps all over, and need no search
        // Probes at a quarter, a half and three quarters of each side: 10, 20 and 30 for a side of
        // 40. One gap among the nine ends the search.
        if (!IsSolid(at(pixels.width * (i % 3 + 1) / 4, pixels.height * (i / 3 + 1) / 4))) return {};
    }

    int left = 0, top = 0, right = pixels.width, bottom = pixels.height;
    auto gapsInRow = [&](int y) {
        int gaps = 0;
        for (int x = left; x < right; ++x) gaps += !IsSolid(at(x, y));
        return gaps;
    };
    auto gapsInColumn = [&](int x) {
        int gaps = 0;
        for (int y = top; y < bottom; ++y) gaps += !IsSolid(at(x, y));
        return gaps;
    };
    while (left < right && top < bottom) {
        // Gaps are compared as a share of their edge, so that a long edge isn't cut just for being
        // long.
        std::array<float, 4> gaps{static_cast<float>(gapsInColumn(left)) / (bottom - top),
                                  static_cast<float>(gapsInColumn(right - 1)) / (bottom - top),
                                  static_cast<float>(gapsInRow(top)) / (right - left),
                                  static_cast<float>(gapsInRow(bottom - 1)) / (right - left)};
        auto worst = std::max_element(gaps.begin(), gaps.end());
        // All four edges are now free of gaps.
        if (*worst == 0) break;
        switch (worst - gaps.begin()) {
            case 0:
                ++left;
                break;
            case 1:
                --right;
                break;
            case 2:
                ++top;
                break;
            default:
                --bottom;
        }
    }
    // Gap-free edges say nothing about the inside, so a hole there still rules the part out.
    for (int y = top; y < bottom; ++y) {
        if (gapsInRow(y) > 0) return {};
    }
    return {left, top, right - left, bottom - top};
}

}  // namespace

Renditions::Renditions(SDL_Renderer* renderer) : renderer_(renderer) {
    SDL_RendererInfo info;
    // Where the renderer names no limit, the default of longestSide_ stays.
    if (SDL_GetRendererInfo(renderer, &info) == 0 && info.max_texture_width > 0) {
        longestSide_ = std::min(info.max_texture_width, info.max_texture_height);
    }
}

const Rendition& Renditions::Of(const Picture& picture, int width, int height) {
    width = std::clamp(width, 1, longestSide_);
    height = std::clamp(height, 1, longestSide_);
    // The entry is made even if another texture stands in. It remembers that this size was wanted,
    // which is how a later frame finds it at rest. Asking twice within one frame does not count,
    // since lastFrame is then frame_ already.
    auto [found, isNew] = renditions_.try_emplace({picture.Id(), width, height});
    auto& rendition = found->second;
    bool isAtRest = !isNew && rendition.lastFrame < frame_;  // an earlier frame wanted the same size
    rendition.lastFrame = frame_;
    if (rendition.texture) return rendition;

    if (!isAtRest) {
        if (const auto* standIn = FindStandIn(picture, width, height)) {
            hasStandIns_ = true;
            return *standIn;
        }
    }
    rendition.width = width;
    rendition.height = height;
    Fill(rendition, picture);
    return rendition;
}

const Rendition* Renditions::FindStandIn(const Picture& picture, int width, int height) {
    // From four fifths to twice the wanted length: for 100 pixels, a texture of 80 to 200 will do.
    // Both sides have to pass.
    auto isNear = [](int has, int wanted) { return has * 5 >= wanted * 4 && has <= wanted * 2; };
    // Keys are sorted by picture first, so all sizes of one picture lie side by side between these
    // bounds.
    auto end = renditions_.upper_bound({picture.Id(), INT32_MAX, INT32_MAX});
    for (auto it = renditions_.lower_bound({picture.Id(), 0, 0}); it != end; ++it) {
        auto& rendition = it->second;
        if (!rendition.texture || !isNear(rendition.width, width) || !isNear(rendition.height, height))
            continue;
        // Marks the one that stands in as used, so that DropOldest() leaves it alone in this
        // frame.
        rendition.lastFrame = frame_;
        return &rendition;
    }
    return nullptr;
}

void Renditions::Fill(Rendition& rendition, const Picture& picture) {
    auto pixels = Render(picture, rendition.width, rendition.height);
    rendition.solid = FindSolid(pixels);
    rendition.texture.reset(SDL_CreateTexture(renderer_, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC,
                                              rendition.width, rendition.height));
    // Thrown before bytes_ grows, so that only textures that exist are counted. The entry stays
    // without one, and a later frame tries again.
    if (!rendition.texture) throw Error(std::string("no texture: ") + SDL_GetError());
    SDL_UpdateTexture(rendition.texture.get(), nullptr, pixels.colors.data(), rendition.width * 4);
    SDL_SetTextureBlendMode(rendition.texture.get(), SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(rendition.texture.get(), SDL_ScaleModeLinear);
    bytes_ += pixels.colors.size() * 4;
}

void Renditions::EndFrame() {
    hadStandIns_ = std::exchange(hasStandIns_, false);
    // Entries are counted too, because those without a texture take no bytes but pile up while
    // sizes keep changing.
    if (bytes_ > budget || renditions_.size() > 20000) DropOldest();
    // Only after DropOldest(), which knows what this frame showed by its lastFrame being equal to
    // frame_.
    ++frame_;
}

// Down to half of the budget, so that it isn't done each frame. What this frame showed stays.
void Renditions::DropOldest() {
    std::vector<std::map<Key, Rendition>::iterator> byAge;
    for (auto it = renditions_.begin(); it != renditions_.end(); ++it) {
        if (it->second.lastFrame < frame_) byAge.push_back(it);
    }
    std::sort(byAge.begin(), byAge.end(),
              [](auto a, auto b) { return a->second.lastFrame < b->second.lastFrame; });
    for (auto it : byAge) {
        // Both limits have to be met, or dropping goes on until the list ends.
        if (bytes_ <= budget / 2 && renditions_.size() <= 10000) return;
        // The same amount that Fill() added; an entry without a texture added nothing.
        if (it->second.texture) bytes_ -= size_t{4} * it->second.width * it->second.height;
        // Erasing from a map leaves its other iterators valid, so the rest of byAge can still be
        // used.
        renditions_.erase(it);
    }
}

// References that Of() returned are invalid afterwards. Sizes seen before are forgotten too, so
// the next call for a picture finds nothing to stand in and renders at once.
void Renditions::Clear() {
    renditions_.clear();
    bytes_ = 0;
}

}  // namespace Vellmoor::engine
