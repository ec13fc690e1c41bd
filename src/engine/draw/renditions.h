// Keeps pictures as textures at the sizes at which they are seen, so that a frame only copies pixels.
#pragma once

#include <SDL.h>

#include <map>
#include <tuple>

#include "engine/draw/owned.h"
#include "engine/draw/pictures.h"

namespace Vellmoor::engine {

struct Rendition {
    Owned<SDL_Texture, SDL_DestroyTexture> texture;  // none yet while another one stands in
    int width = 0, height = 0;
    SDL_Rect solid{};  // inside it nothing shines through
    int64_t lastFrame = 0;
};

class Renditions {
  public:
    static constexpr size_t budget = size_t{128} << 20;  // bytes, unless a single frame shows more

    explicit Renditions(SDL_Renderer* renderer);

    // The picture at that size. While its size changes from frame to frame, one of a size near it may stand
    // in.
    const Rendition& Of(const Picture& picture, int width, int height);
    void EndFrame();
    void Clear();

    bool HadStandIns() const { return hadStandIns_; }  // since the frame before
    size_t Bytes() const { return bytes_; }

  private:
    using Key = std::tuple<uint64_t, int, int>;  // picture, width, height

    const Rendition* FindStandIn(const Picture& picture, int width, int height);
    void Fill(Rendition& rendition, const Picture& picture);
    void DropOldest();

    SDL_Renderer* renderer_;
    int longestSide_ = 16384;
    std::map<Key, Rendition> renditions_;
    size_t bytes_ = 0;
    int64_t frame_ = 1;
    bool hasStandIns_ = false, hadStandIns_ = false;
};

}  // namespace Vellmoor::engine
