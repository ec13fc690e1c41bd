#include "ui/screens/story/story_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/story/contest/ui_run_competition_win.h"
#include "ui/screens/story/scene/ui_avg_panel.h"

namespace Vellmoor {

void AddStoryWindows() {
    engine::AddToLayouts<UIAVGBackground, UIAVGRoleHead, UIAVGDialogue, UIAVGDesc, UIAVGDialogueMenu,
                         UIAVGActionMenu, UIAVGFighter, UIAVGBattle, UIAVGRecruitDetail, UIAVGRecruits,
                         UIAVGSimpleSelectRole, AVGCustomSelectXiaKe, AVGCompetitionDetail, AVGCompetition>();
    AddWindow<UIAVGPanel, UIAVGSelectItem, UIAVGActionItem, UIAVGCandidate, UIAVGRecruitOption,
              AVGProjectSelectItem, AVGCompetitionSelectItem>("AVG");
    UIAVGPanel::AnswerScenes();
    AddWindow<UIAVGLogWin, UIAVGLogLine>("AVG");
    AddWindow<UIRunCompetitionWin, StoryCompetitionDic>("Common").Answers<PlayContest>();
}

}  // namespace Vellmoor
