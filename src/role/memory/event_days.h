// On which day each event was last lived through, by anybody, and on which the player last read of it: nobody
// likes to read the same page twice, nor another's again under a new name.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

class EventDays {
  public:
    static EventDays Lived() { return EventDays("[Lived]:"); }
    static EventDays Read() { return EventDays("[Read]:"); }
    // A past that somebody could have had.
    static EventDays Offered() { return EventDays("[Offered]:"); }
    // Since when he waits for an event, because he has read what came before it.
    static EventDays Awaited() { return EventDays("[Awaited]:"); }

    // Then it is as good as new. Not on the same day of the next year: else a feast could bring it again at
    // once.
    static constexpr int year = 361;

    void Remember(std::string_view event, int day) const;
    int Last(std::string_view event) const;  // 0: never
    bool HasRested(std::string_view event, int days, int today) const;

  private:
    explicit EventDays(std::string_view kind) : kind_(kind) {}

    std::string kind_;
};

}  // namespace Vellmoor
