// The secret techniques (奥义) that a role can use in battle, and those that it does use. A hero of the sect
// has those that his arts give together, and chooses up to five of them. All others have those of their
// template.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "persist/tables/config_table.h"

namespace Vellmoor {
class RoleSP;
class WuXueAoYiTable;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

constexpr size_t mostAoYiInUse = 5;

const std::vector<Row<WuXueAoYiTable>>& WuXueAoYis(RoleSP& role);
bool HasAoYi(RoleSP& role);

// Keys, for all but heroes of the sect with # and a weight.
std::vector<std::string> GetCurrentUseAoYiKeys(RoleSP& role);
std::vector<std::string> GetCurrentUseConfigAoYiKeys(RoleSP& role);
size_t GetCurrentUseAoYiCount(RoleSP& role);
bool IsActiveUseAoYi(RoleSP& role, std::string_view key);
void ActiveUseAoYiKeys(RoleSP& role, std::string_view key);
void CancelUseAoYiKeys(RoleSP& role, std::string_view key);

// Whenever its arts change. What it can't use any more is dropped, and others take its place.
void RefreshWuXueAoYi(RoleSP& role);
void FirstRefreshWuXueAoYi(RoleSP& role);  // unless it was done, and the role is still on the same side

}  // namespace Vellmoor::XiaKeExtension
