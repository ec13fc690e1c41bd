// What a role thinks of others, from -100 to 100, and what they are to each other. The words for that are the
// ones that players read: 好友, 恋人.
#pragma once

#include <cstdint>
#include <string>
#include <string_view>

#include "base/shared.h"
#include "base/sign.h"

namespace Vellmoor {
class RoleRelationTableSP;
class RoleSP;
}  // namespace Vellmoor

namespace Vellmoor::XiaKeExtension {

// Empty for somebody whom the role doesn't know.
Shared<RoleRelationTableSP> GetRelationTable(const RoleSP& role, std::string_view memberKey);
void RemoveRelationTable(RoleSP& role, std::string_view memberKey);

// With what the traits of both add.
int32_t GetRelationNumberWithSb(RoleSP& role, std::string_view memberKey);
std::string GetRelationNumberDetailWithSb(RoleSP& role, std::string_view memberKey);
void ChangeRelationNumber(RoleSP& role, std::string_view memberKey, int32_t number, bool isSet);
void ChangeRelationNumber(RoleSP& role, std::string_view memberKey, Sign sign, int32_t number);
void ChangeRelationNumberWithZhangMen(RoleSP& role, int32_t number);

// Of all members. Empty where there is nobody else.
Shared<RoleSP> WhoLikesBest(const RoleSP& role);

bool CheackIsRalationShipType(const RoleRelationTableSP& relation, std::string_view word);
// In place of what they were. 情敌 comes on top.
void ChangeRelationShip(RoleSP& role, std::string_view memberKey, std::string_view word);
// "All" forgets the other altogether.
void RemoveRelationShip(RoleSP& role, std::string_view memberKey, std::string_view word);

// Chooses anew how each is told.
void UpdateRelationDesc(RoleSP& role);

}  // namespace Vellmoor::XiaKeExtension
