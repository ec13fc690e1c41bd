/*
 * Puts the locations of one map tag on the ground as a single node with a touch area, and shows
 * one of them with its name and season picture. Locations come in through AddChild; after that
 * DisplyFirst settles which is shown, and RefreshInteraction counts what waits at the group's
 * keys. Their results, shown_ and waiting_, decide what TriggerAt, IsUnder and Told answer, so a
 * touch finds nothing here until DisplyFirst has found a location to show.
 */
#include "ui/screens/xing_xia/map/map_location_group_item.h"

#include "adventure/map/map_interactions.h"
#include "adventure/map/map_places.h"
#include "adventure/map/xingxia_go_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "engine/stage/sprite_view.h"
#include "engine/stage/touch_area.h"
#include "game/texts/tag_translation.h"
#include "sect/hallvar_system.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

using engine::Handle;
using engine::Node;

namespace {

constexpr char hidden[] = "0", ourPlace[] = "[benmen]";

bool IsHome(const XXMapLocationTable& place) {
    return place.name.find(ourPlace) != std::string::npos;
}

std::string NameOf(const XXMapLocationTable& place) {
    // The home row carries a mark in its name instead of a name of its own, so the sect's name is
    // put in its place.
    return IsHome(place) ? System<HallvarSystem>().GetHallvarName() : std::string(place.name);
}

// From top to bottom, as on a sign; a comma only makes a pause.
std::string Upright(std::string_view text) {
    std::string upright;
    // The line break comes before each character but the first, and a comma leaves its line empty:
    // "甲，乙" becomes 甲, an empty line, 乙.
    for (auto character : EachCharacter(text))
        upright += (upright.empty() ? "" : "\n") + std::string(character == "，" ? "" : character);
    return upright;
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
    // The key is read before the row is moved away. Hidden locations are entered too, so what
    // waits at them counts for the group.
    trigger_.locationKeys.push_back(location->key);
    locations_.push_back(std::move(location));
}

// The smallest displyPriority wins among locations that exist and aren't hidden. On a tie the one
// added earlier stays: with 3, 1, 1 the second is shown.
void MapLocationGroupItem::DisplyFirst(const Handle<Node>& name, const Handle<Node>& home) {
    Row<XXMapLocationTable> first;
    for (const auto& row : locations_) {
        auto location = System<GameWorldSystem>().GetLocation(row->key);
        if (!location || location->Disply.Get() == hidden) continue;
        // The priority is compared as a number; as text, "10" would come before "9".
        auto priority = [](const auto& one) { return FromText<int32_t>(one->displyPriority); };
        if (!first || priority(row) < priority(first)) first = row;
    }
    // The same choice as before keeps its picture and label. Otherwise both go before the next
    // test, so a group with nothing left to show stands empty.
    if (first == shown_) return;
    shown_ = first;
    if (face_) face_->Destroy();
    name_.Remove();
    if (!first) return;
    constexpr float size = 0.573f,
                    middle = 0.447f;  // painted finer than the land, and higher than its ground
    constexpr float belowHouse = -0.08f, belowRoad = -1.1f;  // past the gate of the sect everybody comes
    face_ = Node::Create("face", node_);
    face_->SetLocalPosition({0, middle});
    face_->SetLocalScale({size, size, 1});
    face_->Add<engine::SpriteView>().SetSprite(
        Format("Assets/art/map/{0}-{1}.png", {first->icon, GameSeason()}));
    bool isHome = IsHome(*first);
    name_ = MapLabel(isHome ? home : name, node_, {0, isHome ? belowRoad : belowHouse});
    name_.Write("nameText", NameOf(*first));
}

void MapLocationGroupItem::RefreshInteraction(const Handle<Node>& slip) {
    constexpr int never = 9999, lastDay = 1;
    // The old values are kept for the comparison at the end. Starting from 9999 lets std::min take
    // the first real number of days.
    int waitedBefore = std::exchange(waiting_, 0), soonestBefore = std::exchange(soonest_, never);
    std::string icon;
    for (const auto& key : trigger_.locationKeys) {
        for (const auto& interaction : System<XingXiaGoSystem>().GetLocationInteractions(key)) {
            ++waiting_;
            soonest_ = std::min(soonest_, interaction->RemainingTime.Get());
            // The title is used just where a single thing waits; for several, their number is
            // written instead.
            if (auto row = TableOf(*interaction)) icon = row->title;
        }
    }
    slip_.Remove();
    slip_ = {};
    if (waiting_ == 0) return;
    slip_ = MapLabel(slip, node_, {0, 0.75f});
    slip_.Write("titleText", Upright(waiting_ > 1 ? Format("{0}件事", {waiting_}) : icon));
    slip_.Write("timesText", Format("{0}天", {soonest_}));
    // The slip hops when more waits than before, or when the soonest has just come to its last
    // day: from 2 days to 1 it hops, from 1 to 1 it doesn't.
    bool isLastCall = soonest_ == lastDay && soonestBefore != lastDay;
    if (waiting_ > waitedBefore || isLastCall) slip_.Hop();
}

void MapLocationGroupItem::SetScale(const MapViewScale& scale) {
    node_->SetLocalScale({scale.elementScale, scale.elementScale, 1});
    node_->SetActive(scale.IsOpen(square_));
}

std::optional<XXInteractionTrigger> MapLocationGroupItem::TriggerAt(engine::Vector2 pixel,
                                                                    const engine::Camera& camera) const {
    if (waiting_ == 0) return {};
    return IsUnder(pixel, camera) ? std::optional(trigger_) : std::nullopt;
}

bool MapLocationGroupItem::IsUnder(engine::Vector2 pixel, const engine::Camera& camera) const {
    if (!shown_ || !node_->IsActive()) return false;
    return node_->Get<engine::TouchArea>()->IsUnder(pixel, camera) || slip_.IsUnder(pixel) ||
           name_.IsUnder(pixel);
}

// Needs a shown location, since shown_ is read unchecked. Ask IsUnder first, which is false
// without one.
std::string MapLocationGroupItem::Told() const {
    if (IsHome(*shown_)) return Format("{0}：过完这十天就回去。", {NameOf(*shown_)});
    return Format("{0}：下山走{1}天。眼下没有事。\n哪里有事，哪里就挂红签。",
                  {NameOf(*shown_), DaysFromHome(shown_->key)});
}

}  // namespace Vellmoor
