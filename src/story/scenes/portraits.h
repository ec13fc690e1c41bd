// Faces for people who have none of their own: a row says which heads, faces and bodies somebody like that
// may have, and each time another one is put together.
#pragma once

#include <string>

namespace Vellmoor {

class LiHuiConfigTable;

std::string GetRandomLihuiDataStr(const LiHuiConfigTable& row);

}  // namespace Vellmoor
