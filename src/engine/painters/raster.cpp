/*
 * Blends colours into the frame two pixels at a time, each part widened to 16 bits to leave room
 * for products. Colours are already multiplied by their alpha, so blending is the ink plus what
 * the ground has left. Each call for a bitmap or triangle first cuts its work to the clip, then
 * goes row by row; a Shade made from the style alters the ink on its way. Solid stretches are
 * written without reading the ground, and clear ones are skipped where they can be told cheaply.
 * The only shared state is a constant table, so threads may work on separate clips at once.
 */
#include "engine/painters/raster.h"

namespace Vellmoor::engine {

namespace {

// Two pixels side by side, four parts each: blue, green, red, alpha.
using Lanes = uint16_t __attribute__((vector_size(16)));
using Bytes = uint8_t __attribute__((vector_size(8)));

Lanes Spread(uint64_t pixels) {
    return __builtin_convertvector(std::bit_cast<Bytes>(pixels), Lanes);
}

// Only the low byte of each lane is kept, so lanes must be brought down to 0 to 255 beforehand.
uint64_t Pack(Lanes lanes) {
    return std::bit_cast<uint64_t>(__builtin_convertvector(lanes, Bytes));
}

// Copied bytewise, since a pair may begin at any pixel and needn't be aligned to eight bytes. Both
// pixels must exist.
uint64_t ReadTwo(const uint32_t* pixels) {
    uint64_t both;
    std::memcpy(&both, pixels, sizeof(both));
    return both;
}

// Divides by 255 and rounds, without a division: 128 * 255 = 32640 becomes 32768, then 32896, and
// shifted 128. The largest product, 65025, reaches 65407 on the way and still fits 16 bits.
Lanes By255(Lanes product) {
    product += 128;
    return (product + (product >> 8)) >> 8;
}

// Lanes 3 and 7 are the alphas of the two pixels, each spread over its own four parts.
Lanes AlphaOf(Lanes pixels) {
    return __builtin_shufflevector(pixels, pixels, 3, 3, 3, 3, 7, 7, 7, 7);
}

// With an ink of alpha 128 and part 128, a ground of 255 keeps 127, which makes 255 again. The sum
// is capped at 255, as an ink part rounded up would otherwise wrap round to black.
uint64_t Over(Lanes ink, uint64_t ground) {
    auto through = Pack(By255(Spread(ground) * (255 - AlphaOf(ink))));
    return std::bit_cast<uint64_t>(
        __builtin_elementwise_add_sat(std::bit_cast<Bytes>(Pack(ink)), std::bit_cast<Bytes>(through)));
}

uint16_t ToByte(float part) {
    return static_cast<uint16_t>(std::lround(std::clamp(part, 0.f, 1.f) * 255));
}

// What the style makes of a pixel: each part is multiplied, and the light is added where the picture is.
class Shade {
  public:
    // The colour factors include the tint's alpha, so that colours stay multiplied by alpha. The
    // light's alpha shares out the result: at 0.25, three quarters of the picture's own colour
    // remain and a quarter is the light's. White light of that strength adds 64 to an opaque black
    // pixel. Its own alpha part is 0, as light makes nothing more solid.
    explicit Shade(const DrawStyle& style) {
        const auto &tint = style.tint, &light = style.light;
        float own = tint.a * (1 - light.a), lit = tint.a * light.a;
        multiply_ = Twice({tint.r * own, tint.g * own, tint.b * own, tint.a});
        add_ = Twice({light.r * lit, light.g * lit, light.b * lit, 0});
        isPlain_ = tint == Color() && light.a <= 0;
        isSolid_ = tint.a >= 1;
        isLit_ = light.a > 0;
    }

    bool IsPlain() const { return isPlain_; }
    bool IsSolid() const { return isSolid_; }  // where the picture is
    Lanes Of(Lanes pixels) const {
        if (isPlain_) return pixels;
        auto tinted = By255(pixels * multiply_);
        return isLit_ ? tinted + By255(AlphaOf(pixels) * add_) : tinted;
    }

