/*
 * Hands the changed values as JSON to the account server, under the role and data token current at
 * the call, and boils its reply down to a SubmitResult.
 */
#include "game/records/game_runtime_data_server.h"

#include "game/records/runtime_data.h"
#include "online/accounts/accounts.h"
#include "online/saves/saves.h"
#include "online/session/kt_time_helper.h"
#include "util/container/kt_utils.h"
#include "util/json/kt_mini_json_extensions.h"

namespace Vellmoor {

DateTime GameRuntimeDataServer::Now() {
    return KTTimeHelper::Now();
}

void GameRuntimeDataServer::Submit(const JsonTable& changes, const std::string& log,
                                   std::function<void(SubmitResult)> answer) {
    // Both callbacks hold copies of what they need, so they may outlive this call. A result other
    // than 0 is logged and refused.
    auto judge = [log, answer](int32_t result) {
        if (result != 0) KTUtils::LogError("提交游戏数据错误！LogInfo:{0}", {log});
        answer(result == 0 ? SubmitResult::Stored : SubmitResult::Refused);
    };
    auto fail = [answer](ErrorCode, const std::string&) {
        // A lost account is told apart from other failures, so that the caller can treat it
        // differently.
        answer(ServerTools::IsAccountLost() ? SubmitResult::AccountLost : SubmitResult::Refused);
    };
    ServerTools::SaveKeyvaluesNew(KTMiniJsonExtensions::toJson(changes), RuntimeData::roleId,
                                  ServerTools::GetCurrentDataToken(), log, judge, fail);
}

}  // namespace Vellmoor
