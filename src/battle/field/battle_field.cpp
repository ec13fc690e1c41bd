/*
 * Runs a battle in fixed steps and answers what units ask about each other. Units are added first,
 * then BattleStart opens the fight and Step is called until it is over; each step moves the units,
 * then the skills of both sides, then the arrows, and last looks whether the fight is decided. A
 * death isn't judged at once but starts a pause, after which the living are counted. units_ owns
 * the fighters and all_ points to them. Nothing here takes the dead out of either, so each search
 * has to leave them out where they matter.
 */
#include "battle/field/battle_field.h"

#include <algorithm>
#include <cmath>

#include "battle/skills/enemy_battle_skill_excute.h"

namespace Vellmoor {

using engine::Vector2;
using Units = BattleField::Units;

namespace {

constexpr size_t mostToChooseFrom = 3;
// GetMaxAttentionPosition goes by these values, so the higher one draws it to our leader.
constexpr int attentionOfMain = 1500, attentionOfOthers = 1000;

// Keeps the order of the units, on which the choice between equals in Nearest depends.
Units Only(const Units& units, auto fits) {
    Units fitting;
    std::ranges::copy_if(units, std::back_inserter(fitting), fits);
    return fitting;
}

}  // namespace

BattleField::BattleField(const BattleGround& ground, uint64_t seed) : ground_(ground) {
    random_.Seed(seed);
    // Both sides begin with the same kind of lead; LetPlayerLead replaces ours, and the old one is
    // gone with all it held.
    for (auto side : {BattleSide::Ours, BattleSide::Enemies})
        TheSide(side).excute = std::make_unique<EnemyBattleSkillExcute>(*this, side);
}
BattleField::~BattleField() = default;

void BattleField::LetPlayerLead() {
    TheSide(BattleSide::Ours).excute = std::make_unique<BattleSkillExcute>(*this, BattleSide::Ours);
}

BattleUnit& BattleField::Add(int teamID, FighterSheet sheet, Vector2 place, int attention) {
    // The number is the count before this unit joins, so the first gets 0 and it equals his index
    // in units_. Each unit has its own allocation, so pointers and references to him stay valid
    // when the vector grows.
    units_.push_back(
        std::make_unique<BattleUnit>(*this, static_cast<int>(units_.size()), teamID, std::move(sheet)));
    auto& unit = *units_.back();
    unit.AttentionValue = attention;
    unit.SetPosition(place);
    unit.TargetPos = ground_.GetCenter();
    all_.push_back(&unit);
    return unit;
}

// Zones may cover each other, and a large team needs more than its own.
Vector2 BattleField::GetStart(int teamID) {
    constexpr int mostTries = 60;
    // Two bodies touch at two radii between their centres, so this leaves half a radius of air.
    constexpr float room = 2.5f * PathNavigation::bodyRadius;
    auto& zone = ground_.GetZone(teamID, random_);
    Vector2 place;
    for (int i = 0; i < mostTries; ++i) {
        place = zone.GetRandomPoint(random_);
        // From the 32nd try on the point is drawn a fifth of the way towards a random spot of the
        // whole map, so that a crowded zone spills over its border.
        if (i > mostTries / 2) place = Between(place, ground_.GetRandomNavMeshLocation(random_), 0.2f);
        bool isFree =
            std::ranges::none_of(all_, [&](const BattleUnit* unit) { return unit->Distance(place) < room; });
        // If none of the 60 tries finds a free place, the last one is taken as it is; the caller
        // gets a place in any case.
        if (isFree && ground_.Map().IsFree(place)) break;
    }
    return place;
}

// --- Its course ---

// A side on which nobody stands has lost before it begins.
void BattleField::BattleStart() {
    state_ = BattleFieldState::Start;
    for (auto* unit : all_) unit->Start();
    // If both sides are empty, ours has lost, the same rule as after a death.
    if (!IsAlive(BattleSide::Ours) || !IsAlive(BattleSide::Enemies)) BattleOver(IsAlive(BattleSide::Ours));
}

void BattleField::Step() {
    // Before BattleStart a step does nothing, so a loop that waits for the end has to start the
    // battle first.
    if (state_ != BattleFieldState::Start) return;
    constexpr int waysInAStep = 8;
    // Filled up anew, so what one step leaves over isn't carried into the next.
    waysLeft_ = waysInAStep;
    // Taken from the number of steps and not added up, so rounding errors don't pile up over a
    // long fight.
    seconds_ = stepSeconds * static_cast<float>(++steps_);
    // Units come before arrows, so an arrow thrown here already flies its first stretch in the
    // same step.
    for (auto* unit : all_) unit->Step(stepSeconds);
    for (auto& side : sides_) side.excute->Step(stepSeconds);
    arrows_.Step(stepSeconds);
    if (steps_ % stepsPerSecond == 0) SecondUpdate();
    CheackBattleOver();
}

void BattleField::SecondUpdate() {
    for (auto& side : sides_) side.rage.RestoreOneSecond();
}

// Some time after a death, so that it can be seen. Where both sides fell, ours has lost.
void BattleField::CheackBattleOver() {
    constexpr float pause = 1.5f;
    // Each death sets the count back to 0: with deaths at 10 and 11 seconds, the sides are counted
    // at about 12.5. If both still have somebody alive, the fight goes on and the count rests
    // until the next death.
    if (sinceDeath_ && (*sinceDeath_ += stepSeconds) >= pause) {
        sinceDeath_.reset();
        bool oursLive = IsAlive(BattleSide::Ours);
        if (!oursLive || !IsAlive(BattleSide::Enemies)) return BattleOver(oursLive);
    }
    // This limit holds during the pause after a death too.
    if (seconds_ < TheBattleRules().longestFight) return;
    Log("打了太久，两边都收了手");
    // Compares shares and not points: 300 left of 1000 loses to 250 left of 500. A draw counts as
    // our defeat.
    BattleOver(HealthOf(BattleSide::Ours) > HealthOf(BattleSide::Enemies));
}

void BattleField::BattleOver(bool isWon) {
    for (auto* unit : all_) unit->States().Clear();
    state_ = BattleFieldState::Over;
    isWon_ = isWon;
    Log(isWon ? "我方胜" : "我方败");
}

// BattleOver isn't called here. Each loser's mind is told that he is dead, which in the table of
// general_ai_agent.cpp calls for the DEAD goal, and the end is left to Step.
void BattleField::ForceBattleOver(bool success) {
    auto loser = success ? BattleSide::Enemies : BattleSide::Ours;
    for (auto* unit : all_) {
        if (unit->Side() == loser) unit->Agent().Set(StateKeyEnum::IS_DEAD, true);
    }
}

// --- Who is there ---

Units BattleField::GetTeamBattleUnits(int teamID) const {
    return Only(all_, [&](const BattleUnit* unit) { return unit->TeamID() == teamID; });
}
// The dead are among them; whoever needs the living has to filter, as FindAttackEnemy does.
Units BattleField::GetEnermyBattleUnits(const BattleUnit& self) const {
    return Only(all_, [&](const BattleUnit* unit) { return self.IsEnemy(*unit); });
}

// Goes by the identity of the role object, so an equal copy of it isn't found. Null if he doesn't
// fight here.
BattleUnit* BattleField::GetBattleUnitMatchRoleData(const RoleSP& role) const {
    auto found = std::ranges::find(all_, &role, [](const BattleUnit* unit) { return unit->Role().Get(); });
    return found == all_.end() ? nullptr : *found;
}

int BattleField::LivingSoldiers(BattleSide side) const {
    return static_cast<int>(std::ranges::count_if(all_, [&](const BattleUnit* unit) {
        // Goes by the action and not by IsDead, so a soldier counts until his action has become
        // DEAD.
        return unit->Side() == side && !unit->IsHero() && unit->CurrentAction != ActionEnum::DEAD;
    }));
}

bool BattleField::IsAlive(BattleSide side) const {
    return std::ranges::any_of(
        all_, [&](const BattleUnit* unit) { return unit->Side() == side && !unit->IsDead(); });
}

float BattleField::HealthOf(BattleSide side) const {
    // Summed in 64 bits, so that many large healths can't overflow. Because the sums are divided
    // at the end, a fighter with much health weighs more than one with little.
    int64_t now = 0, whole = 0;
    for (auto* unit : all_) {
        if (unit->Side() != side) continue;
        now += unit->CurrentHp();
        whole += unit->Attributes().GetMaxHp();
    }
    return whole > 0 ? static_cast<float>(now) / static_cast<float>(whole) : 0;
}

Vector2 BattleField::GetMaxAttentionPosition() const {
    const BattleUnit* most = nullptr;
    for (const auto* unit : all_) {
        // The dead are told by IsDead and not by their value, because a fallen leader gets
        // attentionOfOthers again when the next one takes over. Of equals the first added wins.
        if (!unit->IsDead() && (most == nullptr || unit->AttentionValue > most->AttentionValue)) most = unit;
    }
    return most != nullptr ? most->Place() : ground_.GetCenter();
}

// --- Who leads ---

void BattleField::ConfigMainBattleUnitGroup(BattleSide side, Units group) {
    // The order matters: LeadOn takes the first who lives, so the preferred leader has to stand in
    // front, and whoever comes after the third is dropped.
    if (group.size() > mostToChooseFrom) group.resize(mostToChooseFrom);
    TheSide(side).group = std::move(group);
    LeadOn(side);
}

bool BattleField::ChangeMainBattleUnit(BattleUnit& hero) {
    auto& side = TheSide(hero.Side());
    // False means that nothing has changed, also for the one who leads already, and the watcher
    // isn't told.
    if (hero.IsDead() || !hero.IsHero() || side.main == &hero) return false;
    if (hero.Side() == BattleSide::Ours) {
        if (side.main != nullptr) side.main->AttentionValue = attentionOfOthers;
        hero.AttentionValue = attentionOfMain;
    }
    side.main = &hero;
    Watcher().OnMainUnit(hero.Side() == BattleSide::Ours, &hero);
    return true;
}

// The first of them who lives.
void BattleField::LeadOn(BattleSide side) {
    auto& group = TheSide(side).group;
    auto next = std::ranges::find_if(group, [](const BattleUnit* hero) { return !hero->IsDead(); });
    if (next != group.end()) {
        ChangeMainBattleUnit(**next);
        return;
    }
    // The watcher hears of a null leader on either side, but for the enemy main keeps pointing to
    // the last one.
    if (side == BattleSide::Ours) TheSide(side).main = nullptr;  // theirs stays to be seen
    Watcher().OnMainUnit(side == BattleSide::Ours, nullptr);
}

// --- Who goes for whom ---

BattleUnit* BattleField::Nearest(const BattleUnit& self, const Units& others) const {
    BattleUnit* nearest = nullptr;
    for (auto* other : others) {
        // A strict comparison, so of two equally near the first added is taken. An empty list
        // gives null.
        if (nearest == nullptr || self.Distance(*other) < self.Distance(*nearest)) nearest = other;
    }
    return nearest;
}

BattleUnit* BattleField::FindMaxHostilityEnemy(BattleUnit& self) const {
    auto* enemy = self.Hostility().GetMax();
    // If the worst one is dead, the answer is null and not the next worst; the callers then choose
    // by distance.
    return enemy != nullptr && !enemy->IsDead() ? enemy : nullptr;
}

// Heroes seek heroes, soldiers seek soldiers, and then anybody.
BattleUnit* BattleField::FindAttackEnemyStart(BattleUnit& self) const {
    if (auto* enemy = FindMaxHostilityEnemy(self)) return enemy;
    auto living = Only(GetEnermyBattleUnits(self), [](const BattleUnit* unit) { return !unit->IsDead(); });
    auto alike = Only(living, [&](const BattleUnit* unit) { return unit->IsHero() == self.IsHero(); });
    return Nearest(self, alike.empty() ? living : alike);
}

BattleUnit* BattleField::FindAttackEnemy(BattleUnit& self) const {
    constexpr float around = 6;
    if (auto* enemy = FindMaxHostilityEnemy(self)) return enemy;
    auto living = Only(GetEnermyBattleUnits(self), [](const BattleUnit* unit) { return !unit->IsDead(); });
    // Unlike at the start, his own kind counts only within six units. A hero with an enemy hero at
    // 7 and a soldier at 2 goes for the soldier here, but for the hero in FindAttackEnemyStart.
    auto alike = Only(living, [&](const BattleUnit* unit) {
        return unit->IsHero() == self.IsHero() && self.Distance(*unit) <= around;
    });
    return Nearest(self, alike.empty() ? living : alike);
}

Units BattleField::FindWhoAttackMe(const BattleUnit& self) const {
    // Goes by whom they have as target, whether or not a blow has fallen yet.
    return Only(all_,
                [&](const BattleUnit* unit) { return unit->CurrentTarget() == &self && !unit->IsDead(); });
}
Units BattleField::FindWhoAttackMeDistance(const BattleUnit& self, float distance) const {
    return Only(FindWhoAttackMe(self),
                [&](const BattleUnit* unit) { return self.Distance(*unit) <= distance; });
}
Units BattleField::FindNearbyDistanceBattleUnit(const BattleUnit& self, float distance) const {
    // Friends and the dead are included.
    return Only(all_,
                [&](const BattleUnit* unit) { return unit != &self && self.Distance(*unit) <= distance; });
}

void BattleField::ChangeHostilityWhitWhoAttackMe(BattleUnit& self, Sign sign, int32_t number) {
    for (auto* attacker : FindWhoAttackMe(self)) attacker->Hostility().ChangeHostility(self, sign, number);
}
void BattleField::ChangeHostilityWhitHostilityAroundMe(BattleUnit& self, float distance, Sign sign,
                                                       int32_t number) {
    // Reaches all enemies in the circle, also those who go for somebody else, while the method
    // above goes by target and not by distance.
    for (auto* enemy : GetEnermyBattleUnits(self)) {
        if (self.Distance(*enemy) <= distance) enemy->Hostility().ChangeHostility(self, sign, number);
    }
}

// --- What units need ---

void BattleField::OnBattleUnitDead(BattleUnit& unit) {
    unit.AttentionValue = 0;
    Excute(unit.Side()).OnDead(unit);
    // LeadOn passes over him only if IsDead already holds, so this must not be called before that.
    if (TheSide(unit.Side()).main == &unit) LeadOn(unit.Side());
    // Everybody forgets him, so that he can't remain the worst enemy in FindMaxHostilityEnemy and
    // hide the living.
    for (auto* other : all_) other->Hostility().Remove(unit);
    if (unit.Side() == BattleSide::Enemies && WhenEnemyDies) WhenEnemyDies(unit, unit.LastAttacker);
    sinceDeath_ = 0;
}

// The span looks into bodies_, which the next call empties and fills again, so it has to be used
// up before that and not be kept.
std::span<const engine::Steering::Body> BattleField::BodiesAround(const BattleUnit& self) {
    bodies_.clear();
    for (const auto* unit : all_) {
        if (unit != &self && !unit->IsDead()) bodies_.push_back({unit->Place(), PathNavigation::bodyRadius});
    }
    return bodies_;
}

bool BattleField::StandsBetween(const BattleUnit& self, Vector2 place, float distance) const {
    Vector2 way = place - self.Place();
    float length = way.Length();
    // Without a length there is no direction, and the division below would be by 0.
    if (length <= 0 || distance <= 0) return false;
    way = way * (1 / length);
    return std::ranges::any_of(all_, [&](const BattleUnit* unit) {
        Vector2 away = unit->Place() - self.Place();
        // Splits the way to the other into a part along the line and a part across it. From (0, 0)
        // towards (10, 0), somebody at (3, 1) is 3 ahead and 1 aside, so he is in the way if
        // distance is at least 3 and a body's radius at least 1. How far off the place lies
        // doesn't limit this, only distance does.
        float ahead = away.x * way.x + away.y * way.y, aside = std::abs(away.x * way.y - away.y * way.x);
        return unit != &self && !unit->IsDead() && ahead > 0 && ahead <= distance &&
               aside <= PathNavigation::bodyRadius;
    });
}

void BattleField::SomeBodyAttack(BattleUnit& attacker, BattleUnit& target, BattlePlanBehavior behavior) {
    // Several blows can be meant for one target, and an earlier one may have felled him.
    if (target.IsDead()) return;
    BattlePlan plan{&attacker, &target, behavior, {}};
    // The plan starts without results; the attacker's performer works it out first, and then it is
    // delivered.
    attacker.Performer().GenerateAttackPlan(target, plan);
    GeneralBattlePerformer::Deliver(plan);
}

void BattleField::ChangeBattleTimePercent(BattleUnit::SlowedBy cause, float factor,
                                          const BattleUnit* except) {
    for (auto* unit : all_) {
        // With except null nobody is spared.
        if (unit != except) unit->SetTimeSpeed(cause, factor);
    }
}

void BattleField::AddToLog(std::string line) {
    // Cut and not rounded: 12.37 seconds are written as 12.3.
    int tenths = static_cast<int>(seconds_ * 10);
    log_.push_back(std::to_string(tenths / 10) + "." + std::to_string(tenths % 10) + " " + std::move(line));
}

}  // namespace Vellmoor
