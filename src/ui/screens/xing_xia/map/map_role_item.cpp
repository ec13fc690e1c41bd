#include "ui/screens/xing_xia/map/map_role_item.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/walkers.h"
#include "avatar/person.h"
#include "base/format.h"
#include "engine/stage/figure.h"
#include "engine/stage/overhead.h"
#include "engine/stage/touch_area.h"
#include "engine/widgets/label.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

constexpr float size = 0.62f;  // of somebody among the houses

}  // namespace

MapRoleItem::MapRoleItem(const Shared<XXMapInteractionSP>& interaction, const Handle<Node>& ground,
                         const Handle<Node>& name, const Handle<Node>& sign)
    : key_(interaction->Key.Get()), interaction_(interaction) {
    constexpr engine::Vector2 reach{1.1f, 2};
    node_ = Node::Create(key_, ground);
    auto& touch = node_->Add<engine::TouchArea>();
    touch.SetSize(reach);
    touch.SetMiddle({0, 0.9f});
    auto who = InteractionMainRole(*interaction);
    if (!who) {
        GameDebug::LogError("交互角色为空：" + key_ + "：" + interaction->TargetValue);
        return;
    }
    person_ = &Person::Dress(*node_, *who);
    name_ = name->Copy(name->Parent());
    name_->GetBelow<engine::Label>()->SetText(who->Name());
    name_->Get<engine::Overhead>()->Follow(node_, {0, -0.25f});
    name_->SetActive(true);
    sign_ = sign->Copy(sign->Parent());
    if (auto row = TableOf(*interaction))
        sign_->Find("titleText")->Get<engine::Label>()->SetText(row->typeIcon);
    sign_->SetActive(true);
    RefreshInteraction();
}

void MapRoleItem::RefreshInteraction() {
    if (!sign_) return;
    sign_->Find("timesText")->Get<engine::Label>()->SetText(Format("{0}天", {interaction_->RemainingTime}));
}

void MapRoleItem::Refresh(float dayProgress, bool isWalking) {
    auto now = PlaceOfWalker(*interaction_, dayProgress);
    if (!now) return node_->SetActive(false);
    node_->SetLocalPosition({now->place.x, now->place.y, now->place.y * 0.01f - 0.05f});
    if (!person_) return;
    if (now->way != engine::Vector2()) person_->TurnTo(now->way);
    bool walks = isWalking && now->way != engine::Vector2();
    if (walks == isWalking_) return;
    isWalking_ = walks;
    walks ? person_->Run(0.6f) : person_->Stand();
}

void MapRoleItem::SetScale(float scale) {
    constexpr float tall = 2;
    node_->SetLocalScale({size * scale, size * scale, 1});
    if (sign_) sign_->Get<engine::Overhead>()->Follow(node_, {0, tall * size * scale});
}

bool MapRoleItem::Covers(engine::Vector3 place) const {
    constexpr float aside = 1.2f, below = 1.8f, above = 0.6f;  // of somebody of full size
    if (!node_->IsActive()) return false;
    auto away = (node_->Position() - place) * (1 / node_->LocalScale().x);
    return std::abs(away.x) < aside && away.y > -below && away.y < above;
}

void MapRoleItem::Remove() {
    if (node_) node_->Destroy();
}

std::optional<XXInteractionTrigger> MapRoleItem::TriggerAt(engine::Vector2 pixel,
                                                           const engine::Camera& camera) const {
    if (!node_->IsActive() || !node_->Get<engine::TouchArea>()->IsUnder(pixel, camera)) return {};
    return XXInteractionTrigger{.key = key_, .type = "Role"};
}

}  // namespace Vellmoor
