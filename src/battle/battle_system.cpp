#include "battle/battle_system.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/errors.h"
#include "base/not_built.h"
#include "base/utf8.h"
#include "battle/tables/battle_field_config_table.h"
#include "battle/tables/battle_team_config_table.h"
#include "log/game_debug.h"
#include "role/records/role_kinds.h"
#include "role/records/role_sp.h"
#include "role/xiake_system.h"
#include "script/game_script.h"
#include "ui/framework/utility/ui_utility.h"

namespace Vellmoor {

namespace {

// "H*乌啸川" stands for the leader.
std::string LeaderOf(const BattleTeamConfigTable& team) {
    constexpr std::string_view tag = "H*";
    for (const auto& line : Split(team.teamCompose, "\n")) {
        if (line.starts_with(tag)) return line.substr(tag.size());
    }
    return "";
}

BattleSystem::Team LeadersOn(const BattleFieldConfigTable& field, int32_t level) {
    BattleSystem::Team leaders;
    for (const auto& key : Split(field.enermyTeam, "\n")) {
        auto team = BattleTeamConfigTable::GetTable(key);
        if (!team) {
            GameDebug::LogError("战队队伍配置为空：" + key);
            continue;
        }
        auto leader = System<XiaKeSystem>().CreateRoleInstanceFromXmlMatchLevelTemplate(
            LeaderOf(*team), level, XiaKeBattleIdentity::Hero, nullptr);
        if (leader) leaders.push_back(leader);
    }
    return leaders;
}

}  // namespace

void BattleSystem::Init() {
    config_ = {};
    whenOver_ = nullptr;
}

void BattleSystem::ConfigBattle(const Config& config) {
    auto field = BattleFieldConfigTable::GetTable(config.battleKey);
    if (!field) throw ScriptError("没有这个战场：" + config.battleKey);
    GameDebug::Log("配置战斗Key：" + config.battleKey);
    config_ = config;
    if (config_.enemies.empty()) config_.enemies = LeadersOn(*field, config_.level);
}

void BattleSystem::AddBattleOverCallback(std::function<void(const std::string& result)> callback) {
    whenOver_ = std::move(callback);
}

Shared<RoleSP> BattleSystem::GetBattleHeroMain(Side side) const {
    const auto& team = side == Side::Ours ? config_.ours : config_.enemies;
    return team.empty() ? nullptr : team[0];
}

// Until there are battles, each is lost: the story goes on, and the player is told why.
std::vector<BattleSystem::Team> BattleSystem::GetSoliders(Side /*side*/, std::string_view /*teamId*/) const {
    NotBuilt("BattleSystem.GetSoliders");
    return {};
}

void BattleSystem::EnterBattle() {
    NotBuilt("BattleSystem.EnterBattle", {config_.battleKey});
    UIUtility::DisplyPopUpText("如今还打不起来，这一场先算输。");
    auto callback = std::exchange(whenOver_, nullptr);
    if (callback) callback(config_.failureKey);
}

}  // namespace Vellmoor
