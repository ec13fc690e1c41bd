/*
 * Answers a request for a portrait by passing the template's key, sex and isTE to NotBuilt.
 */
#include "role/creation/portraits.h"

#include "base/not_built.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

std::string GetRandomLihuiDataStr(const RoleStructureTable& row, int sex, bool isTE) {
    NotBuilt("RoleStructureTable.GetRandomLihuiDataStr", {row.PK(), sex, isTE});
    return "";
}

}  // namespace Vellmoor
