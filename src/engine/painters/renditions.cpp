/*
 * Paints pictures at the sizes frames ask for and hands back the stored pixels when the same size
 * is asked for again. A request goes through Note, which finds or makes the entry, marks it with
 * this frame and takes in what another thread has finished. If it isn't ready, it is painted now,
 * ordered from the thread pool or put off. Only the PictureOrder passes between threads; entries
 * and lists have no lock. EndFrame must follow each frame, as its counter tells resting pictures
 * from changing ones.
 */
#include "engine/painters/renditions.h"

#include "base/errors.h"
#include "engine/painters/painted_memory.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

// Entries that aren't ready yet count no bytes, so their number needs a limit of its own.
constexpr size_t mostRenditions = 20000;
constexpr int quickPixels = 128 * 128;

// Four bytes a pixel, and one pixel more on each side: 100 by 50 counts as 4 * 102 * 52 = 21216.
// Keep adds this and Forget takes it off, so width and height must not change in between.
size_t BytesOf(const Rendition& rendition) {
    return size_t{4} * (rendition.width + 2) * (rendition.height + 2);
}

// Where that fails, the log tells it once, and nothing is seen.
Bitmap PaintOrLeaveClear(const Picture& picture, int width, int height, const SDL_Rect& part) {
    // The clear bitmap is kept as if it were painted, so a picture that fails isn't tried again in
    // each frame.
    Bitmap bitmap;
    bool isPainted = Guarded("painting a picture", [&] { bitmap = Bitmap(picture, width, height, part); });
    return isPainted ? std::move(bitmap) : Bitmap(part.w, part.h);
}

void PaintBeside(PictureOrder& order) {
    SDL_SetThreadPriority(SDL_THREAD_PRIORITY_LOW);  // frames go first
    // Only what has not begun can be called off. Nobody takes the bitmap then, as its entry is
    // gone.
    if (!order.isUnwanted)
        order.bitmap = PaintOrLeaveClear(*order.picture, order.width, order.height, order.part);
    // Has to come last: once Note sees it, it moves the bitmap away on its own thread.
    order.isDone = true;
}

// One for each painter that there is now, mostly a single one.
constinit std::vector<Renditions*> all;

}  // namespace

size_t PaintedBytes() {
    size_t bytes = 0;
    for (const auto* renditions : all) bytes += renditions->Bytes();
    return bytes;
}

size_t PaintingsUnderWay() {
    size_t count = 0;
    for (const auto* renditions : all) count += renditions->UnderWay();
    return count;
}

void DropUnseenPaintings() {
    for (auto* renditions : all) renditions->DropUnseen();
}

Renditions::Renditions(SDL_Renderer* card) : card_(card) {
    all.push_back(this);
    SDL_RendererInfo info;
    if (card != nullptr && SDL_GetRendererInfo(card, &info) == 0 && info.max_texture_width > 0) {
        longestSide_ = std::min(info.max_texture_width, info.max_texture_height);
    }
}

Renditions::~Renditions() {
    // Marks the orders still waiting as unwanted, so that the pool's threads skip them.
    Clear();
    std::erase(all, this);
}

// --- What a frame asks for ---

const Rendition* Renditions::Of(const PictureRef& picture, int width, int height) {
    width = std::clamp(width, 1, longestSide_);
    height = std::clamp(height, 1, longestSide_);
    SDL_Rect whole{0, 0, width, height};
    bool isAtRest = false;
    auto& rendition = Note(picture, width, height, whole, isAtRest);
    if (rendition.IsReady()) return &rendition;

    auto* standIn = FindStandIn(*picture, width);
    bool isMoving = standIn != nullptr && standIn->lastFrame + 1 >= frame_ && !isAtRest;
    if (standIn != nullptr) standIn->lastFrame = frame_;
    if (!isMoving && HasTimeFor(*picture, whole)) {
        Keep(rendition, picture, PaintOrLeaveClear(*picture, width, height, whole), whole);
        return &rendition;
    }
    // An order calls for a frame itself once it is done; what is put off needs hasPutOff_ for
    // that.
    if (!isMoving && picture->CanBePaintedBeside())
        Order(rendition, picture, width, height, whole);
    else
        hasPutOff_ = true;
    return standIn;
}

