#include "story/competition_system.h"

#include "base/not_built.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

void CompetitionSystem::ResetInit() {
    NotBuilt("CompetitionSystem.ResetInit");
}

void CompetitionSystem::ConfigCompetitionInfo(CompetitionMode mode, std::string_view targetAttribute,
                                              float targetValue, std::string_view targetTag) {
    NotBuilt("CompetitionSystem.ConfigCompetitionInfo",
             {NameOf(mode), targetAttribute, targetValue, targetTag});
}

void CompetitionSystem::CofigExp(int32_t execution, float factor) {
    NotBuilt("CompetitionSystem.CofigExp", {execution, factor});
}

void CompetitionSystem::BindSelectRole(const Shared<RoleSP>& /*role*/) {
    NotBuilt("CompetitionSystem.BindSelectRole");
}

std::string CompetitionSystem::QuickCompetition(std::string_view attribute, float targetValue,
                                                std::string_view tag, const Shared<RoleSP>& /*role*/) {
    NotBuilt("CompetitionSystem.QuickCompetition", {attribute, targetValue, tag});
    return "";
}

}  // namespace Vellmoor
