// The main menu: the player logs in, takes up a saved game or sets up a new one.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class GameMainState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

}  // namespace Vellmoor
