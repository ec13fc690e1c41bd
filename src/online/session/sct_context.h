// What the game supplies to its action clients: its version and actions, the frames that drive them, the
// server's clock, and the sign on the screen that says the game waits for a server.
#pragma once

#include "net/client/action_client_context.h"
#include "util/container/singleton_mb.h"

namespace Vellmoor {

class SctContext final : public SingletonMB<SctContext>, public IActionClientContext {
  public:
    SctContext();

    std::string GameVersion() const override;
    int32_t DefaultActionTimeoutMS() const override { return defaultActionTimeoutMS_; }
    int32_t HeartBeatIntervalMS() const override { return 10'000; }
    int32_t HeartBeatTimeoutMS() const override { return 5'000; }
    std::span<const ActionRow> ActionAssembly() const override;
    std::string ActionTypeFormat() const override { return "Action{0}"; }
    // Servers know only phones by name, and the editor.
    std::string ApplicationPlatform() const override { return "unknown"; }

    bool InternetReachable() const override;
    bool ShowLoading() const override;
    void SetShowLoading(bool show) override;

    void Sync(DateTime serverTime) override;
    bool IsSynced() const override;
    DateTime Now() const override;

    void OnObjectPushedFromServer(const Shared<RpcMessage>& object) override;

  private:
    void OnFrame() override { OnUpdate.Send(); }
    void OnQuit() { OnAppQuit.Send(); }

    const int32_t defaultActionTimeoutMS_;
};

}  // namespace Vellmoor
