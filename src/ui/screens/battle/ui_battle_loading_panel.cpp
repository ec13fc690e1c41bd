/*
 * Slides two doors and four clouds between a closed and an open place, and spins a round piece
 * while that is active. Pieces gives both places for each part: the Init methods put the parts
 * there at once, the routines let them glide there through DoorMove.
 */
#include "ui/screens/battle/ui_battle_loading_panel.h"

#include "engine/loop/clock.h"
#include "engine/widgets/canvas.h"
#include "engine/widgets/widget_tweens.h"

namespace Vellmoor {

using namespace engine;

namespace {

constexpr float animationTimes = 1, quick = 0.8f;

void Place(Node& piece, float x) {
    auto* rect = Rect::Of(piece);
    rect->SetPosition({x, rect->Position().y});
}

}  // namespace

std::array<UIBattleLoadingPanel::Piece, 6> UIBattleLoadingPanel::Pieces() const {
    const auto& fit = ScreenFit::Now();
    // Read anew at each call; a view 1920 wide at scale 1 gives 2420 to either side.
    float open = 500 + fit.view.x / fit.scale;  // beyond the edge of a wide window, too
    return {{{doorRectLeft, 42, -open, false},
             {doorRectRight, -46, open, false},
             {yunWenTL, 130, -open, true},
             {yunWenBL, 160, -open, true},
             {yunWenTR, -100, open, true},
             {yunWenBR, -40, open, true}}};
}

void UIBattleLoadingPanel::InitDoorClose() {
    for (const auto& piece : Pieces()) Place(*piece.node, piece.closed);
}
void UIBattleLoadingPanel::InitDoorOpen() {
    for (const auto& piece : Pieces()) Place(*piece.node, piece.open);
}

Routine UIBattleLoadingPanel::CloseDoor(float waiteTimes) {
    // The round piece may appear only once the doors have met.
    co_await DoorMove(false, waiteTimes);
    roundFolwer->SetActive(true);
}
Routine UIBattleLoadingPanel::OpenDoor(float waiteTimes) {
    roundFolwer->SetActive(false);
    co_await DoorMove(true, waiteTimes);
}

// The clouds go first, and come last.
Routine UIBattleLoadingPanel::DoorMove(bool opens, float waiteTimes) {
    co_await Seconds(waiteTimes);
    roundFolwer->SetActive(false);
    for (const auto& piece : Pieces()) {
        auto* rect = Rect::Of(*piece.node);
        // Opening, a cloud takes 0.8 and a door 1; closing, a door takes 0.8 and a cloud 1.
        float seconds = piece.isCloud == opens ? animationTimes * quick : animationTimes;
        // Not awaited, so that all pieces move together; the wait after the loop lasts as long as
        // the slowest.
        MoveTo(*rect, {opens ? piece.open : piece.closed, rect->Position().y}, seconds);
    }
    co_await Seconds(animationTimes);
}

void UIBattleLoadingPanel::OnFrame() {
    constexpr float turning = 300;  // degrees a second
    // Scaled by the frame's time, the speed doesn't hang on the frame rate: 0.02 seconds turn it
    // by 6 degrees.
    if (roundFolwer->IsActiveSelf())
        roundFolwer->SetLocalRotation(roundFolwer->LocalRotation() *
                                      Rotation::About({0, 0, 1}, turning * TheClock().FrameTime()));
}

}  // namespace Vellmoor
