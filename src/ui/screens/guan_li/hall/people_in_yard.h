// Who stands in the courtyard with the leader: guests first, then members, the unusual before the usual and
// who came last before the old ones.
#pragma once

#include <string>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class TerritoryLocationSP;
class XiaKeBehaviorReport;

struct PersonInYard {
    Shared<RoleSP> role;
    Shared<TerritoryLocationSP> place;   // where he can be met; none: he only stands about
    std::string birthday;                // how long it is ahead, if it is near
    Shared<XiaKeBehaviorReport> lately;  // what there was between him and somebody else, if it is news
    std::string doing;                   // empty where nobody wrote a line about it
};

constexpr size_t mostPeopleInYard = 13;
std::vector<PersonInYard> PeopleInYard();

}  // namespace Vellmoor
