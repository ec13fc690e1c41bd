#include "territory/building/building_system.h"

#include "base/not_built.h"

namespace Vellmoor {

void BuildingSystem::SetTeamBuildActive(std::string_view, bool) {
    NotBuilt("BuildingSystem.SetTeamBuildActive");
}

bool BuildingSystem::HasTeamBuildActive(std::string_view) const {
    NotBuilt("BuildingSystem.HasTeamBuildActive");
    return false;
}

int BuildingSystem::GetBuildTeamSpendChanNeng(std::string_view) const {
    NotBuilt("BuildingSystem.GetBuildTeamSpendChanNeng");
    return 0;
}

int BuildingSystem::GetBuildTeamCurrentChanNeng(std::string_view) const {
    NotBuilt("BuildingSystem.GetBuildTeamCurrentChanNeng");
    return 0;
}

std::vector<std::string> BuildingSystem::GetActiveBuildTeam() const {
    NotBuilt("BuildingSystem.GetActiveBuildTeam");
    return {};
}

std::vector<BuildingSystem::Team> BuildingSystem::GetBuildTeamList() const {
    NotBuilt("BuildingSystem.GetBuildTeamList");
    return {};
}

BuildingSystem::Team BuildingSystem::GetCurrentBuildTeam() {
    NotBuilt("BuildingSystem.GetCurrentBuildTeam");
    return {};
}

BuildingSystem::Plans BuildingSystem::GetBuildTeamCurrentPlans(std::string_view) const {
    NotBuilt("BuildingSystem.GetBuildTeamCurrentPlans");
    return {};
}

BuildingSystem::Plans BuildingSystem::GetBuildingEnablePlanList(const TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.GetBuildingEnablePlanList");
    return {};
}

BuildingSystem::Plan BuildingSystem::GenerateDestroyPlan(const TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.GenerateDestroyPlan");
    return {};
}

BuildingSystem::Plan BuildingSystem::GenerateRepairPlan(const TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.GenerateRepairPlan");
    return {};
}

BuildingSystem::Plan BuildingSystem::GenerateExtensionPlan(const TerritoryLocationSP&,
                                                           const TerritoryBuildExtensionTable&, int) const {
    NotBuilt("BuildingSystem.GenerateExtensionPlan");
    return {};
}

BuildingSystem::Plan BuildingSystem::GenerateNormalExtensionPlan(const TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.GenerateNormalExtensionPlan");
    return {};
}

BuildingSystem::Plan BuildingSystem::ConnectBuilTeamToBuildingPlan(const Plan&, const Team&) const {
    NotBuilt("BuildingSystem.ConnectBuilTeamToBuildingPlan");
    return {};
}

Verdict BuildingSystem::CanBuild(TerritoryLocationSP&, const BuildingPlanSP&) const {
    NotBuilt("BuildingSystem.CanBuild");
    return Verdict::No("");
}

Verdict BuildingSystem::CanExtend(TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.CanExtend");
    return Verdict::No("");
}

Verdict BuildingSystem::CanExtend(TerritoryLocationSP&, const TerritoryBuildExtensionTable&) const {
    NotBuilt("BuildingSystem.CanExtend");
    return Verdict::No("");
}

bool BuildingSystem::ComfirmBuildingPlan(TerritoryLocationSP&, const Plan&) {
    NotBuilt("BuildingSystem.ComfirmBuildingPlan");
    return false;
}

BuildingSystem::Plan BuildingSystem::GetBuildingOrExtensionPlan(const TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.GetBuildingOrExtensionPlan");
    return {};
}

bool BuildingSystem::HasBuildingOrExtensioningLocation(const TerritoryLocationSP&) const {
    NotBuilt("BuildingSystem.HasBuildingOrExtensioningLocation");
    return false;
}

void BuildingSystem::RefreshBuildingAndExtensioningPlanTimes(int) {
    NotBuilt("BuildingSystem.RefreshBuildingAndExtensioningPlanTimes");
}

void BuildingSystem::CheackBuildingAndExtensioningFinish() {
    NotBuilt("BuildingSystem.CheackBuildingAndExtensioningFinish");
}

void BuildingSystem::SetBuildTeamSpendChanNeng(std::string_view, int) {
    NotBuilt("BuildingSystem.SetBuildTeamSpendChanNeng");
}

std::string BuildingSystem::GetExtensionFeatures(const TerritoryBuildExtensionTable&, int) {
    NotBuilt("BuildingSystem.GetExtensionFeatures");
    return {};
}

}  // namespace Vellmoor
