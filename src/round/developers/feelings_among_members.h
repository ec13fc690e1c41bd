// What the members think of each other, without the leader, whom the player decides for: whether a sect has
// friends and foes, or everybody likes everybody.
#pragma once

#include <set>
#include <string>
#include <utility>

namespace Vellmoor {

struct Feelings {
    int count = 0;
    int mean = 0;
    int fond = 0, hostile = 0;  // how many percent stand at 80 or more, and below -20
};
Feelings FeelingsAmongMembers();

// What a year brought to the people, looked at every ten days.
class YearOfFeelings {
  public:
    void LookBack();
    // In a line. The next year begins anew.
    std::string Tell();

  private:
    using Enemies = std::set<std::pair<std::string, std::string>>;
    static Enemies WhoHatesWhom();

    Enemies before_;
    std::set<std::string> despair_, recovered_;
};

}  // namespace Vellmoor
