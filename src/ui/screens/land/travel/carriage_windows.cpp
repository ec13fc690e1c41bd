/*
 * Shows the towns that carriages serve, lets the player add or drop one, and offers those still to
 * be picked. Both windows sort the same groups by state: LinkDisply fills the stalls, Discovery
 * the choice. LetCarriageDriveTo is called as soon as a choice is made, not on the final
 * confirmation; that one compares with reachedBefore_, noted at opening, and tells of the new
 * towns.
 */
#include "ui/screens/land/travel/carriage_windows.h"

#include "app/core/events/messages.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/utf8.h"
#include "places/game_territory_system.h"
#include "places/places_in_sight.h"
#include "places/territory_messages.h"
#include "territory/records/territory_location_scene_sp.h"
#include "territory/records/territory_location_sp.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/land/strip/place_in_picture.h"

namespace Vellmoor {

namespace {

// The first house that one sees there.
std::string PictureOf(const TerritoryLocationGroupSP& group) {
    return group.TerritoryMapList.empty() ? "" : SmallPictureOf(*group.TerritoryMapList[0]);
}

// "老渡口、渡口木行", and what the first one is like.
std::string WhatIsThere(const TerritoryLocationGroupSP& group) {
    std::vector<std::string> names;
    for (const auto& place : group.TerritoryMapList) names.push_back(place->ShowName());
    return names.empty() ? "" : Join(names, "、") + "\n" + group.TerritoryMapList[0]->Desc();
}

std::vector<Shared<TerritoryLocationGroupSP>> GroupsThatAre(TerritoryLocationGroupState state) {
    auto groups = System<GameTerritorySystem>().GetTerritoryLocationGroupHallvarZhouBian();
    // This shortens a copy of the list, so a caller may change the state of the groups while
    // looping over the result.
    std::erase_if(groups, [state](const auto& group) { return group->State != state; });
    return groups;
}

}  // namespace

void UICarriagePopUpWin::OnOpen() {
    // Noted before the player can change anything, as OnConfirm knows a new town by its absence
    // here.
    reachedBefore_ = GroupsThatAre(TerritoryLocationGroupState::LinkDisply);
    StallsWindow::OnOpen();
    WhileInUse(everywhereBtn->clicked, &UICarriagePopUpWin::DriveEverywhere);
}

void UICarriagePopUpWin::OnShown() {
    size_t heardOf = GroupsThatAre(TerritoryLocationGroupState::Discovery).size();
    // With 6 lines, 4 taken and 2 more heard of make 6 and show the button; 3 more make 7 and hide
    // it.
    everywhereBtn->GetNode().SetActive(heardOf > 0 && Taken().size() + heardOf <= lineCount);
}

void UICarriagePopUpWin::DriveEverywhere() {
    for (const auto& group : GroupsThatAre(TerritoryLocationGroupState::Discovery))
        LetCarriageDriveTo(*group, true);
    ShowStalls();
}

std::vector<Stall> UICarriagePopUpWin::Taken() const {
    std::vector<Stall> stalls;
    for (const auto& group : GroupsThatAre(TerritoryLocationGroupState::LinkDisply)) {
        // The lambda holds the group itself, so the stall stays usable after this list is gone.
        // canGiveUp keeps its default, which doesn't refuse.
        stalls.push_back({.name = group->Name(), .picture = PictureOf(*group), .giveUp = [group] {
                              LetCarriageDriveTo(*group, false);
                          }});
    }
    return stalls;
}

std::string UICarriagePopUpWin::Title() const {
    return Format("已连接城市：{0}/{1}", {Taken().size(), lineCount});
}

void UICarriagePopUpWin::AskForNew(std::function<void()> taken) {
    ZRUIManager::Instance().OpenUI<UISelectLinkLocationPopUpWin>().Bind(std::move(taken));
}

void UICarriagePopUpWin::OnConfirm() {
    TerritoryLocationMapUIRefresh change;
    for (const auto& group : GroupsThatAre(TerritoryLocationGroupState::LinkDisply)) {
        if (std::ranges::find(reachedBefore_, group) != reachedBefore_.end()) continue;
        UIUtility::DisplyPopUpText("长卷上添了：" + group->Name());
        // With several new towns, the last one that has any places ends up in the message.
        if (!group->TerritoryMapList.empty()) change.reached = group->TerritoryMapList[0];
    }
    // Sent even when no town is new; reached then keeps its initial value.
    Tell(change);
}

std::vector<PickedThing> UISelectLinkLocationPopUpWin::Things() const {
    std::vector<PickedThing> things;
    for (const auto& group : GroupsThatAre(TerritoryLocationGroupState::Discovery)) {
        things.push_back({group->Name(), PictureOf(*group), WhatIsThere(*group),
                          [group] { LetCarriageDriveTo(*group, true); }});
    }
    return things;
}

}  // namespace Vellmoor
