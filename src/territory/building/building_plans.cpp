// The part of the building system that draws up plans: what could be done, for how much, and in how many
// days.
#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/lines.h"
#include "base/random.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/config/rounding.h"
#include "game/random_element_sets.h"
#include "game/texts/display_texts.h"
#include "script/conditions.h"
#include "territory/building/building_system.h"
#include "territory/map/location_features.h"
#include "territory/records/building_plan_sp.h"
#include "territory/records/territory_location_sp.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/build_team_table.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"

namespace Vellmoor {

namespace {

using Plan = BuildingSystem::Plan;
using Article = Shared<ArticleInstanceSP>;

int Half(int number) {
    return Round(static_cast<float>(number) * 0.5f);
}

// Sets what all kinds of plan share. The team stays empty until ConnectBuilTeamToBuildingPlan
// names one, and CanBuild refuses the plan until then.
Plan MakePlan(BuildingPlanType type, const Text& entityKey) {
    auto plan = MakeShared<BuildingPlanSP>();
    plan->PlanType = type;
    plan->BuildEntityKey = entityKey;
    plan->BuildTeamKey = "";
    plan->FinishBuildFeatures = "";
    return plan;
}

// Throws where the location has no structure, so whoever may meet such a place has to look first,
// as GetBuildingEnablePlanList does.
Row<BuildingStructure> StructureOf(const TerritoryLocationSP& location) {
    auto structure = location.GetBuildingStructure();
    if (!structure) throw Error("nothing can be built where nothing stands: " + location.LocationID());
    return structure;
}

// What the article describes; empty when content doesn't have it.
Row<BuildingStructure> StructureOf(ArticleInstanceSP& article) {
    auto entity = BuildEntity::GetBuildEntity(ArticleFacts::Configs(article));
    return entity ? BuildingStructure::GetBuildingStructure(entity->structure) : nullptr;
}

Plan PlanFrom(const Article& article, const BuildingStructure& structure) {
    auto plan = MakePlan(BuildingPlanType::Build, ArticleFacts::Configs(*article));
    plan->FinishBuildFeatures = Text(ArticleEffects::GetBuildPlanAddFeatures(*article));
    plan->MaxExtensionCount = ArticleEffects::GetExtensionCount(*article);
    plan->ScaleNumber = structure.InitScale();
    plan->SpendMoney = structure.BuildingCost();
    plan->BuildTimes = structure.BuildingTimes();
    // The plan keeps hold of its drawing so that IsUsedUp can later see whether it is still in the
    // warehouse.
    plan->planArticle = article;
    return plan;
}

// Each terrain on which the building can stand offers it once.
void AddPlansForSpace(const TerritoryLocationSP& location, BuildingSystem::Plans& plans) {
    auto terrain = VellmoorGameUtility::TerritoryTerrainTypeToChinese(location.TerrainType);
    for (const auto& article : System<ArticleSystem>().GetBuildPlanArticle()) {
        // Articles whose entity or structure isn't in the tables are passed over, here and in
        // AddPlansInPlaceOf.
        auto structure = StructureOf(*article);
        if (!structure) continue;
        for (const auto& line : Lines(structure->enableBuildTerrains)) {
            // The whole line has to equal the terrain's Chinese name, as the table lists terrains
            // by that name.
            if (line == terrain) plans.push_back(PlanFrom(article, *structure));
        }
    }
}

void AddPlansInPlaceOf(const BuildingStructure& site, BuildingSystem::Plans& plans) {
    for (const auto& article : System<ArticleSystem>().GetBuildPlanArticle()) {
        auto structure = StructureOf(*article);
        // Here the list isn't split into lines; the entity's key is looked for anywhere in the
        // text.
        if (structure && site.enableRebuild.find(ArticleFacts::Configs(*article)) != std::string::npos)
            plans.push_back(PlanFrom(article, *structure));
    }
}

int ExtensionCost(const TerritoryLocationSP& location, float spend, int stepsBefore = 0) {
    // The number of the extension to be paid for, counted from 1: with 2 begun already and 1 step
    // to be built before this one, it is the 4th.
    int count = location.CurrentExtensionCount + stepsBefore + 1;
    return GameConfigSystem::ComputeTerritoryLocationExtensionCost(StructureOf(location)->BuildingCost(),
                                                                   count, spend);
}

}  // namespace

// Prices a node as if the steps that lead to it were built first. With 1 extension begun and 2
// steps still before it, it is charged as the 4th.
int BuildingSystem::CostOfExtension(TerritoryLocationSP& location, const TerritoryBuildExtensionTable& node,
                                    int option) const {
    return ExtensionCost(location, node.GetExtensionSpend(option), StepsBefore(location, node));
}

BuildingSystem::Plans BuildingSystem::GetBuildingEnablePlanList(const TerritoryLocationSP& location) const {
    Plans plans;
    auto structure = location.GetBuildingStructure();
    if (!structure) return plans;
    const Text& team = location.CurrentBuildTeamKey;
    switch (structure->StructureType()) {
        case BuildingStructureType::Hallvar:
            // A missing key and an empty one differ: a repair is offered where the key is there
            // but names no team.
            if (team.empty() && !team.IsMissing()) plans.push_back(GenerateRepairPlan(location));
            break;
        case BuildingStructureType::Space:
            AddPlansForSpace(location, plans);
            break;
        case BuildingStructureType::Natural:
            // Clearing comes first in the list, before whatever may be built in place of the site.
            if (structure->enableDestroy == "1") plans.push_back(GenerateDestroyPlan(location));
            AddPlansInPlaceOf(*structure, plans);
            break;
        case BuildingStructureType::Circum:
        case BuildingStructureType::Error:
            break;
    }
    return plans;
}

// Leaves common empty ground behind. Clearing costs as much and takes as long as putting up the
// building that stands there.
Plan BuildingSystem::GenerateDestroyPlan(const TerritoryLocationSP& location) const {
    auto structure = StructureOf(location);
    auto plan = MakePlan(BuildingPlanType::Destroy, "通用空地");
    plan->SpendMoney = structure->BuildingCost();
    plan->BuildTimes = structure->BuildingTimes();
    return plan;
}

// The building stays what it is, at half the price and half the time of building it. The limit of
// extensions and the scale are taken from the structure again.
Plan BuildingSystem::GenerateRepairPlan(const TerritoryLocationSP& location) const {
    auto structure = StructureOf(location);
    auto plan = MakePlan(BuildingPlanType::Repair, location.BuildEntityKey);
    plan->MaxExtensionCount = structure->MaxExtensionCount();
    plan->ScaleNumber = structure->InitScale();
    plan->SpendMoney = Half(structure->BuildingCost());
    plan->BuildTimes = Half(structure->BuildingTimes());
    return plan;
}

Plan BuildingSystem::GenerateExtensionPlan(const TerritoryLocationSP& location,
                                           const TerritoryBuildExtensionTable& node, int option) {
    auto plan = MakePlan(BuildingPlanType::Extension, location.BuildEntityKey);
    plan->ExtensionTableKey = node.key;
    plan->FinishBuildFeatures = Text(GetExtensionFeatures(node, option));
    plan->ScaleNumber = node.GetExtensionScaleNumber(option);
    // Steps before the node aren't added, unlike in CostOfExtension; for a node that is reached
    // both give the same price.
    plan->SpendMoney = ExtensionCost(location, node.GetExtensionSpend(option));
    plan->BuildTimes = node.GetExtensionTimes(option);
    return plan;
}

Plan BuildingSystem::GenerateNormalExtensionPlan(TerritoryLocationSP& location) {
    // The draw is kept by location, so that asking again shows the same plan instead of a new one.
    // It is dropped when a plan is confirmed there or on Clear. A null result isn't kept in
    // effect: the next call draws again, as conditions may hold by then.
    auto& drawn = drawnExtensions_[location.Id()];
    if (!drawn) drawn = DrawNormalExtension(location);
    return drawn;
}

Plan BuildingSystem::DrawNormalExtension(const TerritoryLocationSP& location) {
    auto structure = StructureOf(location);
    if (structure->extensionConfig.empty()) return nullptr;
    RandomElementSets nodes("default");
    for (const auto& node : GetExtensionTableMatchKey(structure->extensionConfig)) {
        if (node->NodeType() != ExtensionTableNodeType::Normal) continue;
        // This also settles the choice where a node offers several features. GetExtensionFeatures
        // remembers it, so the plan made below carries the same feature that was tested here.
        if (location.HasFeature(GetExtensionFeatures(*node, 1))) continue;
        if (!ConditionsHold(node->conditions)) continue;
        // PriorityNumber goes in as the weight of the draw.
        nodes.AddElment(node->key, node->key, node->PriorityNumber());
    }
    auto drawn = nodes.PopupElement();
    // No node passed the tests; ComfirmBuildingPlan answers a null plan with a message of its own.
    if (!drawn) return nullptr;
    auto node = TerritoryBuildExtensionTable::GetTerritoryBuildExtensionTable(drawn->key);
    auto plan = GenerateExtensionPlan(location, *node, 1);
    // Replaces the price set by GenerateExtensionPlan: a drawn extension is charged with a spend
    // of 1, whatever its node says.
    plan->SpendMoney = ExtensionCost(location, 1);
    return plan;
}

// Options other than 1 and 2 have no features.
std::string BuildingSystem::GetExtensionFeatures(const TerritoryBuildExtensionTable& node, int option) {
    if (option != 1 && option != 2) return "";
    const auto& features = option == 1 ? node.projectFeatures1 : node.projectFeatures2;
    if (features.find('#') == std::string::npos) return features;
    // A '#' separates alternatives, of which one is drawn and kept. For node n, option 2 with
    // "a#b" is remembered under "n#2". The location isn't part of the key, so all places share the
    // choice until Clear.
    auto [drawn, isNew] = drawnFeatures_.try_emplace(node.key + "#" + std::to_string(option));
    if (isNew) {
        auto choices = Split(features, "#");
        drawn->second = SharedRandom().Element(choices);
    }
    return drawn->second;
}

}  // namespace Vellmoor
