/*
 * Changes a place according to its plan the moment the work starts. CarryOut tells the player and
 * hands over to Build, Destroy, Repair or Extend. Build and Destroy share an order: the old
 * building is cleared out, the key changes together with the names that refer to it, the counters
 * start again, and only then come the features of the new building. Extend adds to what stands
 * there, and may write what it drew back into the plan, where the construction reports read it.
 */
#include "territory/building/plan_results.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/random_element_sets.h"
#include "game/records/game_runtime_data.h"
#include "log/game_debug.h"
#include "places/game_territory_system.h"
#include "places/place_being_set_up.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "territory/building/building_system.h"
#include "territory/building/construction_reports.h"
#include "territory/economy/location_services.h"
#include "territory/map/location_features.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using Place = Shared<TerritoryLocationSP>;

void TellPlayer(std::string_view text, std::initializer_list<Value> values) {
    UIUtility::DisplyPopUpText(Format(text, values));
}

void Rename(Saved<Text>& name, std::string_view from, const Text& to) {
    if (name.Get() == from) name = to;
}

// Whatever names the place by its building follows it. Jobs and plans know the place itself; people and
// strategy trees mean the first one of that name.
void ChangeBuilding(TerritoryLocationSP& place, const Text& buildEntityKey) {
    auto run = GameRuntimeData::Instance();
    auto before = place.LocationID();
    // Has to be asked before the key changes: LocationID is read again afterwards, and the old
    // name might no longer lead to this place.
    bool isFirstOfName =
        System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(before).Get() == &place;
    place.BuildEntityKey = buildEntityKey;
    Text now = place.LocationID();

    int id = place.Id();
    for (const auto& project : run->WorkProjects) {
        if (project->LocationRecord == id) project->LocationID = now;
    }
    for (const auto& plan : run->CurrentBuildPlanList) {
        if (plan->LocationRecord == id) plan->LocationID = now;
    }
    // With two places of one name, rebuilding the second leaves everybody where the name led
    // before: at the first.
    if (!isFirstOfName) return;
    for (const auto& tree : run->StrategyTreeSPList) Rename(tree->LocationID, before, now);
    for (const auto& person : GetGameAllRolesData()) Rename(person->GlobalPos, before, now);
}

// The people go first, while the place still has its name; then everything that belonged to the building.
void LeaveBuilding(TerritoryLocationSP& place) {
    RemoveLocationRegulator(place);
    // A copy, because the loop takes features out of the place's own list. Those of another type
    // than Build stay.
    auto features = place.FeatureList.Get();
    for (const auto& feature : features) {
        auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature->FeatureKey);
        if (row && row->FeatureType() == TerritoryBuildFeatureType::Build)
            RemoveTerritoryLocationFeature(place, feature);
    }
    place.ClearExtensionRecords();
}

// For Build, Destroy and Repair, ScaleNumber is the whole new scale; for Extend it is what is
// added.
void BeginAnew(TerritoryLocationSP& place, const BuildingPlanSP& plan) {
    place.MaxExtensionCount = plan.MaxExtensionCount.Get();
    place.CurrentExtensionCount = 0;
    place.CurrentScaleLv = plan.ScaleNumber.Get();
}

void Build(const Place& place, BuildingPlanSP& plan) {
    LeaveBuilding(*place);
    ChangeBuilding(*place, plan.BuildEntityKey);
    BeginAnew(*place, plan);
    place->CurrentBuildTeamKey = plan.BuildTeamKey.Get();
    place->PropertyType = TerritoryPropertyType::Hallvar;

    PlaceBeingSetUp scriptsSpeakOf(place);
    if (!plan.FinishBuildFeatures.Get().empty()) {
        for (const auto& feature : GetBuildStructInitFeatures(plan.FinishBuildFeatures)) {
            AddTerritoryLocationFeature(*place, feature, true);
            GameDebug::Log("获得图纸附加特性：" + feature);
        }
    }
    InitTerritoryLocationFeature(*place, true);
    InitTerritoryLocationExtensionTableRecord(*place, true);
}

