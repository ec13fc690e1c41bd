// Where the player gets what somebody likes: of all shops, those that always have it and are easily found.
//     WhereToBuyFor(*role)  // "柳溪茶馆的茶柜有清茶，柳溪杂货铺有古籍"
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

// What no such shop has is left out.
std::string WhereToBuyFor(const RoleSP& role);

}  // namespace Vellmoor
