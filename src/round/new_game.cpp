/*
 * Builds a new game out of the current scenario and the player's choices. ConfigNewGameData()
 * leads one NewGame object through its steps, and their order matters: the date stands before
 * people are made, the leader exists before he inherits anything, and the choices are forgotten
 * only when the last of them has been used. Most of what is missing or fails is passed over, with
 * or without a line in the log, while a missing leader or an unreadable date breaks the whole
 * thing off with an error. The save slots are emptied at the very end.
 */
#include "round/new_game.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "articles/article_system.h"
#include "articles/records/article_instance_sp.h"
#include "base/field_text.h"
#include "base/lines.h"
#include "base/utf8.h"
#include "game/config/game_screen_play_config.h"
#include "game/config/running_config.h"
#include "game/records/game_runtime_data.h"
#include "game/tables/element_sets.h"
#include "log/game_debug.h"
#include "online/accounts/local_save_data.h"
#include "role/creation/template_steps.h"
#include "role/members.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "round/game_over.h"
#include "script/flags/game_record_system.h"
#include "script/game_script_system.h"
#include "sect/hallvar_system.h"
#include "territory/map/territory_map.h"
#include "world/game_world_system.h"

namespace Vellmoor {

namespace {

// Builds the world of a scenario, and then what the player has chosen to bring along. What can't be had is
// told in the log, and the rest goes on; only without its leader there is no sect.
class NewGame {
  public:
    NewGame(const GameScreenPlayConfig& scenario, const NewGameConfig& choices)
        : scenario_(scenario), choices_(choices) {}

    void FoundSect();
    void AddRoles();
    void AddLand();
    void AddLineage();
    void Begin();

  private:
    void Join(const Shared<RoleSP>& role, std::string_view log);
    void AddGroup(std::string_view configKey, std::string_view groupKey, std::string_view log);
    void AddArticle(const Shared<ArticleInstanceSP>& article);
    void Run(const std::vector<std::string>& lines, const std::string& what);

