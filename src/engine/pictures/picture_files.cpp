// Pictures that were read from files: vector drawings by librsvg, photos by SDL_image.
#include <SDL_image.h>
#include <cairo.h>
#include <librsvg/rsvg.h>

#include <mutex>

#include "base/errors.h"
#include "base/numbers.h"
#include "base/owned.h"
#include "engine/pictures/pictures.h"

namespace Vellmoor::engine {

namespace {

using Drawing = Owned<RsvgHandle, g_object_unref>;
using Surface = Owned<cairo_surface_t, cairo_surface_destroy>;

Drawing ReadDrawing(std::string_view bytes) {
    GError* error = nullptr;
    // librsvg fills error only when it returns null, so error is read only past the early return.
    // Its message has to be copied before the GError that owns it is freed.
    Drawing drawing(
        rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(bytes.data()), bytes.size(), &error));
    if (drawing) return drawing;
    std::string reason = error->message;
    g_error_free(error);
    throw FormatError(reason);
}

// Read only when it is seen, like photos.
class VectorPicture : public Picture {
  public:
    VectorPicture(std::string bytes, Vector2 size) : Picture(size), packed_(std::move(bytes)) {}
    VectorPicture(Drawing drawing, Vector2 size) : Picture(size), drawing_(std::move(drawing)) {}

    void Paint(cairo_t* canvas) const override {
        // Unpack gives the lock back before it is taken again here: one thread can't lock a
        // std::mutex twice. Nothing resets drawing_ in between.
        Unpack();
        std::lock_guard guard(lock_);
        RsvgRectangle whole{0, 0, Size().x, Size().y};
        GError* error = nullptr;
        if (rsvg_handle_render_document(drawing_.get(), canvas, &whole, &error)) return;
        std::string reason = error->message;
        g_error_free(error);
        throw Error(reason);
    }
    bool CanBePaintedBeside() const override { return true; }
    void Unpack() const override {
        std::lock_guard guard(lock_);
        if (drawing_) return;
        // If this throws, packed_ is still whole and drawing_ still empty, so the next call tries
        // again.
        drawing_ = ReadDrawing(packed_);
        std::string().swap(packed_);  // its memory, too
    }
    bool IsAtHand() const override {
        // Doesn't wait: a failed try means that another thread is unpacking or painting, which
        // counts as not at hand.
        std::unique_lock guard(lock_, std::try_to_lock);
        return guard && drawing_;
    }

  private:
    mutable std::mutex lock_;  // the library paints a drawing for one thread at a time
    mutable std::string packed_;
    mutable Drawing drawing_;
};

Surface ReadPhoto(std::string_view bytes) {
    // The library would prepare itself at the first photo, and two threads may read that at once.
    static const int formats = IMG_Init(IMG_INIT_PNG | IMG_INIT_JPG);
    // One of the two formats is enough to go on. The static is set once, so a total failure holds
    // for later photos, too.
    if (formats == 0) throw Error(SDL_GetError());
    // SDL reads from bytes without copying them, so they must last until the photo is decoded. The
    // 1 makes IMG_Load_RW close the file, also when it fails.
    auto* file = SDL_RWFromConstMem(bytes.data(), static_cast<int>(bytes.size()));
    Owned<SDL_Surface, SDL_FreeSurface> read(file == nullptr ? nullptr : IMG_Load_RW(file, 1));
    if (!read) throw FormatError(SDL_GetError());

    Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, read->w, read->h));
    if (auto status = cairo_surface_status(surface.get())) throw FormatError(cairo_status_to_string(status));
    auto* target = cairo_image_surface_get_data(surface.get());
    int stride = cairo_image_surface_get_stride(surface.get());
    Owned<SDL_Surface, SDL_FreeSurface> plain(
        SDL_ConvertSurfaceFormat(read.get(), SDL_PIXELFORMAT_ARGB8888, 0));
    if (!plain) throw FormatError(SDL_GetError());
    // Cairo wants colours already multiplied by alpha: white at half alpha, 80FFFFFF, becomes
    // 80808080. Both sides keep alpha in the top byte of a 32-bit pixel, so no channels change
    // places, but their rows may differ in length.
    SDL_PremultiplyAlpha(read->w, read->h, SDL_PIXELFORMAT_ARGB8888, plain->pixels, plain->pitch,
                         SDL_PIXELFORMAT_ARGB8888, target, stride);
    cairo_surface_mark_dirty(surface.get());
    return surface;
}

float NumberAt(std::string_view bytes, size_t place, size_t length) {
    uint32_t value = 0;
    // The highest byte comes first: 01 F4 gives 1 * 256 + 244 = 500. Without the cast, a signed
    // char from 80 up would spread its sign over the higher bits.
    for (char byte : bytes.substr(place, length)) value = value << 8 | static_cast<uint8_t>(byte);
    return static_cast<float>(value);
}

// What the first bytes of a file say about its size. Empty where that can't be told without unpacking it.
std::optional<Vector2> SizeOfPng(std::string_view bytes) {
    // Width and height end at byte 24, behind the signature, the chunk's length and its name. The
    // length is checked before substr, which throws when it starts past the end.
    if (!bytes.starts_with("\x89PNG\r\n\x1A\n") || bytes.size() < 24 || bytes.substr(12, 4) != "IHDR")
        return std::nullopt;
    return Vector2{NumberAt(bytes, 16, 4), NumberAt(bytes, 20, 4)};
}

