/*
 * Makes a fighter out of his sheet and carries him through the fight step by step. The constructor
 * sets up attributes, hp, shield, techniques and agent; Start has to come before the steps, since
 * it puts the navigation at his place and begins the beat of one second. Each Step first bears
 * what others did to him, then lets the agent decide, and last runs his timers in his own time.
 * How fast he walks and strikes is reckoned once into pace_ and kept until AttributesChanged
 * empties it.
 */
#include "battle/units/battle_unit.h"

#include "base/format.h"
#include "battle/ai/general_ai_agent.h"
#include "battle/field/battle_field.h"
#include "battle/field/battle_rules.h"

namespace Vellmoor {

namespace {

using engine::Vector2;

}  // namespace

BattleUnit::BattleUnit(BattleField& field, int id, int teamID, FighterSheet sheet)
    : field_(field), id_(id), teamID_(teamID), sheet_(std::move(sheet)), navigation_(*this) {
    // The array has no values of its own before this, and TimeSpeedPercent takes the least of
    // them.
    timeSpeeds_.fill(1);
    attributes_.Init(sheet_.effects, sheet_.identity);
    attributes_.RefreshAttribute(sheet_.waigong, sheet_.neigong, sheet_.qinggong, sheet_.guanli,
                                 sheet_.zhihui, sheet_.wuli, sheet_.fixMaxHp);
    int32_t most = attributes_.GetMaxHp();
    // A share goes before a number: 0.5 of 300 gives 150. A number is cut at the most, so 500
    // becomes 300, and with neither he is whole.
    hp_ = sheet_.hpShare ? static_cast<int32_t>(std::lrint(*sheet_.hpShare * static_cast<float>(most)))
                         : std::min(sheet_.hp.value_or(most), most);
    shield_ = attributes_.GetHuTi();
    for (const auto& key : sheet_.skills) {
        auto skill = BattleSkillModel::Make(key, sheet_.weapon, sheet_.arts, sheet_.isMale);
        // A key from which no technique can be made is left out, so Skills may be shorter than the
        // sheet's list.
        if (skill) Skills.push_back(std::move(*skill));
    }
    // IsDead asks the agent, so nothing may ask it of him before this.
    agent_ = MakeGeneralAIAgent(*this);
}

std::string BattleUnit::NameID() const {
    return Format("【{0}】{1}", {id_, Name()});
}

BattleProfession BattleUnit::Profession() const {
    return BattleTools::WeaponTypeToBattleProfession(sheet_.weapon);
}

// --- Where he is ---

void BattleUnit::SetPosition(Vector2 place, float height) {
    place_ = place;
    height_ = height;
}

void BattleUnit::LookAt(Vector2 place) {
    Vector2 way = place - place_;
    float length = way.Length();
    // Towards his own place there is no direction, and he keeps the one he had instead of dividing
    // by zero. From (0,0) to (3,4) he faces (0.6,0.8).
    if (length > 0) facing_ = way * (1 / length);
}

float BattleUnit::Distance(const BattleUnit& other) const {
    // Height counts here, unlike in the distance to a mere place: 3 away on the ground and 4
    // higher is 5.
    return std::hypot(Distance(other.place_), height_ - other.height_);
}

void BattleUnit::EnterMove(Vector2 place, bool animation) {
    TargetPos = place;
    navigation_.OpenNavigation();
    navigation_.SetHeading(facing_);
    navigation_.SetTargetPoint(place, GetMoveSpeed());
    if (animation) Show(BattleMove::Run);
}

void BattleUnit::Moving(Vector2 place) {
    TargetPos = place;
    navigation_.SetTargetPoint(place, GetMoveSpeed());
    // Slowed to 0.5, he gets only half a step's time for the way, so he falls behind without any
    // change of his speed.
    navigation_.Step(BattleField::stepSeconds * TimeSpeedPercent(), true);
}

bool BattleUnit::CheackArriveTarget() const {
    return Distance(TargetPos) <= TheBattleRules().arriveDistance;
}

// --- Whom he goes for ---

BattleUnit* BattleUnit::LivingTarget() const {
    return target_ != nullptr && !target_->IsDead() ? target_ : nullptr;
}

// Whoever has nothing against anybody begins with whom he chose.
void BattleUnit::ChangeTargetEnemy(BattleUnit* target) {
    // Only the target is dropped; TargetPos stays where it was.
    if (target == nullptr) {
        target_ = nullptr;
        return;
    }
    if (target != target_) {
        if (hostility_.GetMax() == nullptr)
            hostility_.ChangeHostility(*target, Sign::Plus, IsHero() ? 10 : 1);
        field_.Log(NameID(), "盯上了", target->NameID());
    }
    target_ = target;
    // Also done for the same target as before, so calling this again follows him to where he
    // stands now.
    TargetPos = target->Place();
}

float BattleUnit::GetMoveSpeed() {
    return ThePace().moveSpeed;
}
float BattleUnit::GetAttackEffectivityDistance(bool addOne) {
    return ThePace().reach + (addOne ? 1.f : 0.f);
}
float BattleUnit::GetAttackTimes() {
    return ThePace().blow;
}
float BattleUnit::GetAttackIdleTimes() {
    return ThePace().rest;
}

// Without any speed he never strikes.
const BattleUnit::Pace& BattleUnit::ThePace() {
    // The exchange marks the pace as known and gives back what it was before, so only the first
    // call after a change goes on to reckon.
    if (std::exchange(pace_.isKnown, true)) return pace_;
    float slowMoving = states_.GetBF_EffectValue(BattleStateKey::BF_JIAN_SU, BattleStateMgr::Of::Moving);
    float slowStriking = states_.GetBF_EffectValue(BattleStateKey::BF_JIAN_SU, BattleStateMgr::Of::Striking);
    // An attribute of 20 slowed by half gives 0.5 * 20 * 0.25 = 2.5.
    pace_.moveSpeed = (1 - slowMoving) * static_cast<float>(attributes_.GetMoveSpeed()) * 0.25f;
    pace_.reach = attributes_.GetAttackDistance();
    float speed = (1 - slowStriking) * static_cast<float>(attributes_.GetAttackSpeed());
    // At a speed of 100 the weapon's own times hold; 200 halves them, and 100 slowed by half
    // doubles them.
    pace_.blow = 100 * BattleTools::WeaponBaseAttackTimes(sheet_.weapon) / speed;
    pace_.rest = 100 * BattleTools::WeaponBaseAttackIdleTimes(sheet_.weapon) / speed;
    return pace_;
}

bool BattleUnit::CheackAttackEffectivityDistance(const BattleUnit* target, bool addOne) {
    return target != nullptr && Distance(*target) <= GetAttackEffectivityDistance(addOne);
}

// Over the head of whoever stands between them.
void BattleUnit::AttackShoot(Vector2 place, BattlePlanBehavior behavior) {
    float distance = Distance(place);
    // Sixteen units take one second, or 0.75 when the shot flies straight. The lower limit keeps a
    // shot at his own feet from taking no time.
    float seconds = std::max(0.02f, distance * 0.0625f);
    bool isCurved = field_.StandsBetween(*this, place, distance - 3);
    field_.Launcher().Throw(
        {this, behavior, place_, place, isCurved ? seconds : seconds * 0.75f, 0, isCurved});
}

// --- How he is ---

float BattleUnit::GetHpPercent() {
    return static_cast<float>(hp_) / static_cast<float>(attributes_.GetMaxHp());
}
float BattleUnit::GetShieldPercent() {
    return static_cast<float>(shield_) / static_cast<float>(attributes_.GetMaxHp());
}

// What the shield doesn't hold off, he feels.
void BattleUnit::Injuries(BattleUnit* sender, int32_t number, float txtScale) {
    // Kept from before the shield changes, since the rest is reckoned from it: a shield of 30
    // against 50 goes to 0 and hp loses 20; a shield of 80 keeps 30 and hp loses nothing.
    int32_t held = shield_;
    if (held > 0) ChangeShield(-number);
    if (held - number < 0) ChangeHp(held - number);
    if (number <= 0) return;
    InjuriesTag = true;
    // The whole number is shown, also the part that the shield held.
    AddFeedbackText(sender, "-" + std::to_string(number), txtScale);
}

void BattleUnit::ChangeHp(int32_t change) {
    hp_ = std::max(0, hp_ + change);
}
void BattleUnit::ChangeShield(int32_t change) {
    shield_ = std::max(0, shield_ + change);
}

void BattleUnit::AddFeedbackText(const BattleUnit* sender, std::string_view text, float scale) {
    bool isSeen = IsHero() || sender == nullptr || sender->IsHero();
    if (isSeen) field_.Watcher().OnFeedback(*this, text, scale);
}

// --- What he does ---

void BattleUnit::Show(BattleMove move, float seconds) {
    field_.Watcher().OnMove(*this, move, seconds);
}

void BattleUnit::Dead() {
    Show(BattleMove::Dead);
    states_.Clear();
    navigation_.DisableNavigation();
    field_.Log(NameID(), "倒下了");
    field_.Watcher().OnDead(*this);
    field_.OnBattleUnitDead(*this);
}

// --- His time ---

void BattleUnit::SetTimeSpeed(SlowedBy cause, float factor) {
    timeSpeeds_[static_cast<size_t>(cause)] = std::max(0.f, factor);
}
float BattleUnit::TimeSpeedPercent() const {
    // The causes don't multiply: 0.3 and 0.5 together give 0.3, and when the first goes back to 1,
    // 0.5 still holds.
    return std::ranges::min(timeSpeeds_);
}

void BattleUnit::Start() {
    navigation_.StandAt(place_);
    Show(BattleMove::Idle);
    LookAt(TargetPos);
    ThePace();  // not all of them at the step in which they set out
    agent_->UpdateData();
    // The timer is his own member, so the call can't outlive him.
    timer_.CallBackOfIntervalTimer(1, [this] { SecondUpdate(); });
}

void BattleUnit::Step(float seconds) {
    // Comes first, so that the agent decides with the hp and injuries of this step.
    performer_.ExcuteReceivePlanResult();
    hostility_.UpdateTable(seconds);
    if (!IsDead()) radar_.Update(seconds);
    agent_->FrameFun();
    // Only the timers run slower with him; hostility and radar get the full time.
    timer_.Update(seconds * TimeSpeedPercent());
}

void BattleUnit::SecondUpdate() {
    // Cooldowns count whole seconds of his own time: at half speed, one of 3 takes 6 seconds of
    // the field.
    for (auto& skill : Skills) skill.CurrentCD = std::max(0, skill.CurrentCD - 1);
    states_.UpdateState();
}

}  // namespace Vellmoor
