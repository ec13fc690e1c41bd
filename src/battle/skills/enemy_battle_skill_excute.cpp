/*
 * Plays a side by itself. Step moves a running warning on and about once a second lets Choose draw
 * a usable technique by weight. One that isn't aimed goes through SelectSkill of the base; an
 * aimed one goes to ReadySkill, which pays and starts a warning that ends in Trigger, or in
 * CancelReadySkill if he is hurt. While warning_ is set, currentSkill_ and user_ belong to it.
 */
#include "battle/skills/enemy_battle_skill_excute.h"

#include "base/utf8.h"
#include "battle/field/battle_field.h"
#include "battle/skills/skill_targets.h"

namespace Vellmoor {

using engine::Vector2;

namespace {

constexpr float secondsOfWarning = 1;

}  // namespace

// The warning runs in his own time: while the player aims, he has as long to answer.
void EnemyBattleSkillExcute::Step(float seconds) {
    if (warning_) {
        // At a speed of 0.2 the one second of warning takes five.
        warning_->part += seconds * warning_->from->TimeSpeedPercent() / secondsOfWarning;
        if (warning_->part >= 1) ComfirmReadySkill();
    }
    sinceChoice_ += seconds;
    if (sinceChoice_ < 1) return;
    sinceChoice_ = 0;
    Choose();
}

void EnemyBattleSkillExcute::Choose() {
    auto* attacker = Attacker();
    if (Skilling() || attacker == nullptr || attacker->Is(StateKeyEnum::IS_INJURE)) return;
    if (field_.Excute(OtherSide(side_)).Indicator().IsOpen()) return;
    struct Choice {
        BattleSkillModel* skill;
        Vector2 hitPos;
    };
    std::vector<Choice> choices;
    for (auto& skill : attacker->Skills) {
        if (!skill.Enable() || skill.Activing || !CanUseSkill(skill)) continue;
        auto place = BestPlace(skill);
        // Each technique is entered as often as it weighs: with weights of 30 and 10 the first is
        // drawn three times out of four. Without a place it isn't entered at all.
        for (int i = place ? WeightOf(skill) : 0; i > 0; --i) choices.push_back({&skill, *place});
    }
    if (choices.empty()) return;
    auto choice = field_.Chance().Element(choices);
    choice.skill->Indicator ? ReadySkill(*choice.skill, choice.hitPos) : SelectSkill(*choice.skill);
}

// Below half of his health he would rather stay alive.
int EnemyBattleSkillExcute::WeightOf(const BattleSkillModel& skill) const {
    constexpr float badly = 0.5f;
    bool saves = skill.HasTag("守") && Attacker()->GetHpPercent() < badly;
    // A weight of 10 becomes 30 for a guarding technique when he is badly hurt.
    return std::max(1, skill.SkillAIWeight) * (saves ? 3 : 1);
}

// Where it reaches most people; none where it reaches nobody.
std::optional<Vector2> EnemyBattleSkillExcute::BestPlace(const BattleSkillModel& skill) const {
    auto& attacker = *Attacker();
    if (!skill.Indicator) {
        // A State or Halo technique may be used with nobody near; an Action needs somebody to hit.
        bool isForOthers = skill.SkillType == WuXueAoYiType::Action;
        bool reaches = !isForOthers || !TargetsAround(skill, attacker).empty();
        return reaches ? std::optional(attacker.Place()) : std::nullopt;
    }
    std::optional<Vector2> best;
    size_t most = 0;
    for (const auto* unit : field_.GetBattleUnits()) {
        bool isNear = attacker.Distance(*unit) <= skill.Indicator->OuterRadius;
        if (unit->IsDead() || !isNear || !CheackSkillUseTargetEnable(attacker, skill.UseTargets, *unit))
            continue;
        size_t count = TargetsInArea(skill, attacker, unit->Place()).size();
        // Only places where a fitting target stands are tried. Of two that reach equally many the
        // first is kept, and a count of 0 never wins.
        if (count > most) best = unit->Place(), most = count;
    }
    return best;
}

void EnemyBattleSkillExcute::ReadySkill(BattleSkillModel& skill, Vector2 hitPos) {
    currentSkill_ = &skill;
    user_ = Attacker();
    skill.Activing = true;
    field_.RageOf(side_).CostNuQi(skill.Cost);
    warning_ = EnemySkillWarning{user_, hitPos, 0};
    // StopGathering takes the state away, so its own length just has to outlast the warning.
    constexpr int longerThanThat = 2;
    const auto& lines = TheBattleRules().whileGathering;
    user_->States().AddBuff(gatheringState, longerThanThat, Join({lines.begin(), lines.end()}, "\n"));
    field_.Log(user_->NameID(), "起手", skill.SkillName());
    field_.Watcher().OnSkillReady(*user_, skill.SkillName());
}

void EnemyBattleSkillExcute::ComfirmReadySkill() {
    // Copied out, because StopGathering empties warning_.
    auto hitPos = warning_->hitPos;
    StopGathering();
    user_->IsDead() ? Release() : Trigger(hitPos);
}

void EnemyBattleSkillExcute::StopGathering() {
    warning_.reset();
    user_->States().RemoveBuff(gatheringState);
}

// His rage is lost, and he has to wait.
void EnemyBattleSkillExcute::CancelReadySkill() {
    StopGathering();
    // Logged before Release, which clears currentSkill_.
    field_.Log(user_->NameID(), "的", currentSkill_->SkillName(), "没使出来");
    Release();
}

void EnemyBattleSkillExcute::OnDead(BattleUnit& unit) {
    if (warning_ && &unit == user_) StopGathering();
    BattleSkillExcute::OnDead(unit);
}

// Once the warning is over and the trigger is given, a blow no longer cancels anything here.
void EnemyBattleSkillExcute::OnInjured(BattleUnit& unit) {
    if (warning_ && &unit == user_) CancelReadySkill();
}

}  // namespace Vellmoor
