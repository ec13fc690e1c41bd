/*
 * Plans raids, finds the one due on a day and ends it. The strategy tree holds the raid's day and
 * raiders, while a Raid is put together from the tree's present state only when RaidOf is asked.
 * RaidOf returns the first tree in the list whose day matches, so EndRaid must take that raid off
 * its tree before the next call, or the same one comes back.
 */
#include "adventure/map/raids.h"

#include "adventure/map/interaction_targets.h"
#include "adventure/map/map_places.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "base/format.h"
#include "base/random.h"
#include "base/utf8.h"
#include "engine/platform/log.h"
#include "game/records/game_runtime_data.h"
#include "places/game_territory_system.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "sect/tables/faction_table.h"
#include "territory/records/territory_location_sp.h"
#include "territory/records/work_project_sp.h"
#include "territory/tables/build_entity.h"
#include "ui/framework/utility/ui_utility.h"
#include "work/worker_project_system.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Who works for the first step meets the raids. Empty where nobody can.
Shared<WorkProjectSP> DefenceOf(const StrategyTreeSP& tree) {
    auto root = StrategyTreeTable::GetTable(tree.TreeRootNodeKey);
    // The job's key is what stands before the first #.
    auto job = root ? Split(root->workproject, "#")[0] : "";
    return job.empty() ? nullptr : System<WorkerProjectSystem>().GetWorkeProject(job);
}

// One open end node is enough, even if the tree has several.
bool IsBeaten(StrategyTreeSP& tree) {
    return std::ranges::any_of(TreeNodes(tree), [&](const auto& node) {
        return node->nodetype == NameOf(NodeType::End) &&
               GetNodeState(tree, node->nodeKey) == NodeState::Open;
    });
}

// Why there is none; empty where one may come.
std::string Obstacle(StrategyTreeSP& tree) {
    // The order decides which reason reaches the log: a tree whose root isn't open is reported as
    // such before its end or its defence is looked at.
    if (GetNodeState(tree, tree.TreeRootNodeKey.Get()) != NodeState::Open) return "(未开启任何节点)";
    if (IsBeaten(tree)) return "(已经打下)";
    return DefenceOf(tree) ? "" : "(不存在防守差事)";
}

void PlanRaid(StrategyTreeSP& tree, int startDay, int endDay) {
    constexpr int mostRaiders = 5;
    auto faction = System<GameWorldSystem>().GetFaction(tree.FactionKey.Get());
    if (!faction) return GameDebug::LogError("势力袭击生成有误,攻略树关联势力为空:" + tree.TreeKey);
    if (auto obstacle = Obstacle(tree); !obstacle.empty())
        return GameDebug::Log("势力袭击不成立" + obstacle + ":" + faction->Key);

    // Half the ratio of the faction's level to the fame level: level 2 against fame 10 gives 0.1,
    // equal levels give 0.5, and twice the fame level gives 1.
    float chance = static_cast<float>(faction->Level) /
                   static_cast<float>(System<HallvarSystem>().GetShengWangLv()) * 0.5f;
    auto told = Format("{0}@{1}", {faction->Key, chance});
    if (!SharedRandom().Chance(chance)) return GameDebug::Log("势力袭击不成立:" + told);

    // Done only after the roll has succeeded, so a failed roll leaves an earlier raid standing. It
    // also comes before the raiders are chosen: if nobody is found, the tree is left without any
    // raid.
    RemoveXiJi(tree, false);  // this one takes the place of any other
    auto raiders = InteractionTargets::TakeFromFaction(*faction, mostRaiders);
    if (raiders.empty()) return GameDebug::Log("势力袭击不成立(没有IDLE角色):" + faction->Key);
    int day = SharedRandom().Integer(startDay, endDay);
    CreateXiJi(tree, day, raiders);
    GameDebug::Log(Format("第{0}天势力袭击成立:", {day}) + told);
}

std::vector<Shared<RoleSP>> DefendersOf(const StrategyTreeSP& tree) {
    std::vector<Shared<RoleSP>> defenders;
    auto job = DefenceOf(tree);
    if (!job) return defenders;
    for (const auto& worker : job->Workers) {
        auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(worker->WorkerKey.Get());
        // A worker whose role can't be found is logged and left out; the others still defend.
        role ? defenders.push_back(role) : GameDebug::LogError("差事防守角色为空:" + worker->WorkerKey);
    }
    return defenders;
}

std::optional<Raid> RaidBy(const Shared<StrategyTreeSP>& tree) {
    auto place = System<GameTerritorySystem>().GetTerritoryLocationMatchLocationID(tree->LocationID.Get());
    auto lastStep = GetLastOpenNode(*tree);
    auto faction = FactionTable::GetTable(tree->FactionKey.Get());
    // Without a place, an open step or a faction there is nothing to fight over, and RaidOf calls
    // the raid off.
    if (!place || !lastStep || !faction) return {};
    auto house = ConfigTable::Get<BuildEntity>(place->BuildEntityKey.Get());
    // Where the building has no row the distance counts as 0, and help costs the lowest rate, 2.
    float distance = house ? GetLocationCoordinateFarawayHallvar(house->mapLocationKey) : 0;
    return Raid{tree,
                tree->XiJiRoles.Get(),
                DefendersOf(*tree),
                lastStep->battleConfig,
                Format("{0}正在袭击{1}", {faction->name, place->ShowName()}),
                GetInteractionDistanceSpend(distance)};
}

}  // namespace

void GenerateFactionXiJi(int startDay, int endDay) {
    // Each tree is planned in a Guarded call of its own, with its key in the message.
    for (const auto& tree : GameRuntimeData::Instance()->StrategyTreeSPList)
        engine::Guarded("势力生成袭击有误：" + tree->TreeKey, [&] { PlanRaid(*tree, startDay, endDay); });
}

std::optional<Raid> RaidOf(int day) {
    GameDebug::Log("袭击事件检测@" + std::to_string(day));
    for (const auto& tree : GameRuntimeData::Instance()->StrategyTreeSPList) {
        if (tree->XiJiDay() != day) continue;
        GameDebug::Log("发现袭击事件:" + tree->TreeKey);
        if (auto raid = RaidBy(tree)) return raid;
        GameDebug::LogError("袭击没有目标，作罢：" + tree->TreeKey);
        // Taken off the tree so that it isn't found again on the same day; the search then goes on
        // with the next tree. The sect loses no step by it.
        RemoveXiJi(*tree, false);
    }
    return {};
}

void EndRaid(const Raid& raid, bool isWon) {
    UIUtility::DisplyPopUpText(isWon ? "战斗胜利，敌方袭击失败！" : "战斗失败，敌方袭击成功！");
    // The second argument is true only for a defeat, and that is what costs the sect its last
    // step.
    RemoveXiJi(*raid.tree, !isWon);
}

void ClearXiJiDatas() {
    // Done for each tree, whether or not a raid was planned on it.
    for (const auto& tree : GameRuntimeData::Instance()->StrategyTreeSPList) RemoveXiJi(*tree, false);
}

}  // namespace Vellmoor
