// When each event was last told, of anybody and of each hero: nobody likes to read the same letter twice.
// What the reports of a loaded game tell counts, too.
#pragma once

#include <algorithm>
#include <map>
#include <string>
#include <utility>

namespace Vellmoor {

class RecentEvents {
  public:
    void Remember(const std::string& roleKey, const std::string& event, int day) {
        for (const auto& who : {std::string(anybody), roleKey}) {
            int& last = days_[{who, event}];
            last = std::max(last, day);
        }
    }
    // 0: never.
    int LastDay(const std::string& event) const { return LastDay(anybody, event); }
    int LastDay(const std::string& roleKey, const std::string& event) const {
        auto known = days_.find({roleKey, event});
        return known == days_.end() ? 0 : known->second;
    }
    bool IsEmpty() const { return days_.empty(); }
    void Clear() { days_.clear(); }

  private:
    static constexpr char anybody[] = "";
    std::map<std::pair<std::string, std::string>, int> days_;
};

}  // namespace Vellmoor
