// Keeps pictures painted at the sizes at which they are seen, so that a frame only copies pixels. What is new
// is painted as long as the frame has time, and else beside the frames: until then it is shown by what there
// is of it, and so is a picture whose size changes, until it rests.
#pragma once

#include <SDL.h>

#include <map>
#include <tuple>

#include "base/owned.h"
#include "engine/painters/bitmap.h"
#include "engine/platform/threads.h"

namespace Vellmoor::engine {

using Texture = Owned<SDL_Texture, SDL_DestroyTexture>;

// A picture, or a piece of it, that another thread is painting.
struct PictureOrder {
    PictureRef picture;
    int width, height;  // of the whole
    SDL_Rect part;
    Bitmap bitmap;
    std::atomic<bool> isDone = false, isUnwanted = false;
    int framesSince = 0;  // it was done
};

struct Rendition {
    int width = 0, height = 0;
    Bitmap bitmap;
    Texture texture;        // the same on a graphics card, where there is one
    mutable Texture light;  // and its shape in white, once it has flashed
    int64_t lastFrame = 0;
    std::weak_ptr<const Picture> picture;  // that it shows
    std::shared_ptr<PictureOrder> order;

    bool IsReady() const { return width > 0; }
};

class Renditions {
  public:
    static constexpr size_t budget = size_t{128} << 20;  // bytes, unless a single frame shows more

    // Without a card, they are bitmaps alone.
    explicit Renditions(SDL_Renderer* card = nullptr);
    ~Renditions();

    // The whole picture at that size, or for now at another one; null where nothing of it is painted yet.
    const Rendition* Of(const PictureRef& picture, int width, int height);
    // A piece of a picture that is so large as a whole; null until it has been painted.
    const Rendition* PieceOf(const PictureRef& picture, int width, int height, const SDL_Rect& piece);
    SDL_Texture* LightOf(const PictureRef& picture, const Rendition& rendition);

    void PaintOnlyUntil(Moment moment) { deadline_ = moment; }
    void EndFrame();
    void DropUnseen();  // by the last frame
    void Clear();

    bool WantAnotherFrame() const;
    size_t Bytes() const { return bytes_; }
    size_t UnderWay() const;  // beside the frames

  private:
    using Key = std::tuple<uint64_t, int, int, int, int>;  // picture, width, height, where the piece begins

    Rendition& Note(const PictureRef& picture, int width, int height, const SDL_Rect& part, bool& isAtRest);
    Rendition* FindStandIn(const Picture& picture, int width);
    bool HasTimeFor(const Picture& picture, const SDL_Rect& part) const;
    void Order(Rendition& rendition, const PictureRef& picture, int width, int height, const SDL_Rect& part);
    void Keep(Rendition& rendition, const PictureRef& picture, Bitmap bitmap, const SDL_Rect& part);
    Texture Upload(const Bitmap& bitmap, bool isLight) const;
    void Forget(std::map<Key, Rendition>::iterator rendition);
    void DropOldest();

    SDL_Renderer* card_;
    int longestSide_ = 16384;
    std::map<Key, Rendition> renditions_;
    size_t bytes_ = 0;
    int64_t frame_ = 1;
    Moment deadline_ = Moment::max();
    bool hasPutOff_ = false, hadPutOff_ = false;  // something that a later frame can paint
    std::vector<std::shared_ptr<PictureOrder>> orders_;
    std::unique_ptr<ThreadPool> painters_;  // from the first order on
};

}  // namespace Vellmoor::engine
