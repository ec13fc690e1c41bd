// The sect at home, where the player governs it between two adventures.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class GuanLiState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

void AddHomeMode();

}  // namespace Vellmoor
