#include "life/recruits.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

const std::vector<Shared<RoleSP>>& SimpleSelectXiaKe(int count, int lv, std::string_view labels) {
    NotBuilt("VellmoorGame.SimpleSelectXiaKe", {count, lv, labels});
    static const std::vector<Shared<RoleSP>> nobody;
    return nobody;
}

void ConfigSelectXiaKeRelation(const Shared<RoleSP>& xiake) {
    NotBuilt("VellmoorGame.ConfigSelectXiaKeRelation", {xiake->Key});
}

}  // namespace Vellmoor
