// What designers try out without playing.
#pragma once

#include "app/loading/loading_procedure.h"

namespace Vellmoor {

// Declares the test status, its loading step and the function that registers both; the static
// project kept here decides which procedure the status starts on entry.
NAMED_ENUM(GameTestProject, BehaviorSimulator);

class GameTestState final : public ZRBaseApplicationStatus {
  public:
    static inline GameTestProject s_CurrentTestProject = GameTestProject::BehaviorSimulator;

  private:
    void OnEnterStatus() override;
};

class LoadingGameTestProcedure final : public LoadingProcedure {
    engine::Routine Load() override;
};

void AddSimulatorMode();

}  // namespace Vellmoor