const Rendition* Renditions::PieceOf(const PictureRef& picture, int width, int height,
                                     const SDL_Rect& piece) {
    bool isAtRest = false;
    auto& rendition = Note(picture, width, height, piece, isAtRest);
    if (rendition.IsReady()) return &rendition;
    // A piece that is new waits a frame, so that zooming doesn't paint pieces for each size on the
    // way.
    if (!isAtRest) {
        hasPutOff_ = true;
        return nullptr;
    }
    if (HasTimeFor(*picture, piece)) {
        Keep(rendition, picture, PaintOrLeaveClear(*picture, width, height, piece), piece);
        return &rendition;
    }
    Order(rendition, picture, width, height, piece);
    return nullptr;
}

SDL_Texture* Renditions::LightOf(const PictureRef& picture, const Rendition& rendition) {
    if (!rendition.light) {
        SDL_Rect whole{0, 0, rendition.width, rendition.height};
        rendition.light = Upload(PaintOrLeaveClear(*picture, rendition.width, rendition.height, whole), true);
    }
    return rendition.light.get();
}

Rendition& Renditions::Note(const PictureRef& picture, int width, int height, const SDL_Rect& part,
                            bool& isAtRest) {
    // The key holds where a piece begins but not how large it is, so two pieces of one whole that
    // begin at the same place must be equally large.
    auto [found, isNew] = renditions_.try_emplace({picture->Id(), width, height, part.x, part.y});
    auto& rendition = found->second;
    isAtRest = !isNew && rendition.lastFrame == frame_ - 1;  // the frame before wanted the same size
    rendition.lastFrame = frame_;
    if (rendition.order && rendition.order->isDone && !rendition.IsReady()) {
        std::erase(orders_, rendition.order);
        Keep(rendition, picture, std::move(rendition.order->bitmap), part);
        rendition.order = nullptr;
    }
    return rendition;
}

// The smallest whole one that is large enough, or else the largest.
Rendition* Renditions::FindStandIn(const Picture& picture, int width) {
    Rendition* best = nullptr;
    auto end = renditions_.upper_bound({picture.Id(), INT32_MAX, INT32_MAX, INT32_MAX, INT32_MAX});
    for (auto it = renditions_.lower_bound({picture.Id(), 0, 0, 0, 0}); it != end; ++it) {
        auto& rendition = it->second;
        auto [id, wholeWidth, wholeHeight, x, y] = it->first;
        bool isWhole = rendition.width == wholeWidth && rendition.height == wholeHeight;
        if (!rendition.IsReady() || !isWhole) continue;
        // With 100 wanted and 40, 80, 150 and 300 there, it goes from 40 over 80 to 150 and stays,
        // as 300 is no smaller.
        bool isBetter = best == nullptr ||
                        (best->width < width ? rendition.width > best->width
                                             : rendition.width >= width && rendition.width < best->width);
        if (isBetter) best = &rendition;
    }
    return best;
}

// --- Painting ---

// A picture that is small or only text is done within a millisecond, unless it has to be unpacked first.
bool Renditions::HasTimeFor(const Picture& picture, const SDL_Rect& part) const {
    if (deadline_ == Moment::max()) return true;
    if (Moment::clock::now() >= deadline_) return false;
    // 200 by 80 makes 16000 pixels and can pass, 200 by 100 can't. What can't be painted beside
    // the frames has no such limit.
    return !picture.CanBePaintedBeside() || (part.w * part.h <= quickPixels && picture.IsAtHand());
}

void Renditions::Order(Rendition& rendition, const PictureRef& picture, int width, int height,
                       const SDL_Rect& part) {
    if (rendition.order) return;
    // Leaves a core to the frames where it can: 8 cores give three threads, 1 or 2 give one.
    if (!painters_) painters_ = std::make_unique<ThreadPool>("painter", std::clamp(CoreCount() - 1, 1, 3));
    rendition.order = std::make_shared<PictureOrder>(picture, width, height, part);
    orders_.push_back(rendition.order);
    // The copied pointer keeps the order alive even if Forget drops its entry first.
    painters_->Run([order = rendition.order] { PaintBeside(*order); });
}

