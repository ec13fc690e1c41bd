#include "ui/screens/xing_xia/ui_xing_xia_go_menu_bar_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

void UIXingXiaGoMenuBarPanel::OnOpen() {
    homeBtn->GetNode().SetActive(false);
    ShowDay();
}

void UIXingXiaGoMenuBarPanel::ShowDay() {
    dayTimeText->SetText(System<GameWorldSystem>().CurrentTimeChineseString());
    DestroyAllWidget<XingXiaDayLine>();
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        auto report = XiaKeExtension::GetBehaviorReportMatchTime(*member, GameYear(), GameMonth(), GameDay());
        if (report) AddWidget<XingXiaDayLine>(line, dayContent).Bind(member->Name() + "：" + report->Desc);
    }
}

engine::Completion UIXingXiaGoMenuBarPanel::OfferWayHome() {
    engine::Completion chosen;
    homeBtn->GetNode().SetActive(true);
    WhileInUse(homeBtn->clicked, [chosen] { chosen.Finish(); });
    return chosen;
}

}  // namespace Vellmoor
