/*
 * Supplies a fallback that logs the failed action's number and leaves the client untouched,
 * whatever the error code or connection.
 */
#include "net/client/action_error_handler.h"

#include "net/actions/game_action.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

void TrapActionClientDefaultErrorHandler::OnActionError(IActionClient&, int32_t, const GameAction& action,
                                                        ErrorCode, const std::string&) {
    KTUtils::LogWarning("Action#{0} 出现错误，当前的缺省错误处理程序并没有做任何事情。", {action.ActionId});
}

}  // namespace Vellmoor