std::optional<Vector2> SizeOfJpg(std::string_view bytes) {
    if (!bytes.starts_with("\xFF\xD8")) return std::nullopt;
    // Goes from segment to segment. Each has FF, its kind and a length that counts its own two
    // bytes but not the two before: one at 2 with length 16 leads to 2 + 2 + 16 = 20. A frame
    // holds its height at 5 and its width at 7, so 9 bytes must be there.
    for (size_t place = 2; place + 9 < bytes.size() && bytes[place] == '\xFF';) {
        auto kind = static_cast<uint8_t>(bytes[place + 1]);
        // C4, C8 and CC lie in the same range but start no frame, so no size stands there.
        bool isFrame = kind >= 0xC0 && kind <= 0xCF && kind != 0xC4 && kind != 0xC8 && kind != 0xCC;
        if (isFrame) return Vector2{NumberAt(bytes, place + 7, 2), NumberAt(bytes, place + 5, 2)};
        place += 2 + static_cast<size_t>(NumberAt(bytes, place + 2, 2));
    }
    return std::nullopt;
}

// By the attributes of its root: width="20" height="30".
std::optional<Vector2> SizeOfDrawing(std::string_view bytes) {
    auto root = bytes.substr(std::min(bytes.find("<svg"), bytes.size()));
    root = root.substr(0, root.find('>'));
    // The space in front of the names keeps stroke-width from being taken for width. What is
    // missing or can't be parsed counts as 0; then the size is unknown and ReadVector asks
    // librsvg.
    auto measure = [&](std::string_view name) {
        auto begin = root.find(name);
        if (begin == std::string_view::npos) return 0.f;
        auto value = root.substr(begin + name.size());
        return static_cast<float>(ParseReal(value.substr(0, value.find('"'))).value_or(0));
    };
    Vector2 size{measure(" width=\""), measure(" height=\"")};
    return size.x > 0 && size.y > 0 ? std::optional(size) : std::nullopt;
}

// Unpacked only when it is seen: a window that opens needs just the sizes at first.
class PhotoPicture : public Picture {
  public:
    PhotoPicture(std::string bytes, Vector2 size) : Picture(size), packed_(std::move(bytes)) {}
    // The base is set up before the members, so the size is read while the surface has not been
    // moved yet.
    explicit PhotoPicture(Surface surface)
        : Picture({static_cast<float>(cairo_image_surface_get_width(surface.get())),
                   static_cast<float>(cairo_image_surface_get_height(surface.get()))}),
          surface_(std::move(surface)) {}

    void Paint(cairo_t* canvas) const override {
        Unpack();
        std::lock_guard guard(lock_);
        cairo_save(canvas);
        cairo_set_source_surface(canvas, surface_.get(), 0, 0);
        cairo_pattern_set_extend(cairo_get_source(canvas), CAIRO_EXTEND_PAD);  // no fading edges
        // The padded source has colour everywhere, so this rectangle is what ends the photo at its
        // own size.
        cairo_rectangle(canvas, 0, 0, Size().x, Size().y);
        cairo_fill(canvas);
        cairo_restore(canvas);
    }
    bool CanBePaintedBeside() const override { return true; }
    void Unpack() const override {
        std::lock_guard guard(lock_);
        if (surface_) return;
        surface_ = ReadPhoto(packed_);
        std::string().swap(packed_);  // its memory, too
    }
    bool IsAtHand() const override {
        std::unique_lock guard(lock_, std::try_to_lock);
        return guard && surface_;
    }

  private:
    mutable std::mutex lock_;
    mutable std::string packed_;
    mutable Surface surface_;
};

bool IsVector(std::string_view bytes) {
    return bytes.substr(0, 1024).find("<svg") != std::string_view::npos;
}

PictureRef ReadVector(std::string bytes) {
    if (auto size = SizeOfDrawing(bytes)) return std::make_shared<VectorPicture>(std::move(bytes), *size);
    auto drawing = ReadDrawing(bytes);
    double width = 0, height = 0;
    // Fails where width and height can't be told in pixels, as with percentages; the viewBox then
    // gives the size.
    if (!rsvg_handle_get_intrinsic_size_in_pixels(drawing.get(), &width, &height)) {
        gboolean hasViewBox = false;
        RsvgRectangle viewBox{};
        rsvg_handle_get_intrinsic_dimensions(drawing.get(), nullptr, nullptr, nullptr, nullptr, &hasViewBox,
                                             &viewBox);
        width = viewBox.width;
        height = viewBox.height;
    }
    if (width <= 0 || height <= 0) throw FormatError("a drawing without a size");
    return std::make_shared<VectorPicture>(std::move(drawing),
                                           Vector2{static_cast<float>(width), static_cast<float>(height)});
}

}  // namespace

PictureRef ReadPicture(std::string bytes) {
    if (IsVector(bytes)) return ReadVector(std::move(bytes));
    auto size = SizeOfPng(bytes);
    if (!size) size = SizeOfJpg(bytes);
    // With a known size the photo stays packed, and damage behind its header shows only when it is
    // unpacked. Otherwise it is decoded at once, and a fault is raised here.
    if (size) return std::make_shared<PhotoPicture>(std::move(bytes), *size);
    return std::make_shared<PhotoPicture>(ReadPhoto(bytes));
}

}  // namespace Vellmoor::engine
