/*
 * Passes the days of a map adventure: it waits until the player has read what is open, lets a
 * waiting meeting take place and moves on a day, until the last day of the period. Then come the
 * way home, the end of the period and the choice of the next status.
 */
#include "app/flow/modes/xing_xia_go_time_pass_procedure.h"

#include "adventure/road/road_system.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/flow/modes/loading_xing_xia_go_procedure.h"
#include "app/loading/game_loading_state.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/game_over_mark.h"
#include "round/game_over.h"
#include "round/passing_time.h"
#include "story/auto_save.h"
#include "ui/framework/manager/zr_ui_manager.h"
#include "ui/screens/xing_xia/ui_xing_xia_go_menu_bar_panel.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

// Some periods of a scenario follow each other without a day at home.
bool IsNextXunAtHome() {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    // Home is the default: without a scenario, or without an entry for this year and month, the
    // answer is true.
    const auto* month = scenario ? scenario->GetMatchScreenProgress(GameYear(), GameMonth()) : nullptr;
    return month == nullptr || month->EnableXunGuanLi(GameXun());
}

void GoOn() {
    if (isGameOver()) return ReadyGameOver();
    if (IsNextXunAtHome()) return GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    // Set before the status is requested, so whatever that request starts finds the tag in place.
    LoadingXingXiaGoProcedure::s_ContinueXingXiaTag() = true;
    GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
}

}  // namespace

engine::Routine XingXiaGoTimePassProcedure::PassXun() {
    auto& road = System<RoadSystem>();
    auto page = ZRUIManager::Instance().GetUI<UIXingXiaGoMenuBarPanel>();
    auto hasRead = [page] {  // also that the sect's fame has risen
        return page->HasRead() && !ZRUIManager::Instance().GetUI("UIShengWangUpgradePopupWin");
    };
    while (true) {
        co_await engine::Until(hasRead);
        if (road.IsAwaited()) {
            co_await road.MeetWhoWaits();
            page->ShowDays();
            // The meeting may have left something new to read, so the same wait comes again before
            // the day can pass.
            co_await engine::Until(hasRead);
        }
        // Checked after the meeting, so whoever waits on the last day is still met, though no
        // further day passes.
        if (IsLastDayOfXun()) break;
        co_await LetDayPass();
        page->ShowDays();
        AutoSave();  // whoever is thrown out finds the same day
    }
    co_await page->OfferWayHome();
    road.ComeHome();
    // Comes before GoOn, which looks at the calendar and at whether the game is over.
    EndXun();
    GoOn();
}

}  // namespace Vellmoor
