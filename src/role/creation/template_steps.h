// What a role takes over from its template, step by step. The ways of making roles put them together.
#pragma once

#include <functional>

#include "base/shared.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

class RoleSP;
class RoleStructureTable;

// Who it is: the person of the template, or somebody drawn for it.
void InitRoleFromXmlBase(RoleSP& role, const RoleStructureTable& row);
// Aptitudes, attributes, hobbies, traits, and what happened before.
void BindRoleTemlateAttribute(const Shared<RoleSP>& role, const RoleStructureTable& row);
// With affixes by that level.
void InitRoleFromXmlArticle(RoleSP& role, const RoleStructureTable& row, int slv);
// All of it, with arts.
void InitRoleFromXml(const Shared<RoleSP>& role, const RoleStructureTable& row);

void SetBaseAttributes(RoleSP& role, const RoleStructureTable& row);
void GainFixedTraits(RoleSP& role, const RoleStructureTable& row);
void GenRoleTemlateInitBehaviors(const Shared<RoleSP>& role, const RoleStructureTable& row);

// --- Drawn ---

int DrawAge(std::string_view range);               // "18-24", both included; "20" is that age
std::string DrawBirthday(std::string_view range);  // "3#1-5#20" is a day between them, as month/day
int DrawGender(const RoleStructureTable& row);     // 1 for a man
// Of several faces that are drawn so, the one that is least taken for somebody else: one of the player's own
// people, somebody of the world, or whoever may come yet.
std::string DrawUnlikeOthers(const std::function<std::string()>& draw);
std::string DrawFace(const RoleStructureTable& row, int sex);
// Between which ages a face belongs; empty where it could have any.
std::string AgesOf(std::string_view portrait);

// Nobody yet, and nowhere.
Shared<RoleSP> MakeRole();

}  // namespace Vellmoor
