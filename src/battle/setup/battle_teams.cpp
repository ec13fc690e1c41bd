/*
 * Puts together both sides of a fight and says how each fighter starts. The constructor first
 * drops doubles among the heroes, gives each hero a numbered team in teams_, and then fills these
 * teams with followers and helpers. Every later step finds its team through TeamOf, so a leader
 * has to be in teams_ before anybody can join him. OpponentsOn makes the leaders a field names,
 * and SheetOf turns a member into a fighter with the field's own health and effects.
 */
#include "battle/setup/battle_teams.h"

#include "app/core/systems/zr_game_system_manager.h"
#include "base/lines.h"
#include "base/numbers.h"
#include "battle/setup/fighter_of_role.h"
#include "battle/tables/battle_team_config_table.h"
#include "fighters/battle_atrribute.h"
#include "log/game_debug.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/role_sp.h"
#include "role/tables/role_structure_table.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "sect/learning/schools.h"
#include "sect/records/hallvar_liu_pai_template_sp.h"
#include "world/game_world_system.h"

namespace Vellmoor {

using namespace XiaKeExtension;
using Team = Fight::Team;

namespace {

// The slot of a team row that holds its leader. Rows may leave it empty, as AddHelpers allows for.
constexpr char leads[] = "H";

// May give null, so callers check before they use it. The BattleRole mark is what FollowersOf
// later goes by to search the field's own teams first.
Shared<RoleSP> MadeForFight(std::string_view key, int level, XiaKeBattleIdentity identity,
                            const Shared<RoleSP>& leader) {
    auto role =
        System<XiaKeSystem>().CreateRoleInstanceFromXmlMatchLevelTemplate(key, level, identity, leader);
    if (role) role->RoleCtrlValue = RoleControlType::BattleRole;
    return role;
}

// Whoever is named twice fights once.
Team Once(const Team& named) {
    // Keeps the order of first mention: A, B, A becomes A, B. Empty entries are logged and dropped
    // as well, so the rest of the code can use each hero without a check.
    Team once;
    for (const auto& role : named) {
        if (!role || std::ranges::count(once, role) > 0)
            GameDebug::LogError("已存在相同得角色：" + (role ? role->Key.Get() : Text("")));
        else
            once.push_back(role);
    }
    return once;
}

// Level 10 with an added 5 gives 15; an entry that is no number adds nothing.
int HigherLevel(const BattleFieldConfigTable& field, int level) {
    return level + ParseInt(field.levelAddValue).value_or(0);
}

// The row of whoever was made for this field, else the one of his own template.
Row<BattleTeamConfigTable> FollowersOf(const RoleSP& leader, const BattleFieldConfigTable& field) {
    // Only what stands before the first # names the template.
    auto template_ = Split(leader.XmlRoleKey, "#")[0];
    if (leader.RoleCtrlValue == RoleControlType::BattleRole) {
        for (const auto& key : Lines(field.enermyTeam)) {
            auto row = ConfigTable::Get<BattleTeamConfigTable>(key);
            // The first row led by this template wins.
            if (row && row->GetComposeRoleKey(leads) == template_) return row;
        }
    }
    auto row = ConfigTable::Get<RoleStructureTable>(template_);
    // Null means that he has no followers of his own; AddEnemyFollowers then adds just his
    // support.
    return row && !row->battleTeam.empty() ? BattleTeamConfigTable::GetTable(row->battleTeam) : nullptr;
}

}  // namespace

// Gives leaders only. Their followers come when BattleTeams is built, by way of FollowersOf.
Team OpponentsOn(std::string_view field, int32_t level) {
    Team leaders;
    auto row = BattleFieldConfigTable::GetTable(field);
    // With either of these words, or without a row, the field names no team to make, and the
    // result is empty.
    bool isMet = !row || row->enermyTeam == "XXTarget" || row->enermyTeam == "AVGTarget";
    if (isMet) return leaders;
    for (const auto& key : Lines(row->enermyTeam)) {
        auto team = BattleTeamConfigTable::GetTable(key);
        // They lead for themselves, hence no leader is passed. A team that can't be made is logged
        // and skipped, and the others still come.
        auto leader = team ? MadeForFight(team->GetComposeRoleKey(leads), HigherLevel(*row, level),
                                          XiaKeBattleIdentity::Hero, nullptr)
                           : nullptr;
        if (leader)
            leaders.push_back(leader);
        else
            GameDebug::LogError("战队队伍配置为空：" + key);
    }
    return leaders;
}

// The order matters: teams are opened for all heroes first, so that TeamOf finds them and each
// leader is the first of his team. The field's key has to be in the table, since field_ is used
// from here on. An empty side is only warned about.
BattleTeams::BattleTeams(const Fight& fight, const BattleFieldConfigTable& field)
    : field_(BattleFieldConfigTable::GetTable(field.key)),
      level_(fight.level),
      enemyLevel_(HigherLevel(field, fight.level)),
      heroes_{Once(fight.ours), Once(fight.theirs)} {
    GameDebug::Log("配置战斗Key：" + field.key);
    for (auto side : {BattleSide::Ours, BattleSide::Enemies}) {
        if (HeroesOn(side).empty())
            GameDebug::LogWarning(field.key + (side == BattleSide::Ours ? "：没有人出战" : "：战斗对象为空"));
    }
    for (const auto& hero : HeroesOn(BattleSide::Ours)) AddTeam(OUR_TEAM_ID, hero);
    for (const auto& hero : HeroesOn(BattleSide::Enemies)) AddTeam(ENRMY_TEAM_ID, hero);
    AddEnemyFollowers();
    AddHelpers(BattleSide::Enemies, field.enermyExTeam);
    AddHelpers(BattleSide::Ours, field.ourExTeam);
    AddOurFollowers();
}

int BattleTeams::TeamOf(const RoleSP& role) const {
    for (const auto& [id, team] : teams_) {
        for (const auto& member : team) {
            // Compares addresses, so an equal copy of a role isn't found.
            if (member.Get() == &role) return id;
        }
    }
    return 0;
}

// Governs hired soldiers and the followers from team rows. Support soldiers come to every kind of
// fight.
bool BattleTeams::BringsSoldiers() const {
    return field_->battleType == "Normal" || field_->battleType == "QieCuo";
}

// --- Who stands there ---

// The next free number of that kind.
void BattleTeams::AddTeam(int firstID, const Shared<RoleSP>& leader) {
    // The first team gets firstID + 1, the next firstID + 2, and so on. AddTo then opens the team
    // with its leader in front.
    int id = firstID + 1;
    while (teams_.contains(id)) ++id;
    AddTo(id, leader, "领队");
}

void BattleTeams::AddTo(int teamID, const Shared<RoleSP>& role, const char* told) {
    teams_[teamID].push_back(role);
    GameDebug::Log("配置战斗队伍：" + std::to_string(teamID) + " " + told + "：" + role->Name());
}

void BattleTeams::AddOurFollowers() {
    for (const auto& hero : HeroesOn(BattleSide::Ours)) {
        int teamID = TeamOf(*hero);
        // Stands before the check for soldiers, so support comes even where no others may.
        AddSupport(teamID, hero);
        if (!BringsSoldiers()) continue;
        for (const auto& group : GetSoldierGroups(*hero)) {
            auto school = GetHallvarLiuPaiTemplate(group->SoldierTemplateIndex);
            // Without a template for the school the loop never starts; otherwise one soldier is
            // made for each who is still alive in the group.
            for (int i = 0; school && i < LiveCount(*group); ++i) {
                auto soldier =
                    System<XiaKeSystem>().CreateRoleInstanceFromSoldierTemplate(hero, *school, group->Level);
                if (soldier) AddTo(teamID, soldier, "随从");
            }
        }
    }
}

void BattleTeams::AddEnemyFollowers() {
    for (const auto& hero : HeroesOn(BattleSide::Enemies)) {
        AddSupport(TeamOf(*hero), hero);
        if (auto row = FollowersOf(*hero, *field_)) AddComposition(TeamOf(*hero), hero, *row, enemyLevel_);
    }
}

// Those without somebody who leads them follow whoever leads the side.
void BattleTeams::AddHelpers(BattleSide side, const std::string& keys) {
    bool areOurs = side == BattleSide::Ours;
    // Only the enemies' helpers get the field's extra levels.
    int level = areOurs ? level_ : enemyLevel_;
    for (const auto& key : Lines(keys)) {
        auto row = BattleTeamConfigTable::GetTable(key);
        if (!row) {
            GameDebug::LogError("支援战队队伍配置为空：" + key);
            continue;
        }
        // Null if nobody stands on that side; a row without a leader then brings nobody.
        auto hero = HeroesOn(side).empty() ? nullptr : HeroesOn(side)[0];
        auto leaderKey = row->GetComposeRoleKey(leads);
        if (!leaderKey.empty()) {
            // Replaces the side's leader. If this one can't be made, his followers stay away too
            // instead of joining another team.
            hero = MadeForFight(leaderKey, level, XiaKeBattleIdentity::Hero, nullptr);
            // Must come before AddSupport, because TeamOf gives 0 for anybody who isn't in a team
            // yet.
            if (hero) AddTeam(areOurs ? OUR_TEAM_ID_EX : ENRMY_TEAM_ID_EX, hero);
            if (hero) AddSupport(TeamOf(*hero), hero);
        }
        if (hero) AddComposition(TeamOf(*hero), hero, *row, level);
    }
}

void BattleTeams::AddSupport(int teamID, const Shared<RoleSP>& hero) {
    for (const auto& key : BattleAttr(*hero).GetBattleSoldierSupport()) {
        auto soldier = System<XiaKeSystem>().CreateRoleInstanceForSoldierSupport(key, hero);
        if (soldier) AddTo(teamID, soldier, "支援随从");
    }
}

void BattleTeams::AddComposition(int teamID, const Shared<RoleSP>& hero, const BattleTeamConfigTable& row,
                                 int level) {
    if (!BringsSoldiers()) return;
    // The level decides how many of each kind come. A count of 3 makes three separate roles, and
    // one that fails is left out without stopping the rest.
    for (const auto& [kind, count] : row.GetComposeMatchLv(level)) {
        for (int i = 0; i < count; ++i) {
            auto soldier =
                MadeForFight(row.GetComposeRoleKey(kind), level, XiaKeBattleIdentity::Soldier, hero);
            if (soldier) AddTo(teamID, soldier, "随从");
        }
    }
}

// --- How they begin ---

FighterSheet BattleTeams::SheetOf(const Shared<RoleSP>& role, int teamID) const {
    bool isOurs = SideOfTeam(teamID) == BattleSide::Ours;
    // The qualified name is needed, since this method hides the free function. Only enemies are
    // measured by the level of the world.
    auto sheet = Vellmoor::SheetOf(role, isOurs ? noWorldLevel : System<GameWorldSystem>().GameWorldLevel());
    bool isHero = sheet.identity == XiaKeBattleIdentity::Hero;
    const auto& field = *field_;
    const Text& buff = isOurs ? (isHero ? field.ourHeroBuff : field.ourSoldierBuff)
                              : (isHero ? field.enemyHeroBuff : field.enemySoldierBuff);
    // The effects go into the sheet's own copy, so the role itself doesn't get them.
    sheet.effects.AddTriggerLines(Lines(buff));

    const Text& health = isOurs ? (isHero ? field.ourHeroHpPercent : field.ourSoldierHpPercent)
                                : (isHero ? field.enemyHeroHpPercent : field.enemySoldierHpPercent);
    auto share = ParseReal(health);
    // A share of 0.5 starts him at half of his greatest health. Without a number, or with a
    // negative one, hpShare stays unset and his own health counts.
    if (share && *share >= 0) sheet.hpShare = static_cast<float>(*share);
    return sheet;
}

}  // namespace Vellmoor
