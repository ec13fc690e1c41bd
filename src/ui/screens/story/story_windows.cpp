/*
 * Makes the views of scenes, contests, story cards, the log and the theater known to the window
 * system. Parts of layouts go through AddToLayouts; windows are added together with their items
 * under a group name. Requests are tied to a window by Answers, or by a function of the window's
 * own class.
 */
#include "ui/screens/story/story_windows.h"

#include "ui/framework/utility/detail_view_requests.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/story/cards/car_manager.h"
#include "ui/screens/story/contest/ui_run_competition_win.h"
#include "ui/screens/story/log/ui_game_story_log_panel.h"
#include "ui/screens/story/scene/ui_avg_panel.h"
#include "ui/screens/story/theater/ui_select_role_to_see_movie_pop_up_win.h"
#include "ui/screens/story/theater/ui_theater_panel.h"

namespace Vellmoor {

void AddStoryWindows() {
    engine::AddToLayouts<UIAVGBackground, UIAVGRoleHead, UIAVGDialogue, UIAVGDesc, UIAVGDialogueMenu,
                         UIAVGActionMenu, UIAVGFighter, UIAVGBattle, UIAVGRecruitDetail, UIAVGRecruits,
                         UIAVGSimpleSelectRole, AVGCustomSelectXiaKe, AVGCompetitionDetail, AVGCompetition,
                         ContestSide, ChanceLabel, SectInPicture>();
    // The candidates and recruit options stand here as items, while the views that fill themselves
    // with them are parts of layouts above.
    AddWindow<UIAVGPanel, UIAVGSelectItem, UIAVGActionItem, UIAVGCandidate, UIAVGRecruitOption,
              AVGProjectSelectItem, AVGCompetitionSelectItem>("AVG");
    UIAVGPanel::AnswerScenes();
    AddWindow<UIAVGLogWin, UIAVGLogLine>("AVG");
    AddWindow<UIRunCompetitionWin, StoryCompetitionDic>("Common").Answers<PlayContest>();
    engine::AddToLayouts<DragCarPanel, StoryPage, CarWay, CarOpponent, TalkPage, DialogueCarItem, DicePage,
                         ShopPage, CarGood, TravelShopPage, TravelShopItem>();
    AddWindow<CarManager>("StoryCar");
    CarManager::AnswerStories();
    AddWindow<UIGameStoryLogPanel, UIGameStoryLogItem, UIStoryLogNode>("GuanLi").Answers<LookAtStoryLog>();
    AddWindow<UITheaterPanel, UIOperasItem>("GuanLi").Answers<LookAtTheater>();
    // No request is tied to this one: the theater panel opens it and passes the play through Bind.
    AddWindow<UISelectRoleToSeeMoviePopUpWin>("GuanLi");
}

}  // namespace Vellmoor
