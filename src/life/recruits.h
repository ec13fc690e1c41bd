// Who would like to join the sect: some are drawn, the player looks at them, and perhaps takes one in.
#pragma once

#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {

class RoleSP;

// So many of an aptitude grade from 1 to 5, those with one of the labels first: "少年#医者&江湖", or "All".
// They wait until others are drawn.
const std::vector<Shared<RoleSP>>& SimpleSelectXiaKe(int count, int lv, std::string_view labels);
// The same for points of talent that the sect has gathered.
const std::vector<Shared<RoleSP>>& SelectXiaKeForPoints(int price, int count, int lv,
                                                        std::string_view labels);
// Whom somebody new gets on with, or doesn't.
void ConfigSelectXiaKeRelation(const Shared<RoleSP>& xiake);

}  // namespace Vellmoor
