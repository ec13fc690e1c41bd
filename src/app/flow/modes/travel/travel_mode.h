// A journey of one role.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class XTravelState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

void AddTravelMode();

}  // namespace Vellmoor
