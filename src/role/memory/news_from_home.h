// What the leader hears on the road of those at home: a line or two a day. How a story goes on of which he
// has read is told in any case, and so are birthdays and feasts. Then comes what the player should not miss,
// then whoever has been silent longest, and rather what he did with others than alone. What the player has
// read within a year isn't told again while there is something else, not even of somebody else; but whoever
// turns back to a day finds the same there.
#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

std::vector<Shared<RoleSP>> PeopleAtHome();  // while the leader is on the road

class NewsFromHome {
  public:
    explicit NewsFromHome(std::vector<Shared<RoleSP>> people);

    // Asked day after day. What several lived through is told once, by whose idea it was.
    std::vector<std::string> OfDay(int year, int month, int day, size_t most);

  private:
    struct News {
        std::string event, text;
        bool isImportant = false;
        std::vector<std::string> who;  // role keys
    };
    enum class Worth { Expected, Important, Ordinary, Unconnected, Worn };

    std::vector<News> All(int year, int month, int day) const;
    Worth WorthOf(const News& news, int today) const;
    // Of whom among them it is longest ago; 0: not yet.
    int LastHeardOf(const News& news) const;

    std::vector<Shared<RoleSP>> people_;
    std::set<std::string> laterParts_;  // events with which something goes on that began earlier
    std::map<std::string, int> heard_;  // the turn in which each was last told of
    int turn_ = 0;
};

}  // namespace Vellmoor
