/*
 * Runs the days of a period in a single routine that halts until the player has read the page. In
 * each pass whoever waits is met first, then the day is lived and saved. After the last day the
 * way home is offered, and the period is closed before GoHomeOrOn.
 */
#include "app/flow/modes/map/road_diary_procedure.h"

#include "adventure/road/road_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/map/next_period.h"
#include "round/passing_time.h"
#include "story/auto_save.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/xing_xia/ui_road_diary_panel.h"

namespace Vellmoor {

engine::Routine RoadDiaryProcedure::PassXun() {
    auto& road = System<RoadSystem>();
    auto page = ZRUIManager::Instance().GetUI<UIRoadDiaryPanel>();
    auto hasRead = [page] {  // also that the sect's fame has risen
        return page->HasRead() && !ZRUIManager::Instance().GetUI("UIShengWangUpgradePopupWin");
    };
    for (;; BeginNextDay()) {
        co_await engine::Until(hasRead);
        if (road.IsAwaited()) {
            co_await road.MeetWhoWaits();
            page->ShowDays();
            co_await engine::Until(hasRead);
        }
        // A game that was saved below is loaded on a day already lived, which must not be lived
        // twice.
        if (!IsTodayLived()) {
            co_await LiveToday();
            page->ShowDays();
            AutoSave();  // whoever is thrown out finds the same day
            co_await engine::Until(hasRead);
        }
        if (IsLastDayOfXun()) break;
    }
    co_await page->OfferWayHome();
    road.ComeHome();
    EndXun();
    GoHomeOrOn();
}

}  // namespace Vellmoor
