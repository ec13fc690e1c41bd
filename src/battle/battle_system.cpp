#include "battle/battle_system.h"

#include <algorithm>
#include <ranges>

#include "app/core/systems/zr_game_system_manager.h"
#include "base/errors.h"
#include "base/not_built.h"
#include "base/utf8.h"
#include "battle/tables/battle_field_config_table.h"
#include "battle/tables/battle_team_config_table.h"
#include "battle/weapon_in_hand.h"
#include "log/game_debug.h"
#include "role/attributes/base_attributes.h"
#include "role/records/role_kinds.h"
#include "role/records/role_sp.h"
#include "role/soldiers/soldier_groups.h"
#include "role/xiake_system.h"
#include "script/game_script.h"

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

int32_t StrengthOfHeroes(const BattleSystem::Team& heroes) {
    int32_t sum = 0;
    for (const auto& hero : heroes) sum += XiaKeExtension::GetXiaKeWuLi(*hero) + WeaponOf(*hero).edge;
    return sum;
}

// Whoever stands behind a leader counts as one.
int32_t FollowersOf(const BattleSystem::Team& heroes) {
    int32_t count = 0;
    for (const auto& hero : heroes) count += XiaKeExtension::GetSoliderGroupLiveCount(*hero);
    return count;
}

int32_t FollowersOn(const BattleFieldConfigTable& field, int32_t level) {
    int32_t count = 0;
    for (const auto& key : Split(field.enermyTeam, "\n")) {
        auto team = ConfigTable::Get<BattleTeamConfigTable>(key);
        if (!team) continue;
        for (const auto& [kind, number] : team->GetComposeMatchLv(level)) count += number;
    }
    return count;
}

}  // namespace

void BattleSystem::Init() {
    config_ = {};
    areSwordsDrawn_ = true;
    whenOver_ = nullptr;
}

void BattleSystem::ConfigBattle(const Config& config) {
    auto field = BattleFieldConfigTable::GetTable(config.battleKey);
    if (!field) throw ScriptError("没有这个战场：" + config.battleKey);
    GameDebug::Log("配置战斗Key：" + config.battleKey);
    config_ = config;
    if (config_.enemies.empty()) config_.enemies = LeadersOn(*field, config_.level);
}

void BattleSystem::StandAgainst(const Shared<RoleSP>& ours, const Shared<RoleSP>& stranger) {
    Init();
    config_.ours = {ours};
    config_.enemies = {stranger};
    areSwordsDrawn_ = false;
}

void BattleSystem::AddBattleOverCallback(std::function<void(const std::string& result)> callback) {
    whenOver_ = std::move(callback);
}

Shared<RoleSP> BattleSystem::GetBattleHeroMain(Side side) const {
    const auto& team = TeamOn(side);
    return team.empty() ? nullptr : team[0];
}

int32_t BattleSystem::StrengthOf(Side side) const {
    if (side == Side::Ours) return StrengthOfHeroes(config_.ours) + FollowersOf(config_.ours);
    auto field = BattleFieldConfigTable::GetTable(config_.battleKey);
    return StrengthOfHeroes(config_.enemies) + (field ? FollowersOn(*field, config_.level) : 0);
}

// Rounded up: whoever is stronger by a hair has more than a hundred.
int32_t BattleSystem::StrengthInPercent() const {
    int32_t theirs = std::max(1, StrengthOf(Side::Enemies));
    return (100 * StrengthOf(Side::Ours) + theirs - 1) / theirs;
}

std::string_view BattleSystem::DecidedBy() const {
    auto ours = GetBattleHeroMain(Side::Ours), theirs = GetBattleHeroMain(Side::Enemies);
    if (!ours || !theirs) return "";
    auto& stronger = StrengthInPercent() > 100 ? *ours : *theirs;
    auto& weaker = StrengthInPercent() > 100 ? *theirs : *ours;
    return *std::ranges::max_element(XiaKeExtension::madeIntoWuLi, {}, [&](std::string_view attribute) {
        return XiaKeExtension::GetXiaKeBaseAttributeNumber(stronger, attribute) -
               XiaKeExtension::GetXiaKeBaseAttributeNumber(weaker, attribute);
    });
}

// Whoever is weaker than all who went, would have been no help.
bool BattleSystem::WasMissed(const RoleSP& member) const {
    auto strength = [](const Shared<RoleSP>& role) { return XiaKeExtension::GetXiaKeWuLi(*role); };
    auto atHome = System<XiaKeSystem>().GetXiaKeMembers();
    std::erase_if(atHome, [this](const Shared<RoleSP>& role) {
        return role->RoleCtrlValue == RoleControlType::UserRole || std::ranges::count(config_.ours, role) > 0;
    });
    if (atHome.empty() || config_.ours.empty()) return false;
    auto strongest = *std::ranges::max_element(atHome, {}, strength);
    return strongest.Get() == &member &&
           strength(strongest) >= std::ranges::min(config_.ours | std::views::transform(strength));
}

std::vector<BattleSystem::Team> BattleSystem::GetSoliders(Side /*side*/, std::string_view /*teamId*/) const {
    NotBuilt("BattleSystem.GetSoliders");
    return {};
}

// Nobody watches yet how they fight. Until then the stronger side wins, so that the story goes on; how it
// went is told: see told_fight.h.
void BattleSystem::EnterBattle() {
    NotBuilt("BattleSystem.EnterBattle", {config_.battleKey});
    GoOnWith(StrengthOf(Side::Ours) > StrengthOf(Side::Enemies) ? config_.successKey : config_.failureKey);
}

void BattleSystem::Retreat() {
    GoOnWith(config_.retreatKey);
}

void BattleSystem::GoOnWith(const std::string& result) {
    auto callback = std::exchange(whenOver_, nullptr);
    if (callback) callback(result);
}

}  // namespace Vellmoor
