/*
 * Chooses one short text and its colour from the present state of a fight, for a single hero or
 * for whoever leads. Both choosers go through their cases in order of urgency and return at the
 * first that fits, so moving a case changes what the player reads. IsReady is the common test
 * behind the advice to interrupt and the choice of a technique.
 */
#include "ui/screens/battle/worth_knowing.h"

#include <algorithm>
#include <array>

#include "base/format.h"
#include "battle/field/battle_field.h"
#include "battle/skills/enemy_battle_skill_excute.h"
#include "battle/skills/skill_targets.h"
#include "ui/screens/battle/battle_colors.h"

namespace Vellmoor {

namespace {

const engine::Color soft = ink.WithAlpha(0.7f);

WorthKnowing WhileAiming(const BattleSkillAreaIndicator& aim) {
    // The place is asked first, so that an aim not yet placed isn't told that it reaches nobody.
    if (!aim.IsPlaced()) return {"点一下要打的人，便出招。不点，数完了也会朝对手去。", azurite};
    size_t reached = aim.Targets().size();
    if (reached == 0) return {"这里打不着人。", cinnabar};
    return {Format("罩住了{0}人，松手便出招。", {reached}), azurite};
}

// Whoever is thrown back or stunned goes on with nothing, either.
bool BreaksOff(const BattleSkillModel& skill) {
    constexpr std::array ends{"AttackEffect:DA_DUAN", "AttackEffect:JI_TUI", "AttackEffect:XUAN_YUN"};
    // The effects are one text in which each tag is looked for; a single match is enough.
    return std::ranges::any_of(
        ends, [&](const char* end) { return skill.Table->attackEffect.find(end) != std::string::npos; });
}

// Needs a readied blow, which the caller has checked. The advice to interrupt appears only if one
// and the same skill of the leader is ready and breaks off.
WorthKnowing WhileTheyGather(BattleField& field, const EnemyBattleSkillExcute& theirs) {
    auto* leader = field.GetMainBattleUnit(BattleSide::Ours);
    bool canAnswer = leader != nullptr && std::ranges::any_of(leader->Skills, [&](const auto& skill) {
                         return IsReady(field, skill) && BreaksOff(skill);
                     });
    return {
        Format("{0}要使{1}！{2}", {theirs.ReadiedSkill()->from->Name(), theirs.CurrentSkill()->SkillName(),
                                   canAnswer ? "趁现在打断。" : "眼下没有招打得断它。"}),
        cinnabar};
}

// What lasts takes up room for as long as it is on. Nobody has to save for it, as for all others.
std::string HowItIsPaid(const BattleSkillModel& skill, bool isReady) {
    // A halo that is off gets this line whether it is ready or not; a halo that is on, like any
    // ready skill, gets none.
    if (skill.IsHalo() && !skill.Activing)
        return Format("只占{0}格气势，一上来就能开。别的招，等它涨够。", {skill.Cost});
    return isReady || skill.IsHalo() ? "" : Format("气势自己会涨，攒够{0}格就能使。", {skill.Cost});
}

// Skips halos and whatever is already running. The result points into the given vector, so it
// holds only while that isn't changed.
const BattleSkillModel* FirstReady(BattleField& field, const std::vector<BattleSkillModel>& skills) {
    auto found = std::ranges::find_if(skills, [&](const auto& skill) {
        return !skill.Activing && !skill.IsHalo() && IsReady(field, skill);
    });
    return found == skills.end() ? nullptr : &*found;
}

}  // namespace

bool IsReady(BattleField& field, const BattleSkillModel& skill) {
    return skill.Enable() && field.Excute(BattleSide::Ours).CanUseSkill(skill);
}

size_t CountReached(BattleUnit& hero, const BattleSkillModel& skill) {
    if (skill.SkillType != WuXueAoYiType::Action) return 0;
    const auto* target = hero.LivingTarget();
    // An indicator needs a place: that of his living target, or his own if he has none. Without an
    // indicator it is all around him.
    auto reached = skill.Indicator
                       ? TargetsInArea(skill, hero, target != nullptr ? target->Place() : hero.Place())
                       : TargetsAround(skill, hero);
    // Only enemies of the hero count, whoever else the area takes in.
    return static_cast<size_t>(
        std::ranges::count_if(reached, [&](const auto* unit) { return hero.IsEnemy(*unit); }));
}

WorthKnowing AtAGlance(BattleUnit& hero) {
    constexpr float badly = 0.3f;
    // Death must be asked before health, or a fallen hero would be reported as merely in danger. A
    // health of 0.25 warns.
    if (hero.IsDead()) return {"倒下了", soft};
    if (hero.GetHpPercent() < badly) return {"撑不住了", cinnabar};
    if (hero.Skills.empty()) return {"没有奥义", soft};
    const auto* ready = FirstReady(hero.Field(), hero.Skills);
    return ready != nullptr ? WorthKnowing{ready->SkillName(), azurite} : WorthKnowing{};
}

WorthKnowing ForWhoeverLeads(BattleField& field) {
    const auto& aim = field.Excute(BattleSide::Ours).Indicator();
    if (aim.IsOpen()) return WhileAiming(aim);
    // The cast gives null if the other side is run by another kind of object; then there is no
    // warning and the leader's own skills are looked at.
    const auto* theirs = dynamic_cast<EnemyBattleSkillExcute*>(&field.Excute(BattleSide::Enemies));
    if (theirs != nullptr && theirs->ReadiedSkill()) return WhileTheyGather(field, *theirs);
    const auto* leader = field.GetMainBattleUnit(BattleSide::Ours);
    if (leader == nullptr) return {};
    if (leader->Skills.empty())
        return {Format("{0}还没有奥义，只会寻常招式。回去学一门内功，多半就有了。", {leader->Name()}), soft};
    const auto* ready = FirstReady(field, leader->Skills);
    // The first skill may be taken without a check, because an empty list has returned above. It
    // stands in when none is ready, and the text then says what it still needs.
    const auto& next = ready != nullptr ? *ready : leader->Skills.front();
    return {Format("{0}：{1}{2}", {next.SkillName(), next.Table->desc, HowItIsPaid(next, ready != nullptr)}),
            soft};
}

}  // namespace Vellmoor
