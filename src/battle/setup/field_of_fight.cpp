/*
 * Builds the field for a fight from finished teams. FieldOf places every member of every team as a
 * unit, then looks up the heroes' units to form the main group of each side, and last declares the
 * field ready. The lookup works only once all units are placed.
 */
#include "battle/setup/field_of_fight.h"

#include "log/game_debug.h"
#include "role/records/role_sp.h"

namespace Vellmoor {

namespace {

// Whom the camera follows: ours before theirs, the first team before the last.
int AttentionOf(int teamID) {
    constexpr int ofFirst = 1000, ofTheirFirst = 600, less = 100;
    // A number ending in 02 has place 1: 900 for ours, 500 for theirs. Our four teams thus stay
    // above their five, and any other team gets 0.
    int place = teamID % less - 1;
    if (teamID > OUR_TEAM_ID && teamID <= OUR_TEAM_ID + 4) return ofFirst - place * less;
    if (teamID > ENRMY_TEAM_ID && teamID <= ENRMY_TEAM_ID + 5) return ofTheirFirst - place * less;
    return 0;
}

void Place(BattleField& fought, const BattleTeams& teams, int teamID, const Fight::Team& team) {
    for (const auto& role : team) {
        bool isHero = role->XiaKeBattleIdentityValue.Get() == XiaKeBattleIdentity::Hero;
        // Followers get no attention, whatever team they are in.
        auto& unit = fought.Add(teamID, teams.SheetOf(role, teamID), fought.GetStart(teamID),
                                isHero ? AttentionOf(teamID) : 0);
        GameDebug::Log("成功生成战斗单位：" + unit.NameID());
    }
}

}  // namespace

std::shared_ptr<BattleField> FieldOf(const BattleTeams& teams, const BattleFieldConfigTable& field,
                                     uint64_t seed) {
    auto fought =
        std::make_shared<BattleField>(BattleGround(TheBattleRules().GroundNamed(field.scene)), seed);
    for (const auto& [id, team] : teams.All()) Place(*fought, teams, id, team);
    for (auto side : {BattleSide::Ours, BattleSide::Enemies}) {
        BattleField::Units group;
        for (const auto& hero : teams.HeroesOn(side))
            group.push_back(fought->GetBattleUnitMatchRoleData(*hero));
        fought->ConfigMainBattleUnitGroup(side, group);
    }
    fought->BattleReady();
    return fought;
}

}  // namespace Vellmoor
