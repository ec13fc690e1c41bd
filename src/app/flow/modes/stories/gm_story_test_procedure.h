// Waits for the stories that a developer names, and tells one after the other.
#pragma once

#include "adventure/stories/adventure_messages.h"
#include "app/core/status/zr_procedure_base.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class GMStoryTestProcedure final : public ZRProcedureBase {
    void OnEnter() override;
    void OnExit() override { life_ = nullptr; }
    void OnDestroy() override { life_ = nullptr; }

    std::shared_ptr<char> life_;
};

}  // namespace Vellmoor
