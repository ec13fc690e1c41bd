/*
 * Darkens everything round a hole that sits over the target and can shrink down to it. InitData()
 * measures the target in this control's own units and sets where the hole starts and ends;
 * OnFrame() moves the half size towards that end, and Draw() turns it into pixels for the
 * subclass's DrawAround(). The target is measured only in InitData(), so a hole for one that has
 * moved needs SetTarget() or Play() again. CatchesPointer() works apart from all this: it asks the
 * target itself.
 */
#include "ui/framework/guide/zr_ui_guide_ctrl.h"

#include <limits>

#include "engine/loop/clock.h"
#include "engine/widgets/input.h"

namespace Vellmoor {

using engine::Area;
using engine::Brush;
using engine::PixelArea;
using engine::Vector2;

namespace {

// One step of a critically damped spring: comes to its target without ever going past it.
float SmoothDamp(float now, float target, float& velocity, float smoothTime, float seconds) {
    // `smoothTime` must be above zero. `factor` comes close to e^-x without calling exp(): with a
    // smoothTime of 0.5 and a frame of 0.02 s, omega is 4, x is 0.08 and factor about 0.923.
    float omega = 2 / smoothTime, x = omega * seconds;
    float factor = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
    float way = now - target, step = (velocity + omega * way) * seconds;
    velocity = (velocity - omega * step) * factor;
    float next = target + (way + step) * factor;
    // Both comparisons agree once the step has crossed the target. Going from 500 down to 100, a
    // `next` of 98 gives false == false, so 100 is returned and the speed is dropped, else it
    // would carry on into the next frame.
    bool isPast = (target > now) == (next > target);
    if (isPast) velocity = 0;
    return isPast ? target : next;
}

bool IsNearly(float a, float b) {
    // A millionth of the larger value, so about 0.0005 at 500. The tiny lower bound lets two zeros
    // count as equal, since the comparison below is strict.
    float tolerance =
        std::max(1e-6f * std::max(std::abs(a), std::abs(b)), 8 * std::numeric_limits<float>::denorm_min());
    return std::abs(b - a) < tolerance;
}

// Of the pixel in which the area ends only that part is covered.
void FillUpTo(engine::Painter& painter, const PixelArea& area, const engine::Color& color) {
    // A hole that reaches past the left edge gives a negative width: then nothing is left to
    // darken in this row.
    if (area.width <= 0) return;
    // A width of 10.25 fills ten pixels fully and the eleventh with a quarter of the alpha. This
    // needs `area.x` to lie on a pixel border.
    float whole = std::floor(area.width);
    painter.FillArea({area.x, area.y, whole, area.height}, color);
    painter.FillArea({area.x + whole, area.y, 1, area.height},
                     color.WithAlpha(color.a * (area.width - whole)));
}

// The mirror image of FillUpTo(): here the right end is the firm one. With x 20.75 and width 9.25,
// nine full pixels start at 21 and pixel 20 gets a quarter of the alpha.
void FillFrom(engine::Painter& painter, const PixelArea& area, const engine::Color& color) {
    if (area.width <= 0) return;
    float whole = std::floor(area.width), start = area.x + area.width - whole;
    painter.FillArea({start, area.y, whole, area.height}, color);
    painter.FillArea({start - 1, area.y, 1, area.height}, color.WithAlpha(color.a * (area.width - whole)));
}

}  // namespace

void ZRUIGuideCtrl::OnCreate() {
    engine::TheInput().keyPressed.Add(this, &ZRUIGuideCtrl::OnKey);
    InitData();
}

void ZRUIGuideCtrl::SetTarget(engine::Handle<engine::Rect> target) {
    Target = target.Get();
    InitData();
}

// ShowAnim stays on from here, so a later SetTarget() also begins with the large hole.
void ZRUIGuideCtrl::Play() {
    ShowAnim = true;
    InitData();
}

// For whoever tries out a lesson at a keyboard.
void ZRUIGuideCtrl::OnKey(const std::string& key) {
    if (key == "A") Play();
}

void ZRUIGuideCtrl::InitData() {
    // Comes before the return, because losing the target changes the picture too.
    LooksDifferent();
    if (!Target) return;
    Area target = Target->Local();
    // The corners go by way of the screen, as the target may have another place and scale in the
    // tree than this control.
    Vector2 low = GetRect().FromScreen(Target->ToScreen({target.x, target.y}));
    Vector2 high = GetRect().FromScreen(Target->ToScreen({target.Right(), target.Top()}));
    middle_ = (low + high) * 0.5f;
    target_ = SizeAround(high - low);
    // Without the animation the hole has its final size at once, and OnFrame() leaves it alone.
    hole_ = ShowAnim ? Largest(middle_) : target_;
    // Speed left over from an earlier shrinking would distort the start of this one.
    velocity_ = {};
}

void ZRUIGuideCtrl::OnFrame() {
    if (!ShowAnim || !Target) return;
    float seconds = engine::TheClock().FrameTime();
    Vector2 next{SmoothDamp(hole_.x, target_.x, velocity_.x, ShrinkTime, seconds),
                 SmoothDamp(hole_.y, target_.y, velocity_.y, ShrinkTime, seconds)};
    // Once a step changes next to nothing the hole rests, and no more repaints are asked for.
    if (IsNearly(next.x, hole_.x) && IsNearly(next.y, hole_.y)) return;
    hole_ = next;
    LooksDifferent();
}

bool ZRUIGuideCtrl::CatchesPointer(Vector2 local) const {
    // Goes by the target's own area, not by the hole: while the hole is still large, the darkless
    // part around the target already catches touches.
    return !Target || !Target->CoversScreenPoint(GetRect().ToScreen(local));
}

void ZRUIGuideCtrl::Draw(const Brush& brush) {
    if (!Target) return brush.painter.FillArea(brush.area, color_ * brush.tint);
    Area local = GetRect().Local();
    // Scene units count upwards and pixels downwards, so y is measured from the top: with a top of
    // 100, a middle of 75 and a scale of 2, the hole's middle lies 50 pixels below the area's
    // upper edge.
    Vector2 middle{brush.area.x + (middle_.x - local.x) * brush.scale,
                   brush.area.y + (local.Top() - middle_.y) * brush.scale};
    DrawAround(brush, middle, hole_ * brush.scale);
}

float ZRUIGuideCtrl::DistanceToCorner(Vector2 middle, int corner) const {
    Area screen = GetRect().Local();
    bool isLeft = corner < 2, isLow = corner == 0 || corner == 3;
    Vector2 point{isLeft ? screen.x : screen.Right(), isLow ? screen.y : screen.Top()};
    return (point - middle).Length();
}

// --- Round: as wide as the target ---

Vector2 ZRUICircleGuideCtrl::SizeAround(Vector2 target) const {
    return {target.x / 2, target.x / 2};
}

Vector2 ZRUICircleGuideCtrl::Largest(Vector2 middle) const {
    float radius = 0;
    // A circle that reaches the farthest corner covers the whole screen.
    for (int corner = 0; corner < 4; ++corner) radius = std::max(radius, DistanceToCorner(middle, corner));
    return {radius, radius};
}

// Pixel row by pixel row, with a soft edge.
void ZRUICircleGuideCtrl::DrawAround(const Brush& brush, Vector2 middle, Vector2 hole) const {
    const PixelArea& all = brush.area;
    float right = all.x + all.width, bottom = all.y + all.height;
    // Clamped to the area, so that the two plain fills never get a negative height and only the
    // rows between them need a root.
    float top = std::clamp(std::floor(middle.y - hole.y), all.y, bottom);
    float low = std::clamp(std::ceil(middle.y + hole.y), all.y, bottom);
    engine::Color color = color_ * brush.tint;
    brush.painter.FillArea({all.x, all.y, all.width, top - all.y}, color);
    brush.painter.FillArea({all.x, low, all.width, bottom - low}, color);
    for (float y = top; y < low; ++y) {
        float away = y + 0.5f - middle.y;
        // Half the chord at the middle of this row: radius 5 and 3 away gives 4. The first and
        // last rows can have their middle outside the circle, where the root of a negative number
        // would be NaN.
        float half = std::sqrt(std::max(0.f, hole.x * hole.x - away * away));
        FillUpTo(brush.painter, {all.x, y, middle.x - half - all.x, 1}, color);
        FillFrom(brush.painter, {middle.x + half, y, right - middle.x - half, 1}, color);
    }
}

// --- Rectangular ---

Vector2 ZRUIRectGuideCtrl::SizeAround(Vector2 target) const {
    return target * 0.5f;
}

Vector2 ZRUIRectGuideCtrl::Largest(Vector2 middle) const {
    // Corners 0 and 2 lie on one diagonal, 1 and 3 on the other. Each pair touches all four edges,
    // so either distance is enough for its direction. From the centre of an 800 by 600 screen both
    // are 500.
    return {std::max(DistanceToCorner(middle, 0), DistanceToCorner(middle, 2)),
            std::max(DistanceToCorner(middle, 1), DistanceToCorner(middle, 3))};
}

void ZRUIRectGuideCtrl::DrawAround(const Brush& brush, Vector2 middle, Vector2 hole) const {
    const PixelArea& all = brush.area;
    float right = all.x + all.width, bottom = all.y + all.height;
    // Clamping keeps all four bars from getting a negative size when the hole reaches over an
    // edge. The side bars span only y to endY, as a translucent colour painted twice would show
    // darker.
    float x = std::clamp(middle.x - hole.x, all.x, right), y = std::clamp(middle.y - hole.y, all.y, bottom);
    float endX = std::clamp(middle.x + hole.x, all.x, right),
          endY = std::clamp(middle.y + hole.y, all.y, bottom);
    engine::Color color = color_ * brush.tint;
    brush.painter.FillArea({all.x, all.y, all.width, y - all.y}, color);
    brush.painter.FillArea({all.x, endY, all.width, bottom - endY}, color);
    brush.painter.FillArea({all.x, y, x - all.x, endY - y}, color);
    brush.painter.FillArea({endX, y, right - endX, endY - y}, color);
}

}  // namespace Vellmoor
