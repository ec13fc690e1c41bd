/*
 * Answers what the action clients ask by passing each question on: the actions to GameActions(),
 * the clock to KTTimeHelper, the waiting sign to the application manager. Its own state is the
 * timeout, fixed when it is made.
 */
#include "online/session/sct_context.h"

#include "app/core/application/zr_application_manager.h"
#include "engine/platform/device.h"
#include "engine/widgets/label.h"
#include "env/game_settings.h"
#include "net/actions/rpc_message.h"
#include "online/session/game_actions.h"
#include "online/session/kt_time_helper.h"
#include "online/session/server_config.h"
#include "util/container/kt_utils.h"

namespace Vellmoor {

// The setting counts seconds, the field milliseconds: the default of 15 becomes 15000. It is read
// once, so a server config that arrives later doesn't change it.
SctContext::SctContext()
    : defaultActionTimeoutMS_(ServerTools::GetConfigInt("SOCKET_CONNECT_TIMEOUT", 15) * 1000) {
    ZRApplicationManager::s_OnApplicationQuit().Add(this, &SctContext::OnQuit);
}

std::string SctContext::GameVersion() const {
    return GameSettings::GAME_VERSION;
}

std::span<const ActionRow> SctContext::ActionAssembly() const {
    return GameActions();
}

bool SctContext::InternetReachable() const {
    return engine::ReachableNetwork() != engine::Network::None;
}

bool SctContext::ShowLoading() const {
    // Without an application or its sign, the answer is no, and SetShowLoading() does nothing.
    auto application = ZRApplicationManager::Instance();
    return application && application->ShowLoading && application->ShowLoading->IsActive();
}

void SctContext::SetShowLoading(bool show) {
    auto application = ZRApplicationManager::Instance();
    if (application && application->ShowLoading) application->ShowLoading->SetEnabled(show);
}

void SctContext::Sync(DateTime serverTime) {
    KTTimeHelper::Sync(serverTime);
}
bool SctContext::IsSynced() const {
    return KTTimeHelper::IsSynced();
}
DateTime SctContext::Now() const {
    return KTTimeHelper::Now();
}

void SctContext::OnObjectPushedFromServer(const Shared<RpcMessage>& object) {
    // A pushed object has no further effect here than this line in the log.
    KTUtils::LogWarning("收到服务端发来的 PushObject [{0}]", {MessageName(*object)});
}

}  // namespace Vellmoor
