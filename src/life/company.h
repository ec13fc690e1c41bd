// With whom somebody spends his day. People meet over the same work, and come back to those whom they like,
// or can't stand: so a few of many become friends, and not everybody a little.
#pragma once

#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// The likeliest tend to stand first.
std::vector<Shared<RoleSP>> InOrderOfMeeting(const RoleSP& role, const std::vector<Shared<RoleSP>>& others);

}  // namespace Vellmoor
