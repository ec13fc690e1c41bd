/*
 * Finds rows in the single store by the name of their class and then by key. The typed templates
 * in the header come here with TypeNameOf and cast what they get. Lookups ask RunTimeFrozenChecker
 * before they touch the store. An unknown class gives an empty result, except in GetRandom, which
 * raises an error.
 */
#include "persist/tables/config_table.h"

#include "base/process_wide.h"
#include "base/random.h"
#include "persist/tables/config_table_basic.h"
#include "persist/tables/run_time_frozen_checker.h"

namespace Vellmoor {

ConfigTableBasic& ConfigTable::Instance() {
    return ProcessWide<ConfigTableBasic>();
}

Row<BaseBean> ConfigTable::Get(std::string_view key, const std::string& typeName) {
    RunTimeFrozenChecker::CheckIfFrozen("Get", key, typeName);
    if (key.empty()) return {};
    auto* rows = Instance().Values().Find(typeName);
    auto* row = rows == nullptr ? nullptr : rows->Find(key);
    return row == nullptr ? Row<BaseBean>() : *row;
}

std::vector<Row<BaseBean>> ConfigTable::GetAll(const std::string& typeName) {
    std::vector<Row<BaseBean>> all;
    ForEach(typeName, [&](const Row<BaseBean>& row) { all.push_back(row); });
    return all;
}

void ConfigTable::ForEach(const std::string& typeName,
                          const std::function<void(const Row<BaseBean>&)>& look) {
    // GetAll gets its check here too, under the same label as a direct ForEach.
    RunTimeFrozenChecker::CheckIfFrozen("GetAll", typeName);
    auto* rows = Instance().Values().Find(typeName);
    if (rows == nullptr) return;
    for (const auto& [key, row] : *rows) look(row);
}

Row<BaseBean> ConfigTable::GetRandom(const std::string& typeName) {
    RunTimeFrozenChecker::CheckIfFrozen("GetRandom", typeName);
    auto* rows = Instance().Values().Find(typeName);
    if (rows == nullptr || rows->Count() == 0) throw IndexError("no rows of " + typeName);
    // An empty table is ruled out above, or the upper bound would be -1; five rows give 0 and 4.
    auto number = SharedRandom().Integer(0, static_cast<int>(rows->Count()) - 1);
    return std::next(rows->begin(), number)->second;
}

}  // namespace Vellmoor
