#include "ui/screens/land/building/build_team_item.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "territory/building/building_system.h"
#include "territory/tables/build_team_table.h"

namespace Vellmoor {

std::string PictureOfTeam(const BuildTeamTable& team) {
    return Format("Assets/BuildSource/GameUI/GuanLi/build/{0}.png", {team.icon});
}

void BuildTeamToggleItem::Bind(const BuildTeamTable& team, std::function<void()> pressed) {
    key_ = team.key;
    icon->SetSprite(PictureOfTeam(team));
    label->SetText(team.name);
    capacityText->SetText(
        Format("还有{0}天工", {System<BuildingSystem>().GetBuildTeamCurrentChanNeng(team.key)}));
    WhileInUse(selectBtn->clicked, std::move(pressed));
}

}  // namespace Vellmoor
