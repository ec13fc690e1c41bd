// What the application supplies to its action clients: the settings of their requests, the frames that drive
// them, and what the player sees of them. It outlives the clients.
#pragma once

#include <cstdint>
#include <span>
#include <string>

#include "base/date_time.h"
#include "base/shared.h"
#include "base/signal.h"
#include "net/actions/action_row.h"

namespace Vellmoor {

struct RpcMessage;

class IActionClientConfig {
  public:
    virtual ~IActionClientConfig() = default;

    virtual std::string GameVersion() const = 0;
    virtual int32_t DefaultActionTimeoutMS() const = 0;  // for the reply, the connecting included
    virtual int32_t HeartBeatIntervalMS() const = 0;
    virtual int32_t HeartBeatTimeoutMS() const = 0;
    // The application's own actions, and what errors call one that is not among them: "Action{0}".
    virtual std::span<const ActionRow> ActionAssembly() const = 0;
    virtual std::string ActionTypeFormat() const = 0;
    virtual std::string ApplicationPlatform() const = 0;
};

class IActionClientContext : public IActionClientConfig {
  public:
    // Both sent on the thread that runs the clients: one each frame, the other when the program ends.
    Signal<> OnUpdate, OnAppQuit;

    // Not asked for a server on this machine, which needs no network.
    virtual bool InternetReachable() const = 0;
    // The indicator that queued actions show while they are under way.
    virtual bool ShowLoading() const = 0;
    virtual void SetShowLoading(bool show) = 0;

    // The server's time, which every request carries once it is known.
    virtual void Sync(DateTime serverTime) = 0;
    virtual bool IsSynced() const = 0;
    virtual DateTime Now() const = 0;

    virtual void OnObjectPushedFromServer(const Shared<RpcMessage>& object) = 0;
};

}  // namespace Vellmoor
