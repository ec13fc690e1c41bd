/*
 * Turns developers' commands into calls on the running systems and keeps no state of its own: the
 * modes are flags in CommonSetting, and all else belongs to the systems. Commands that lead to
 * another part of the game do so by loading a game status, and those that need a flag set it
 * before. A single test story can only be told once one of the two test modes is on. How a command
 * went is told by its result or in the debug log, though some do nothing without a word.
 */
#include "round/developers/gm_tool.h"

#include "adventure/stories/adventure_messages.h"
#include "adventure/tables/story_event_construction.h"
#include "app/core/events/game_global_msg.h"
#include "app/core/events/zr_global_event.h"
#include "app/core/systems/zr_game_system_manager.h"
#include "app/loading/game_loading_state.h"
#include "battle/battle_system.h"
#include "battle/field/battle_field.h"
#include "game/config/behavior_simulator_config.h"
#include "game/game_over_mark.h"
#include "game/leader.h"
#include "game/settings/common_setting.h"
#include "life/simulator/behavior_simulator.h"
#include "log/game_debug.h"
#include "resource/paths/con_str.h"
#include "resource/resource_loader.h"
#include "role/records/role_sp.h"
#include "role/records/role_state_machine_sp.h"
#include "role/tables/role_state_line.h"
#include "role/xiake_system.h"
#include "round/game_over.h"
#include "script/conditions.h"
#include "script/game_script_system.h"
#include "script/memory/game_memory_system.h"
#include "sect/hallvar_system.h"
#include "story/game_avg_system.h"
#include "territory/building/building_system.h"

namespace Vellmoor {

namespace {

bool IsTryingStories() {
    return CommonSetting::GM_STORY_STEST_MODE || CommonSetting::GM_STORY_GTEST_MODE;
}

// Takes the flag itself by reference. While either flag is set a further call does nothing, so
// these commands can't switch both on.
void TryStories(bool& mode) {
    if (IsTryingStories()) return;
    // Set before the status is loaded, so that the loading already finds the mode on.
    mode = true;
    GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
}

void EndBattle(bool success) {
    // Outside a battle there is no field, and the command does nothing.
    if (auto* battle = System<BattleSystem>().Field()) battle->ForceBattleOver(success);
}

}  // namespace

std::string GMTool::RunGameScript(std::string_view line) {
    bool isDone = System<GameScriptSystem>().ExcuteGameScript(line);
    // The local memory is cleared whether the line succeeded or not; the result was kept before
    // that.
    System<GameMemorySystem>().ClearData(GameMemorySaveType::Local);
    return isDone ? "命令运行成功！" : "命令运行失败！";
}

std::string GMTool::RunGameScriptCollection(const std::vector<std::string>& lines) {
    return System<GameScriptSystem>().ExcuteScriptCollection(lines) ? "命令集运行成功！" : "命令集运行失败！";
}

bool GMTool::RunConditionScript(std::string_view text) {
    auto hero = Leader();
    // The line break is the separator, so each line of the text is a condition of its own, judged
    // for the leader.
    bool holds = JudgeConditionList(CreateConditionList(text, '\n'), hero);
    holds ? GameDebug::Log("条件通过！") : GameDebug::LogWarning("条件不通过！");
    return holds;
}

void GMTool::GM_ChangeMoney(std::string_view number) {
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, number);
}

void GMTool::GM_ChnageShengWang(int number, bool isSet) {
    System<HallvarSystem>().ChangeShengWang(number, isSet, true);
}

void GMTool::GM_ChangeBirthday(std::string_view date) {
    Leader()->Birthday = Text(date);
}

// Lets a hundred days pass for the buildings alone, one at a time, and looks after each for what
// is finished. The calendar isn't moved here. Work that needs more than a hundred days isn't done
// after one call.
void GMTool::GM_FinishAllBuild() {
    constexpr int longestBuilding = 100;  // days
    for (int day = 0; day < longestBuilding; ++day) {
        System<BuildingSystem>().RefreshBuildingAndExtensioningPlanTimes(1);
        System<BuildingSystem>().CheackBuildingAndExtensioningFinish();
    }
}

void GMTool::GM_BattleSuccess() {
    EndBattle(true);
}
void GMTool::GM_BattleFailure() {
    EndBattle(false);
}

void GMTool::GM_ForceGameOver() {
    SetGameOverTag(true, "强制结束游戏！", "");
    ReadyGameOver();
}

void GMTool::EnterStoryTest() {
    TryStories(CommonSetting::GM_STORY_STEST_MODE);
}
void GMTool::EnterStoryGameTest() {
    TryStories(CommonSetting::GM_STORY_GTEST_MODE);
}
void GMTool::EnterStoryAdventure() {
    // There is no look at the flag beforehand, unlike in TryStories, so each call loads the status
    // again.
    CommonSetting::PLAYS_STORY_ADVENTURE = true;
    GameLoadingState::LoadGameStatus(GameStatus::XingXia, true);
}
void GMTool::OverStoryGameTestMode() {
    GameLoadingState::LoadGameStatus(GameStatus::GuanLi, true);
}

void GMTool::RunOneTestStory(const std::string& key) {
    // Outside the test modes, or with a key that no story has, the call ends without a message.
    if (!IsTryingStories() || !StoryEventConstruction::GetStoryEvent(key)) return;
    // The qualified name means the message type; inside this function the plain name would be the
    // function itself.
    Tell(Vellmoor::RunOneTestStory{key});
}

void GMTool::RunAVGStory(const std::string& key) {
    System<GameAVGSystem>().RunAVGStory(key, nullptr);
}

void GMTool::EnterCustomBehaviorTest() {
    auto config = ResourceLoader::LoadAsset<BehaviorSimulatorConfig>(ConStr::BehaviorSimulatorConfig);
    if (!config) return GameDebug::LogError("没有行为模拟的配置");
    std::map<RoleGodType, std::string> gods;
    // One god for each type: if the settings name two of the same type, the later one replaces the
    // earlier.
    for (const auto& god : config->TestGods) gods[god.type] = god.key;
    BehaviorSimulatorTool::EnterCustomBehaviorTest({config->TestRoles.begin(), config->TestRoles.end()},
                                                   std::move(gods));
}

// Only adds, and leaves alone the lines that the role already has. If the table has 5 lines for
// the machine and the role has 3 of them, 2 are added, and a second call finds nothing to do.
void GMTool::ReMatchRoleState(const std::string& key) {
    auto role = System<XiaKeSystem>().GetGlobalXiaKeForKey(key, false);
    if (!role) return GameDebug::LogError("找不到角色" + key);
    const auto& machine = role->RoleStateMachine.Find();
    // The key picks the lines from the table, so a machine without one is treated like a missing
    // machine.
    if (!machine || machine->MachineKey.Get().empty()) return GameDebug::LogError("角色没有状态机：" + key);

    int count = 0;
    for (const auto& line : RoleStateLine::GetStateLineMatchKey(machine->MachineKey.Get())) {
        if (machine->HasStateLine(line->key)) continue;
        GameDebug::Log("（重匹配Excel）补充添加角色状态线：" + line->key);
        // A new line starts with an empty second argument, as nothing is known of it for this role
        // yet.
        machine->AddStateLine(line->key, "");
        ++count;
    }
    GameDebug::Log("重匹配Excel完成，已补充状态线个数：" + std::to_string(count));
}

}  // namespace Vellmoor
