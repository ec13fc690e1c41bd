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
#include "battle/told_fight.h"
#include "game/leader.h"
#include "life/recruits.h"
#include "log/game_debug.h"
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

using Team = BattleSystem::Team;

using engine::Routine;

int32_t Fame() {
    return System<HallvarSystem>().GetShengWangLv();
}

Team OurTeam() {
    auto team = GetWorkers();
    if (team.empty() && GetWorker()) team.push_back(GetWorker());
    if (team.empty()) FailLine("没有参与战斗的角色");
    return team;
}

// Whoever is met: by the event of the adventure map, or in the scene.
Team EnemiesOf(const BattleFieldConfigTable& field) {
    Team enemies;
    if (field.enermyTeam == "XXTarget") {
        auto event = System<XingXiaGoSystem>().CurrentInteraction();
        for (const auto& key : Split(event ? event->TargetValue.Get() : "", "\n")) {
            if (auto role = FindRole(key)) enemies.push_back(role);
        }
    }
    if (field.enermyTeam == "AVGTarget" && GetInteractionNPC()) enemies.push_back(GetInteractionNPC());
    bool isMet = field.enermyTeam == "XXTarget" || field.enermyTeam == "AVGTarget";
    if (isMet && enemies.empty()) GameDebug::LogError("战斗对象为空：" + field.key);
    return enemies;
}

// Who has gone back has seen nothing.
Row<StoryEventConstruction> HowItWent(const BattleSystem::Config& config, const std::string& result) {
    return result == config.retreatKey
               ? nullptr
               : SceneOfFight(*BattleFieldConfigTable::GetTable(config.battleKey), config.ours, result);
}

// The player sees both leaders first, and may go back. The scene goes on with how it went, and then with the
// key of the result, which comes home.
engine::RoutineOf<std::string> Fight(BattleSystem::Config config) {
    auto& scene = Scene();
    auto& battle = System<BattleSystem>();
    Ask(HideForeground());
    battle.Init();
    battle.ConfigBattle(config);
    auto enemy = battle.GetBattleHeroMain(BattleSystem::Side::Enemies);
    bool begins = (co_await Ask(DisplaySceneBattle{config.ours[0], enemy})).value_or(false);
    if (!enemy) FailLine("对决缺少一方，自动结束AVG");
    auto result = config.retreatKey;
    if (begins) {
        engine::CompletionOf<std::string> over;
        battle.AddBattleOverCallback(over);
        battle.EnterBattle();
        result = co_await over;
    }
    auto told = HowItWent(config, result);
    told ? scene.GoOnWithScenes({told}) : scene.SetNextStoryKey(result);
    co_return result;
}

// Before the swords are drawn the player may go back, where the line says to which scene.
using Retreat = std::optional<SceneKey>;

Routine FightOnField(RowKey<BattleFieldConfigTable> key, SceneKey success, SceneKey failure,
                     Retreat retreat) {
    auto field = BattleFieldConfigTable::GetTable(key);
    if (!field) FailLine("没有这个战场：" + key);
    co_await Fight(
        {key, Fame(), 1, OurTeam(), EnemiesOf(*field), success, failure, retreat.value_or(SceneKey())});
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
    auto result = co_await Fight(
        {row->battleConfig, Fame(), 1, OurTeam(), holders, success, failure, retreat.value_or(SceneKey())});
    if (result != success) co_return;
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
        Command("AVGDrawSwords", [] { System<BattleSystem>().DrawSwords(); }),
        Command("AVGSimpleSelectXiaKe", OfferRecruits),
        Command("AVGCustomSelectXiaKe", OfferCustomRecruits),
        Command("AVGToTravel", SetOut),
        Command("AVGObservationNPC", LookAtWhomHeMeets),
    };
}

}  // namespace Vellmoor
