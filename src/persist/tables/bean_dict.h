// The rows of all tables, by the name of their class and then by their key.
#pragma once

#include "persist/tables/base_bean.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

using BeanTable = OrderedMap<Shared<BaseBean>>;
using BeanDict = OrderedMap<BeanTable>;

inline size_t RowCount(const BeanDict& tables) {
    size_t count = 0;
    for (const auto& [type, rows] : tables) count += rows.Count();
    return count;
}

}  // namespace Vellmoor
