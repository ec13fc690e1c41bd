// One of several people was touched: the album opens with him, and the others follow in their order.
#pragma once

#include <vector>

#include "base/shared.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

inline void LookAtFirst(const Shared<RoleSP>& first, const std::vector<Shared<RoleSP>>& people) {
    std::vector<Shared<RoleSP>> order{first};
    std::ranges::copy_if(people, std::back_inserter(order), [&](const auto& role) { return role != first; });
    UIUtility::OpenLookRoleDetail(std::move(order), false);
}

}  // namespace Vellmoor
