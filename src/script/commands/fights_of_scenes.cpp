#include "script/commands/fights_of_scenes.h"

#include <algorithm>

#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "battle/battle_system.h"
#include "game/leader.h"
#include "role/records/role_sp.h"
#include "script/commands/scene_of_line.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "story/scenes/scene_memory.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Team = Fight::Team;

int32_t Fame() {
    return System<HallvarSystem>().GetShengWangLv();
}

// Where nobody was sent, the leader meets them himself.
Team OurTeam() {
    auto team = GetWorkers();
    if (team.empty()) team.push_back(GetWorker() ? GetWorker() : Leader());
    if (!team[0]) FailLine("没有参与战斗的角色");
    return team;
}

// Strangers who look different each time have no face in their rows. He keeps the one with which he has
// spoken.
void KeepTheFaceThatWasSeen(const Team& enemies) {
    const auto& met = System<BattleSystem>().TeamOn(BattleSide::Enemies);
    for (const auto& role : enemies) {
        if (role->LiHuiData.Get() == "None")
            role->LiHuiData = met.empty() ? Text("blackman") : met[0]->LiHuiData.Get();
    }
}

// Made once for each fight: whoever was seen in its pictures is the one who fights.
Team BroughtBy(const BattleFieldConfigTable& field) {
    const auto& seen = System<BattleSystem>().Faced();
    if (seen.field == field.key && !seen.theirs.empty()) return seen.theirs;
    auto brought = OpponentsOn(field.key, Fame());
    KeepTheFaceThatWasSeen(brought);
    return brought;
}

Team MetOnTheMap() {
    Team met;
    auto event = System<XingXiaGoSystem>().CurrentInteraction();
    for (const auto& key : Split(event ? event->TargetValue.Get() : "", "\n")) {
        if (auto role = FindRole(key)) met.push_back(role);
    }
    return met;
}

Team MetInTheScene() {
    auto met = GetInteractionNPC();
    return met ? Team{met} : Team();
}

// Those of the field, or whoever is met: by the event of the adventure map, or in the scene.
Team EnemiesOf(const BattleFieldConfigTable& field) {
    if (field.enermyTeam == "XXTarget") return MetOnTheMap();
    if (field.enermyTeam == "AVGTarget") return MetInTheScene();
    return BroughtBy(field);
}

// The first argument of that command, where the lines call it.
std::string FirstArgumentOf(const std::string& command, const std::string& lines) {
    auto at = lines.find(command + ":");
    if (at == lines.npos) return "";
    at += command.size() + 1;
    return lines.substr(at, lines.find_first_of(",\n", at) - at);
}

}  // namespace

Fight FightOnField(const RowKey<BattleFieldConfigTable>& key) {
    auto field = BattleFieldConfigTable::GetTable(key);
    if (!field) FailLine("没有这个战场：" + key);
    return {.field = key, .level = Fame(), .ours = OurTeam(), .theirs = EnemiesOf(*field)};
}

Fight FightForStep(const RowKey<StrategyTreeTable>& step) {
    auto row = StrategyTreeTable::GetTable(step);
    auto tree = row ? GetStrategyTree(row->treeKey) : nullptr;
    auto faction = tree ? System<GameWorldSystem>().GetFaction(tree->FactionKey) : nullptr;
    if (!faction) FailLine("没有这个攻略节点：" + step);
    Fight fight{.field = row->battleConfig, .level = Fame(), .ours = OurTeam()};
    std::ranges::copy_if(faction->FactionRoles, std::back_inserter(fight.theirs), [&](const auto& role) {
        return role->RoleDriveStateValue == RoleDriveState::DefenseNPC &&
               role->DefenseNPCStrategyNode.Get() == step;
    });
    return fight;
}

void LetFightersComeForward() {
    auto lines = Scene().Lines();
    auto field = FirstArgumentOf("AVGBattle", lines);
    auto step = FirstArgumentOf("AVGBattleStrategyTree", lines);
    bool leadsToFight = !field.empty() || !step.empty();
    if (!leadsToFight || !FirstArgumentOf("AVGStandAgainst", lines).empty()) return;
    System<BattleSystem>().Face(step.empty() ? FightOnField({field}) : FightForStep({step}));
}

}  // namespace Vellmoor
