// How things go between the warehouse and the hands of those who wear them.
#pragma once

#include "base/shared.h"

namespace Vellmoor {

class ArticleInstanceSP;
class RoleSP;

// At home the piece that was worn before goes to the warehouse, unless it is private.
void ChangeRoleEquipment(RoleSP& role, const Shared<ArticleInstanceSP>& article);
void DisChargeRoleEquipment(RoleSP& role, const Shared<ArticleInstanceSP>& article);

// One piece that is used up: out of the role's bag, or the warehouse.
void TakeAway(const Shared<RoleSP>& role, const Shared<ArticleInstanceSP>& article);

}  // namespace Vellmoor
