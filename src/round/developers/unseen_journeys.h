// Somebody who travels while a year is played, as often as his donkey can. Nobody sees it: he reads quickly,
// and at each stop he does the first thing that he can.
#pragma once

#include <algorithm>
#include <map>
#include <string>

#include "engine/loop/routine.h"
#include "persist/tables/row_type.h"

namespace Vellmoor {

class TravelGlobalConfig;

class UnseenJourneys {
  public:
    // At most one. Gives what it has brought; nothing where he stays at home.
    engine::RoutineOf<std::string> TravelOnce();

    int earned = 0, count = 0;  // of silver, and on how many journeys

  private:
    Row<TravelGlobalConfig> Choose();
    void FeedDonkey();
    static engine::Routine Walk();
    static void DoSomething();

    bool hasDonkey_ = false;
    int power_ = 0;  // what it can still do
    std::map<std::string, int> timesOn_;
};

}  // namespace Vellmoor
