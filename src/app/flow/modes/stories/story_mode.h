// An adventure that is told as stories alone: where developers try them out, one by one or day by day.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class XingXiaState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

void AddStoryMode();

}  // namespace Vellmoor
