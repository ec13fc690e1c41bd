#include "net/actions/game_action.h"

#include "base/process_wide.h"
#include "log/kt_log_manager.h"
#include "net/client/action_client_context.h"
#include "net/connection/socket_options.h"
#include "net/wire/net_reader.h"
#include "net/wire/net_writer.h"
#include "util/common/string_ext.h"

namespace Vellmoor {

namespace {
const LazyLogger logger("Action");
}

GameActionConfig& GameActionConfig::Instance() {
    return ProcessWide<GameActionConfig>();
}

std::string GameAction::DebugString() const {
    return StringExt::f("Action#{0}[MsgId#{1}]", ActionId, MsgId);
}

std::shared_ptr<NetWriter> GameAction::WriteRequest(const IActionClientContext& context,
                                                    const SctSocketOptionsDevOnly& options) {
    auto writer = std::make_shared<NetWriter>(options.DevFlagToServer());
    MsgId = writer->MsgId;
    writer->writeInt32("actionId", ActionId);
    if (context.IsSynced())
        writer->writeString("__sync_timestamp", context.Now().ToText("yyyy-MM-dd HH:mm:ss"));
    writer->writeString("__application_platform", context.ApplicationPlatform());
    writer->writeString("__application_version", context.GameVersion());
    SendParameter(*writer, Request.param);

    sended_ = true;
    const auto& tell = GameActionConfig::Instance().OnSendAction;
    if (tell) tell(ActionId, writer->Trace());
    return writer;
}

bool GameAction::TryDecodePackage(NetReader& reader) {
    try {
        result_ = DecodePackage(reader);
        result_.Set("__ActionEnciphered", reader.IsEnciphered());
    } catch (...) {
        logger->Error(std::current_exception(), "Action {0} DecodePackage exception.", {ActionId});
        return false;
    }
    const auto& tell = GameActionConfig::Instance().OnReceiveAction;
    if (tell) tell(sended_, ActionId, result_);
    return true;
}

void GameAction::InvokeCallback(int32_t netTimeMS, double processTimeMS) {
    if (!Request.callback) return;
    result_.Set("__ActionTotalTime", netTimeMS);
    result_.Set("__ActionServerProcessTime", processTimeMS);
    const auto& invoke = GameActionConfig::Instance().InvokeCallbackAction;
    try {
        invoke ? invoke(Request.callback, result_) : Request.callback(result_);
    } catch (const AnswerRefused& refusal) {
        logger->Error("Action {0} 的回复被拒绝：{1}", {ActionId, refusal.what()});
        InvokeErrorCallback(ErrorCode::ClientException, refusal.what());
    } catch (...) {
        logger->Error(std::current_exception(), "回调异常 Action{0} [{1}].", {ActionId, ContextString()});
    }
}

void GameAction::InvokeErrorCallback(ErrorCode code, const std::string& message) {
    if (!Request.errorCallback) return;
    try {
        Request.errorCallback(code, message);
    } catch (...) {
        logger->Error(std::current_exception(), "Action {0} ErrorCallback process exception.", {ActionId});
    }
}

}  // namespace Vellmoor
