#include "story/com_competition_system.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void ComCompetitionSystem::ConfigCompetition(const std::vector<std::string>& keys,
                                             const std::vector<Shared<RoleSP>>& roles, int32_t lv) {
    NotBuilt("ComCompetitionSystem.ConfigCompetition", {keys.size(), roles.size(), lv});
}

}  // namespace Vellmoor
