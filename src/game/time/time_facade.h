// Where the game's calendar stands, and everything that has to happen when an hour, a day, a xun or a month
// has passed. The steps don't move the calendar: the adventure map does both, in its own order.
#pragma once

namespace Vellmoor {

class TimeFacade {
  public:
    int GameYear() const;
    int GameMonth() const;
    int GameDay() const;
    int GameXun() const;
    // A month has three xun of ten days.
    static int GetDayToXun(int day);
    static int GetEndDayMatchStartDay(int startDay);

    void RunHourPassLogic(int number);
    void RunDayPassLogic(int number);
    void RunXunPassLogic(int number);
    void RunMonthPassLogic(int number);
};

}  // namespace Vellmoor
