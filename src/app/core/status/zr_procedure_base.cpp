/*
 * Passes a procedure's change on to the status that Init gave it; without one it logs and throws.
 */
#include "app/core/status/zr_procedure_base.h"

#include "app/core/status/zr_base_application_status.h"
#include "log/game_debug.h"

namespace Vellmoor {

void ZRProcedureBase::ChangeProcedure(const std::string& fullName) {
    if (ownerStatus_ == nullptr) return GameDebug::LogErrorAndThrow("流程转换失败，持有者为空：");
    ownerStatus_->ChangeProcedure(fullName);
}

}  // namespace Vellmoor
