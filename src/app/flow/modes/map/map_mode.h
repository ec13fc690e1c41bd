// The leader away from home: ten days on the adventure map.
#pragma once

#include "app/core/status/zr_base_application_status.h"

namespace Vellmoor {

class XingXiaGoState final : public ZRBaseApplicationStatus {
    void OnEnterStatus() override;
};

void AddMapMode();

}  // namespace Vellmoor
