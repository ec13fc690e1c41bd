#include "role/relations/relation_texts.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

int32_t SelectRelationDescID(RoleSP& role, std::string_view targetKey) {
    NotBuilt("VellmoorGame.SelectRelationDescID", {role.Key, targetKey});
    return -1;
}

}  // namespace Vellmoor
