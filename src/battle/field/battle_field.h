// A fight that goes on by itself: no node, frame or window is needed for it. Whoever runs it moves everything
// on by fixed steps; one seed and the same steps are always the same fight.
//     BattleField field(ground, seed);
//     field.Add(301, sheet, place);
//     field.BattleStart();
//     while (!field.IsOver()) field.Step();
#pragma once

#include <functional>
#include <memory>
#include <span>

#include "base/random.h"
#include "battle/field/arrows.h"
#include "battle/field/battle_ground.h"
#include "battle/field/rage.h"
#include "battle/units/battle_unit.h"

namespace Vellmoor {

class BattleSkillExcute;

NAMED_ENUM(BattleFieldState, Inited, Ready, Start, Over);

class BattleField {
  public:
    static constexpr int stepsPerSecond = 50;
    static constexpr float stepSeconds = 1.f / stepsPerSecond;
    using Units = std::vector<BattleUnit*>;

    BattleField(const BattleGround& ground, uint64_t seed);
    ~BattleField();
    BattleField(const BattleField&) = delete;

    BattleUnit& Add(int teamID, FighterSheet sheet, engine::Vector2 place, int attention = 0);
    // A free place for one more of that team.
    engine::Vector2 GetStart(int teamID);
    void SetWatcher(BattleWatcher* watcher) { watcher_ = watcher; }  // null for none
    BattleWatcher& Watcher() { return watcher_ ? *watcher_ : nobody_; }
    // The first of each side leads it. At most three can be chosen from.
    void ConfigMainBattleUnitGroup(BattleSide side, Units group);
    void BattleReady() { state_ = BattleFieldState::Ready; }
    void BattleStart();
    void Step();

    BattleFieldState CurentState() const { return state_; }
    bool IsOver() const { return state_ == BattleFieldState::Over; }
    bool IsWon() const { return isWon_; }
    float Seconds() const { return seconds_; }
    void ForceBattleOver(bool success);
    // What an enemy drops as he dies, and who gets the credit: for whoever settles the fight.
    std::function<void(BattleUnit& dead, BattleUnit* killer)> WhenEnemyDies;

    // --- Who is there ---

    const Units& GetBattleUnits() const { return all_; }
    Units GetTeamBattleUnits(int teamID) const;
    Units GetEnermyBattleUnits(const BattleUnit& self) const;  // the dead, too
    BattleUnit* GetBattleUnitMatchRoleData(const RoleSP& role) const;
    int LivingSoldiers(BattleSide side) const;
    bool IsAlive(BattleSide side) const;
    float HealthOf(BattleSide side) const;  // what all of them have left, of the whole
    engine::Vector2 GetMaxAttentionPosition() const;

    BattleUnit* GetMainBattleUnit(BattleSide side) const { return TheSide(side).main; }
    const Units& MainBattleUnitGroup(BattleSide side) const { return TheSide(side).group; }
    bool ChangeMainBattleUnit(BattleUnit& hero);  // of his side
    Rage& RageOf(BattleSide side) { return TheSide(side).rage; }
    // Who leads its techniques. Each side chooses by itself, until the player leads ours.
    BattleSkillExcute& Excute(BattleSide side) { return *TheSide(side).excute; }
    void LetPlayerLead();

    // --- Who goes for whom ---

    BattleUnit* FindAttackEnemyStart(BattleUnit& self) const;
    BattleUnit* FindAttackEnemy(BattleUnit& self) const;
    BattleUnit* FindMaxHostilityEnemy(BattleUnit& self) const;
    Units FindWhoAttackMe(const BattleUnit& self) const;  // the living
    Units FindWhoAttackMeDistance(const BattleUnit& self, float distance) const;
    Units FindNearbyDistanceBattleUnit(const BattleUnit& self, float distance) const;  // the dead, too
    void ChangeHostilityWhitWhoAttackMe(BattleUnit& self, Sign sign, int32_t number);
    void ChangeHostilityWhitHostilityAroundMe(BattleUnit& self, float distance, Sign sign, int32_t number);

    // --- What units need ---

    void OnBattleUnitDead(BattleUnit& unit);
    // All others who live, as they stand in his way.
    std::span<const engine::Steering::Body> BodiesAround(const BattleUnit& self);
    bool StandsBetween(const BattleUnit& self, engine::Vector2 place, float distance) const;
    // A blow that lands without being prepared, such as an arrow's.
    void SomeBodyAttack(BattleUnit& attacker, BattleUnit& target, BattlePlanBehavior behavior);
    void ChangeBattleTimePercent(BattleUnit::SlowedBy cause, float factor,
                                 const BattleUnit* except = nullptr);
    // Of many who set out at once, only some may look for their way in the same step.
    bool MayFindWay() { return waysLeft_-- > 0; }
    BattleGround& Ground() { return ground_; }
    Random& Chance() { return random_; }
    Arrows& Launcher() { return arrows_; }
    const Arrows& Launcher() const { return arrows_; }

    // --- What happened, in words. Only where somebody wants to read it. ---

    void KeepLog() { keepsLog_ = true; }
    template <class... Parts>
    void Log(const Parts&... parts) {
        if (keepsLog_) AddToLog((std::string() += ... += std::string_view(parts)));
    }
    const std::vector<std::string>& LogLines() const { return log_; }

  private:
    struct SideOfField {
        BattleUnit* main = nullptr;
        Units group;
        Rage rage;
        std::unique_ptr<BattleSkillExcute> excute;
    };
    SideOfField& TheSide(BattleSide side) { return sides_[static_cast<size_t>(side)]; }
    const SideOfField& TheSide(BattleSide side) const { return sides_[static_cast<size_t>(side)]; }
    void SecondUpdate();
    void CheackBattleOver();
    void BattleOver(bool isWon);
    BattleUnit* Nearest(const BattleUnit& self, const Units& others) const;
    void LeadOn(BattleSide side);
    void AddToLog(std::string line);

    BattleGround ground_;
    Random random_;
    BattleWatcher nobody_;
    BattleWatcher* watcher_ = nullptr;
    std::vector<std::unique_ptr<BattleUnit>> units_;
    Units all_;
    std::vector<engine::Steering::Body> bodies_;
    std::array<SideOfField, 2> sides_;
    Arrows arrows_{*this};

    BattleFieldState state_ = BattleFieldState::Inited;
    bool isWon_ = false;
    int steps_ = 0, waysLeft_ = 0;
    float seconds_ = 0;
    std::optional<float> sinceDeath_;  // somebody died, and perhaps it is over

    bool keepsLog_ = false;
    std::vector<std::string> log_;
};

}  // namespace Vellmoor
