// Keeps what was asked for lately and forgets the rest: at most twice `room` entries.
#pragma once

#include <string>
#include <unordered_map>
#include <utility>

namespace Vellmoor {

template <class Value>
class RecentlyUsed {
  public:
    explicit RecentlyUsed(size_t room) : room_(room) {}

    // Null when it is not there, or no longer.
    Value* Find(const std::string& key) {
        if (auto found = young_.find(key); found != young_.end()) return &found->second;
        auto old = old_.find(key);
        return old == old_.end() ? nullptr : &Keep(key, std::move(old->second));
    }
    Value& Keep(const std::string& key, Value value) {
        if (young_.size() >= room_ && !young_.contains(key)) old_ = std::exchange(young_, {});
        return young_[key] = std::move(value);
    }
    size_t Count() const { return young_.size() + old_.size(); }

  private:
    size_t room_;
    std::unordered_map<std::string, Value> young_, old_;
};

}  // namespace Vellmoor
