#include "life/recruits.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

const std::vector<Shared<RoleSP>>& SimpleSelectXiaKe(int32_t count, int32_t lv, std::string_view labels) {
    NotBuilt("VellmoorGame.SimpleSelectXiaKe", {count, lv, labels});
    static const std::vector<Shared<RoleSP>> nobody;
    return nobody;
}

}  // namespace Vellmoor
