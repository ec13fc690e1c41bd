/*
 * Shows one interaction as a person who walks over the map, with a sign above him and a boat for
 * the water. The constructor dresses him once; Refresh then puts him where the progress of the day
 * has brought him, while RefreshInteraction renews the days on his sign. TriggerAt answers for
 * where he stands now, and TriggerLatelyAt for where he stood a moment ago.
 */
#include "ui/screens/xing_xia/map/map_role_item.h"

#include "adventure/map/map_clock.h"
#include "adventure/map/map_interactions.h"
#include "adventure/map/walkers.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "avatar/person.h"
#include "base/format.h"
#include "engine/stage/figure.h"
#include "engine/stage/sprite_view.h"
#include "engine/stage/touch_area.h"
#include "role/records/role_sp.h"
#include "ui/screens/xing_xia/map/ferry.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

constexpr float size = 0.42f, tall = 1.8f, wide = 0.8f;  // of somebody among the houses

}  // namespace

MapRoleItem::MapRoleItem(const Shared<XXMapInteractionSP>& interaction, const Handle<Node>& ground,
                         const Handle<Node>& sign)
    : key_(interaction->Key.Get()), interaction_(interaction) {
    constexpr engine::Vector2 reach{1.8f, 2.4f};  // a thumb is wider than he
    node_ = Node::Create(key_, ground);
    auto& touch = node_->Add<engine::TouchArea>();
    touch.SetSize(reach);
    touch.SetMiddle({0, 0.9f});
    // Without a main role the node and its touch area remain, but person_, boat_ and sign_ stay
    // empty. That is why Refresh and RefreshInteraction test for them.
    auto who = InteractionMainRole(*interaction);
    if (!who) {
        GameDebug::LogError("交互角色为空：" + key_ + "：" + interaction->TargetValue);
        return;
    }
    person_ = &Person::Dress(*node_, *who);
    constexpr float boatSize = 1.3f;
    boat_ = Node::Create("boat", node_);
    boat_->SetLocalPosition({0, 0, 0.01f});
    boat_->SetLocalScale({boatSize, boatSize, 1});
    boat_->Add<engine::SpriteView>().SetSprite("Assets/art/map/boat.png");
    boat_->SetActive(false);
    sign_ = MapLabel(sign, node_, {});
    if (auto row = TableOf(*interaction)) sign_.Write("titleText", row->typeIcon);
    RefreshInteraction();
}

void MapRoleItem::RefreshInteraction() {
    if (sign_) sign_.Write("timesText", Format("{0}天", {interaction_->RemainingTime}));
}

void MapRoleItem::Refresh(float dayProgress, bool isWalking, const Ferry& ferry) {
    auto now = PlaceOfWalker(*interaction_, dayProgress);
    if (!now) return node_->SetActive(false);
    // Depth follows height as it does for the places, but 0.05 nearer. At y = 2 he gets -0.03 and
    // so stands before a house at y = -2, which has -0.02.
    node_->SetLocalPosition({now->place.x, now->place.y, now->place.y * 0.01f - 0.05f});
    if (!person_) return;
    // Where he rests there is no direction, and he goes on facing the way he last went.
    if (now->way != engine::Vector2()) person_->TurnTo(now->way);
    boat_->SetActive(ferry.Carries(now->place));
    bool walks = isWalking && now->way != engine::Vector2() && !boat_->IsActive();
    // Run and Stand are called on a change, not on each frame. Aboard the boat he counts as
    // standing.
    if (walks == isWalking_) return;
    isWalking_ = walks;
    walks ? person_->Run(0.6f) : person_->Stand();
}

void MapRoleItem::SetScale(float scale) {
    node_->SetLocalScale({size * scale, size * scale, 1});
    sign_.SetBeside({0, tall * size * scale});
}

engine::Area MapRoleItem::Body() const {
    // His feet are the middle of the lower edge, and the node's scale already includes `size`. At
    // 0.42 he covers 0.336 by 0.756.
    auto feet = node_->Position();
    float scale = node_->LocalScale().x;
    return {feet.x - wide / 2 * scale, feet.y, wide * scale, tall * scale};
}

void MapRoleItem::Remove() {
    if (node_) node_->Destroy();
}

std::optional<XXInteractionTrigger> MapRoleItem::TriggerAt(engine::Vector2 pixel,
                                                           const engine::Camera& camera) const {
    bool isTouched = node_->Get<engine::TouchArea>()->IsUnder(pixel, camera) || sign_.IsUnder(pixel);
    if (!node_->IsActive() || !isTouched) return {};
    return XXInteractionTrigger{.key = key_, .type = "Role"};
}

std::optional<XXInteractionTrigger> MapRoleItem::TriggerLatelyAt(engine::Vector2 pixel,
                                                                 const engine::Camera& camera) const {
    constexpr float aGlance = 0.8f, step = 0.2f;  // seconds
    auto now = node_->Position();
    for (float seconds = step; seconds <= aGlance; seconds += step) {
        // Looks back in steps of 0.2 seconds, the latest first. He isn't moved for it; the touch
        // is shifted by the way he has gone since. If he was at 300 on the screen and is at 340
        // now, a touch at 302 is tested at 342.
        auto then = PlaceOfWalker(*interaction_, System<MapClock>().DayProgressBefore(seconds));
        if (!then) continue;
        auto since = camera.ToScreen(now) - camera.ToScreen({then->place.x, then->place.y, now.z});
        if (auto trigger = TriggerAt(pixel + since, camera)) return trigger;
    }
    return {};
}

}  // namespace Vellmoor
