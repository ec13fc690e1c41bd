// The server of a player who plays alone. The game runs it beside itself, on this machine only, starts it
// again when it dies, and logs in with a password that each start of the game makes anew.
#pragma once

#include <functional>
#include <memory>
#include <mutex>
#include <string>
#include <vector>

#include "engine/platform/threads.h"
#include "online/servers/child_process.h"
#include "online/servers/open_port.h"
#include "util/tasks/auto_reset_event.h"
#include "util/tasks/kt_thread.h"

namespace Vellmoor {

class LocalServer {
  public:
    using EndsFirst = void;
    static constexpr const char* Account = "local";

    static LocalServer& Instance();
    LocalServer();
    ~LocalServer();

    // Calls back once it runs, with its "host:port", or with nothing when it can't be started. Main thread
    // only, as all of this.
    void Start(std::function<void(const std::string& address)> callback);
    const std::string& PublicKey() const { return publicKey_; }
    const std::string& Password() const { return password_; }

  private:
    // On a thread of their own.
    void KeepRunning();
    void RunOnce(bool& hasRun);
    bool Watch(const ChildProcess* process);

    void OnStarted(const std::string& address, const std::string& publicKey);

    const OpenPort port_;
    const std::string password_;
    std::string address_, publicKey_;  // empty until it runs
    std::vector<std::function<void(const std::string&)>> waiting_;
    std::unique_ptr<engine::BusyMark> starting_;

    std::mutex lock_;  // for the two below
    const ChildProcess* process_ = nullptr;
    bool ends_ = false;
    AutoResetEvent wakeUp_;
    std::unique_ptr<KTThread> keeper_;  // the last, for it uses the others
};

}  // namespace Vellmoor
