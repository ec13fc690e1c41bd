/*
 * Lays out the groups and places of a scene from pooled widgets, and keeps one place looked at
 * with its group unrolled. LookAt is the common way there: it opens the group and switches the
 * place's toggle on, and Turn then folds the others, stores the place and sends `looked`.
 * `groups_` and `items_` follow the order of the land, which the search for neighbours relies on.
 * Hidden places stay in `items_`, switched off, until a refresh shows them again.
 */
#include "ui/screens/land/strip/place_strip.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "places/game_territory_system.h"
#include "places/places_in_sight.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "ui/screens/land/strip/strip_items.h"

namespace Vellmoor {

// The handles go together with the widgets: one that was kept would point at a widget the pool may
// hand to another place. Nothing is sent, so listeners don't hear that `looked_` is empty.
void PlaceStrip::Clear() {
    widgets_.ReturnAll("places");
    widgets_.ReturnAll("groups");
    groups_.clear();
    items_.clear();
    open_ = {};
    looked_ = nullptr;
}

// Clear gives the widgets back to the pools, where the next ShowScene finds them. A place is
// looked at on the way, so listeners of `looked` can hear of it here, too.
void PlaceStrip::MakeAhead(const std::string& sceneKey) {
    ShowScene(sceneKey, nullptr);
    Clear();
}

void PlaceStrip::ShowScene(const std::string& sceneKey, Location place) {
    const auto& groups = System<GameTerritorySystem>().GetTerritoryLocationGroupList(sceneKey);
    if (groups.empty()) return;
    Clear();
    for (const auto& group : groups) {
        if (IsInSight(*group)) AddGroup(group);
    }
    // Comes before LookAt, so that places are switched on or off before one is scrolled to.
    ShowItems();
    auto first = ItemOf(place);
    for (const auto& item : items_) {
        if (!first && item->Location()->EnableDisply()) first = item;
    }
    if (first) LookAt(first->Location());
}

void PlaceStrip::AddGroup(const Shared<TerritoryLocationGroupSP>& group) {
    auto& shown =
        dynamic_cast<TerritoryLocationGroupItem&>(widgets_.Add(groupPrefab, groupContent, "groups"));
    GroupItem handle = &shown;
    shown.Bind(group, [this, handle] { GoTo(handle); });
    groups_.push_back(handle);
    for (const auto& location : group->TerritoryMapList) {
        auto& item =
            dynamic_cast<TerritoryLocationItem&>(widgets_.Add(locationPrefab, shown.Content(), "places"));
        Item itemHandle = &item;
        item.Bind(location, placePrefab, [this, itemHandle] { Turn(itemHandle); });
        // GroupOf searches the group's own items, so a place that isn't added here would belong to
        // no group.
        shown.Add(item);
        items_.push_back(itemHandle);
    }
}

// Null and hidden places give an empty handle, and LookAt then does nothing.
PlaceStrip::Item PlaceStrip::ItemOf(const Location& place) const {
    for (const auto& item : items_) {
        if (place && item->Location() == place && place->EnableDisply()) return item;
    }
    return {};
}

PlaceStrip::GroupItem PlaceStrip::GroupOf(const Item& item) const {
    for (const auto& group : groups_) {
        if (std::ranges::find(group->Items(), item) != group->Items().end()) return group;
    }
    return {};
}

void PlaceStrip::OpenGroup(const GroupItem& group) {
    if (group == open_) return;
    if (open_) open_->Close(false);
    open_ = group;
    if (open_) open_->Open();
}

// What lies below the strip is always about the part of the land that is unrolled.
void PlaceStrip::GoTo(const GroupItem& group) {
    if (group == open_) return;
    const auto& items = group->Items();
    auto first =
        std::ranges::find_if(items, [](const auto& item) { return item->Location()->EnableDisply(); });
    // A group whose places are all hidden is not opened.
    if (first != items.end()) LookAt((*first)->Location());
}

PlaceStrip::GroupItem PlaceStrip::Beyond(Side side) const {
    const auto& seen = scroll->GetRect();
    GroupItem nearest;
    for (const auto& group : groups_) {
        if (!group->GetNode().IsActiveSelf()) continue;
        const auto& rect = *engine::Rect::Of(group->GetNode());
        // Measures the middle of the rolled-up width from the group's left edge, even for the open
        // group. That one can therefore count as out of sight while some of its places are still
        // seen.
        auto middle = seen.FromScreen(
            rect.ToScreen({rect.Local().x + TerritoryLocationGroupItem::rolledUpWidth / 2, 0}));
        // On the left the last match is the nearest, on the right the first. With middles at -300,
        // -50, 400 and 900 and a view from 0 to 800, left gives -50 and right gives 900.
        if (side == Side::Left && middle.x < seen.Local().x) nearest = group;
        if (side == Side::Right && middle.x > seen.Local().Right()) return group;
    }
    return nearest;
}

std::string PlaceStrip::NameBeyond(Side side) const {
    auto group = Beyond(side);
    return group ? group->Name() : "";
}

void PlaceStrip::GoBeyond(Side side) {
    auto group = Beyond(side);
    if (!group) return;
    // GoTo does nothing for the group that is already open, so its head is scrolled to directly.
    if (group == open_) return scroll->ScrollTo(group->Head());
    GoTo(group);
}

void PlaceStrip::LookAt(const Location& place) {
    auto item = ItemOf(place);
    if (!item) return;
    auto group = GroupOf(item);
    OpenGroup(group);
    // Places shift while the group grows wider, so the scrolling has to follow it.
    group->WhileUnrolling([this, item] { BringIntoView(item); });
    // Switching on a toggle that is on changes nothing, so Turn is called by hand.
    if (item->selectToggle->IsOn())
        Turn(item);
    else
        item->selectToggle->SetOn(true);
}

void PlaceStrip::Turn(const Item& item) {
    FoldAllBut(item);
    item->OnSelectOnImage([this, item] { BringIntoView(item); });
    // Stored before it is sent, so that a listener who asks LookedAt gets the new place.
    looked_ = item->Location();
    looked.Send(looked_);
}

// With the place behind it: who sees only one wouldn't look for others.
void PlaceStrip::BringIntoView(const Item& item) {
    auto next = std::ranges::find(items_, item) + 1;
    if (next != items_.end() && GroupOf(*next) == GroupOf(item) && (*next)->GetNode().IsActiveSelf())
        scroll->ScrollTo(*engine::Rect::Of((*next)->GetNode()));
    // The place itself comes last: if both don't fit, it is the neighbour that gives way.
    scroll->ScrollTo(*engine::Rect::Of(item->GetNode()));
    ShowNoHalfSigns(item);
}

// What the left roller would cut in two is shown whole where that place leaves it room, and else not at all.
void PlaceStrip::ShowNoHalfSigns(const Item& place) {
    auto open = GroupOf(place);
    if (!open) return;  // it was left while it unrolled
    const auto& seen = scroll->GetRect();
    const auto& placeRect = *engine::Rect::Of(place->GetNode());
    // Both edges are counted from the left edge of the view, so a sign with a negative left and a
    // positive right is cut.
    auto edges = [&seen](const engine::Rect& sign) {
        auto own = sign.Local();
        return std::pair{seen.FromScreen(sign.ToScreen({own.x, 0})).x - seen.Local().x,
                         seen.FromScreen(sign.ToScreen({own.Right(), 0})).x - seen.Local().x};
    };
    // `room` is how far everything can move right before the place leaves the view. A sign from
    // -30 to 50 is shown whole with a room of 40, by scrolling -30. With a room of 20 it is pushed
    // out by scrolling 50.
    float room = seen.Local().width - edges(placeRect).second, way = 0;
    auto look = [&](const engine::Rect& sign) {
        auto [left, right] = edges(sign);
        if (sign.GetNode().IsActive() && left < 0 && right > 0) way = -left <= room ? left : right;
    };
    for (const auto& group : groups_) look(group->Head());
    for (const auto& item : open->Items()) {
        if (item != place) look(*engine::Rect::Of(item->GetNode()));
    }
    if (way != 0) scroll->SetScrolled(scroll->Scrolled() + engine::Vector2{way, 0});
}

void PlaceStrip::FoldAllBut(const Item& item) {
    for (const auto& other : items_) {
        if (other == item) continue;
        other->selectToggle->SetOn(false);
        other->OnSelectOffImage(false);
    }
}

// Gives the last one that can be seen.
PlaceStrip::Item PlaceStrip::ShowItems() {
    Item last;
    for (const auto& item : items_) {
        bool isShown = item->Location()->EnableDisply();
        item->GetNode().SetActive(isShown);
        if (isShown) last = item;
    }
    // After the places, whose visibility has just been set.
    for (const auto& group : groups_) group->RefreshGroup();
    return last;
}

void PlaceStrip::RefreshShown() {
    for (const auto& item : items_) item->RefreshInfo();
    auto last = ShowItems();
    // Moves on only when the place looked at is hidden and another can be seen, and then to the
    // last of them. Otherwise `looked_` stays.
    if (looked_ && !looked_->EnableDisply() && last) LookAt(last->Location());
}

void PlaceStrip::RefreshNews() {
    for (const auto& item : items_) {
        if (item->HasNews()) item->RefreshNews();
    }
    for (const auto& group : groups_) group->RefreshGroup();
}

// Leaves alone which places are shown and which is looked at; RefreshShown is for that.
void PlaceStrip::RefreshCounts() {
    for (const auto& item : items_) item->RefreshInfo();
    for (const auto& group : groups_) group->RefreshGroup();
}

}  // namespace Vellmoor
