#include "ui/screens/xing_xia/map/map_location_group_item.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"
#include "adventure/map/xingxia_go_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "engine/stage/overhead.h"
#include "engine/stage/sprite_view.h"
#include "engine/stage/touch_area.h"
#include "engine/widgets/rect.h"
#include "game/texts/tag_translation.h"
#include "sect/hallvar_system.h"
#include "ui/screens/xing_xia/map/map_role_item.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

constexpr char hidden[] = "0", ourPlace[] = "[benmen]";

Handle<Node> PutOver(const Handle<Node>& original, const Handle<Node>& target, engine::Vector3 above) {
    auto tag = original->Copy(original->Parent());
    tag->Get<engine::Overhead>()->Follow(target, above);
    tag->SetActive(true);
    return tag;
}

}  // namespace

MapLocationGroupItem::MapLocationGroupItem(const XXMapLocationTag& tag, const Handle<Node>& ground)
    : square_(SquareOf(tag)) {
    constexpr engine::Vector2 reach{1.5f, 1.5f};
    trigger_ = {.key = tag.key, .type = "Event"};
    auto place = XXMapGuides().GetPos(square_);
    node_ = Node::Create(trigger_.key, ground);
    node_->SetLocalPosition({place.x, place.y, place.y * 0.01f});  // who stands lower stands in front
    auto& touch = node_->Add<engine::TouchArea>();
    touch.SetSize(reach);
    touch.SetMiddle({0, 0.4f});
}

void MapLocationGroupItem::AddChild(Row<XXMapLocationTable> location) {
    trigger_.locationKeys.push_back(location->key);
    locations_.push_back(std::move(location));
}

void MapLocationGroupItem::DisplyFirst(const Handle<Node>& name, const Handle<Node>& home) {
    Row<XXMapLocationTable> first;
    for (const auto& row : locations_) {
        auto location = System<GameWorldSystem>().GetLocation(row->key);
        if (!location || location->Disply.Get() == hidden) continue;
        auto priority = [](const auto& one) { return FromText<int32_t>(one->displyPriority); };
        if (!first || priority(row) < priority(first)) first = row;
    }
    if (first == shown_) return;
    shown_ = first;
    for (const auto& node : {face_, tag_})
        if (node) node->Destroy();
    if (!first) return;
    constexpr float size = 0.573f,
                    middle = 0.447f;  // painted finer than the land, and higher than its ground
    face_ = Node::Create("face", node_);
    face_->SetLocalPosition({0, middle});
    face_->SetLocalScale({size, size, 1});
    face_->Add<engine::SpriteView>().SetSprite(
        Format("Assets/art/map/{0}-{1}.png", {first->icon, GameSeason()}));
    bool isHome = first->name.find(ourPlace) != std::string::npos;
    tag_ = PutOver(isHome ? home : name, node_, {0, isHome ? -0.5f : -0.2f});
    tag_->GetBelow<engine::Label>()->SetText(isHome ? System<HallvarSystem>().GetHallvarName()
                                                    : std::string(first->name));
}

void MapLocationGroupItem::RefreshInteraction(const Handle<Node>& slip) {
    int soonest = 9999;
    waiting_ = 0;
    std::string icon;
    for (const auto& key : trigger_.locationKeys) {
        for (const auto& interaction : System<XingXiaGoSystem>().GetLocationInteractions(key)) {
            ++waiting_;
            soonest = std::min(soonest, interaction->RemainingTime.Get());
            if (auto row = TableOf(*interaction)) icon = row->title;
        }
    }
    if (slip_) slip_->Destroy();
    if (waiting_ == 0) return;
    slip_ = PutOver(slip, node_, {0, 1.1f});
    slip_->Find("titleText")
        ->Get<engine::Label>()
        ->SetText(waiting_ > 1 ? Format("{0}件事", {waiting_}) : icon);
    slip_->Find("timesText")->Get<engine::Label>()->SetText(Format("{0}天", {soonest}));
}

void MapLocationGroupItem::GiveWayTo(const std::vector<MapRoleItem>& walkers) {
    auto covers = [this](const MapRoleItem& walker) { return walker.Covers(node_->Position()); };
    if (tag_) tag_->SetActive(node_->IsActive() && std::ranges::none_of(walkers, covers));
}

void MapLocationGroupItem::SetScale(const MapViewScale& scale) {
    node_->SetLocalScale({scale.elementScale, scale.elementScale, 1});
    node_->SetActive(scale.IsOpen(square_));
}

std::optional<XXInteractionTrigger> MapLocationGroupItem::TriggerAt(engine::Vector2 pixel,
                                                                    const engine::Camera& camera) const {
    if (waiting_ == 0) return {};
    bool isTouched = node_->Get<engine::TouchArea>()->IsUnder(pixel, camera) ||
                     (slip_ && slip_->IsActive() && slip_->Get<engine::Rect>()->CoversScreenPoint(pixel));
    return isTouched ? std::optional(trigger_) : std::nullopt;
}

}  // namespace Vellmoor
