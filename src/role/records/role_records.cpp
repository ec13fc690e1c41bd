// Where the records learn the classes of their children, so that their headers need none of them.
#include "articles/records/article_instance_sp.h"
#include "arts/records/wu_xue_sp.h"
#include "role/records/role_relation_table_sp.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/records/xia_ke_behavior_report.h"
#include "script/records/game_record_flag_sp.h"
#include "sect/records/transaction_table_sp.h"

namespace Vellmoor {

RoleRelationTableSP::RoleRelationTableSP() = default;
RoleSoldierGroupSP::RoleSoldierGroupSP() = default;
RoleSP::RoleSP() = default;
RoleStateMachineSP::RoleStateMachineSP() = default;
RoleTraitSP::RoleTraitSP() = default;
XiaKeBehaviorReport::XiaKeBehaviorReport() = default;

}  // namespace Vellmoor
