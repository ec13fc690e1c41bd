// The program's first status.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class GameStartState final : public ZRBaseApplicationStatus {
  public:
    void OnEnterStatus() override;
};

}  // namespace Vellmoor
