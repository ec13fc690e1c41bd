// Operations whose bodies still have to be written.
#include "base/errors.h"
#include "base/not_built.h"
#include "battle/attributes/battle_atrribute.h"
#include "role/attributes/xia_ke_attribute.h"
#include "script/game_script_trigger_machine.h"
#include "arts/records/wu_xue_sp.h"
#include "articles/records/article_instance_sp.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "sect/records/transaction_table_sp.h"
#include "role/belongings/bag.h"
#include "role/traits/skills.h"
#include "role/traits/traits.h"
#include "role/wuxue/martial_arts.h"

namespace Vellmoor {

using namespace XiaKeExtension;

void XiaKeExtension::AddArticle(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*article*/) {
    NotBuilt("XiaKeExtension.AddArticle");
}

void XiaKeExtension::RemoveArticle(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*article*/, int /*count*/) {
    NotBuilt("XiaKeExtension.RemoveArticle");
}

void XiaKeExtension::SetCurrentEquipment(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*equip*/) {
    NotBuilt("XiaKeExtension.SetCurrentEquipment");
}

void XiaKeExtension::TakeOff(RoleSP& /*role*/, const Shared<ArticleInstanceSP>& /*equip*/) {
    NotBuilt("XiaKeExtension.TakeOff");
}

int32_t XiaKeExtension::ChangeSkillExp(RoleSP& /*role*/, std::string_view /*skillKey*/, int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.ChangeSkillExp");
    return {};
}

void XiaKeExtension::AddTrait(RoleSP& /*role*/, const Shared<RoleTraitSP>& /*trait*/) {
    NotBuilt("XiaKeExtension.AddTrait");
}

bool XiaKeExtension::GainWuXue(RoleSP& /*role*/, std::string_view /*key*/, WuXueSPState /*state*/, int32_t /*exp*/) {
    NotBuilt("XiaKeExtension.GainWuXue");
    return {};
}

void XiaKeExtension::SetEquipWuXueState(RoleSP& /*role*/, const Shared<WuXueSP>& /*art*/, WuXueSPState /*state*/) {
    NotBuilt("XiaKeExtension.SetEquipWuXueState");
}

}  // namespace Vellmoor
