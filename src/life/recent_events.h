// When each event was last told, of anybody: nobody likes to read the same letter twice, nor another's again
// as his own. What the reports of a loaded game tell counts, too.
#pragma once

#include <algorithm>
#include <map>
#include <string>

namespace Vellmoor {

class RecentEvents {
  public:
    void Remember(const std::string& event, int day) {
        int& last = days_[event];
        last = std::max(last, day);
    }
    bool HasRested(const std::string& event, int days, int today) const {
        auto known = days_.find(event);
        return known == days_.end() || known->second + days <= today;
    }
    bool IsEmpty() const { return days_.empty(); }
    void Clear() { days_.clear(); }

  private:
    std::map<std::string, int> days_;
};

}  // namespace Vellmoor