  private:
    static Lanes Twice(const Color& color) {
        // The order of the lanes is that of the bytes in a pixel, and both pixels get the same
        // factors.
        uint16_t r = ToByte(color.r), g = ToByte(color.g), b = ToByte(color.b), a = ToByte(color.a);
        return {b, g, r, a, b, g, r, a};
    }

    Lanes multiply_, add_;
    bool isPlain_, isSolid_, isLit_;
};

void BlendTwo(uint32_t* to, Lanes ink) {
    uint64_t mixed = Over(ink, ReadTwo(to));
    std::memcpy(to, &mixed, sizeof(mixed));
}

// The ground is widened with an empty second pixel, whose result is cut off again.
void BlendOne(uint32_t* to, Lanes ink) {
    *to = static_cast<uint32_t>(Over(ink, *to));
}

void BlendRow(uint32_t* to, const uint32_t* from, int count, const Shade& shade) {
    int i = 0;
    for (; i + 1 < count; i += 2) {
        // Two wholly clear pixels would leave the ground as it is, so they are passed over.
        if (uint64_t two = ReadTwo(from + i)) BlendTwo(to + i, shade.Of(Spread(two)));
    }
    // An odd pixel goes alone: a pair there would read and write beyond the row.
    if (i < count) BlendOne(to + i, shade.Of(Spread(from[i])));
}

// Nothing shines through these.
void CopyRow(uint32_t* to, const uint32_t* from, int count, const Shade& shade) {
    // The ground is overwritten unread. That is right only for solid pixels and a tint of full
    // alpha; others would leave holes in the frame's own alpha.
    if (shade.IsPlain()) {
        std::copy_n(from, count, to);
        return;
    }
    int i = 0;
    for (; i + 1 < count; i += 2) {
        uint64_t two = Pack(shade.Of(Spread(ReadTwo(from + i))));
        std::memcpy(to + i, &two, sizeof(two));
    }
    if (i < count) to[i] = static_cast<uint32_t>(Pack(shade.Of(Spread(from[i]))));
}

// Without an overlap all sides are 0, so loops over the rows don't run.
SDL_Rect Common(const SDL_Rect& a, const SDL_Rect& b) {
    SDL_Rect both;
    return SDL_IntersectRect(&a, &b, &both) ? both : SDL_Rect{};
}

// --- Between the pixels ---

constexpr int one = 1 << 16;  // a pixel of the bitmap

// Where on the bitmap the next pixel's colour comes from, and the step to the one after it.
struct Walk {
    // Places are in 65536ths of a pixel: 98304 is 1.5. Shifting by 16 gives the pixel, also left
    // of zero, where -0.5 leads to pixel -1; the eight bits below that are the share of the next
    // pixel.
    int x, y, stepX, stepY;

    void Go() { x += stepX, y += stepY; }
};

// Each part of a pixel times the same number, from 0 to 255.
struct Weights {
    std::array<Lanes, 256> of;

    Weights() {
        // Looked up by the fraction of a place, which spares filling eight lanes anew for every
        // pixel.
        for (uint16_t i = 0; i < 256; ++i) of[i] = Lanes{i, i, i, i, i, i, i, i};
    }
};
const Weights weights;

// `part` is in 256ths: from 200 to 100 with 64 gives (51200 - 6400) >> 8 = 175. A negative
// difference wraps, but the sum lies between the two ends again and comes out right. At 255 the
// far end isn't quite reached, while two equal values stay exactly as they are.
Lanes Mix(Lanes from, Lanes to, Lanes part) {
    return ((from << 8) + (to - from) * part) >> 8;
}

// The four pixels around a place: two above and two below.
struct Corner {
    uint64_t above, below;

