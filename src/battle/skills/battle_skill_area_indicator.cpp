/*
 * Keeps one aiming session at a time, from Open until it is confirmed or closed. Touches set the
 * place and renew the list of those it would hit, while Step counts the time down and confirms by
 * force once it has run out. A set attacker_ is what makes the session open; without it touches,
 * confirmations and steps do nothing.
 */
#include "battle/skills/battle_skill_area_indicator.h"

#include "battle/field/battle_field.h"
#include "battle/skills/skill_targets.h"

namespace Vellmoor {

using engine::Vector2;

// Untouched, it goes at whomever he fights, else straight ahead.
void BattleSkillAreaIndicator::Open(BattleUnit& attacker, const BattleSkillModel& skill,
                                    std::function<void(Vector2)> confirmed) {
    attacker_ = &attacker;
    skill_ = &skill;
    confirmed_ = std::move(confirmed);
    auto* target = attacker.LivingTarget();
    hitPos_ = target != nullptr ? target->Place() : attacker.Place() + attacker.Facing();
    hitEnable_ = hitCheacking_ = hasValid_ = false;
    waiteTimes_ = skill.Indicator->Times;
    targets_.clear();
}

void BattleSkillAreaIndicator::Close() {
    attacker_ = nullptr;
    confirmed_ = nullptr;
    targets_.clear();
}

bool BattleSkillAreaIndicator::NeedsGround() const {
    return skill_->Indicator->AType == SkillAreaType::OuterCircle_InnerCircle;
}

void BattleSkillAreaIndicator::OnHitPointDown(Vector2 place, bool enable) {
    if (!IsOpen()) return;
    hitCheacking_ = true;
    RefreshHitPos(place, enable);
}

// A circle is put somewhere; for all else a finger only tells the direction.
void BattleSkillAreaIndicator::RefreshHitPos(Vector2 place, bool enable) {
    if (!IsOpen()) return;
    hitPos_ = place;
    // With an OuterRadius of 6, a circle put 7 away is refused even where there is ground; a
    // sector or a strip takes any place.
    hitEnable_ = !NeedsGround() || (enable && attacker_->Distance(place) <= skill_->Indicator->OuterRadius);
    if (hitEnable_) lastValid_ = place;
    hasValid_ = hasValid_ || hitEnable_;
    CheackAreaTargets();
}

void BattleSkillAreaIndicator::CheackAreaTargets() {
    targets_ = TargetsInArea(*skill_, *attacker_, hitPos_);
}

Vector2 BattleSkillAreaIndicator::WithinReach(Vector2 place) const {
    auto way = place - attacker_->Place();
    float length = way.Length(), reach = skill_->Indicator->OuterRadius;
    // With a reach of 6, a place 8 away is drawn in to 6/8 of the way.
    return length <= reach ? place : attacker_->Place() + way * (reach / length);
}

// When time runs out over a place that can't be reached, the last one that could counts, else the nearest.
void BattleSkillAreaIndicator::OnHitPointConfirm(bool forceConfirm) {
    if (!IsOpen() || (!forceConfirm && !hitEnable_)) return;
    auto place = hitPos_;
    if (NeedsGround() && !hitEnable_) place = hasValid_ ? lastValid_ : WithinReach(hitPos_);
    // Taken out first because Close clears it, and called last so that the session is already over
    // for whatever the callback starts.
    auto confirmed = std::move(confirmed_);
    Close();
    confirmed(place);
}

void BattleSkillAreaIndicator::Step(float seconds) {
    if (!IsOpen()) return;
    if (waiteTimes_ <= 0) return OnHitPointConfirm(true);
    waiteTimes_ -= seconds;
    // People move while he thinks, so the list is renewed even if the finger lies still.
    if (hitCheacking_) CheackAreaTargets();
}

}  // namespace Vellmoor
