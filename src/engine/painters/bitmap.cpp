/*
 * Paints a part of a picture into memory with cairo and records what later blending can skip: the
 * stretch of each row that is not clear, the longest solid stretch within it, and the cells that
 * hold anything at all. FindInk reads the runs, so FindRuns must come first. PlainColors makes a
 * copy for textures and leaves the multiplied pixels as they are.
 */
#include "engine/painters/bitmap.h"

#include <cairo.h>

#include "base/errors.h"
#include "base/owned.h"

namespace Vellmoor::engine {

namespace {

// Textures want colours that are not multiplied by alpha.
uint32_t Unmultiplied(uint32_t color) {
    uint32_t alpha = color >> 24;
    if (alpha == 0 || alpha == 255) return color;
    // A red of 64 under alpha 128 becomes (64 * 255 + 64) / 128 = 128; half of alpha is added to
    // round. The limit of 255 keeps a channel above its alpha from spilling into its neighbour.
    auto plain = [&](int shift) {
        return std::min(255u, ((color >> shift & 255u) * 255u + alpha / 2) / alpha) << shift;
    };
    return alpha << 24 | plain(16) | plain(8) | plain(0);
}

// What is invisible takes the colour of what was visible before it: where a picture is turned or scaled, both
// are blended at its edges, and black would show.
void MakePlain(std::vector<uint32_t>& colors) {
    constexpr uint32_t withoutAlpha = 0xFFFFFF;
    auto isVisible = [](uint32_t color) { return color >> 24 > 64; };
    auto first = std::find_if(colors.begin(), colors.end(), isVisible);
    uint32_t last = first == colors.end() ? 0 : Unmultiplied(*first) & withoutAlpha;
    for (auto& color : colors) {
        if (color >> 24 == 0) {
            color = last;
            continue;
        }
        color = Unmultiplied(color);
        if (isVisible(color)) last = color & withoutAlpha;
    }
}

}  // namespace

Bitmap::Bitmap(int width, int height)
    : width_(width),
      height_(height),
      colors_(static_cast<size_t>(width + 2) * (height + 2)),
      runs_(static_cast<size_t>(height)),
      hasInk_(static_cast<size_t>(CellsAcross()) * ((height + 1) / cell + 1)) {}

Bitmap::Bitmap(const Picture& picture, int wholeWidth, int wholeHeight, const SDL_Rect& part)
    : Bitmap(part.w, part.h) {
    auto* first = reinterpret_cast<unsigned char*>(&colors_[Stride() + 1]);
    Owned<cairo_surface_t, cairo_surface_destroy> surface(
        cairo_image_surface_create_for_data(first, CAIRO_FORMAT_ARGB32, width_, height_, Stride() * 4));
    Owned<cairo_t, cairo_destroy> canvas(cairo_create(surface.get()));
    // Cairo applies the later call first: points are scaled to the whole size and then shifted by
    // part, whose x and y are thus pixels of the whole.
    cairo_translate(canvas.get(), -part.x, -part.y);
    cairo_scale(canvas.get(), wholeWidth / picture.Size().x, wholeHeight / picture.Size().y);
    picture.Paint(canvas.get());
    // Cairo keeps its first error, so this one check also covers a surface or canvas that could
    // not be made.
    if (auto status = cairo_status(canvas.get())) throw Error(cairo_status_to_string(status));
    cairo_surface_flush(surface.get());
    FindRuns();
    FindInk();
}

// Of several solid stretches in a row, the longest counts.
void Bitmap::FindRuns() {
    for (int y = 0; y < height_; ++y) {
        const uint32_t* row = At(0, y);
        auto& run = runs_[y];
        run.end = width_;
        while (run.end > 0 && row[run.end - 1] == 0) --run.end;
        while (run.begin < run.end && row[run.begin] == 0) ++run.begin;
        for (int x = run.begin; x < run.end; ++x) {
            int start = x;
            while (x < run.end && row[x] >> 24 == 255) ++x;
            if (x - start > run.solidEnd - run.solidBegin) run.solidBegin = start, run.solidEnd = x;
        }
    }
}

// Whoever blends a pixel with its neighbours looks one further to the right and down.
void Bitmap::FindInk() {
    auto hasInk = [&](int left, int top) {
        for (int y = std::max(top, 0); y < std::min(top + cell + 1, height_); ++y) {
            int begin = std::max(left, runs_[y].begin), end = std::min(left + cell + 1, runs_[y].end);
            if (begin < end && std::any_of(At(begin, y), At(begin, y) + (end - begin),
                                           [](auto color) { return color != 0; }))
                return true;
        }
        return false;
    };
    for (size_t i = 0; i < hasInk_.size(); ++i) {
        int column = static_cast<int>(i) % CellsAcross(), row = static_cast<int>(i) / CellsAcross();
        // A cell reaches one pixel further than its 16: column 0 covers x from -1 to 15, column 1
        // from 15 to 31. IsClearBetween finds x 14 in column 0, where its right neighbour 15 is
        // counted too.
        hasInk_[i] = hasInk(column * cell - 1, row * cell - 1);
    }
}

std::vector<uint32_t> Bitmap::PlainColors() const {
    std::vector<uint32_t> colors;
    colors.reserve(static_cast<size_t>(width_) * height_);
    for (int y = 0; y < height_; ++y) colors.insert(colors.end(), At(0, y), At(0, y) + width_);
    MakePlain(colors);
    return colors;
}

}  // namespace Vellmoor::engine
