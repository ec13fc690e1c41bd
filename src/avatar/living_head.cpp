/*
 * Draws a portrait out of pieces that breathe, gesture and pass from one face to the next. Compose
 * keeps the last pieces in before_ and sends changed_ from 0 to 1, Speak starts a sequence that
 * moves bearing_, and OnFrame counts the time for the breath. Draw brings the three together:
 * SeenPieces blends the old and new pieces, Moved shifts them by bearing and breath, and DrawPiece
 * turns units into pixels.
 */
#include "avatar/living_head.h"

#include <algorithm>
#include <cmath>
#include <numbers>

#include "avatar/fighter_drawings.h"
#include "avatar/head_avata_templates.h"
#include "engine/loop/clock.h"

namespace Vellmoor {

using engine::Between;
using engine::Vector2;

namespace {

// Of what the head does: the shoulders come a little with it, and the hair less far round than the face.
constexpr float shouldersFollow = 0.35f, hairFollows = 0.3f;
// The head is lifted by a breath a little after the shoulders.
constexpr float headWaits = 0.1f, headLifts = 1.5f;
// New lips are there before the brows have come to rest.
constexpr float drawingsChangeBy = 0.5f, leastOpen = 0.25f;

bool Contains(const std::vector<Text>& names, std::string_view name) {
    return std::ranges::any_of(names, [&](const Text& one) { return one == name; });
}

const HeadPiece* Find(const std::vector<HeadPiece>& pieces, std::string_view name) {
    auto found = std::ranges::find(pieces, name, &HeadPiece::name);
    return found == pieces.end() ? nullptr : &*found;
}

bool CanClose(std::string_view piece) {
    return piece == "mouth" || piece.ends_with("eye");
}

// A drawing can't be halfway between two others, so the sprite jumps at the middle while place,
// angle and scale move steadily.
HeadPiece OnItsWay(const HeadPiece& from, HeadPiece to, float part) {
    if (part < 0.5f) to.sprite = from.sprite;
    to.position = Between(from.position, to.position, part);
    to.rotation = Between(from.rotation, to.rotation, part);
    to.scale = Between(from.scale, to.scale, part);
    return to;
}

// The seconds are left out, since they tell how long a move takes and not how the head is held.
HeadMove OnItsWay(const HeadMove& from, const HeadMove& to, float part) {
    HeadMove move;
    move.rise = Between(from.rise, to.rise, part);
    move.turn = Between(from.turn, to.turn, part);
    move.lean = Between(from.lean, to.lean, part);
    return move;
}

// From 0 to 1 and back within each breath.
float Lifted(float breaths) {
    // The cosine makes the breath slow down at both ends: 0 breaths give 0, half a breath gives 1,
    // and a whole one 0 again.
    return (1 - std::cos(breaths * 2 * std::numbers::pi_v<float>)) / 2;
}

}  // namespace

// --- What happens ---

void LivingHead::Appear(std::string_view face) {
    // Both tweens have to stop first, or they would go on writing changed_ and bearing_ over the
    // values set here.
    changing_.Kill();
    moving_.Kill();
    changed_ = 1;
    // The counter isn't moved on here, so a Speak with the same face right afterwards takes the
    // same gesture, in whose last pose the head already rests.
    const auto* gesture = PeopleLooks::Instance().GestureWith(face, gestures_);
    bearing_ = gesture != nullptr && !gesture->moves.empty() ? gesture->moves.back() : HeadMove();
    breathed_ = 0;
    StartWink();
}

void LivingHead::Speak(std::string_view face) {
    StartWink();
    const auto* gesture = PeopleLooks::Instance().GestureWith(face, gestures_++);
    // A face without a gesture leaves the running movement alone.
    if (gesture == nullptr) return;
    if (gesture->blinks) Blink();
    std::vector<engine::Tween> moves;
    for (const auto& move : gesture->moves) {
        moves.push_back(engine::Tween(*this, move.seconds,
                                      [this, move, from = std::optional<HeadMove>()](float part) mutable {
                                          // The start is taken when this move first runs, not when
                                          // it is built: by then the moves before it have changed
                                          // bearing_. A gesture that cuts off another thus goes on
                                          // from where the head is.
                                          if (!from) from = bearing_;
                                          bearing_ = OnItsWay(*from, move, part);
                                          LooksDifferent();
                                      }));
    }
    // Old and new sequence would both write bearing_, so the old one ends before it is replaced.
    moving_.Kill();
    moving_ = engine::Sequence(std::move(moves));
}

void LivingHead::Compose() {
    // When a change interrupts another, before_ holds the pieces that one was heading for, not the
    // blend last seen.
    before_ = std::exchange(now_, Pieces());
    changed_ = Data() ? 0 : 1;  // a ready-made picture has no face to change
    changing_.Kill();
    changing_ = engine::Tween(*this, changeSeconds, [this](float part) {
        changed_ = part;
        LooksDifferent();
    });
    LooksDifferent();
}

void LivingHead::OnFrame() {
    float before = Breaths();
    breathed_ += engine::TheClock().FrameTime();
    if (Breaths() != before) LooksDifferent();
}

// --- How it looks ---

// In small steps, too small to be seen: in between nothing is drawn anew.
float LivingHead::Breaths() const {
    constexpr float steps = 50;
    // With 4 seconds to a breath a step lasts 0.08 seconds. After 0.3 seconds, 3.75 steps are cut
    // to 3, which gives 0.06.
    return std::floor(breathed_ / breathSeconds * steps) / steps;
}

std::vector<LivingHead::SeenPiece> LivingHead::SeenPieces() const {
    std::vector<SeenPiece> seen;
    if (changed_ == 1) {
        for (const auto& piece : now_) seen.push_back({piece});
        return seen;
    }
    // Runs twice as fast as changed_ and stays at 1 for the second half. Eyes, lips and fading
    // pieces follow it, while moving pieces take the whole time.
    float changed = std::min(1.f, changed_ / drawingsChangeBy);
    // Fully open at both ends and at leastOpen where changed is 0.5. That is the moment when a
    // closing piece swaps its drawing, so the jump falls where it is narrowest.
    float openness = Between(leastOpen, 1, std::abs(2 * changed - 1));
    // The order of the layers is the order of painting: later ones lie over earlier ones.
    for (const auto& layer : HeadAvataTemplates::Instance().layers) {
        const auto *old = Find(before_, layer), *next = Find(now_, layer);
        if (old != nullptr && next != nullptr) {
            bool closes = old->sprite != next->sprite && CanClose(layer);
            seen.push_back(closes ? SeenPiece{changed < 0.5f ? *old : *next, 1, openness}
                                  : SeenPiece{OnItsWay(*old, *next, changed_)});
            // As long as the old drawing shows, the new one is drawn along with it, so that its
            // picture is ready at the swap.
            if (seen.back().piece.sprite != next->sprite) seen.push_back({*next, unseen});
        } else if (old != nullptr || next != nullptr) {
            seen.push_back(next != nullptr ? SeenPiece{*next, changed} : SeenPiece{*old, 1 - changed});
        }
    }
    return seen;
}

bool LivingHead::IsHeld(const HeadPiece& piece) const {
    // A ready-made picture has no parts to tell apart, so all of it goes with the shoulders and
    // never leans.
    if (!Data() || Contains(HeadAvataTemplates::Instance().body, piece.name)) return true;
    const auto* rules = HeadAvataTemplates::Instance().GetTemplate(Data()->GetPartT(HeadPart::fitem));
    return piece.name == "fitem" && rules != nullptr &&
           Contains(rules->held, Data()->GetPart(HeadPart::fitem));
}

bool LivingHead::IsPainted() const {
    // Looks at the new pieces alone, and is true when there are none.
    return std::ranges::all_of(
        now_, [](const HeadPiece& piece) { return piece.sprite->GetPicture()->IsPainted(); });
}

HeadPiece LivingHead::Moved(HeadPiece piece) const {
    if (IsHeld(piece)) {
        piece.position.y += bearing_.rise * shouldersFollow + breath * Lifted(Breaths());
        return piece;
    }
    bool isFace = Contains(HeadAvataTemplates::Instance().face, piece.name);
    // The head follows the shoulders by a tenth of a breath, and rises half as much again.
    float rise = bearing_.rise + breath * headLifts * Lifted(Breaths() - headWaits);
    // The place circles the neck by the same angle that is added to the rotation below, so the
    // pieces stay together as the head leans. A turn of 10 shifts the face by 10 and the other
    // pieces by 3, which makes the flat drawings seem to turn.
    piece.position = neck + TurnedBy(piece.position - neck, bearing_.lean) +
                     Vector2{-bearing_.turn * (isFace ? 1 : hairFollows), rise};
    piece.rotation += bearing_.lean;
    return piece;
}

void LivingHead::Draw(const engine::Brush& brush) {
    for (const auto& seen : SeenPieces()) DrawPiece(seen, brush);
}

void LivingHead::DrawPiece(const SeenPiece& seen, const engine::Brush& brush) const {
    auto piece = Moved(seen.piece);
    auto picture = piece.sprite->GetPicture();
    // Pixels for one unit of the drawings: frameSize units fill the width of the area.
    float unit = brush.area.width / frameSize, side = IsMirrored() ? -1 : 1;
    auto middle = (HeadPosition() + piece.position * HeadScale()) * unit;
    // Openness shrinks the height alone, and the area below is centred on the middle, so an eye
    // closes from above and below.
    auto size = picture->Size() * Vector2{1, seen.openness} * (piece.scale * HeadScale() * unit);
    // Units count upwards and pixels downwards, so y is subtracted. Mirroring flips x, and with it
    // the sense of the angle in the style.
    engine::PixelArea area{brush.area.x + brush.area.width / 2 + side * middle.x - size.x / 2,
                           brush.area.y + brush.area.height / 2 - middle.y - size.y / 2, size.x, size.y};
    engine::DrawStyle style{.tint = brush.tint.WithAlpha(brush.tint.a * seen.alpha),
                            .degrees = -side * piece.rotation,
                            .mirrored = IsMirrored()};
    brush.painter.DrawSlanted(picture, {0, 0, picture->Size().x, picture->Size().y},
                              engine::Slant::Of(area, style), style);
}

}  // namespace Vellmoor
