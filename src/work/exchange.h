// Whoever is free may be no match for somebody who does something else. Where both earn clearly more if they
// exchange, the free one takes over that other job.
#pragma once

#include <string>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;
class WorkProjectSP;

struct Exchange {
    Shared<RoleSP> who;          // for the open job; empty where it isn't worth the trouble
    Shared<WorkProjectSP> from;  // what he does now
    Shared<RoleSP> successor;    // there
    int gain = 0;                // liang that both bring in ten days, more than now

    std::string WhoFollowsHim() const;  // "迎香客换高守义去"
};
Exchange BestExchange(const Shared<WorkProjectSP>& open, const Shared<RoleSP>& free);

// He goes there, or they exchange.
void SendToWork(const Shared<WorkProjectSP>& open, RoleSP& free, const Exchange& exchange);

}  // namespace Vellmoor
