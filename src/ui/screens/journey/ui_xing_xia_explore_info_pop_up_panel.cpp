/*
 * Shows the journey's tasks, or what is known of its region, in one list that a toggle switches
 * over. Both refreshes clear that list and fill it with the same kind of item, so only one of them
 * is seen at a time. The smaller window puts the region's part into a single text. Everything is
 * read from TravelSystem at the moment of showing.
 */
#include "ui/screens/journey/ui_xing_xia_explore_info_pop_up_panel.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "travel/tables/travel_explore_rate_table.h"
#include "travel/tables/travel_task_table.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

// An empty detail hides its label as well, which the entries on exploration make use of.
void UITravelTaskItem::Bind(const std::string& title, const std::string& desc, const std::string& detail,
                            const std::string& mark) {
    Title->SetText(title);
    Desc->SetText(desc);
    Attr->SetText(detail);
    Attr->GetNode().SetActive(!detail.empty());
    Mark->SetText(mark);
}

void UIXingXiaExploreInfoPopUpPanel::OnOpen() {
    WhileInUse(m_CloseButton->clicked, [this] { Close(); });
    WhileInUse(m_TaskToggle->changed, [this](bool isOn) { isOn ? RefreshTask() : RefreshTravelRateInfo(); });
    // The signal tells only of changes, so the first list is filled here by the toggle's present
    // state.
    m_TaskToggle->IsOn() ? RefreshTask() : RefreshTravelRateInfo();
}

// What is still to be done first, then what has succeeded, and last what has failed.
void UIXingXiaExploreInfoPopUpPanel::RefreshTask() {
    DestroyAllWidget<UITravelTaskItem>();
    // One pass for each status keeps the given order within it: failed A, open B, open C come out
    // as B, C, A.
    for (auto status : {TravelTaskStatus::Normal, TravelTaskStatus::Success, TravelTaskStatus::Failed}) {
        for (const auto& task : System<TravelSystem>().Now().tasks) {
            if (task.status == status) AddTask(task);
        }
    }
}

void UIXingXiaExploreInfoPopUpPanel::AddTask(const TravelTask& given) {
    auto task = TravelTaskTable::GetTravelTask(given.key);
    // A task whose key is not in the table is left out of the list.
    if (!task) return;
    auto title = (task->IsMainTask() ? "主要任务-" : "次要任务-") + task->showName;
    auto detail =
        Format("任务奖励：{0}\n任务时限：{1}\n失败惩罚：{2}", {task->bonusDesc, "暂无", task->punishDesc});
    // A task still to be done gets an empty mark.
    AddWidget<UITravelTaskItem>(item, itemContent)
        .Bind(title, task->desc, detail,
              given.status == TravelTaskStatus::Success  ? "已完成"
              : given.status == TravelTaskStatus::Failed ? "已失败"
                                                         : "");
}

// The list is cleared before the region is looked up, so without one the tasks do not stay on show
// beneath the message.
void UIXingXiaExploreInfoPopUpPanel::RefreshTravelRateInfo() {
    DestroyAllWidget<UITravelTaskItem>();
    const auto& travel = System<TravelSystem>();
    auto region = travel.ExploreRateConfig();
    if (!region) return UIUtility::DisplyPopUpText("当前远行无探索度相关信息");
    for (const auto& node : region->nodes) {
        // Reaching the rate exactly is enough: at 30, nodes that need 20 and 30 show their
        // unlocked text, and one that needs 50 its locked text.
        bool isReached = travel.ExploreRate() >= node.needRate;
        AddWidget<UITravelTaskItem>(item, itemContent)
            .Bind(Format("探索度：{0}%", {node.needRate}), isReached ? node.unlockDesc : node.lockDesc, "",
                  isReached ? "已知晓" : "");
    }
}

void UIXingXiaExploreRateInfoPopUpPanel::OnOpen() {
    WhileInUse(m_SelfButton->clicked, [this] { Close(); });
    const auto& travel = System<TravelSystem>();
    auto region = travel.ExploreRateConfig();
    // With no region there is nothing to show, so the window closes again while it is opening.
    if (!region) return Close();
    auto text = Format("当前探索度：{0}%\n", {travel.ExploreRate()});
    for (const auto& node : region->nodes) {
        bool isReached = travel.ExploreRate() >= node.needRate;
        // Nodes still out of reach add a text too, so the number of sections does not change with
        // the rate.
        text += "------------------------\n" + (isReached ? node.unlockDesc : node.lockDesc) + "\n";
    }
    m_Text->SetText(text);
}

}  // namespace Vellmoor
