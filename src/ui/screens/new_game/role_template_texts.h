// What a template of roles promises, in lines for the player.
#pragma once

#include <string>

namespace Vellmoor {

class RoleStructureTable;

std::string AptitudesOf(const RoleStructureTable& row);
std::string AttributesOf(const RoleStructureTable& row);
std::string TraitsOf(const RoleStructureTable& row);  // 静如深潭、过目不忘

}  // namespace Vellmoor
