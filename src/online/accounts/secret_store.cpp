#include "online/accounts/secret_store.h"

#include "base/process_wide.h"
#include "engine/loop/main_thread.h"

namespace Vellmoor {

SecretStore& SecretStore::Instance() {
    return ProcessWide<SecretStore>();
}

// What was to be kept or forgotten is, unless the desktop still waits for the player.
SecretStore::~SecretStore() {
    calls_.Run([this] { finished_.Set(); });
    if (!finished_.Wait(std::chrono::seconds(2))) keyring_.Cancel();
}

Text SecretStore::Get(const std::string& name) const {
    auto found = known_.find(name);
    return found == known_.end() ? Text() : Text(found->second);
}

void SecretStore::Set(const std::string& name, const std::string& secret) {
    known_[name] = secret;
    calls_.Run([=, this] { secret.empty() ? keyring_.Remove(name) : keyring_.Store(name, secret); });
}

void SecretStore::Recall(const std::vector<std::string>& names, std::function<void()> callback) {
    calls_.Run([=, this] {
        std::map<std::string, std::string> found;
        for (const auto& name : names) found[name] = keyring_.Find(name);
        engine::RunOnMainThread([=, this]() mutable {
            std::erase_if(found, [](const auto& entry) { return entry.second.empty(); });
            known_.merge(found);  // what this run has set holds
            callback();
        });
    });
}

}  // namespace Vellmoor