void Destroy(const Place& place, BuildingPlanSP& plan) {
    // Comes first because its text uses ShowName, which should still be that of the building being
    // pulled down.
    GenerateConstructionReport(*place, plan);
    LeaveBuilding(*place);
    ChangeBuilding(*place, plan.BuildEntityKey);
    BeginAnew(*place, plan);
    place->PropertyType = TerritoryPropertyType::Hallvar;
    InitTerritoryLocationFeature(*place, true);
}

void Repair(const Place& place, BuildingPlanSP& plan) {
    // The building's key, features and extension records are not touched here; only the counters,
    // the scale and the team are set.
    BeginAnew(*place, plan);
    place->CurrentBuildTeamKey = plan.BuildTeamKey.Get();
}

// One of the nodes to which a node of chance leads; the node itself when there is none.
Row<TerritoryBuildExtensionTable> DrawNext(const Row<TerritoryBuildExtensionTable>& node) {
    auto next =
        RandomElementSets::CreateRandomElementSetsForStr(node->nextTableKeys, "default").PopupElement();
    // Both an empty draw and a key without a row fall back to the node itself, so the caller can
    // use the result without a null check.
    auto drawn = next ? TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(next->key) : nullptr;
    return drawn ? drawn : node;
}

void Extend(const Place& place, BuildingPlanSP& plan) {
    auto node = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(plan.ExtensionTableKey);
    if (!node) return;
    if (node->NodeType() == ExtensionTableNodeType::RandomSelect) {
        // The chance node gets a record of its own with scale 0; the drawn one is recorded below
        // with its real values.
        place->AddExtensionFinishRecord(node->key, 0, "None");
        node = DrawNext(node);
        // The draw replaces what the plan said, here with option 1, so that the finish report
        // tells the scale and features really gained.
        plan.ScaleNumber = node->GetExtensionScaleNumber(1);
        plan.FinishBuildFeatures = Text(System<BuildingSystem>().GetExtensionFeatures(*node, 1));
    }
    place->AddExtensionFinishRecord(node->key, plan.ScaleNumber, plan.FinishBuildFeatures);
    // A place of scale 3 with a plan of 2 stands at 5 at once, before the days of work have
    // passed.
    place->CurrentScaleLv += plan.ScaleNumber;
    TellPlayer(plan.ScaleNumber > 0 ? "扩建{0} - 规模增加{1}" : "扩建{0}",
               {place->ShowName(), plan.ScaleNumber});
    for (const auto& key : Lines(plan.FinishBuildFeatures.Get())) {
        if (auto feature = AddTerritoryLocationFeature(*place, key, true))
            TellPlayer("{0}获得特性【{1}】", {place->ShowName(), feature->name});
    }
}

}  // namespace

std::string NameOfNewBuilding(const BuildingPlanSP& plan) {
    auto entity = BuildEntity::GetBuildEntity(plan.BuildEntityKey);
    return entity ? Split(entity->showName, "/")[0] : "";  // the second name is that of its ruin
}

void CarryOut(const Place& place, BuildingPlanSP& plan) {
    switch (plan.PlanType.Get()) {
        case BuildingPlanType::Build:
            TellPlayer("建造{0}", {NameOfNewBuilding(plan)});
            // The plan lets go of its article as it is used up, so carrying it out again would not
            // take a second one.
            if (auto article = std::exchange(plan.planArticle, nullptr))
                System<ArticleSystem>().RemoveArticleWareHouse(article, 1);
            return Build(place, plan);
        case BuildingPlanType::Extension:
            return Extend(place, plan);
        case BuildingPlanType::Destroy:
            TellPlayer("拆除{0}", {place->ShowName()});
            return Destroy(place, plan);
        case BuildingPlanType::Repair:
            TellPlayer("修复{0}", {place->ShowName()});
            return Repair(place, plan);
    }
}

}  // namespace Vellmoor
