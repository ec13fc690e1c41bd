// What each hero has done lately, and what all of them have. It comes up again only when nothing else is
// left: nobody likes to read the same letter twice.
#pragma once

#include <algorithm>
#include <deque>
#include <map>
#include <string>

namespace Vellmoor {

class RecentEvents {
  public:
    bool Has(const std::string& roleKey, const std::string& event) const {
        auto known = events_.find(roleKey);
        return known != events_.end() && std::ranges::find(known->second, event) != known->second.end();
    }
    bool HasAnybody(const std::string& event) const { return Has(anybody, event); }
    void Remember(const std::string& roleKey, const std::string& event) {
        Add(roleKey, event);
        Add(anybody, event);
    }
    void Clear() { events_.clear(); }

  private:
    static constexpr char anybody[] = "";
    void Add(const std::string& roleKey, const std::string& event) {
        constexpr size_t longEnough = 24;
        auto& events = events_[roleKey];
        events.push_back(event);
        if (events.size() > longEnough) events.pop_front();
    }

    std::map<std::string, std::deque<std::string>> events_;
};

}  // namespace Vellmoor