    // Both are held by reference, so the scenario and the choices must outlive this object.
    const GameScreenPlayConfig& scenario_;
    const NewGameConfig& choices_;
    // Null until AddRoles() has run. AddLineage() and AddArticle() use it without asking, so they
    // must come later.
    Shared<RoleSP> hero_;
};

void NewGame::FoundSect() {
    System<HallvarSystem>().ChangeHallvarMoney(Sign::Becomes, 0);
    GameRuntimeData::Instance()->SetGameWorldLevel(choices_.GameLevel);
    System<GameRecordSystem>().SetSystemFlag("SYS_HALLVAR_POSITION_ACTIVE", false);
    System<GameWorldSystem>().SetCurrentWorldScreenKey(scenario_.screenKey);
    // Has to come before AddRoles(), because people get their past from the date that stands when
    // they are made.
    SetScenarioDate(scenario_);
    System<HallvarSystem>().SetHallvarName(choices_.NewGameUserHallvarNameFirst,
                                           choices_.NewGameUserHallvarNameLast);
}

void NewGame::Join(const Shared<RoleSP>& role, std::string_view log) {
    // Callers hand on what creation gave them without looking at it. A null role is dropped here,
    // without a line in the log.
    if (!role) return;
    AddXiaKeMember(role);
    GameDebug::Log(std::string(log) + role->Key);
}

void NewGame::AddRoles() {
    for (const auto& god : scenario_.gameGodRoles) {
        // An entry without a key names nobody and is left out.
        if (god.roleKey.empty()) continue;
        GenerateGodRole(god.type, god.roleKey, god.visible);
        GameDebug::Log("添加剧本神明：" + god.roleKey);
    }

    const auto &surname = choices_.NewGameUserNameFirst, &name = choices_.NewGameUserNameLast;
    hero_ = System<XiaKeSystem>().CreateRoleInstanceCustom(
        choices_.NewGameLineageUserRoleTemplate, "[User]" + surname + name, surname, name,
        choices_.NewGameSelectSex, choices_.NewGameSelectLiHuiData);
    // The lines below and AddLineage() need a leader. The error leaves ConfigNewGameData() long
    // before it reaches ClearGameSaves().
    if (!hero_) throw Error("掌门无法创建：" + choices_.NewGameLineageUserRoleTemplate);
    // The age is drawn only if the chosen portrait has ages to draw from; otherwise the one he was
    // created with stays.
    if (auto ages = AgesOf(choices_.NewGameSelectLiHuiData); !ages.empty()) hero_->Age = DrawAge(ages);
    XiaKeExtension::SetRoleCtrlType(*hero_, RoleControlType::UserRole);
    XiaKeExtension::SetXiaKeHallvarPost(*hero_, XiaKeHallvarPost::ZhangMen);
    Join(hero_, "创建玩家角色：");

    // The scenario's people join after the leader, so he is the first whom this function makes a
    // member.
    for (const auto& role : scenario_.gameScreenRoles) {
        Join(System<XiaKeSystem>().CreateRoleInstanceFromXml(role.roleKey), "添加剧本角色：");
    }
}

void NewGame::AddGroup(std::string_view configKey, std::string_view groupKey, std::string_view log) {
    // A scenario may leave out a piece of land; its empty key then generates nothing.
    if (configKey.empty()) return;
    GenerateTerritoryGroup(HallvarSystem::mainScene, configKey, groupKey);
    GameDebug::Log(std::string(log).append(configKey));
}

void NewGame::AddLand() {
    AddGroup(scenario_.territoryConfig_HouShan, "HouShanGroup", "生成初始后山地理组：");
    AddGroup(scenario_.territoryConfig_Hallvar, "HallvarGroup", "生成初始门派地理组：");
    // The key serves as the group's name as well, so different surroundings end up in different
    // groups, unlike the two fixed names above.
    for (const auto& key : scenario_.territoryConfig_ZhouBian) AddGroup(key, key, "生成初始周边地理组：");
}

void NewGame::AddLineage() {
    // A trait that can't be gained costs only a warning, and the next one is tried.
    for (const auto& key : choices_.NewGameLineageUserRoleTraitList) {
        bool isGained = XiaKeExtension::GainTrait(*hero_, key, RoleTraitPermission::Public);
        isGained ? GameDebug::Log("成功添加主角传承特性：" + key)
                 : GameDebug::LogWarning("添加主角传承特性失败：" + key);
    }
    if (!choices_.NewGameLineageHallvarWuXue.empty()) {
        auto arts = ElementSets::GetElementSets(choices_.NewGameLineageHallvarWuXue);
        // For an unknown set the pointer is null, and the empty list in its place lets the loop
        // run zero times.
        for (const auto& key : arts ? arts->GetAllElement() : std::vector<std::string>()) {
            System<HallvarSystem>().GainHallvarWuXue(key);
            GameDebug::Log("添加传承门派武学：" + key);
        }
    }
    // Null entries are harmless here, since Join() drops them.
    for (const auto& role : choices_.NewGameLineageXiaKeList) Join(role, "添加传承侠客：");
    for (const auto& article : choices_.NewGameLineageArticleList) AddArticle(article);
    Run(choices_.NewGameLineageEventScript, "传承事件游戏脚本");
}

void NewGame::AddArticle(const Shared<ArticleInstanceSP>& article) {
    // Private articles go into the leader's own bag, the others into the sect's warehouse.
    if (article->IsPrivate()) {
        XiaKeExtension::AddArticle(*hero_, article);
        GameDebug::Log("添加传承物品到侠客身上：" + article->SourceKey());
    } else {
        System<ArticleSystem>().AddArticleWareHouse(article);
        GameDebug::Log("添加传承物品到仓库：" + article->SourceKey());
    }
}

void NewGame::Run(const std::vector<std::string>& lines, const std::string& what) {
    // The lines run one after the other, and a later one may build on an earlier one. A failed
    // line is logged and doesn't stop the rest.
    for (const auto& line : lines) {
        System<GameScriptSystem>().ExcuteGameScript(line)
            ? GameDebug::Log("成功执行" + what + "：" + line)
            : GameDebug::LogWarning("执行" + what + "失败：" + line);
    }
}

void NewGame::Begin() {
    System<HallvarSystem>().RestoreLocationInteraction(HallvarSystem::mainScene);
    const auto& state = scenario_.newGameBeginState;
    // These two values name no separate scene. Anything else is taken as the key of one, which
    // needs its interactions restored and its ground generated before the scripts below run.
    if (state != "XingXia" && state != "GuanLi") {
        System<HallvarSystem>().RestoreLocationInteraction(state);
        GenerateTerritoryScene(state);
        GameDebug::Log("生成独立场景：" + state);
    }
    if (!scenario_.newGameRunScriptSets.empty()) {
        auto scripts = ElementSets::GetElementSets(scenario_.newGameRunScriptSets);
        if (scripts) Run(Lines(scripts->ValueStr()), "新游戏脚本");
    }
    // Comes after the scripts, so that members who joined through them are restored, too.
    for (const auto& role : System<XiaKeSystem>().GetXiaKeMembers())
        XiaKeExtension::RestoreXiaKeXingXia(*role);
}

}  // namespace

void SetScenarioDate(const GameScreenPlayConfig& scenario) {
    // A start time of "1050/3/1" is handed on as 1050, 3 and 1, in that order. Fewer than three
    // parts raise an error, and parts after the third are ignored.
    auto date = Split(scenario.screenStartTime, "/");
    if (date.size() < 3) throw FormatError("not a date: " + scenario.screenStartTime);
    System<GameWorldSystem>().SetGameStartTime(FromText<int32_t>(date[0]), FromText<int32_t>(date[1]),
                                               FromText<int32_t>(date[2]));
}

void AddWorldOf(const GameScreenPlayConfig& scenario) {
    for (const auto& key : scenario.xxMapLocationConfig) {
        System<GameWorldSystem>().GenLocation(key);
        GameDebug::Log("生成初始地图地点：" + key);
    }
    for (const auto& key : scenario.screenFactionConfig) {
        System<GameWorldSystem>().GenFaction(key);
        GameDebug::Log("生成剧本势力：" + key);
    }
}

void ConfigNewGameData() {
    GameDebug::Log("-------------新游戏配置-------------");
    NewGame newGame(CurrentScenario(), LocalSaveData::NewGame());
    newGame.FoundSect();
    newGame.AddRoles();
    newGame.AddLand();
    AddWorldOf(CurrentScenario());
    GameDebug::Log("-------------传承配置-------------");
    newGame.AddLineage();
    // AddLineage() was the last to read the choices. Begin() needs nothing but the scenario, so
    // they can go now.
    LocalSaveData::ClearNewGameConfig();
    newGame.Begin();
    ClearGameSaves();
    GameDebug::Log("------------------------------------");
}

}  // namespace Vellmoor
