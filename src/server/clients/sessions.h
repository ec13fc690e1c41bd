// The keys that clients have agreed on, so that one whose connection broke can go on with its own. They end
// with the server; a client then agrees on a new one.
#pragma once

#include <deque>
#include <mutex>
#include <optional>
#include <string>
#include <unordered_map>

namespace Vellmoor::server {

class Sessions {
  public:
    // Gives the session's id.
    std::string Begin(const std::string& key);
    std::optional<std::string> KeyOf(const std::string& id);

  private:
    std::mutex lock_;
    std::unordered_map<std::string, std::string> keys_;
    std::deque<std::string> oldestFirst_;
};

}  // namespace Vellmoor::server
