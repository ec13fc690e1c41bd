/*
 * Lets the icon of a dropped thing leap out near a point and come to lie there. AddDropItem builds
 * the sprite unseen at its final place, then starts DropAnimation, which waits, shows it and moves
 * it up and back down.
 */
#include "ui/screens/battle/drop_sprite_mgr.h"

#include <cmath>
#include <numbers>

#include "base/random.h"
#include "engine/loop/tween.h"

namespace Vellmoor {

using namespace engine;

void DropSpriteMgr::AddDropItem(SpriteRef icon, Vector3 center) {
    constexpr float width = 0.7f;
    if (!icon) return;
    auto node = Node::Create("drop", &GetNode());
    node->SetLocalPosition(GetRandomCirclePos(center, 1));
    // The wider the icon, the smaller the scale, so all lie there equally wide.
    float scale = width * SpriteView::spriteUnits / icon->Size().x;
    node->SetLocalScale({scale, scale, 1});
    auto& view = node->Add<SpriteView>();
    view.SetSprite(icon);
    view.SetFacesCamera(true);
    view.SetColor({1, 1, 1, 0});
    Start(DropAnimation(&view));
}

// From r to twice as far, to any side. Only the eye cares where it lies: the fight has its own chance.
Vector3 DropSpriteMgr::GetRandomCirclePos(Vector3 center, float r) {
    auto angle = static_cast<float>(SharedRandom().Real(0, 2 * std::numbers::pi));
    // With r = 1 a draw of 0.25 gives 1.5; the root favours the outer part.
    auto far = r * (1 + static_cast<float>(std::sqrt(SharedRandom().Real(0, 1))));
    return center + Vector3{std::cos(angle) * far, 0, std::sin(angle) * far};
}

Routine DropSpriteMgr::DropAnimation(Handle<SpriteView> item) {
    constexpr float jump = 0.7f, high = 4, rest = 1, spin = 900;  // degrees a second
    // A wait of chance length, so that things dropped together don't leap as one.
    co_await Seconds(static_cast<float>(SharedRandom().Real(0.4, 0.6)));
    item->SetColor({});
    auto start = item->GetNode().LocalPosition();
    // Not awaited, so it spins during the jump: from 630 degrees down to 0, which leaves it
    // upright.
    Tween(*item, jump, [item, turns = spin * jump](float part) { item->SetTurn(turns * (1 - part)); });
    co_await MoveAlong(item->GetNode(), {start + Vector3{0, high}, start + Vector3{0, rest}}, jump);
    co_await MoveTo(item->GetNode(), start, jump / 4);
}

}  // namespace Vellmoor
