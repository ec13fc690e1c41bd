/*
 * Fills a window with two pages, story groups and lineage missions, and shows one at a time. Both
 * lists are built on opening, and the story page comes first if it has any entry.
 */
#include "ui/screens/guan_li/news/ui_guan_li_target_panel.h"

#include "sect/standing/lineage_missions.h"
#include "story/records/story_group_tree_record_sp.h"
#include "ui/framework/utility/ui_utility.h"
#include "ui/screens/guan_li/news/ui_mission_note_popup_win.h"
#include "ui/screens/story/log/ui_game_story_log_panel.h"

namespace Vellmoor {

void UIGuanLiTargetPanel::OnOpen() {
    WhileInUse(returnBtn->clicked, [this] { Close(); });
    WhileInUse(storyToggle->changed, &UIGuanLiTargetPanel::ShowPage);
    // Brought up to date before the rows are built, since they read whether a mission is finished.
    UpdateLineageMissionFinish();
    ShowStoryGroups(*this, storyContent,
                    [](const auto& record) { UIUtility::OpenStoryLogDetail(record->RootKey.Get()); });
    ShowLineageMissions(*this, missionContent);
    // Counts the rows just built, so it must follow ShowStoryGroups.
    bool hasStories = !GetWidgetList<UIGameStoryLogItem>().empty();
    (hasStories ? storyToggle : missionToggle)->SetOn(true);
    ShowPage(hasStories);
}

void UIGuanLiTargetPanel::ShowPage(bool areStories) {
    storyGo->SetActive(areStories);
    missionGo->SetActive(!areStories);
}

}  // namespace Vellmoor
