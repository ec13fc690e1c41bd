// Fights whatever is asked by battle/fight.h, and remembers the last one for those who speak of it.
#pragma once

#include "app/core/requests/reply.h"
#include "app/core/systems/zr_game_system.h"
#include "battle/setup/battle_teams.h"
#include "engine/loop/routine.h"

namespace Vellmoor {

class BattleField;

class BattleSystem : public ZRGameSystem {
  public:
    using Team = Fight::Team;

    void OnCreate() override;
    void OnInit() override { Init(); }
    void Init();

    // --- Before it begins ---

    // From now on both sides can be seen, with all who follow. They are the ones who fight.
    void Face(const Fight& fight);
    const Fight& Faced() const { return fight_; }
    const Team& TeamOn(BattleSide side) const {
        return side == BattleSide::Ours ? fight_.ours : fight_.theirs;
    }
    // Of all who stand there as they are now, see fighting_worth.h.
    int32_t StrengthOf(BattleSide side) const;
    int GetTeamID(const RoleSP& role) const { return teams_.TeamOf(role); }  // 0 for whoever isn't there
    // The followers of a team, those of one name together.
    std::vector<Team> GetSoliders(int teamID) const;

    // Somebody stands in his way. Nobody has drawn yet, and perhaps nobody will.
    void StandAgainst(const Shared<RoleSP>& ours, const Shared<RoleSP>& stranger);
    bool AreSwordsDrawn() const { return areSwordsDrawn_; }

    // --- While it is fought ---

    BattleField* Field() const { return field_.get(); }    // null while there is none
    bool IsBattleSumUp() const { return isBattleSumUp_; }  // it is decided, and the player reads of it

    // --- Of the last one ---

    const BattleReport& LastReport() const { return report_; }
    bool WasMissed(const RoleSP& member) const;  // the strongest whom the player hasn't sent there

  private:
    engine::Routine FightOut(Fight fight, ReplyTo<Fight> reply);

    Fight fight_;
    BattleTeams teams_;
    std::shared_ptr<BattleField> field_;
    BattleReport report_;
    bool areSwordsDrawn_ = true, isBattleSumUp_ = false;
};

}  // namespace Vellmoor
