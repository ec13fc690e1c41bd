/*
 * Decides by the date where the game goes on. Both procedures that call GoHomeOrOn run EndXun
 * first, so the calendar is read after the period has been closed.
 */
#include "app/flow/modes/map/next_period.h"

#include "app/flow/modes/map/loading_xing_xia_go_procedure.h"
#include "app/loading/game_loading_state.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/game_over_mark.h"
#include "round/game_over.h"
#include "world/calendar.h"

namespace Vellmoor {

namespace {

bool IsNextXunAtHome() {
    const auto* scenario = GetCurrentGameScreenPlayConfig();
    const auto* month = scenario ? scenario->GetMatchScreenProgress(GameYear(), GameMonth()) : nullptr;
    // Without a scenario, or without an entry for this month, he goes home.
    return month == nullptr || month->EnableXunGuanLi(GameXun());
}

}  // namespace

void GoHomeOrOn() {
    if (isGameOver()) return ReadyGameOver();
    if (IsNextXunAtHome()) return GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
    // Has to precede the load: with a false tag, PrepareMap would return without setting up the
    // new period.
    LoadingXingXiaGoProcedure::s_ContinueXingXiaTag() = true;
    GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
}

}  // namespace Vellmoor
