// Who stands on the field: those who lead, whoever follows them, and whoever comes to help. Followers are
// made for this one fight. Nobody is changed by it.
#pragma once

#include <map>

#include "battle/field/battle_side.h"
#include "battle/fight.h"
#include "battle/tables/battle_field_config_table.h"
#include "battle/units/fighter_sheet.h"

namespace Vellmoor {

class BattleTeamConfigTable;

class BattleTeams {
  public:
    using Team = Fight::Team;

    BattleTeams() = default;
    BattleTeams(const Fight& fight, const BattleFieldConfigTable& field);

    // By their numbers, see battle_side.h; whoever leads a team is its first.
    const std::map<int, Team>& All() const { return teams_; }
    // Those who were asked to fight, in their order.
    const Team& HeroesOn(BattleSide side) const { return heroes_[static_cast<size_t>(side)]; }
    int TeamOf(const RoleSP& role) const;  // 0 for whoever isn't there
    // As he begins here: with the health and the effects that the field gives him.
    FighterSheet SheetOf(const Shared<RoleSP>& role, int teamID) const;

  private:
    void AddTeam(int firstID, const Shared<RoleSP>& leader);
    void AddTo(int teamID, const Shared<RoleSP>& role, const char* told);
    void AddOurFollowers();
    void AddEnemyFollowers();
    void AddHelpers(BattleSide side, const std::string& keys);
    void AddSupport(int teamID, const Shared<RoleSP>& hero);
    void AddComposition(int teamID, const Shared<RoleSP>& hero, const BattleTeamConfigTable& row, int level);
    bool BringsSoldiers() const;

    Row<BattleFieldConfigTable> field_;
    int level_ = 1, enemyLevel_ = 1;
    std::array<Team, 2> heroes_;
    std::map<int, Team> teams_;
};

}  // namespace Vellmoor
