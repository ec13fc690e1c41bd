// The soldiers who follow a hero into battle, in groups of one school and grade.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "base/shared.h"

namespace Vellmoor {
class RoleSP;
class RoleSoldierGroupSP;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

using SoldierGroups = std::vector<Shared<RoleSoldierGroupSP>>;

int32_t GetLeaderSoliderCount(RoleSP& role);  // the most that it can lead
int32_t GetSoliderGroupCount(const RoleSP& role);
int32_t GetSoliderGroupDeadCount(const RoleSP& role);
int32_t GetSoliderGroupLiveCount(const RoleSP& role);

const SoldierGroups& GetSoldierGroups(const RoleSP& role);
Shared<RoleSoldierGroupSP> GetSoldierGroup(const RoleSP& role, std::string_view key);  // empty when none
bool HasSoldierGroup(const RoleSP& role, std::string_view key);
bool HasSoldierGroupTemplate(const RoleSP& role, int32_t index);
void AddSoldierGroup(RoleSP& role, int32_t liupaiTemplate, int32_t level, int32_t count);
void RemoveSoldierGroup(RoleSP& role, std::string_view key);
void RestoreSoldierGroup(RoleSP& role);  // all dead are replaced

// One group. Its key is the school's index, # and the grade.
std::string SoldierGroupKey(const RoleSoldierGroupSP& group);
std::string SoldierGroupName(const RoleSoldierGroupSP& group);  // after its school
int32_t LiveCount(const RoleSoldierGroupSP& group);
void ChangeCount(RoleSoldierGroupSP& group, int32_t number);
void ChangeDeadCount(RoleSoldierGroupSP& group, int32_t number);
void RestoreLive(RoleSoldierGroupSP& group);

}  // namespace Vellmoor::XiaKeExtension
