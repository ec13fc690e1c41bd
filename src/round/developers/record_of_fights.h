// What all fights have come to while somebody plays unseen. As long as it is there, nobody else reads of
// them.
#pragma once

#include <map>
#include <string>

#include "battle/field/watch_battle.h"
#include "round/developers/meanwhile.h"

namespace Vellmoor {

class RecordOfFights {
  public:
    std::string News();       // since the last time; empty where nobody fought
    std::string Sum() const;  // also who came home wounded, and how often

  private:
    struct Count {
        int won = 0, lost = 0;
    };
    void Add(const BattleReport& report);

    Count all_, told_;
    int deadDisciples_ = 0;
    std::map<std::string, int> wounded_;  // by their names
    Meanwhile<ShowBattleReport> reading_{[this](const ShowBattleReport& shown) { Add(shown.report); }};
};

}  // namespace Vellmoor
