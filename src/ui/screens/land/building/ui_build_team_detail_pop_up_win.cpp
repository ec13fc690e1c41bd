/*
 * Shows one team of builders with its capacity and the plans it is working on, and lets the player
 * choose it. Bind fills the window and keeps the key and the callback; confirm closes the window
 * and passes that key on.
 */
#include "ui/screens/land/building/ui_build_team_detail_pop_up_win.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "places/game_territory_system.h"
#include "territory/building/building_system.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_team_table.h"
#include "ui/screens/land/building/build_team_item.h"

namespace Vellmoor {

namespace {

// {0} takes the name of the place and {1} the days of the plan, so each text needs both in this
// order.
const char* LineFor(BuildingPlanType type) {
    switch (type) {
        case BuildingPlanType::Build:
            return "\n<color=#B33209>建造{0}：{1}</color>";
        case BuildingPlanType::Extension:
            return "\n<color=#B33209>扩建{0}：{1}</color>";
        case BuildingPlanType::Repair:
            return "\n<color=#B33209>修复{0}：{1}</color>";
        case BuildingPlanType::Destroy:
            return "\n<color=#B33209>拆除{0}：{1}</color>";
    }
    return "";
}

}  // namespace

void UIBuildTeamDetailPopUpWin::OnOpen() {
    WhileInUse(closeBtn->clicked, [this] { Close(); });
    WhileInUse(confirmBtn->clicked, [this] {
        // Moved out before Close, so the choice is reported once at most.
        auto chosen = std::exchange(chosen_, nullptr);
        Close();
        if (chosen) chosen(key_);
    });
}

void UIBuildTeamDetailPopUpWin::Bind(const Shared<const BuildTeamTable>& team, Callback chosen) {
    key_ = team->key;
    chosen_ = std::move(chosen);
    auto& building = System<BuildingSystem>();
    iconImage->SetSprite(PictureOfTeam(*team));
    nameText->SetText(team->name);
    numberText->SetText(
        Format("产能：{0}/{1}", {building.GetBuildTeamCurrentChanNeng(key_), team->chanNeng}));
    descText->SetText(team->desc);
    std::string busy;
    for (const auto& plan : building.GetBuildTeamCurrentPlans(key_)) {
        // A plan whose location isn't found keeps its line, with an empty name.
        auto location = System<GameTerritorySystem>().LocationOf(*plan);
        busy +=
            Format(LineFor(plan->PlanType), {location ? location->ShowName() : "", plan->BuildTimes.Get()});
    }
    // The heading appears only if there is a line below it.
    effectText->SetText(busy.empty() ? "" : "产能占用：" + busy);
}

}  // namespace Vellmoor
