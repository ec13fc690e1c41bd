/*
 * Shows either a hero's reports or his relations in one scrolling list. Opening, closing, binding
 * and switching views all set the role or the view first and then call RefreshItemList, which
 * clears everything and starts over. Reports pass through waiting_, which QueueReports fills and
 * AddSomeReports empties a few at a time, frame by frame. Relations are fewer steps: AddRelations
 * puts them in at once, sorted by closeness.
 */
#include "ui/screens/heroes/album/ui_role_behavior_detail_panel.h"

#include <ranges>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/utf8.h"
#include "game/config/game_setting.h"
#include "log/game_debug.h"
#include "role/identity/identity.h"
#include "role/memory/behavior_reports.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "role/xiake_system.h"
#include "ui/screens/heroes/album/ui_relation_info_item.h"

namespace Vellmoor {

namespace {

// With 100 reports, 8 are there at once and the other 92 follow over the next 12 frames.
constexpr size_t reportsInAFrame = 8;

bool IsShown(const RoleRelationTableSP& relation) {
    // With this setting on, gods are listed, and so are targets who can't be found; otherwise both
    // are left out.
    if (GameSetting::Setting().DISPLY_GOD_ROLE) return true;
    auto target = System<XiaKeSystem>().GetGlobalXiaKeForKey(relation.TargerRoleKey.Get(), false);
    return target && XiaKeExtension::GetRoleGodType(*target) == RoleGodType::None;
}

// Those whom one loves, and one's family, before friends and enemies, and them before all others.
constexpr int farthest = 2;
int HowFar(const RoleRelationTableSP& relation) {
    // Love and kinship are asked first, so a lover who is also an enemy still ranks 0.
    bool isDear = relation.LoveRelationShipsType != LoveRelationShips::None ||
                  relation.ParentChildRelationShipsType != ParentChildRelationShips::None;
    auto friendship = relation.FriendRelationShipsType.Get();
    bool matters = friendship == FriendRelationShips::Friend || friendship == FriendRelationShips::Enemy;
    return isDear ? 0 : matters ? 1 : farthest;
}

}  // namespace

void UIExperienceInfoItem::BindReport(const XiaKeBehaviorReport& report) {
    descText->SetText(XiaKeExtension::ReportToString(report));
    descText->SetFontSize(report.IsImportant ? greatSize : usualSize);
    Tag->SetActive(report.IsImportant);
}

void UIExperienceInfoItem::BindGreatDay(const XiaKeBehaviorReport& report) {
    descText->SetText(Split(XiaKeExtension::ReportToString(report), "\n")[0]);
    descText->SetFontSize(greatSize);
    // The letters are large in any case; only the stamp depends on the report, and by another flag
    // than in BindReport.
    Tag->SetActive(report.IsGreatDay);
}

// --- The page ---

void UIRoleBehaviorDetailPanel::OnOpen() {
    // The list stays empty until Bind brings a role.
    currentBindRole_ = nullptr;
    currentShowTag_ = AllReports;
    RefreshItemList();
    WhileInUse(&UIRoleBehaviorDetailPanel::SwitchList);
}

void UIRoleBehaviorDetailPanel::OnClose() {
    // Without a role RefreshItemList only clears, so neither rows nor waiting reports are left for
    // OnFrame to go on with.
    currentBindRole_ = nullptr;
    RefreshItemList();
}

void UIRoleBehaviorDetailPanel::Bind(const Role& role) {
    currentBindRole_ = role;
    RefreshItemList();
}

void UIRoleBehaviorDetailPanel::SwitchList(const RoleDetailPanelSecondTypeToggleIndex& chosen) {
    // Kept unchecked: an index that is none of the three views simply gives an empty list.
    currentShowTag_ = chosen.index;
    RefreshItemList();
}

void UIRoleBehaviorDetailPanel::RefreshItemList() {
    DestroyAllWidget<UIExperienceInfoItem>();
    DestroyAllWidget<UIRelationInfoItem>();
    // Must go together with the rows, or the next frame would add the former hero's reports to the
    // new list.
    waiting_.clear();
    list->SetScrolled({});
    if (!currentBindRole_) return;
    if (currentShowTag_ == AllReports || currentShowTag_ == ImportantReports) QueueReports();
    if (currentShowTag_ == Relations) AddRelations();
}

// The newest first.
void UIRoleBehaviorDetailPanel::QueueReports() {
    const auto& reports = currentBindRole_->BehaviorReportList;
    GameDebug::Log("共有行为数据：" + std::to_string(reports.size()));
    if (currentShowTag_ == ImportantReports)
        std::ranges::copy(XiaKeExtension::GreatDaysOf(*currentBindRole_), std::back_inserter(waiting_));
    else
        std::ranges::copy(reports | std::views::reverse, std::back_inserter(waiting_));
    AddSomeReports();
}

// A long life has hundreds. The first screen is there at once, and the rest comes while it is read.
void UIRoleBehaviorDetailPanel::AddSomeReports() {
    for (size_t i = 0; i < reportsInAFrame && !waiting_.empty(); ++i) {
        auto& item = AddWidget<UIExperienceInfoItem>(experienceItem, contentRect);
        // The view cannot have changed since the queue was filled, because SwitchList clears the
        // queue through RefreshItemList.
        currentShowTag_ == ImportantReports ? item.BindGreatDay(*waiting_.front())
                                            : item.BindReport(*waiting_.front());
        waiting_.pop_front();
    }
}

void UIRoleBehaviorDetailPanel::AddRelations() {
    // One pass for each rank keeps the recorded order within it: acquaintance, friend, lover comes
    // out as lover, friend, acquaintance.
    for (int far = 0; far <= farthest; ++far) {
        for (const auto& relation : currentBindRole_->RelationTableList) {
            if (HowFar(*relation) == far && IsShown(*relation))
                AddWidget<UIRelationInfoItem>(relationInfoItem, contentRect)
                    .BindTable(currentBindRole_, *relation);
        }
    }
}

}  // namespace Vellmoor
