/*
 * Shows a team of builders with its picture, its name and the days it can still work. A press is
 * only passed on: whoever made the item decides which team is on and calls SetOn.
 */
#include "ui/screens/land/building/build_team_item.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "territory/building/building_system.h"
#include "territory/tables/build_team_table.h"

namespace Vellmoor {

std::string PictureOfTeam(const BuildTeamTable& team) {
    return Format("Assets/BuildSource/GameUI/GuanLi/build/{0}.png", {team.icon});
}

namespace {

// The days of work that they can still take on. Whatever is finished gives its days back.
std::string TimeOf(const BuildTeamTable& team) {
    auto& building = System<BuildingSystem>();
    // With 5 days left, a team without work reads "空着，能干5天" and one already at work "还能干5天"; below
    // 1 day it has no hands free.
    int days = building.GetBuildTeamCurrentChanNeng(team.key);
    if (days < 1) return "腾不出手";
    bool isIdle = building.GetBuildTeamSpendChanNeng(team.key) < 1;
    return Format(isIdle ? "空着，能干{0}天" : "还能干{0}天", {days});
}

}  // namespace

void BuildTeamToggleItem::Bind(const BuildTeamTable& team, std::function<void()> pressed) {
    key_ = team.key;
    icon->SetSprite(PictureOfTeam(team));
    label->SetText(team.name);
    capacityText->SetText(TimeOf(team));
    WhileInUse(selectBtn->clicked, std::move(pressed));
}

}  // namespace Vellmoor
