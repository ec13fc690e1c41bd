// What the sect builds: the teams that do it, the plans that a place offers, and when they are finished. A
// plan takes effect at once (plan_results.h), and then keeps its team busy for its days.
#pragma once

#include <map>

#include "app/core/systems/zr_game_system.h"
#include "base/shared.h"
#include "base/verdict.h"

namespace Vellmoor {

class BuildTeamTable;
class BuildingPlanSP;
class TerritoryBuildExtensionTable;
class TerritoryLocationSP;

class BuildingSystem : public ZRGameSystem {
  public:
    using Team = Shared<const BuildTeamTable>;
    using Plan = Shared<BuildingPlanSP>;
    using Plans = std::vector<Plan>;

    void Clear() override;

    // --- Teams. What one can take on is counted in days of work. ---

    void SetTeamBuildActive(std::string_view teamKey, bool active);
    bool HasTeamBuildActive(std::string_view teamKey) const;
    int GetBuildTeamSpendChanNeng(std::string_view teamKey) const;    // taken by its plans
    int GetBuildTeamCurrentChanNeng(std::string_view teamKey) const;  // still free
    std::vector<std::string> GetActiveBuildTeam() const;
    std::vector<Team> GetBuildTeamList() const;
    Team GetCurrentBuildTeam() const;  // the first one; empty without any
    // The wanted one if it has days to spare for the plan, else another that has. If none has, the wanted
    // one.
    Team WhoHasTimeFor(const BuildingPlanSP& plan, const Team& wanted) const;
    Team WhoHasTime(int days) const;  // the first one; empty if none has so many to spare
    Plans GetBuildTeamCurrentPlans(std::string_view teamKey) const;

    // --- Plans that a place offers. None of them changes anything yet. ---

    Plans GetBuildingEnablePlanList(const TerritoryLocationSP& location) const;
    Plan GenerateDestroyPlan(const TerritoryLocationSP& location) const;
    Plan GenerateRepairPlan(const TerritoryLocationSP& location) const;
    // Each extension makes the next ones dearer, also those that have to be built before this one.
    int CostOfExtension(TerritoryLocationSP& location, const TerritoryBuildExtensionTable& node,
                        int option) const;
    // One node of its tree, in the first or the second way that the row gives.
    Plan GenerateExtensionPlan(const TerritoryLocationSP& location, const TerritoryBuildExtensionTable& node,
                               int option);
    // Simply larger, with what chance brings: the same until something is built there, however often one
    // asks. Empty when there is nothing left to add.
    Plan GenerateNormalExtensionPlan(TerritoryLocationSP& location);
    // The feature of one way to build a node: where it has several, one is drawn for the whole game, until it
    // is loaded again.
    std::string GetExtensionFeatures(const TerritoryBuildExtensionTable& node, int option);
    // Who does it; nobody when it is empty.
    Plan ConnectBuilTeamToBuildingPlan(const Plan& plan, const Team& team) const;

    // --- Whether it could be done now ---

    // A team with days to spare, the money, and room for an extension.
    Verdict CanBuild(TerritoryLocationSP& location, const BuildingPlanSP& plan) const;
    // Whether the building can still grow, and whether that node is open to it.
    Verdict CanExtend(const TerritoryLocationSP& location) const;
    Verdict CanExtend(TerritoryLocationSP& location, const TerritoryBuildExtensionTable& node) const;

    // --- Carried out ---

    // False, with a tip, when it can't be done.
    bool ComfirmBuildingPlan(const Shared<TerritoryLocationSP>& location, const Plan& plan);
    // What is being done there; empty when nothing is.
    Plan GetBuildingOrExtensionPlan(TerritoryLocationSP& location) const;
    bool HasBuildingOrExtensioningLocation(TerritoryLocationSP& location) const;

    void RefreshBuildingAndExtensioningPlanTimes(int days);
    void CheackBuildingAndExtensioningFinish();

  private:
    void SetBuildTeamSpendChanNeng(std::string_view teamKey, int days);

    Plan DrawNormalExtension(const TerritoryLocationSP& location);
    int StepsBefore(TerritoryLocationSP& location, const TerritoryBuildExtensionTable& node) const;

    std::map<std::string, std::string, std::less<>> drawnFeatures_;  // by node and option
    std::map<int32_t, Plan> drawnExtensions_;                        // by place
};

}  // namespace Vellmoor
