// Remembers the player's password and login token: in the credential store of his desktop where there is one,
// and for this run alone where there is none. They go into no file and no log of the game.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "base/text.h"
#include "engine/platform/threads.h"
#include "online/accounts/desktop_keyring.h"
#include "util/tasks/auto_reset_event.h"

namespace Vellmoor {

// Main thread only.
class SecretStore {
  public:
    using EndsFirst = void;
    static SecretStore& Instance();
    ~SecretStore();

    // Missing unless it was set in this run, or recalled.
    Text Get(const std::string& name) const;
    // An empty secret is forgotten by the desktop, too.
    void Set(const std::string& name, const std::string& secret);
    // Brings back what earlier runs have kept. The desktop may first ask the player to unlock his store.
    void Recall(const std::vector<std::string>& names, std::function<void()> callback);

  private:
    std::map<std::string, std::string> known_;
    DesktopKeyring keyring_;
    AutoResetEvent finished_;
    engine::ThreadPool calls_{"secrets", 1};  // one after the other, so that the last one holds
};

}  // namespace Vellmoor
