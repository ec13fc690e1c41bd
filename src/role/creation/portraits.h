// What people look like whom nobody has drawn yet.
#pragma once

#include <string>

namespace Vellmoor {

class RoleStructureTable;

// A portrait from the parts that the template allows for that sex: 1 for a man. `isTE` takes it from the
// other drawings.
std::string GetRandomLihuiDataStr(const RoleStructureTable& row, int sex, bool isTE);

}  // namespace Vellmoor
