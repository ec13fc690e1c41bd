// Battles, recruits and journeys that begin in a scene.
#include "adventure/tables/story_event_construction.h"
#include "app/core/requests/request.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "battle/battle_system.h"
#include "game/leader.h"
#include "life/recruits.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"
#include "script/commands/all_commands.h"
#include "script/commands/fights_of_scenes.h"
#include "script/commands/scene_arguments.h"
#include "script/commands/scene_of_line.h"
#include "sect/hallvar_system.h"
#include "sect/standing/strategy_trees.h"
#include "story/scenes/scene_memory.h"
#include "story/tables/li_hui_config_table.h"
#include "travel/tables/travel_global_config.h"
#include "travel/travel_system.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

using engine::Routine;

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
        battle.StandAgainst(fight.ours[0], fight.theirs[0]);  // they have put up their swords
        if (begins) Scene().SetNextStoryKey(*next.retreat);
        co_return false;
    }
    auto report = co_await Ask(fight);
    if (!report) FailLine("没有打成：" + fight.field);
    Scene().SetNextStoryKey(report->isWon ? next.success : next.failure);
    co_return report->isWon;
}

using Retreat = std::optional<SceneKey>;

Routine Battle(RowKey<BattleFieldConfigTable> field, SceneKey success, SceneKey failure, Retreat retreat) {
    co_await LeadInto(FightOnField(field), {success, failure, retreat});
}

// When those who hold the step are beaten, they hold it no more.
Routine BattleForStep(RowKey<StrategyTreeTable> step, SceneKey success, SceneKey failure, Retreat retreat) {
    auto fight = FightForStep(step);
    bool isWon = co_await LeadInto(fight, {success, failure, retreat});
    if (!isWon) co_return;
    for (const auto& role : fight.theirs) SendHolderHome(*role);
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
    co_await Ask(SimpleSelectRole{
        SimpleSelectXiaKe(count, std::min(System<HallvarSystem>().GetShengWangLv(), bestGrade), labels)});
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
        Command("AVGBattle", Battle),
        Command("AVGBattleStrategyTree", BattleForStep),
        Command("AVGStandAgainst", StandAgainst),
        Command("AVGSimpleSelectXiaKe", OfferRecruits),
        Command("AVGCustomSelectXiaKe", OfferCustomRecruits),
        Command("AVGToTravel", SetOut),
        Command("AVGObservationNPC", LookAtWhomHeMeets),
    };
}

}  // namespace Vellmoor
