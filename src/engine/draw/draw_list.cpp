/*
 * Records strokes together with their clip and reach, so that two frames can be compared before a
 * pixel is drawn. DifferencesTo() gathers the reaches of strokes that changed, old and new, into
 * at most eight areas. Paint() then replays the strokes that reach into one such area, in the
 * order in which they were added, since later ones cover earlier ones. A stroke takes the clip
 * that is innermost when it is added, so later pushes and pops don't affect it.
 */
#include "engine/draw/draw_list.h"

#include "base/errors.h"
#include "engine/platform/log.h"

namespace Vellmoor::engine {

namespace {

// Where an area lies in whole pixels. One that moved by less looks as before.
std::array<long, 4> EdgesOf(const PixelArea& area) {
    return {std::lround(area.x), std::lround(area.y), std::lround(area.x + area.width),
            std::lround(area.y + area.height)};
}

// Areas that touch become one, and so do the last ones where there would be too many.
void AddArea(std::vector<PixelArea>& areas, PixelArea area) {
    constexpr size_t most = 8;
    if (area.IsNothing()) return;
    for (size_t i = 0; i < areas.size();) {
        // With eight areas in the list this fails at the first one, which is then merged even if
        // it lies far away. That leaves room for the push below.
        if (areas[i].Intersection(area).IsNothing() && areas.size() < most) {
            ++i;
            continue;
        }
        area = area.Union(areas[i]);
        areas.erase(areas.begin() + static_cast<std::ptrdiff_t>(i));
        // The grown area may now overlap one that was passed before, so the search starts again.
        i = 0;
    }
    areas.push_back(area);
}

}  // namespace

// --- Strokes ---

void DrawList::Add(Stroke stroke, const PixelArea& reach) {
    constexpr float edge = 1;  // lines are smooth, and pixels are whole
    stroke.clip = clips_.back();
    // An area from 10 to 20 reaches from 9 to 21, as smoothing may colour the pixels beside it.
    // Cutting it to the clip keeps hidden parts from causing a repaint.
    stroke.reach = stroke.clip.Intersection(
        {reach.x - edge, reach.y - edge, reach.width + 2 * edge, reach.height + 2 * edge});
    // What lies wholly outside its clip or has a fully transparent tint is not kept, and so takes
    // no part in comparing or painting.
    if (!stroke.reach.IsNothing() && stroke.style.tint.a > 0) strokes_.push_back(std::move(stroke));
}

void DrawList::DrawPicture(const PictureRef& picture, const PixelArea& from, const PixelArea& to,
                           const DrawStyle& style) {
    Add({.picture = picture, .from = from, .to = to, .style = style}, AroundTurned(to, style.degrees));
}

void DrawList::DrawSlanted(const PictureRef& picture, const PixelArea& from, const Slant& to,
                           const DrawStyle& style) {
    Add({.picture = picture, .from = from, .style = style, .slant = to}, to.Around());
}

void DrawList::FillArea(const PixelArea& area, const Color& color) {
    if (!area.IsNothing()) Add({.to = area, .style = {.tint = color}}, area);
}

void DrawList::DrawPolyline(const std::vector<Vector2>& points, float width, const Color& color) {
    if (points.size() < 2) return;
    Add({.style = {.tint = color}, .points = points, .lineWidth = width}, AroundPoints(points, width));
}

void DrawList::FillTriangle(Vector2 a, Vector2 b, Vector2 c, const Color& color) {
    Add({.style = {.tint = color}, .points = {a, b, c}}, AroundPoints({a, b, c}, 0));
}

void DrawList::PopClip() {
    if (clips_.size() == 1) throw Error("PopClip() without PushClip()");
    clips_.pop_back();
}

bool DrawList::Stroke::LooksLike(const Stroke& other) const {
    bool isTurned = style.degrees != 0 || style.mirrored || style.upsideDown;
    // An upright stroke of unchanged size may move within the same whole pixels: from x 10.1 to
    // 10.3 at width 20 its edges stay 10 and 30. A turned or mirrored one has to match exactly.
    bool isInPlace = to == other.to || (!isTurned && to.width == other.to.width &&
                                        to.height == other.to.height && EdgesOf(to) == EdgesOf(other.to));
    return isInPlace && picture == other.picture && from == other.from && style == other.style &&
           clip == other.clip && slant == other.slant && points == other.points &&
           lineWidth == other.lineWidth;
}

void DrawList::Stroke::Draw(Painter& painter) const {
    // The slant is asked first, because a slanted stroke has a picture too.
    if (slant)
        painter.DrawSlanted(picture, from, *slant, style);
    else if (picture)
        painter.DrawPicture(picture, from, to, style);
    else if (points.empty())
        painter.FillArea(to, style.tint);
    else if (lineWidth > 0)
        painter.DrawPolyline(points, lineWidth, style.tint);
    else
        painter.FillTriangle(points[0], points[1], points[2], style.tint);
}

// --- Frames ---

// What both begin and end with is the same. In between, strokes are compared one by one where there are as
// many as before; else all of them count as new.
std::vector<PixelArea> DrawList::DifferencesTo(const DrawList& before) const {
    const auto &now = strokes_, &then = before.strokes_;
    auto isSame = [](const Stroke& a, const Stroke& b) { return a.LooksLike(b); };
    auto [nowBegin, thenBegin] = std::mismatch(now.begin(), now.end(), then.begin(), then.end(), isSame);
    // The search from the end stops where the one from the start did, so that no stroke counts for
    // both. For A B C after A X C, only B and X are left in between.
    auto [nowEnd, thenEnd] = std::mismatch(now.rbegin(), std::reverse_iterator(nowBegin), then.rbegin(),
                                           std::reverse_iterator(thenBegin), isSame);

    std::vector<PixelArea> areas;
    bool areAsMany = nowEnd.base() - nowBegin == thenEnd.base() - thenBegin;
    for (auto stroke = nowBegin, old = thenBegin; areAsMany && stroke != nowEnd.base(); ++stroke, ++old) {
        if (stroke->LooksLike(*old)) continue;
        AddArea(areas, stroke->reach);
        // Both reaches count: a stroke that moved uncovers its old place and covers its new one.
        AddArea(areas, old->reach);
    }
    if (areAsMany) return areas;
    // With an added or removed stroke, pairs would no longer belong together. For A B after A X B
    // nothing is left on the new side and X on the old one, so only the reach of X is painted
    // again.
    for (auto stroke = nowBegin; stroke != nowEnd.base(); ++stroke) AddArea(areas, stroke->reach);
    for (auto old = thenBegin; old != thenEnd.base(); ++old) AddArea(areas, old->reach);
    return areas;
}

void DrawList::Paint(PixelPainter& painter, const PixelArea& area) const {
    painter.PushClip(area);
    painter.Clear({0, 0, 0, 1});
    const PixelArea* clip = nullptr;
    for (const auto& stroke : strokes_) {
        if (stroke.reach.Intersection(area).IsNothing()) continue;
        // Neighbouring strokes with the same clip share one push. The pointer leads into strokes_,
        // which does not change while painting.
        if (clip == nullptr || *clip != stroke.clip) {
            if (clip != nullptr) painter.PopClip();
            clip = &stroke.clip;
            painter.PushClip(*clip);
        }
        Guarded("painting", [&] { stroke.Draw(painter); });
    }
    if (clip != nullptr) painter.PopClip();
    painter.PopClip();
}

}  // namespace Vellmoor::engine
