#include "role/records/role_sp.h"

#include "base/field_text.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

void RoleSP::InitBind() {
    if (!XmlRoleKey.Get().empty()) SynchronizationRoleTemplateXML();
}

bool RoleSP::SynchronizationRoleTemplateXML() {
    auto row = ConfigTable::Get<RoleStructureTable>(XmlRoleKey);
    if (!row) return GameDebug::LogWarning("同步侠客模板XML失败：" + XmlRoleKey), false;
    ZhiHuiAptitude = FromText<int32_t>(row->zhihuiAptitude);
    GuanLiAptitude = FromText<int32_t>(row->guanliAptitude);
    WaiGongAptitude = FromText<int32_t>(row->waigongAptitude);
    NeiGongAptitude = FromText<int32_t>(row->neigongAptitude);
    QingGongAptitude = FromText<int32_t>(row->qinggongAptitude);
    return true;
}

}  // namespace Vellmoor
