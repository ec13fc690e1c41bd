// The ways to those parts of the game that need hardly any preparation.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

// From the start to the main menu the packed windows become available.
class LoadingMainProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

// A journey was prepared by whoever begins it.
class LoadingTravelProcedure final : public LoadingProcedure {
    engine::Routine Load() override { co_return; }
};

class LoadingGameTestProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

}  // namespace Vellmoor
