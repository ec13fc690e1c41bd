// When each thing last came up, and from whom: nobody likes to read the same page twice, nor to hear from one
// what another has just said.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class LastTimes {
  public:
    struct Last {
        int day = 0;  // 0: never
        std::string from;
    };

    // An event of somebody's day, and one that the player has read of.
    static LastTimes Lived() { return LastTimes("[Lived]:"); }
    static LastTimes Read() { return LastTimes("[Read]:"); }
    // A past that somebody could have had.
    static LastTimes Offered() { return LastTimes("[Offered]:"); }
    // Since when the player waits for an event, because he has read what came before it.
    static LastTimes Awaited() { return LastTimes("[Awaited]:"); }
    static LastTimes Talks() { return LastTimes("[Talk]:"); }
    // What somebody was seen doing. It is known by its words.
    static LastTimes Doings() { return LastTimes("[Doing]:"); }

    // Then it is as good as new. Not on the same day of the next year: else a feast could bring it again at
    // once.
    static constexpr int year = 361;

    void Remember(std::string_view thing, int day, std::string_view from = "") const;
    Last Of(std::string_view thing) const;
    bool HasRested(std::string_view thing, int days, int today) const;

  private:
    explicit LastTimes(std::string_view kind) : kind_(kind) {}

    std::string kind_;
};

}  // namespace Vellmoor
