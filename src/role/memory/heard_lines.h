// When each line was last heard, and from whom: nobody likes to hear from one what another has just said.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class HeardLines {
  public:
    struct Last {
        int day = 0;  // 0: never
        std::string from;
    };

    static HeardLines Talks() { return HeardLines("[Talk]:"); }
    // What somebody was seen doing. Lines are known by their words.
    static HeardLines Doings() { return HeardLines("[Doing]:"); }

    Last LastOf(std::string_view line) const;
    // Within a year the player knows the words again, and from whom he had them.
    bool IsStillKnown(std::string_view line, int today) const;
    void Remember(std::string_view line, int day, std::string_view from) const;

  private:
    explicit HeardLines(std::string_view kind) : kind_(kind) {}

    std::string kind_;
};

}  // namespace Vellmoor
