// The past of somebody new, chosen by the player: round by round he is offered up to four experiences, takes
// one, and pays for it with the points that the newcomer brings.
//     ExperienceDeal deal(role);
//     for (auto offers = deal.Offer(); !offers.empty(); offers = deal.Offer()) deal.Take(Choose(offers));
#pragma once

#include <set>
#include <string>
#include <vector>

#include "base/shared.h"
#include "game/random_element_sets.h"
#include "role/tables/xia_ke_experience_select_table.h"

namespace Vellmoor {

class RoleSP;

class ExperienceDeal {
  public:
    using Experience = Row<XiaKeExperienceSelectTable>;

    explicit ExperienceDeal(const Shared<RoleSP>& role);

    // Empty once all is spent, and where nothing fits any more.
    std::vector<Experience> Offer();
    void Take(const Experience& experience);

    int32_t PointsLeft() const { return mostPoints - spentPoints; }
    bool IsSpent() const { return spentPoints >= mostPoints || picks >= mostPicks; }

    int32_t spentPoints = 0, mostPoints = 0;
    int32_t picks = 0, mostPicks = 0;

  private:
    // What a round has by now: one that costs half of the points or more, and up to three others.
    struct Round {
        bool hasBig = false;
        int others = 0;
    };
    bool Fits(int32_t cost, Round& round) const;

    Shared<RoleSP> role_;
    RandomElementSets fitting_;
    std::set<std::string> offered_;  // nothing comes twice
};

}  // namespace Vellmoor
