/*
 * Takes a technique of one side through its life: chosen and paid for, handed to the fighter as a
 * trigger, carried out when he calls RunSkill, let go at SkillOver. While currentSkill_ is set no
 * other is taken. Release leaves user_ as it was, so user_ means something only together with
 * currentSkill_.
 */
#include "battle/skills/battle_skill_excute.h"

#include "battle/field/battle_field.h"
#include "battle/skills/skill_effects.h"
#include "battle/skills/skill_targets.h"

namespace Vellmoor {

using engine::Vector2;

BattleUnit* BattleSkillExcute::Attacker() const {
    auto* leader = field_.GetMainBattleUnit(side_);
    return leader != nullptr && !leader->IsDead() ? leader : nullptr;
}

// An aura that is on can be chosen whatever the rage, since choosing it again turns it off. The
// wait isn't looked at here; EnemyBattleSkillExcute asks Enable() for itself.
bool BattleSkillExcute::CanUseSkill(const BattleSkillModel& skill) const {
    const auto& rage = field_.RageOf(side_);
    if (!skill.IsHalo()) return rage.CanSpendNuQI(skill.Cost);
    return skill.Activing || rage.CanSpendNuQiFix(skill.Cost);
}

// It is paid as he begins to aim.
void BattleSkillExcute::SelectSkill(BattleSkillModel& skill) {
    auto* attacker = Attacker();
    if (attacker == nullptr || Skilling() || !CanUseSkill(skill)) return;
    currentSkill_ = &skill;
    user_ = attacker;
    if (skill.Indicator) {
        constexpr float slow = 0.2f;
        skill.Activing = true;
        field_.ChangeBattleTimePercent(BattleUnit::SlowedBy::Aiming, slow);
        field_.RageOf(side_).CostNuQi(skill.Cost);
        indicator_.Open(*attacker, skill, [this](Vector2 hitPos) { ComfirmSkill(hitPos); });
    } else if (!skill.IsHalo()) {
        ComfirmSkillImmediately();
    } else if (skill.Activing) {
        // Turning an aura off needs no move from the fighter, so nobody would call SkillOver;
        // currentSkill_ has to be cleared here or the side stays blocked.
        HaloSkillOver(skill, true);
        currentSkill_ = nullptr;
    } else {
        ComfirmSkillHalo();
    }
}

// Nothing is struck yet: the fighter finds the technique by this key in his own time and calls
// RunSkill from there.
void BattleSkillExcute::Trigger(std::optional<Vector2> hitPos) {
    user_->SkillTrigger = {std::string(currentSkill_->SkillKey()), true, hitPos, {}};
    field_.Watcher().OnSkillName(*user_, currentSkill_->ComWuXue, currentSkill_->SkillName());
    field_.Log(user_->NameID(), "使出", currentSkill_->SkillName());
}

void BattleSkillExcute::ComfirmSkill(Vector2 hitPos) {
    // The indicator has closed itself before it calls this, so Release won't set the time back
    // later.
    field_.ChangeBattleTimePercent(BattleUnit::SlowedBy::Aiming, 1);
    Trigger(hitPos);
}

void BattleSkillExcute::ComfirmSkillImmediately() {
    currentSkill_->Activing = true;
    field_.RageOf(side_).CostNuQi(currentSkill_->Cost);
    Trigger({});
}

// Only one of them is on.
void BattleSkillExcute::ComfirmSkillHalo() {
    // This must come before the new one is marked as on, or the loop would end that one too.
    for (auto* hero : field_.MainBattleUnitGroup(side_)) {
        for (auto& other : hero->Skills) {
            if (other.IsHalo() && other.Activing) HaloSkillOver(other, false);
        }
    }
    currentSkill_->Activing = true;
    field_.RageOf(side_).CostFixNuQi(currentSkill_->Cost);
    Trigger({});
}

// It belongs to whoever began it, and he needn't lead any more.
void BattleSkillExcute::HaloSkillOver(BattleSkillModel& skill, bool coolsDown) {
    // The exchange lets a second call pass without effect, so the share of rage is given back
    // once.
    if (!std::exchange(skill.Activing, false)) return;
    if (coolsDown) skill.CurrentCD = skill.MaxCD;
    field_.RageOf(side_).CostFixNuQi(-skill.Cost);
    for (auto* hero : field_.MainBattleUnitGroup(side_)) {
        // He is found by the address of the skill within his list, so the caller must pass the
        // element itself, not a copy.
        bool isHis =
            !hero->Skills.empty() && &skill >= &hero->Skills.front() && &skill <= &hero->Skills.back();
        if (isHis) hero->States().RemoveHalo(skill.SkillName());
    }
}

void BattleSkillExcute::RunSkill(const BattleUnit& attacker, std::optional<Vector2> hitPos) {
    // A late call, from a fighter whose technique was already released, is dropped.
    if (!Skilling() || &attacker != user_) return;
    const auto& skill = *currentSkill_;
    field_.Watcher().OnSkillRun(*user_, skill, hitPos.value_or(user_->Place()));
    auto targets = skill.Indicator ? TargetsInArea(skill, *user_, hitPos.value_or(user_->Place()))
                                   : TargetsAround(skill, *user_);
    if (skill.SkillType == WuXueAoYiType::Action) RunSkill2Action(skill, *user_, targets);
    if (skill.SkillType == WuXueAoYiType::Halo) RunSkill2Halo(skill, *user_);
    if (skill.SkillType == WuXueAoYiType::State) RunSkill2State(skill, *user_, targets);
}

void BattleSkillExcute::SkillOver(const BattleUnit& attacker) {
    if (Skilling() && &attacker == user_) Release();
}

// However it ends, time runs as before and the next one can be chosen. An aura stays on.
void BattleSkillExcute::Release() {
    // If the leader dies while he aims, the session closes without its callback; the rage stays
    // spent and the wait begins all the same.
    auto* skill = std::exchange(currentSkill_, nullptr);
    if (skill == nullptr) return;
    if (indicator_.IsOpen()) {
        indicator_.Close();
        field_.ChangeBattleTimePercent(BattleUnit::SlowedBy::Aiming, 1);
    }
    if (skill->IsHalo()) return;
    skill->CurrentCD = skill->MaxCD;
    skill->Activing = false;
}

void BattleSkillExcute::Step(float seconds) {
    indicator_.Step(seconds);
}

void BattleSkillExcute::OnDead(BattleUnit& unit) {
    for (auto& skill : unit.Skills) {
        if (skill.IsHalo()) HaloSkillOver(skill, false);
    }
    if (&unit == user_) Release();
}

}  // namespace Vellmoor
