/*
 * Puts into words what a house would bring, for the player who weighs a plan. PromiseOfHouse tells
 * income, upkeep and the time until the cost is earned back; FactsOfHousePlan places it after the
 * effects of the plan's features and the cost of building. WhatFeatureIs describes a single
 * feature through the same EffectsOf, so both word effects alike. PurseBeforeBuilding sets the
 * cost against the wages that are due.
 */
#include "ui/screens/land/building/promise_of_house.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_effects.h"
#include "articles/article_facts.h"
#include "articles/effect_descriptions.h"
#include "base/format.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "role/purse/wage.h"
#include "sect/hallvar_system.h"
#include "sect/tables/hallvar_state_table.h"
#include "territory/economy/location_income.h"
#include "territory/map/location_features.h"
#include "territory/tables/build_entity.h"
#include "territory/tables/building_structure.h"
#include "territory/tables/territory_build_extension_table.h"
#include "territory/tables/territory_build_feature.h"

namespace Vellmoor {

namespace {

// Null if either the entity or its structure is not found; callers have to check.
Row<BuildingStructure> StructureOf(std::string_view buildEntityKey) {
    auto entity = BuildEntity::GetBuildEntity(buildEntityKey);
    return entity ? BuildingStructure::GetBuildingStructure(entity->structure) : nullptr;
}

// What the whole sect has of it for as long as it stands. States that pass are told when they come.
std::vector<std::string> EffectsOnSect(const TerritoryBuildFeature& feature) {
    constexpr std::string_view gain = "GainHallvarState:";
    std::vector<std::string> effects;
    for (const auto& line : Lines(feature.addFeedbacks)) {
        // What follows the prefix is the key of the state. Lines of any other kind give null and
        // are passed over.
        auto state = line.starts_with(gain) ? HallvarStateTable::GetTable(line.substr(gain.size())) : nullptr;
        if (state && state->timeofDuration.empty())
            std::ranges::copy(Lines(state->constEffect), std::back_inserter(effects));
    }
    return effects;
}

std::string EffectsOf(const TerritoryBuildFeature& feature) {
    auto lines = Lines(feature.effectTriggers);
    // The sect's effects join the feature's own triggers before the description is made, so both
    // are worded in the same way.
    std::ranges::copy(EffectsOnSect(feature), std::back_inserter(lines));
    auto effects = VellmoorGameUtility::DescribeGameScriptTrigger(lines);
    // Only the part before '#' is shown: "巡山#3" gives "巡山". Without a '#', find returns npos and
    // the whole line stays.
    for (const auto& work : Lines(feature.workAdd))
        effects.push_back("差事：" + work.substr(0, work.find('#')));
    return Join(effects, "　");
}

// What a house that earns nothing is good for: "往后能立桩、扩场、添兵器架。"
std::string FirstSteps(const BuildingStructure& structure) {
    constexpr size_t most = 3;
    std::vector<std::string> steps;
    // Takes the first three steps in the order of the table, leaving out those of type Normal. If
    // none remain, the sentence is dropped altogether.
    for (const auto& step : GetExtensionTableMatchKey(structure.extensionConfig)) {
        if (steps.size() < most && step->NodeType() != ExtensionTableNodeType::Normal)
            steps.push_back(step->name);
    }
    return steps.empty() ? "" : "往后能" + Join(steps, "、") + "。";
}

}  // namespace

// The cost and priceOfPlan count only towards the time of earning back; a priceOfPlan of 0 leaves
// the plan out of the wording too. An unknown house gives an empty text.
std::string PromiseOfHouse(std::string_view buildEntityKey, const std::vector<std::string>& features,
                           int cost, int priceOfPlan) {
    auto structure = StructureOf(buildEntityKey);
    if (!structure) return "";
    auto income = IncomeOfNewHouse(*structure, features);
    std::string text = "落成后每旬";
    text += income.money > 0 ? Format("收银{0}两，维护{1}两", {income.money, income.upkeep})
                             : Format("花{0}两维护，不挣钱", {income.upkeep});
    if (income.fame > 0) text += Format("，声望+{0}", {income.fame});
    // Told only when something is left after upkeep, which also keeps the division from zero. It
    // rounds up: 100 for building, 20 for the plan and a gain of 25 make 144 / 25, so 5 periods,
    // as after 4 only 100 of the 120 are back.
    if (int gain = income.money - income.upkeep; gain > 0)
        text += Format(priceOfPlan > 0 ? "，连图纸{0}旬回本" : "，{0}旬回本",
                       {(cost + priceOfPlan + gain - 1) / gain});
    // This goes by the income before upkeep, so a house that earns less than it costs still gets
    // the words about extending, and one without income gets its first steps.
    return text + (income.money > 0 ? "；扩建后收得更多。" : "。" + FirstSteps(*structure));
}

std::vector<std::string> FactsOfHousePlan(ArticleInstanceSP& plan, int price) {
    // An empty list means that the article is no building plan, or that its house is unknown.
    if (!ArticleFacts::HasTag(plan, "BuildPlan")) return {};
    auto key = ArticleFacts::Configs(plan);
    auto structure = StructureOf(key);
    if (!structure) return {};
    auto grounds = Join(Lines(structure->enableBuildTerrains), "、");
    auto features = Lines(ArticleEffects::GetBuildPlanAddFeatures(plan));
    std::vector<std::string> facts;
    for (const auto& feature : features) {
        auto row = TerritoryBuildFeature::GetTerritoryBuildFeature(feature);
        auto effects = row ? EffectsOf(*row) : "";
        // Features without a row or without any effect to tell are left out.
        if (!effects.empty()) facts.push_back(Format("{0}：{1}", {row->name, effects}));
    }
    facts.push_back(Format("盖起来另需{0}两，要选{1}", {structure->BuildingCost(), grounds}));
    facts.push_back(PromiseOfHouse(key, features, structure->BuildingCost(), price));
    return facts;
}

std::string PurseBeforeBuilding(int cost) {
    int liang = System<HallvarSystem>().GetHallvarMoney().liang, wages = XiaKeExtension::GetWagesOfMembers();
    auto purse = Format("门派资金：{0}", {liang});
    // Warns when what remains would not cover the wages: 500 less 300 leaves 200, too little for
    // wages of 250. If exactly the wages remain, there is no warning. The sum shown is the one
    // before building.
    return liang - cost < wages ? purse + Format("（下山那天，要发俸禄{0}两）", {wages}) : purse;
}

std::string WhatFeatureIs(const TerritoryBuildFeature& feature) {
    auto effects = EffectsOf(feature);
    return feature.desc + (effects.empty() ? "" : "\n" + effects);
}

}  // namespace Vellmoor
