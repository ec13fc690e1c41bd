// The parts of the game in which it is played, as they are entered once everything in them stands ready.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

// The sect at home.
class GuanLiState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

// The adventure map.
class XingXiaGoState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

// A journey of one role.
class XTravelState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

// A single place that the player can't leave for a while. The run's CurrentIndependentScene names it.
class IndependentSceneState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
    void OnExitStatus() override;
};

NAMED_ENUM(GameTestProject, BehaviorSimulator);

// What designers try out without playing.
class GameTestState final : public ZRBaseApplicationStatus {
  public:
    static inline GameTestProject s_CurrentTestProject = GameTestProject::BehaviorSimulator;

  private:
    void OnEnterStatus() override;
};

}  // namespace Vellmoor
