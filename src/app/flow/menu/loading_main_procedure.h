// The way to the main menu, from the start of the program or out of a game.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

class LoadingMainProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

}  // namespace Vellmoor
