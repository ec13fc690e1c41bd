/*
 * Registers the windows of journeys and stories with the widgets they use, and ties questions
 * asked elsewhere in the game to the windows that answer them. Some windows are bound to a
 * question by Answers(); two further questions get handlers of their own, which look for a window
 * that is already there.
 */
#include "ui/screens/xing_xia/xing_xia_windows.h"

#include "ui/framework/windows/window_list.h"
#include "ui/screens/xing_xia/bars/adventure_top_bar.h"
#include "ui/screens/xing_xia/bars/ui_xing_xia_go_menu_bar_panel.h"
#include "ui/screens/xing_xia/events/ui_xing_xia_go_over_feedback_view.h"
#include "ui/screens/xing_xia/events/ui_xx_map_interaction_event_win.h"
#include "ui/screens/xing_xia/events/ui_xx_map_interaction_selection_win.h"
#include "ui/screens/xing_xia/events/ui_xx_map_xi_ji_event_win.h"
#include "ui/screens/xing_xia/map/ferry.h"
#include "ui/screens/xing_xia/map/moving_thing.h"
#include "ui/screens/xing_xia/map/xing_xia_mgr.h"
#include "ui/screens/xing_xia/stories/ui_xing_xia_prepare_panel.h"
#include "ui/screens/xing_xia/stories/ui_xing_xia_roles_select_panel.h"
#include "ui/screens/xing_xia/stories/ui_xing_xia_top_bar_panel.h"

namespace Vellmoor {

void AddXingXiaWindows() {
    engine::AddToLayouts<MovingThing>();
    engine::AddToLayouts<Ferry>();
    // The first type is the window itself; those after it are the smaller widgets that go with it,
    // such as its list items.
    AddWindow<UIXingXiaGoTopBarPanel, UIXingXiaTimeLinePoint>("XingXiaGo");
    AddWindow<UIXingXiaGoMenuBarPanel>("XingXiaGo");
    AddWindow<UIXXMapInteractionSelectionWin, UISelectItem>("XingXiaGo").Answers<SelectXXMapInteraction>();
    AddWindow<UIXXMapInteractionEventWin, XXMapTeamItem>("XingXiaGo").Answers<ConfirmXXMapInteraction>();
    AddWindow<UIXXMapXiJiEventWin>("XingXiaGo").Answers<DefendXXMapLocation>();
    AddWindow<UIXingXiaGoOverFeedbackView, UIOverFeedbackItem>("XingXiaGo");
    AddWindow<XingXiaMgr>("XingXiaGo");
    // From here on come the windows of stories, which go under "XingXia" instead of "XingXiaGo".
    AddWindow<UIXingXiaTopBarPanel>("XingXia");
    AddWindow<UIXingXiaRolesSelectPanel, UIXingXiaRoleSelectItem>("XingXia");
    AddWindow<UIXingXiaPreparePanel, UIXingXiaPrepareStoryItem>("XingXia");
    // The map is looked up when the question arrives, not at registration, and is given the reply
    // to send itself.
    AnswerTo<ShowWayOfXXMapInteraction>([](const auto& asked, const auto& reply) {
        if (auto map = ZRUIManager::Instance().GetUI<XingXiaMgr>()) map->ShowWay(asked, reply);
    });
    AnswerTo<OfferWayHome>([](const OfferWayHome&, const ReplyTo<OfferWayHome>& reply) {
        auto view = ZRUIManager::Instance().GetUI<UIXingXiaGoOverFeedbackView>();
        // Without the view there is nobody to press the way home, so the reply goes out at once
        // and the asker is not left waiting. Otherwise the view takes the reply over.
        view ? view->OfferWayHome(reply) : reply.Send();
    });
}

}  // namespace Vellmoor
