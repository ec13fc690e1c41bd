// Somebody on one sheet: who he is, and all that he is worth in a fight.
#pragma once

#include <string>
#include <string_view>

namespace Vellmoor {

std::string RoleSheet(std::string_view key);  // an error when there is nobody of that key
std::string MemberSheets();

}  // namespace Vellmoor
