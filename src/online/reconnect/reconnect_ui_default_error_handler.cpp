#include "online/reconnect/reconnect_ui_default_error_handler.h"

#include "engine/loop/call_after.h"
#include "engine/loop/clock.h"
#include "engine/platform/threads.h"
#include "log/kt_log_manager.h"
#include "net/actions/game_action.h"
#include "net/client/action_client_context.h"
#include "online/reconnect/reconnect.h"
#include "online/session/net.h"

namespace Vellmoor {

namespace {

const LazyLogger _Logger("GSOCKEH");

// In seconds. After so long without a break the next one is mended at once.
constexpr float longestPause = 30, quietTime = 60;

}  // namespace

void ReconnectUIDefaultErrorHandler::OnActionError(IActionClient& client, int32_t socketSeqId,
                                                   const GameAction& action, ErrorCode, const std::string&) {
    if (socketSeqId <= _LastErrorSocketSeqId || Client() || Net::Instance().Get() != &client) {
        _Logger->Debug("SOCK#{0} MSG#{1} Action#{2} 错误处理：该SOCK上的错误已经处理过了，忽略。",
                       {socketSeqId, action.MsgId, action.ActionId});
        return;
    }
    _LastErrorSocketSeqId = socketSeqId;
    if (std::exchange(clientSeqId_, client.SeqId()) != client.SeqId()) pause_ = 0;
    isRenewing_ = true;
    client.PauseActionQueue();
    client.Context().SetShowLoading(true);
    // A server that refused a request may be better off with a new connection, too.
    if (client.SockSeqId() == socketSeqId) client.ResetSocket();
    TryLater();
}

Shared<IActionClient> ReconnectUIDefaultErrorHandler::Client() const {
    const auto& client = Net::Instance();
    return isRenewing_ && client && client->SeqId() == clientSeqId_ ? client : nullptr;
}

// Never out of the call that failed: without a network the next one fails just as fast.
void ReconnectUIDefaultErrorHandler::TryLater() {
    engine::CallAfter(engine::RealSeconds(NextPause()),
                      [this, client = clientSeqId_, busy = std::make_shared<engine::BusyMark>()] {
                          if (client == clientSeqId_ && Client()) Try();
                      });
}

float ReconnectUIDefaultErrorHandler::NextPause() {
    double now = engine::TheClock().RealSeconds();
    float pause = now - lastTry_ > quietTime ? 0 : pause_;
    pause_ = std::clamp(pause * 2, 1.f, longestPause);
    lastTry_ = now + pause;
    return pause;
}

void ReconnectUIDefaultErrorHandler::Try() {
    ServerTools::Reconnect([this] { Finish(); },
                           [this](ErrorCode code, const std::string& message) {
                               if (!Client()) return;
                               code == ErrorCode::ClientException ? GiveUp(message) : TryLater();
                           });
}

void ReconnectUIDefaultErrorHandler::Finish() {
    _Logger->Info("ServerTools.Reconnect 结束，恢复ActionQueue");
    auto client = Client();
    isRenewing_ = false;
    client->HideLoading();
    client->ResumeActionQueue();
}

// The player has to do something before the game can go on; nothing may wait for that behind a cover.
void ReconnectUIDefaultErrorHandler::GiveUp(const std::string& reason) {
    auto client = Client();
    isRenewing_ = false;
    client->HideLoading();
    client->ClearActionQueue(reason, false);
}

}  // namespace Vellmoor
