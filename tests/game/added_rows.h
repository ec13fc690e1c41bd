// Rows that a test needs beside the real content, or in its place.
#pragma once

#include "persist/tables/bean_dict.h"
#include "persist/tables/config_table.h"
#include "persist/tables/config_table_basic.h"

namespace Vellmoor {

template <class T>
void AddRow(const Shared<T>& row) {
    auto& tables = ConfigTable::Instance().Values();
    auto name = TypeNameOf<T>();
    auto* table = tables.Find(name);
    (table == nullptr ? tables.Add(name, {}) : *table).Add(row->PK(), row);
}

}  // namespace Vellmoor
