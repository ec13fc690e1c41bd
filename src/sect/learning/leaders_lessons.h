// What the leader teaches a member himself, an hour at a time. Nobody teaches what he doesn't know better.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

namespace Vellmoor {

class RoleSP;

bool LeaderKnowsMoreOf(RoleSP& pupil, std::string_view attribute);

struct HourOfLesson {
    int32_t exp = 0;
    std::string progress;  // "再教两回就到4", or "到4了"
};
// Whoever has come to a next whole number knows it until the next hour: CDTHasRoleFlag:刚长进
HourOfLesson LearnFromLeader(RoleSP& pupil, std::string_view attribute, int32_t exp);

}  // namespace Vellmoor
