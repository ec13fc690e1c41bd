// Battles, recruits and journeys that begin in a scene.
#include "adventure/map/xingxia_go_system.h"
#include "adventure/records/xx_map_interaction_sp.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "base/utf8.h"
#include "battle/battle_system.h"
#include "battle/tables/battle_field_config_table.h"
#include "game/leader.h"
#include "life/recruits.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/commands/scene_arguments.h"
#include "script/commands/scene_of_line.h"
#include "sect/hallvar_system.h"
#include "sect/records/faction_sp.h"
#include "sect/records/strategy_tree_sp.h"
#include "sect/standing/strategy_trees.h"
#include "story/scenes/scene_memory.h"
#include "story/tables/li_hui_config_table.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ui_utility.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

using Team = Fight::Team;

using engine::Routine;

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

// Those of the field, or whoever is met: by the event of the adventure map, or in the scene.
Team EnemiesOf(const BattleFieldConfigTable& field) {
    auto enemies = OpponentsOn(field.key, Fame());
    KeepTheFaceThatWasSeen(enemies);
    if (field.enermyTeam == "XXTarget") {
        auto event = System<XingXiaGoSystem>().CurrentInteraction();
        for (const auto& key : Split(event ? event->TargetValue.Get() : "", "\n")) {
            if (auto role = FindRole(key)) enemies.push_back(role);
        }
    }
    if (field.enermyTeam == "AVGTarget" && GetInteractionNPC()) enemies.push_back(GetInteractionNPC());
    return enemies;
}

// Before the swords are drawn the player may go back, where the line says to which scene.
struct WhatFollows {
    SceneKey success, failure;
    std::optional<SceneKey> retreat;
};

// The player sees both leaders first, unless nobody stands there. The scene goes on with the key of the
// result. Tells whether they won.
engine::RoutineOf<bool> LeadInto(Fight fight, WhatFollows next) {
    Ask(HideForeground());
    auto& battle = System<BattleSystem>();
    battle.Face(fight);
    std::optional<bool> begins = true;
    if (!fight.theirs.empty())
        begins = co_await Ask(DisplaySceneBattle{.ours = fight.ours[0],
                                                 .theirs = fight.theirs[0],
                                                 .ourStrength = battle.StrengthOf(BattleSide::Ours),
                                                 .theirStrength = battle.StrengthOf(BattleSide::Enemies),
                                                 .canRetreat = next.retreat.has_value()});
    if (!begins.value_or(false)) {
        if (begins) Scene().SetNextStoryKey(*next.retreat);
        co_return false;
    }
    auto report = co_await Ask(fight);
    if (!report) FailLine("没有打成：" + fight.field);
    Scene().SetNextStoryKey(report->isWon ? next.success : next.failure);
    co_return report->isWon;
}

using Retreat = std::optional<SceneKey>;

Routine FightOnField(RowKey<BattleFieldConfigTable> key, SceneKey success, SceneKey failure,
                     Retreat retreat) {
    auto field = BattleFieldConfigTable::GetTable(key);
    if (!field) FailLine("没有这个战场：" + key);
    co_await LeadInto({key, Fame(), OurTeam(), EnemiesOf(*field)}, {success, failure, retreat});
}

// Those who hold a step of the sect's campaign. When they are beaten, they hold it no more.
Routine FightForStep(RowKey<StrategyTreeTable> node, SceneKey success, SceneKey failure, Retreat retreat) {
    auto row = StrategyTreeTable::GetTable(node);
    auto tree = row ? GetStrategyTree(row->treeKey) : nullptr;
    auto faction = tree ? System<GameWorldSystem>().GetFaction(tree->FactionKey) : nullptr;
    if (!faction) FailLine("没有这个攻略节点：" + node);
    Team holders;
    for (const auto& role : faction->FactionRoles) {
        if (role->RoleDriveStateValue == RoleDriveState::DefenseNPC &&
            role->DefenseNPCStrategyNode.Get() == node)
            holders.push_back(role);
    }
    bool isWon =
        co_await LeadInto({row->battleConfig, Fame(), OurTeam(), holders}, {success, failure, retreat});
    if (!isWon) co_return;
    for (const auto& role : holders) {
        XiaKeExtension::SetRoleDriveState(*role, RoleDriveState::Idle);
        role->DefenseNPCStrategyNode = "";
    }
}

// Whoever has no row of his own lives as long as he is met. He has the face with which he speaks.
void StandAgainst(RowKey<LiHuiConfigTable> stranger) {
    auto role = MakeShared<RoleSP>();
    role->XmlRoleKey = stranger;
    role->LiHuiData = Scene().PortraitFor(stranger);
    System<BattleSystem>().StandAgainst(Leader(), role);
}

// They are as gifted as the sect is famous, up to the best grade that there is.
Routine OfferRecruits(Amount count, int32_t, std::string labels) {
    constexpr int32_t bestGrade = 5;
    Scene();
    Ask(HideForeground());
    co_await Ask(SimpleSelectRole{SimpleSelectXiaKe(count, std::min(Fame(), bestGrade), labels)});
}

Routine OfferCustomRecruits(std::string count, SceneKey giveUp, SceneKey over, std::string tags,
                            std::string config) {
    auto& scene = Scene();
    Ask(HideForeground());
    auto next = co_await Ask(CustomSelectXiaKe{count, giveUp, over, tags, config});
    scene.SetNextStoryKey(next.value_or(giveUp));
}

Routine LookAtWhomHeMeets() {
    auto role = GetInteractionNPC();
    if (!role) co_return;
    engine::Completion closed;
    UIUtility::OpenLookRoleDetail(role, closed);
    co_await closed;
    Scene().SetNextStoryKey("ReturnMenu");
}

void SetOut(RowKey<TravelGlobalConfig> key, Somebody traveller) {
    if (!traveller) FailLine("没有旅途执行人：" + traveller.key);
    auto travel = TravelGlobalConfig::GetTravailConfig(key);
    if (!travel) FailLine("旅途配置为空：" + key);
    // Whoever has no more points than that goes for free.
    int32_t cost = travel->ExecutionSpend();
    if (cost >= XiaKeExtension::GetXiaKeExecution(*traveller.role)) cost = 0;
    if (cost > 0) XiaKeExtension::ChangeXiaKeExecution(*traveller.role, -cost, false);
    System<TravelSystem>().ConfirmTravelWorker(traveller.role);
    System<TravelSystem>().ConfigGlobalTravel(travel, cost);
    Scene().OverAVG();
    GameLoadingState::LoadGameStatus(GameStatus::Travel, true);
}

}  // namespace

std::vector<Command> SceneBattleCommands() {
    return {
        Command("AVGBattle", FightOnField),
        Command("AVGBattleStrategyTree", FightForStep),
        Command("AVGStandAgainst", StandAgainst),
        Command("AVGSimpleSelectXiaKe", OfferRecruits),
        Command("AVGCustomSelectXiaKe", OfferCustomRecruits),
        Command("AVGToTravel", SetOut),
        Command("AVGObservationNPC", LookAtWhomHeMeets),
    };
}

}  // namespace Vellmoor
