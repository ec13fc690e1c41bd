/*
 * Copies the five aptitudes from the role's template row into its record, so that the table's
 * values replace the saved ones. InitBind does so for roles that name a template.
 */
#include "role/records/role_sp.h"

#include "base/field_text.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

static int32_t AptitudeIn(const Text& column, const RoleStructureTable& row) {
    // An empty column stops the copying with the row's key in the message.
    if (column.empty()) throw FormatError(row.key + " lacks one of its five aptitudes");
    return FromText<int32_t>(column);
}

void RoleSP::InitBind() {
    if (!XmlRoleKey.Get().empty()) SynchronizationRoleTemplateXML();
}

bool RoleSP::SynchronizationRoleTemplateXML() {
    auto row = ConfigTable::Get<RoleStructureTable>(XmlRoleKey);
    // Returns before anything is written, so the role keeps the aptitudes it had.
    if (!row) return GameDebug::LogWarning("同步侠客模板XML失败：" + XmlRoleKey), false;
    ZhiHuiAptitude = AptitudeIn(row->zhihuiAptitude, *row);
    GuanLiAptitude = AptitudeIn(row->guanliAptitude, *row);
    WaiGongAptitude = AptitudeIn(row->waigongAptitude, *row);
    NeiGongAptitude = AptitudeIn(row->neigongAptitude, *row);
    QingGongAptitude = AptitudeIn(row->qinggongAptitude, *row);
    return true;
}

}  // namespace Vellmoor