void Renditions::Keep(Rendition& rendition, const PictureRef& picture, Bitmap bitmap, const SDL_Rect& part) {
    rendition.picture = picture;
    picture->NotePaintings(1);
    rendition.width = part.w;
    rendition.height = part.h;
    bytes_ += BytesOf(rendition);
    if (card_ != nullptr)
        rendition.texture = Upload(bitmap, false);
    else
        rendition.bitmap = std::move(bitmap);
}

Texture Renditions::Upload(const Bitmap& bitmap, bool isLight) const {
    Texture texture(SDL_CreateTexture(card_, SDL_PIXELFORMAT_ARGB8888, SDL_TEXTUREACCESS_STATIC,
                                      bitmap.Width(), bitmap.Height()));
    if (!texture) throw Error(std::string("no texture: ") + SDL_GetError());
    auto colors = bitmap.PlainColors();
    // Turns the colors white and leaves the alpha: 0x80402010 becomes 0x80FFFFFF.
    for (auto& color : colors) color |= isLight ? 0xFFFFFFu : 0;
    SDL_UpdateTexture(texture.get(), nullptr, colors.data(), bitmap.Width() * 4);
    SDL_SetTextureBlendMode(texture.get(), SDL_BLENDMODE_BLEND);
    SDL_SetTextureScaleMode(texture.get(), SDL_ScaleModeLinear);
    return texture;
}

bool Renditions::WantAnotherFrame() const {
    return hadPutOff_ || std::any_of(orders_.begin(), orders_.end(),
                                     [](const auto& order) { return order->isDone.load(); });
}

size_t Renditions::UnderWay() const {
    return static_cast<size_t>(
        std::ranges::count_if(orders_, [](const auto& order) { return !order->isDone; }));
}

// --- Forgetting ---

void Renditions::EndFrame() {
    hadPutOff_ = std::exchange(hasPutOff_, false);
    // What was done before the last whole frame and not taken by it is seen no more.
    std::erase_if(orders_, [](const auto& order) { return order->isDone && ++order->framesSince > 1; });
    // Before the counter moves on, as DropOldest spares only entries marked with the current
    // frame.
    if (bytes_ > budget || renditions_.size() > mostRenditions) DropOldest();
    ++frame_;
}

void Renditions::Forget(std::map<Key, Rendition>::iterator rendition) {
    const auto& gone = rendition->second;
    if (gone.IsReady()) bytes_ -= BytesOf(gone);
    if (auto picture = gone.picture.lock()) picture->NotePaintings(-1);
    if (gone.order) gone.order->isUnwanted = true;
    renditions_.erase(rendition);
}

// A little more than is due, so that it isn't done each frame; giving back half of it would hold this one up.
// What this frame showed stays.
void Renditions::DropOldest() {
    std::vector<std::map<Key, Rendition>::iterator> byAge;
    for (auto it = renditions_.begin(); it != renditions_.end(); ++it) {
        if (it->second.lastFrame < frame_) byAge.push_back(it);
    }
    std::sort(byAge.begin(), byAge.end(),
              [](auto a, auto b) { return a->second.lastFrame < b->second.lastFrame; });
    // Goes down to 120 of the 128 MiB and to 18750 of the 20000 entries, as far as older ones
    // suffice.
    constexpr size_t more = 16;  // a part of each
    for (auto it : byAge) {
        if (bytes_ <= budget - budget / more && renditions_.size() <= mostRenditions - mostRenditions / more)
            return;
        Forget(it);
    }
}

void Renditions::DropUnseen() {
    for (auto it = renditions_.begin(); it != renditions_.end();) {
        auto next = std::next(it);
        // After EndFrame the counter stands at the frame to come, so the last one is frame_ - 1.
        if (it->second.lastFrame < frame_ - 1) Forget(it);
        it = next;
    }
}

void Renditions::Clear() {
    while (!renditions_.empty()) Forget(renditions_.begin());
    orders_.clear();
}

}  // namespace Vellmoor::engine
