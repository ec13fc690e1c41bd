/*
 * Keeps a running diary of all members, to which each ShowDay() appends one page and then scrolls
 * to its top. OnOpen() empties it and writes the first page; later calls come from outside, where
 * IsReading() tells whether the player is reading back. OnFrame() notices scrolling away from
 * openedAt_, which TurnTo() and SetReading() keep up to date.
 */
#include "ui/screens/xing_xia/ui_xing_xia_go_menu_bar_panel.h"

#include <cmath>

#include "app/core/systems/zr_game_system_manager.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "world/calendar.h"
#include "world/game_world_system.h"

namespace Vellmoor {

void XingXiaDayLine::Bind(const std::string& date, const std::string& text) {
    dateText->SetText(date);
    dateText->GetNode().SetActive(!date.empty());
    lineText->SetText(text);
}

void UIXingXiaGoMenuBarPanel::OnOpen() {
    DestroyAllWidget<XingXiaDayLine>();
    homeBtn->GetNode().SetActive(false);
    waitBtn->GetNode().SetActive(true);
    WhileInUse(waitBtn->clicked, [this] { SetReading(!isReading_); });
    SetReading(false);
    ShowDay();
}

// Nothing is cleared here, so a second call for the same moment writes its lines twice.
void UIXingXiaGoMenuBarPanel::ShowDay() {
    auto today = System<GameWorldSystem>().CurrentTimeChineseString();
    dayTimeText->SetText(today);
    // Taken before the new lines are added, so it marks where this page begins.
    float end = Rect::Of(*dayContent)->Height();
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers()) {
        auto report = XiaKeExtension::GetBehaviorReportMatchTime(*member, GameYear(), GameMonth(), GameDay());
        if (!report) continue;
        AddWidget<XingXiaDayLine>(line, dayContent).Bind(today, member->Name() + "：" + report->Desc);
        // Members without a report were skipped above, so the date goes to the first who has one,
        // whatever his place in the list.
        today.clear();
    }
    TurnTo(end);
}

void UIXingXiaGoMenuBarPanel::TurnTo(float height) {
    days->SetScrolled({0, height});
    // The place really reached is kept, since OnFrame() would take a difference of more than 20
    // for the player's scrolling.
    openedAt_ = days->Scrolled().y;
}

void UIXingXiaGoMenuBarPanel::OnFrame() {
    constexpr float byAccident = 20;
    if (!isReading_ && std::abs(days->Scrolled().y - openedAt_) > byAccident) SetReading(true);
}

void UIXingXiaGoMenuBarPanel::SetReading(bool isReading) {
    isReading_ = isReading;
    // Set when going on, too; otherwise the old distance would start reading again in the next
    // frame.
    openedAt_ = days->Scrolled().y;
    waitText->SetText(isReading ? "接着走" : "且慢");
}

engine::Completion UIXingXiaGoMenuBarPanel::OfferWayHome() {
    engine::Completion chosen;
    waitBtn->GetNode().SetActive(false);
    homeBtn->GetNode().SetActive(true);
    WhileInUse(homeBtn->clicked, [chosen] { chosen.Finish(); });
    return chosen;
}

}  // namespace Vellmoor
