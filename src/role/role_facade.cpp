/*
 * Passes calls of these role operations on to NotBuilt, with the operation's name and, for some,
 * its arguments. No role is created or changed here. The two methods that return a role hand back
 * an empty pointer once NotBuilt returns, so callers must check the result before using it.
 */
#include "role/role_facade.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"

namespace Vellmoor {

// The role must not be empty, since its key is read for the report.
void RoleFacade::AddXiaKeMember(const Shared<RoleSP>& role) {
    NotBuilt("VellmoorGame.AddXiaKeMember", {role->Key});
}

Shared<RoleSP> RoleFacade::GenerateGodRole(RoleGodType type, std::string_view roleTemplate, bool visible) {
    NotBuilt("VellmoorGame.GenerateGodRole", {NameOf(type), roleTemplate, visible});
    return nullptr;
}

Shared<RoleSP> RoleFacade::CreateNPNXml(std::string_view roleTemplate, std::string_view birthPlaceEntity,
                                        std::string_view selfFaction, int sLv) {
    NotBuilt("VellmoorGame.CreateNPNXml", {roleTemplate, birthPlaceEntity, selfFaction, sLv});
    return nullptr;
}

void RoleFacade::RunRoleTrait(RoleTraitStateDurationType durationType, int /*number*/) {
    NotBuilt("VellmoorGame.RunRoleTrait", {NameOf(durationType)});
}

void RoleFacade::RunXiaKeRestoreExecutionLogic() {
    NotBuilt("VellmoorGame.RunXiaKeRestoreExecutionLogic");
}

void RoleFacade::RunXiaKeRestoreHpLogic() {
    NotBuilt("VellmoorGame.RunXiaKeRestoreHpLogic");
}

void RoleFacade::RefreshXiaKeAutoGainTraitXun() {
    NotBuilt("VellmoorGame.RefreshXiaKeAutoGainTraitXun");
}

void RoleFacade::RefreshAllNPCStateResetTimes() {
    NotBuilt("VellmoorGame.RefreshAllNPCStateResetTimes");
}

}  // namespace Vellmoor
