/*
 * Turns the cells of a technique's table row into what happens to fighters. The three entry points
 * serve a blow, an aura and a lasting state. A blow reads its effect lines first, for the damage
 * factor, the camera and the states it brings, then passes one attack plan through the targets and
 * completes it at the end. Aura and state hand the trigger lines over to BattleStateMgr, which
 * keeps them from then on. Of the three, the blow relies wholly on targets found by the caller,
 * while the others can search for themselves.
 */
#include "battle/skills/skill_effects.h"

#include <cmath>

#include "base/field_text.h"
#include "base/format.h"
#include "base/utf8.h"
#include "battle/field/battle_field.h"
#include "battle/skills/skill_targets.h"

namespace Vellmoor {

namespace {

// The lines of a cell, "DamagePer:160": each with its values.
struct Line {
    std::string key, whole;
    std::vector<std::string> values;
};

std::vector<Line> LinesOf(const Text& cell) {
    std::vector<Line> lines;
    for (const auto& line : Split(cell, "\n")) {
        if (line.empty()) continue;
        auto parts = Split(line, ":");
        // "DamagePer:160" gives the key "DamagePer" and the one value "160". A line without a
        // colon keeps an empty list of values, and whatever follows a second colon is left out of
        // them.
        lines.push_back(
            {parts[0], line, parts.size() > 1 ? Split(parts[1], ",") : std::vector<std::string>()});
    }
    return lines;
}

// A value that the line doesn't have counts as 0, so trailing numbers may be left out. Names are
// read with at() instead, which throws when they are missing.
float Number(const Line& line, size_t index) {
    return index < line.values.size() ? FromText<float>(line.values[index]) : 0;
}
int Whole(const Line& line, size_t index) {
    return static_cast<int>(Number(line, index));
}

// "name", or "name#seconds#x,y,z".
void ShowEffect(const Text& cell, BattleUnit& target) {
    if (cell.empty()) return;
    auto parts = Split(cell, "#");
    // Without a second part the watcher gets -1 for the seconds.
    float seconds = parts.size() > 1 ? FromText<float>(parts[1]) : -1;
    target.Field().Watcher().OnEffect(parts[0], seconds, &target, {});
}

void AddBuffs(const BattleSkillModel& skill, const std::vector<Line>& lines, BattleUnit& target) {
    for (const auto& line : lines) {
        if (line.key == "AttackTriggerEffect")
            target.States().AddBuff(line.values.at(0), Whole(line, 1), skill.Table->triggerEffect);
        // The values are name, seconds, state key and strength: "AttackEffectBuff:A,5,K,2" adds
        // the buff A for 5 seconds with the trigger line "TRGT1BattleStateEffect:K,2".
        if (line.key == "AttackEffectBuff")
            target.States().AddBuff(
                line.values.at(0), Whole(line, 1),
                Format("TRGT1BattleStateEffect:{0},{1}", {line.values.at(2), Whole(line, 3)}));
    }
}

}  // namespace

void RunSkill2Action(const BattleSkillModel& skill, BattleUnit& attacker,
                     const std::vector<BattleUnit*>& targets) {
    if (skill.Table->attackEffect.empty()) return;
    auto lines = LinesOf(skill.Table->attackEffect);
    float damage = 1;
    std::vector<BattleResultStateKey> brings;
    for (const auto& line : lines) {
        // 160 becomes the factor 1.6. With several such lines the last one counts, and with none
        // the factor stays 1.
        if (line.key == "DamagePer") damage = Number(line, 0) * 0.01f;
        if (line.key == "ShakeCamera") attacker.Field().Watcher().OnShake(Number(line, 0), Whole(line, 1));
        auto state =
            line.key == "AttackEffect" ? EnumFrom<BattleResultStateKey>(line.values.at(0)) : std::nullopt;
        if (state) brings.push_back(*state);
    }
    // One plan serves the whole blow, so it is chosen before the loop and completed once after it,
    // not per target.
    auto& plan = attacker.Performer().SelectAttackPlan(true);
    for (auto* target : targets) {
        attacker.Performer().GenerateAoYiAttack(*target, damage, brings, plan);
        ShowEffect(skill.Table->effectAnimation, *target);
        AddBuffs(skill, lines, *target);
    }
    attacker.Performer().CompletePlan(true, true);
}

void RunSkill2Halo(const BattleSkillModel& skill, BattleUnit& attacker) {
    auto reached = SerchSkillTarges(attacker, skill.UseTargets);
    if (reached.empty()) return;
    std::vector<BattleUnit*> others;
    for (auto* unit : reached) {
        // The search may name somebody twice, and AddHalo doesn't look for an aura he already has,
        // so a repeated unit would carry it twice. The attacker is left out since AddHalo lays his
        // own.
        if (unit != &attacker && std::ranges::count(others, unit) == 0) others.push_back(unit);
    }
    attacker.States().AddHalo(skill.SkillName(), FromText<float>(skill.Table->triggerDurationOrRange),
                              skill.Table->triggerEffect, others);
}

void RunSkill2State(const BattleSkillModel& skill, BattleUnit& attacker,
                    const std::vector<BattleUnit*>& aimedAt) {
    auto targets = skill.Indicator ? aimedAt : SerchSkillTarges(attacker, skill.UseTargets);
    if (skill.Table->triggerEffect.empty()) return;
    auto lines = LinesOf(skill.Table->attackEffect);
    for (auto* target : targets) {
        // For a target who already has a buff of this name, AddBuff just sets its seconds anew.
        target->States().AddBuff(skill.SkillName(), FromText<int>(skill.Table->triggerDurationOrRange),
                                 skill.Table->triggerEffect, skill.Table->effectAnimation);
        for (const auto& line : lines) {
            if (line.key != "ChangeHuTi") continue;
            auto value = static_cast<float>(target->Attributes().GetAttributeMatchKey(line.values.at(0)));
            // The absolute value leaves the direction to the factor in the line: 0.5 with an
            // attribute of -200 adds 100, and -0.5 takes 100 away. Fractions are cut off.
            target->ChangeShield(static_cast<int32_t>(Number(line, 1) * std::abs(value)));
        }
    }
}

}  // namespace Vellmoor
