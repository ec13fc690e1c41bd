// What the leader teaches his people himself, an hour at a time, alone or in a class, and what he learns from
// those who are ahead of him. Nobody teaches what he doesn't know better.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// By how much he knows more of it; less than nothing where the pupil is ahead.
float LeadersLead(RoleSP& pupil, std::string_view attribute);
bool LeaderKnowsMoreOf(RoleSP& pupil, std::string_view attribute);

struct HourOfLesson {
    int32_t exp = 0;
    std::string progress;   // "再教两回就到4", or "到4了"
    bool hasGrown = false;  // to a next whole number
};
// Whoever has come to a next whole number knows it until the next hour: CDTHasRoleFlag:刚长进
HourOfLesson LearnFrom(RoleSP& teacher, RoleSP& pupil, std::string_view attribute, int32_t exp);

// Who can come to a class. Whoever is ill stays in bed, and whoever has just learnt something practises it.
std::vector<Shared<RoleSP>> ClassFor(std::string_view attribute);
// What each of so many hears of what he would hear alone.
float HeardInClassOf(size_t pupils);

}  // namespace Vellmoor