    Corner(const uint32_t* first, int stride, const Walk& at) {
        // The pixel to the right and the row below are read even if the place lies exactly on a
        // pixel, so the bitmap needs a rim there.
        const uint32_t* place = first + static_cast<ptrdiff_t>(at.y >> 16) * stride + (at.x >> 16);
        above = ReadTwo(place);
        below = ReadTwo(place + stride);
    }
    uint64_t Any() const { return above | below; }
    // An alpha byte is 255 here only if it is 255 both above and below.
    uint64_t All() const { return above & below; }
    Lanes Columns(const Walk& at) const {
        return Mix(Spread(above), Spread(below), weights.of[at.y >> 8 & 255]);
    }
};

// The two pixels around a place of a single row.
struct Pair {
    // For a row that MixRows has already blended from two. It has the same methods as Corner, so
    // that SampleRow can use either, and ignores the height and the stride.
    uint64_t both;

    Pair(const uint32_t* row, int, const Walk& at) : both(ReadTwo(row + (at.x >> 16))) {}
    uint64_t Any() const { return both; }
    uint64_t All() const { return both; }
    Lanes Columns(const Walk&) const { return Spread(both); }
};

// Pixel by pixel, each blended from those of the bitmap around its place. Two go together.
template <class Around>
void SampleRow(uint32_t* to, int count, const uint32_t* first, int stride, Walk at, const Shade& shade) {
    // The alpha bytes of two pixels side by side.
    constexpr uint64_t alphas = 0xFF000000FF000000;
    for (int i = 0; i < count; i += 2) {
        Walk one = at, two = at;
        // For an odd last pixel the second place repeats the first, so nothing beyond the end is
        // looked up, and only one pixel is written.
        bool isLast = i + 1 == count;
        if (!isLast) two.Go();
        at = two;
        at.Go();

        Around a(first, stride, one), b(first, stride, two);
        if ((a.Any() | b.Any()) == 0) continue;
        Lanes columnsA = a.Columns(one), columnsB = b.Columns(two);
        // The left neighbours of both places are gathered in one vector and the right ones in
        // another, so that a single Mix serves two pixels.
        Lanes left = __builtin_shufflevector(columnsA, columnsB, 0, 1, 2, 3, 8, 9, 10, 11);
        Lanes right = __builtin_shufflevector(columnsA, columnsB, 4, 5, 6, 7, 12, 13, 14, 15);
        Lanes part = __builtin_shufflevector(weights.of[one.x >> 8 & 255], weights.of[two.x >> 8 & 255], 0, 1,
                                             2, 3, 8, 9, 10, 11);
        Lanes ink = Mix(left, right, part);
        // If all eight pixels have alpha 255, so has their mixture, and the ground needn't be
        // read.
        bool isSolid = shade.IsSolid() && (a.All() & b.All() & alphas) == alphas;
        if (isLast) {
            BlendOne(to + i, shade.Of(ink));
        } else if (isSolid) {
            uint64_t both = Pack(shade.Of(ink));
            std::memcpy(to + i, &both, sizeof(both));
        } else {
            BlendTwo(to + i, shade.Of(ink));
        }
    }
}

// What lies between a row of the bitmap and the next one. Where it is stretched, several pixels of the frame
// need the same of it.
void MixRows(uint32_t* to, const uint32_t* above, int stride, int count, int part) {
    for (int i = 0; i < count; i += 2) {
        // The last pair moves back and overlaps the one before: a count of 5 is done at 0, 2 and
        // 3. The count must be at least 2.
        int place = std::min(i, count - 2);  // nothing beyond is read
        Lanes upper = Spread(ReadTwo(above + place)), lower = Spread(ReadTwo(above + stride + place));
        uint64_t two = Pack(Mix(upper, lower, weights.of[part]));
        std::memcpy(to + place, &two, sizeof(two));
    }
}

// Leaves out the stretches where the bitmap is clear: most sprites are, for the greater part.
void SampleInk(uint32_t* to, int count, const Bitmap& bitmap, Walk at, const Shade& shade) {
    constexpr int stretch = 8;
    // Only the two ends of a stretch are handed over when asking whether it is clear, so they must
    // lie less than a cell apart. With larger steps everything is sampled.
    bool isFine = std::max(std::abs(at.stepX), std::abs(at.stepY)) * (stretch - 1) < Bitmap::cell * one;
    auto draw = [&](uint32_t* place, int steps, Walk from) {
        SampleRow<Corner>(place, steps, bitmap.At(0, 0), bitmap.Stride(), from, shade);
    };
    if (!isFine) return draw(to, count, at);
    // From `begin` on nothing is drawn yet, and `start` is its place on the bitmap. Neighbouring
    // stretches with ink are thus drawn in one go. Of 20 pixels with 8 to 15 clear, 0 to 7 are
    // drawn when the gap is found and 16 to 19 at the end.
    int begin = 0;
    Walk start = at;
    auto drawUntil = [&](int end) { draw(to + begin, end - begin, start); };
    for (int i = 0; i < count; i += stretch) {
        int steps = std::min(stretch, count - i);
        Walk last{at.x + at.stepX * (steps - 1), at.y + at.stepY * (steps - 1), 0, 0};
        bool isClear = bitmap.IsClearBetween(at.x >> 16, at.y >> 16, last.x >> 16, last.y >> 16);
        at.x += at.stepX * steps;
        at.y += at.stepY * steps;
        if (!isClear) continue;
        if (begin < i) drawUntil(i);
        begin = i + steps;
        start = at;
    }
    if (begin < count) drawUntil(count);
}

// What can be seen in one of two rows.
Bitmap::Run Around(const Bitmap::Run& a, const Bitmap::Run& b) {
    // An empty row must not count: joined with a run from 40 to 60, one from 0 to 0 would stretch
    // it to 0.
    if (a.begin >= a.end) return b;
    if (b.begin >= b.end) return a;
    return {.begin = std::min(a.begin, b.begin), .end = std::max(a.end, b.end)};
}

int ToFixed(double pixels) {
    // The result must fit an int, so places have to stay below 32768 pixels either way.
    return static_cast<int>(std::lround(pixels * one));
}

// Leaves only the steps at which a place that begins at `start` lies well between low and high.
void Limit(double start, double step, double low, double high, int& from, int& end) {
    constexpr double margin = 0.05;  // steps are rounded
    double first = low + margin - start, last = high - margin - start;
    // A place that doesn't move is either inside at all steps or at none, and dividing by the step
    // would fail.
    if (step == 0) {
        if (first > 0 || last < 0) end = from;
        return;
    }
    first /= step;
    last /= step;
    // With a negative step the upper bound is met first.
    if (first > last) std::swap(first, last);
    // Clamped before the cast, because a double outside the range of int has no defined result.
    from = std::max(from, static_cast<int>(std::ceil(std::clamp(first, -1e6, 1e6))));
    end = std::min(end, static_cast<int>(std::floor(std::clamp(last, -1e6, 1e6))) + 1);
}

}  // namespace

void FillPixels(const PixelRows& rows, const SDL_Rect& area, const Color& color) {
    // Opaque white sent through the shade comes out as the colour multiplied by its alpha: red at
    // half strength gives red 128 and alpha 128. The area isn't cut here and must lie within the
    // frame.
    Lanes ink = Shade({.tint = color}).Of(Spread(~uint64_t{0}));
    auto solid = static_cast<uint32_t>(Pack(ink));
    for (int y = area.y; y < area.y + area.h; ++y) {
        uint32_t* to = rows.At(area.x, y);
        if (solid >> 24 == 255) {
            std::fill_n(to, area.w, solid);
            continue;
        }
        int i = 0;
        for (; i + 1 < area.w; i += 2) BlendTwo(to + i, ink);
        if (i < area.w) BlendOne(to + i, ink);
    }
}

void FillTriangle(const PixelRows& rows, const SDL_Rect& clip, const std::array<Vector2, 3>& corners,
                  const Color& color) {
    for (int y = clip.y; y < clip.y + clip.h; ++y) {
        float middle = static_cast<float>(y) + 0.5f, left = INFINITY, right = -INFINITY;
        for (size_t i = 0; i < 3; ++i) {
            Vector2 a = corners[i], b = corners[(i + 1) % 3];
            // An end lying exactly on the middle counts as above it for both of its edges, so a
            // row is crossed twice or not at all. Level edges don't cross, which also keeps the
            // division below from being by zero.
            if ((a.y <= middle) == (b.y <= middle)) continue;  // this edge does not cross the row
            float x = a.x + (b.x - a.x) * (middle - a.y) / (b.y - a.y);
            left = std::min(left, x);
            right = std::max(right, x);
        }
        if (left >= right) continue;
        auto edge = [&](float x) {
            // A pixel belongs to the triangle if its middle does: a left edge at 2.3 begins with
            // pixel 2, and a right edge at 5.5 ends before pixel 5. Clamping first keeps far
            // corners within the range of int.
            return static_cast<int>(std::ceil(std::clamp(x - 0.5f, clip.x - 1.f, clip.x + clip.w + 1.f)));
        };
        int from = std::max(edge(left), clip.x), to = std::min(edge(right), clip.x + clip.w);
        if (from < to) FillPixels(rows, {from, y, to - from, 1}, color);
    }
}

void CopyBitmap(const PixelRows& rows, const SDL_Rect& clip, const Bitmap& bitmap, const SDL_Rect& part,
                SDL_Point to, const DrawStyle& style) {
    Shade shade(style);
    auto area = Common(clip, {to.x, to.y, part.w, part.h});
    int shift = part.x - to.x;  // from the frame's columns to the bitmap's
    for (int y = area.y; y < area.y + area.h; ++y) {
        int row = y - to.y + part.y;
        const auto& run = bitmap.RunOf(row);
        auto blend = [&](int begin, int end) {
            begin = std::max(begin, area.x + shift);
            end = std::min(end, area.x + area.w + shift);
            if (begin < end) BlendRow(rows.At(begin - shift, y), bitmap.At(begin, row), end - begin, shade);
        };
        // With a faint tint nothing is solid any more, so the whole run is blended.
        if (!shade.IsSolid()) {
            blend(run.begin, run.end);
            continue;
        }
        // The solid middle is copied and only its two ends are blended: a run from 10 to 50, solid
        // from 14 to 46, blends 10 to 13 and 46 to 49. The bounds are in the bitmap's columns, cut
        // to the area that is seen.
        int begin = std::max(run.solidBegin, area.x + shift),
            end = std::min(run.solidEnd, area.x + area.w + shift);
        blend(run.begin, run.solidBegin);
        if (begin < end) CopyRow(rows.At(begin - shift, y), bitmap.At(begin, row), end - begin, shade);
        blend(run.solidEnd, run.end);
    }
}

void ScaleBitmap(const PixelRows& rows, const SDL_Rect& clip, const Bitmap& bitmap, const SDL_Rect& part,
                 const SDL_Rect& to, const DrawStyle& style) {
    Shade shade(style);
    auto area = Common(clip, to);
    if (SDL_RectEmpty(&area)) return;
    // Along each axis, a place of the frame leads to one between the middles of the outermost pixels.
    struct Axis {
        double start, step;
        int low, high;

        // Goes from the middle of a frame pixel to the bitmap. Four pixels stretched to eight give
        // a step of 0.5 and a start of -0.25; turned round, 3.25 and -0.5. It counts from `to` and
        // not from the clip, so that strips drawn separately fit together.
        Axis(int first, int length, int to, int newLength, int seen, bool isTurned)
            : step(static_cast<double>(length) / newLength), low(first), high(first + length - 1) {
            double away = (seen - to + 0.5) * step;
            start = (isTurned ? first + length - away : first + away) - 0.5;
            if (isTurned) step = -step;
        }
        // Held between the outermost middles, so that neither the rim nor pixels beside the part
        // shine in at the edges.
        int At(int i) const { return ToFixed(std::clamp<double>(start + i * step, low, high)); }
    };
    Axis across(part.x, part.w, to.x, to.w, area.x, style.mirrored);
    Axis down(part.y, part.h, to.y, to.h, area.y, style.upsideDown);

    int from = 0, end = area.w;
    Limit(across.start, across.step, across.low, across.high, from, end);
    // Three stretches result: before `from` and after `end` the place stands still at the edge,
    // between them it moves. These bounds make them join without a gap, even if no step is left in
    // the middle.
    from = std::min(from, area.w);
    end = std::max(end, from);
    std::vector<uint32_t> mixed(bitmap.Stride() + 1);
    uint32_t* between = &mixed[1];  // with a rim as the bitmap has it: steps are rounded
    for (int y = 0; y < area.h; ++y) {
        int place = down.At(y), row = place >> 16;
        // Each place blends two rows, so ink in either one counts. The last row is paired with
        // itself.
        auto visible = Around(bitmap.RunOf(row), bitmap.RunOf(std::min(row + 1, bitmap.Height() - 1)));
        if (visible.begin >= visible.end) continue;
        int first = 0, last = area.w;
        // A place also takes from the pixel to its right, so those up to one pixel before the run
        // still show some of it.
        Limit(across.start, across.step, visible.begin - 1.1, visible.end + 0.1, first, last);
        if (first >= last) continue;
        auto [left, right] = std::minmax(across.At(first) >> 16, across.At(last - 1) >> 16);
        // The right neighbour of the last place is mixed too, and one column before the first as a
        // spare.
        MixRows(between + left - 1, bitmap.At(left - 1, row), bitmap.Stride(), right + 3 - left,
                place >> 8 & 255);
        auto draw = [&](int begin, int stop, int step) {
            begin = std::max(begin, first);
            stop = std::min(stop, last);
            if (begin >= stop) return;
            SampleRow<Pair>(rows.At(area.x + begin, area.y + y), stop - begin, between, 0,
                            {across.At(begin), 0, step, 0}, shade);
        };
        draw(0, from, 0);
        draw(from, end, ToFixed(across.step));
        draw(end, area.w, 0);
    }
}

void SlantBitmap(const PixelRows& rows, const SDL_Rect& clip, const Bitmap& bitmap, const SDL_Rect& part,
                 const Slant& to, const DrawStyle& style) {
    // The area that the two sides span. If it is almost nothing, the picture is seen edge on, and
    // dividing by it would send places far away.
    double flatness = double{to.across.x} * to.down.y - double{to.across.y} * to.down.x;
    if (std::abs(flatness) < 1e-3) return;
    Shade shade(style);
    auto around = to.Around();
    // A pixel more on each side, and one for the fraction that rounding down takes off the start.
    SDL_Rect reach{static_cast<int>(std::floor(around.x)) - 1, static_cast<int>(std::floor(around.y)) - 1,
                   static_cast<int>(std::ceil(around.width)) + 3,
                   static_cast<int>(std::ceil(around.height)) + 3};
    auto area = Common(clip, reach);
    // The slant turned backwards: how far one column of the frame leads on the bitmap. For a
    // quarter turn with across (0, 20), down (-10, 0) and a part of 20 by 10, the area is 200 and
    // the steps are 0 and -1, so a row of the frame walks up a column of the bitmap.
    double stepX = part.w * to.down.y / flatness, stepY = -part.h * to.across.y / flatness;
    for (int row = area.y; row < area.y + area.h; ++row) {
        // Worked out anew for each row, so rounding doesn't add up and each strip finds the same
        // places.
        double awayX = area.x + 0.5 - to.corner.x, awayY = row + 0.5 - to.corner.y;
        double x = part.x - 0.5 + part.w * (awayX * to.down.y - awayY * to.down.x) / flatness;
        double y = part.y - 0.5 + part.h * (to.across.x * awayY - to.across.y * awayX) / flatness;
        int from = 0, end = area.w;
        // The clear rim around the bitmap makes the edges smooth.
        Limit(x, stepX, part.x - 1, part.x + part.w, from, end);
        Limit(y, stepY, part.y - 1, part.y + part.h, from, end);
        if (from >= end) continue;
        SampleInk(rows.At(area.x + from, row), end - from, bitmap,
                  {ToFixed(x + from * stepX), ToFixed(y + from * stepY), ToFixed(stepX), ToFixed(stepY)},
                  shade);
    }
}

}  // namespace Vellmoor::engine
