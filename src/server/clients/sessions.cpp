/*
 * Hands out a random id for each agreed key and looks the key up again by that id, with the map
 * and the queue of ids changed together under one lock.
 */
#include "server/clients/sessions.h"

#include "server/data/secrets.h"

namespace Vellmoor::server {

namespace {
constexpr size_t remembered = 100'000;
}

std::string Sessions::Begin(const std::string& key) {
    auto id = Secrets::Make();
    std::lock_guard guard(lock_);
    keys_[id] = key;
    oldestFirst_.push_back(id);
    // Age counts from Begin, as KeyOf doesn't move an id back: the 100,001st session pushes out
    // the first, even one in use.
    if (oldestFirst_.size() > remembered) {
        keys_.erase(oldestFirst_.front());
        oldestFirst_.pop_front();
    }
    return id;
}

std::optional<std::string> Sessions::KeyOf(const std::string& id) {
    std::lock_guard guard(lock_);
    auto found = keys_.find(id);
    return found == keys_.end() ? std::nullopt : std::optional(found->second);
}

}  // namespace Vellmoor::server
