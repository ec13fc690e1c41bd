// A part of the game that the player can be in: the status that plays it, and the procedure that prepares it
// on the way there. Each registers itself from a folder of its own:
//     AddMode<XTravelState, LoadingTravelProcedure>(GameStatus::Travel);
// Two may share a status. Then the one added last comes, unless its condition says that it isn't meant:
//     AddMode<XingXiaState, LoadingXingXiaProcedure>(GameStatus::XingXia, [] { return IsStoryTest(); });
#pragma once

#include <functional>

#include "app/core/status/zr_base_application_status.h"
#include "app/loading/loading_procedure.h"
#include "base/classes.h"
#include "game/records/game_status.h"

namespace Vellmoor {

struct Mode {
    std::string statusName, loaderName;
    std::function<bool()> isMeant;  // always, where it is empty
};

void AddMode(GameStatus status, Mode mode);

template <std::derived_from<ZRBaseApplicationStatus> State, std::derived_from<LoadingProcedure> Loader>
void AddMode(GameStatus status, std::function<bool()> isMeant = {}) {
    Classes<ZRBaseApplicationStatus>().Add<State>();
    Classes<LoadingProcedure>().Add<Loader>();
    AddMode(status, {FullClassName(typeid(State)), FullClassName(typeid(Loader)), std::move(isMeant)});
}

// Raises an error for a status that nothing leads to.
const Mode& ModeOf(GameStatus status);

}  // namespace Vellmoor
