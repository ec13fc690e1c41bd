// Templates that a test writes itself.
#pragma once

#include "persist/tables/bean_dict.h"
#include "persist/tables/config_table_basic.h"
#include "role/tables/role_structure_table.h"

namespace Vellmoor {

// Creates the table first if nobody has yet. The row is entered with nothing but its key, and as
// the table shares it, the caller can fill it in through the reference.
inline RoleStructureTable& AddTemplate(const std::string& key) {
    auto& tables = ConfigTable::Instance().Values();
    auto* rows = tables.Find("Vellmoor.RoleStructureTable");
    if (rows == nullptr) rows = &tables.Add("Vellmoor.RoleStructureTable", {});
    auto row = MakeShared<RoleStructureTable>();
    row->key = key;
    rows->Add(key, row);
    return *row;
}

}  // namespace Vellmoor
