// A single place that the player can't leave for a while. The run's CurrentIndependentScene names it.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class IndependentSceneState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
    void OnExitStatus() override;
};

void AddSinglePlaceMode();

}  // namespace Vellmoor
