/*
 * Registers the windows of journeys under the name XingXia, along with the widgets that some of
 * them copy and the requests that some of them answer. RoadMap goes to the layouts instead, as it
 * is a component and not a window. ShowTravel has an answer written out by hand, because it opens
 * two windows and joins them.
 */
#include "ui/screens/journey/journey_windows.h"

#include "travel/travel_requests.h"
#include "ui/framework/windows/window_list.h"
#include "ui/screens/journey/ui_guanli_travel_ready_panel.h"
#include "ui/screens/journey/ui_xing_xia_explore_info_pop_up_panel.h"
#include "ui/screens/journey/ui_xing_xia_travel_panel.h"
#include "ui/screens/journey/ui_xing_xia_travel_ready_panel.h"
#include "ui/screens/journey/ui_xing_xia_travel_summary.h"
#include "ui/screens/journey/ui_xing_xia_travel_top_bar_panel.h"
#include "ui/screens/journey/ui_xingxia_explore_shop_pop_up_panel.h"

namespace Vellmoor {

void AddJourneyWindows() {
    engine::AddToLayouts<RoadMap>();
    AddWindow<UIGuanliTravelReadyPanel, TravelCardItem>("XingXia");
    AddWindow<UIXingXiaTravelReadyPanel>("XingXia");
    AddWindow<UIXingXiaTravelPanel, TravelChoice>("XingXia");
    AddWindow<UIXingXiaTravelTopBarPanel>("XingXia");
    AddWindow<UIXingXiaExploreInfoPopUpPanel, UITravelTaskItem>("XingXia");
    AddWindow<UIXingXiaExploreRateInfoPopUpPanel>("XingXia");
    AddWindow<UIXingxiaExploreShopPopUpPanel, ShopCardItem>("XingXia").Answers<ShowExploreShop>();
    AddWindow<UIXingXiaTravelSummary>("XingXia").Answers<ShowTravelSummary>();
    AddWindow<UITravelOverPopUpWin>("XingXia").Answers<ShowTravelOver>();
    AnswerTo<ShowTravel>([](const ShowTravel&) {
        // The travel panel has to open first: its OnOpen creates the scene that Party reads, and
        // the top bar is then given that node to follow.
        auto party = ZRUIManager::Instance().OpenUI<UIXingXiaTravelPanel>().Party();
        ZRUIManager::Instance().OpenUI<UIXingXiaTravelTopBarPanel>().FollowParty(party);
    });
}

}  // namespace Vellmoor
