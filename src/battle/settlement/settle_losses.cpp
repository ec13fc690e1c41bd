// How those come home who went, and who of their soldiers doesn't.
#include <cmath>

#include "base/find.h"
#include "base/numbers.h"
#include "base/random.h"
#include "base/utf8.h"
#include "battle/settlement/settlement_of_fight.h"
#include "log/game_debug.h"
#include "role/records/role_soldier_group_sp.h"
#include "role/records/role_sp.h"
#include "role/xiake_extension.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

int32_t Rounded(float number) {
    return static_cast<int32_t>(std::lrint(number));
}

// What he had left in the fight plays no part here, unlike for a winner.
void ComeHomeBeaten(RoleSP& hero, BattleReport& report) {
    ChangeHp(hero, 1, true);
    ChangeXiaKeExecution(hero, 0, true);
    report.losses.push_back(hero.Name() + "气血扣为1");
    report.losses.push_back(hero.Name() + "行动力扣为0");
}

// A third of what he lost was only breath.
void ComeHomeAsWinner(RoleSP& hero, int32_t left) {
    int32_t before = hero.Hp;
    // From 1000 down to 400 he gets 180 of the lost 600 back and comes home with 580; one who fell
    // with 0 left still has 300. If he has no less than before, nothing is added.
    int32_t back = before > left ? Rounded(static_cast<float>(before - left) * 0.3f) : 0;
    ChangeHp(hero, left + back, true);
    GameDebug::Log("【战斗回血】" + hero.Name() + "：" + std::to_string(before) + " → " +
                   std::to_string(left + back));
}

// Where the field says with what its leader goes on, that counts for him alone.
void ComeHomeAs(RoleSP& leader, float share, BattleReport& report) {
    // The share is of his full health, not of what the fight left him: 0.5 of 800 is 400.
    ChangeHp(leader, Rounded(share * static_cast<float>(BattleAttr(leader).GetMaxHp())), true);
    ChangeXiaKeExecution(leader, 0, true);
    if (!report.isWon) report.losses.push_back(leader.Name() + "行动力扣为0");
}

// "沈映雪#Soldier#2#1" belongs to her group of that school and grade.
Shared<RoleSoldierGroupSP> GroupOf(const RoleSP& soldier, const RoleSP& leader) {
    // That key has four parts, and the last two make the group's key "2#1". A key of another form
    // gives null, and CountTheDead passes over its owner.
    auto parts = Split(soldier.Key, "#");
    return parts.size() == 4 && parts[1] == "Soldier" ? GetSoldierGroup(leader, parts[2] + "#" + parts[3])
                                                      : nullptr;
}

// The better ones know how to lie still.
float DeathRate(const RoleSoldierGroupSP& group, bool isWon) {
    if (group.Level < 2) return isWon ? 0.25f : 0.5f;
    return isWon ? 0.1f : 0.25f;
}

// Expects a team with somebody in it, whose first member leads it and owns the groups of soldiers.
void CountTheDead(const Fight::Team& team, const BattleField& fought, BattleReport& report) {
    auto& leader = *team[0];
    for (const auto& soldier : team) {
        auto group = GroupOf(*soldier, leader);
        const auto* unit = fought.GetBattleUnitMatchRoleData(*soldier);
        if (!group || unit == nullptr || unit->CurrentHp() > 0) continue;
        // The leader's own number is added to the rate: 0.25 after a win and 0.05 from him make
        // 0.3.
        float rate = DeathRate(*group, report.isWon) + XiaKeAttr(leader).GetSoldierDeathProb();
        // Drawn from the shared generator and not from the field's, so the seed that repeats a
        // fight doesn't decide which of its fallen soldiers are lost for good.
        if (!SharedRandom().Chance(static_cast<double>(rate))) continue;
        ChangeDeadCount(*group, 1);
        auto name = SoldierGroupName(*group);
        // One entry for each name, in the order of first losses: a third dead of the same name
        // raises its count to 3.
        auto counted =
            std::ranges::find(report.lostSoldiers, name, [](const auto& each) { return each.first; });
        if (counted == report.lostSoldiers.end())
            report.lostSoldiers.emplace_back(name, 1);
        else
            ++counted->second;
    }
}

}  // namespace

void SettleLosses(const BattleTeams& teams, const BattleFieldConfigTable& field, const BattleField& fought,
                  BattleReport& report) {
    // After a fight of another type, nobody's health, execution or soldiers are touched here.
    if (field.battleType != "Normal") return;
    const auto& heroes = teams.HeroesOn(BattleSide::Ours);
    // If this holds a number, the leader alone is changed and the loop below ends at once;
    // otherwise each hero is settled by himself.
    auto retained = ParseReal(field.retainHp);
    if (retained && !heroes.empty()) ComeHomeAs(*heroes[0], static_cast<float>(*retained), report);
    for (const auto& hero : heroes) {
        if (retained) break;
        const auto* unit = fought.GetBattleUnitMatchRoleData(*hero);
        // A hero who has no unit on the field keeps what he had.
        if (unit == nullptr) continue;
        report.isWon ? ComeHomeAsWinner(*hero, unit->CurrentHp()) : ComeHomeBeaten(*hero, report);
    }
    // Soldiers are counted whether or not the field retains health, and in all teams numbered
    // below 300, so those of helpers too.
    for (const auto& [id, team] : teams.All()) {
        if (SideOfTeam(id) == BattleSide::Ours) CountTheDead(team, fought, report);
    }
}

}  // namespace Vellmoor
