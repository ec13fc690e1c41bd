// Which secret techniques somebody has: heroes find them by combining their arts, all others have those of
// their template.
#pragma once

#include "arts/tables/wu_xue_ao_yi_table.h"
#include "util/container/ordered_map.h"

namespace Vellmoor {

class RoleSP;

// By the features that they need together: "剑#掌".
OrderedMap<std::vector<Row<WuXueAoYiTable>>> WuxueAoYiMatchDic();
// What the arts in the role's first position unlock.
std::vector<Row<WuXueAoYiTable>> GetMatchAoYi(const RoleSP& role);

struct ConfiguredAoYi {
    Row<WuXueAoYiTable> technique;
    int aoyiWeight;  // how readily it is used
};
std::vector<ConfiguredAoYi> GetConfigAoYi(const RoleSP& role);

}  // namespace Vellmoor
