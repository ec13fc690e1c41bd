// Where the player gets what somebody likes: of all shops, those that always have it and are easily found.
//     WhereToBuyFor(*role)  // "柳溪茶馆的茶柜有大叶茶，柳溪杂货铺有残书"
#pragma once

#include <string>

namespace Vellmoor {

class RoleSP;

// What no such shop has is left out.
std::string WhereToBuyFor(const RoleSP& role);

}  // namespace Vellmoor
