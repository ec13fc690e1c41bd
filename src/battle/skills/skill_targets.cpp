/*
 * Finds whom a technique reaches by putting two questions to the units of the field: does one of
 * its target words mean this unit, and does he stand in the right place. IsMeant answers the
 * first, IsInArea or a plain distance the second, and Living runs the combined test over those who
 * aren't dead. The results point to units of the field and own nothing.
 */
#include "battle/skills/skill_targets.h"

#include <algorithm>

#include "battle/area_tests.h"
#include "battle/field/battle_field.h"

namespace Vellmoor {

using engine::Vector2;
using Units = std::vector<BattleUnit*>;

namespace {

bool IsMeant(const BattleUnit& attacker, SkillUseTarget word, const BattleUnit& target) {
    // The attacker is of his own team, so SelfTeam includes him; SelfSoldier does so unless he is
    // a hero.
    bool isOfTeam = attacker.TeamID() == target.TeamID();
    switch (word) {
        case SkillUseTarget::Self:
            return &target == &attacker;
        case SkillUseTarget::SelfSoldier:
            return isOfTeam && !target.IsHero();
        case SkillUseTarget::SelfTeam:
            return isOfTeam;
        case SkillUseTarget::Enemy:
            return attacker.IsEnemy(target);
        case SkillUseTarget::CurrTargetEnemy:
            return attacker.CurrentTarget() == &target;
    }
    return false;
}

Vector2 Toward(const BattleUnit& attacker, Vector2 place) {
    auto way = place - attacker.Place();
    float length = way.Length();
    // Aimed at the very spot where he stands there is no direction, and 1 / length would divide by
    // zero; the way he faces is taken instead.
    return length > 0 ? way * (1 / length) : attacker.Facing();
}

Units Living(const BattleUnit& attacker, auto fits) {
    Units found;
    for (auto* unit : attacker.Field().GetBattleUnits()) {
        if (!unit->IsDead() && fits(*unit)) found.push_back(unit);
    }
    return found;
}

}  // namespace

bool CheackSkillUseTargetEnable(const BattleUnit& attacker, const std::vector<SkillUseTarget>& useTargets,
                                const BattleUnit& target) {
    return std::ranges::any_of(useTargets, [&](auto word) { return IsMeant(attacker, word, target); });
}

Units SerchSkillTarges(BattleUnit& attacker, const std::vector<SkillUseTarget>& useTargets) {
    Units found;
    for (auto word : useTargets) {
        auto more = Living(attacker, [&](const BattleUnit& unit) { return IsMeant(attacker, word, unit); });
        // Units come in the order of the words and aren't compared with those already found: Self
        // followed by SelfTeam lists the attacker twice. Callers who can't bear that must sort it
        // out themselves.
        found.insert(found.end(), more.begin(), more.end());
    }
    return found;
}

bool IsInArea(const BattleSkillAreaIndicatorModel& area, const BattleUnit& attacker, Vector2 hitPos,
              const BattleUnit& target) {
    BattleTools::Attacker from{attacker.Place(), Toward(attacker, hitPos)};
    switch (area.AType) {
        case SkillAreaType::OuterCircle:
            return false;
        case SkillAreaType::OuterCircle_InnerCircle:
            // This circle lies around the place aimed at. The two shapes below start from the
            // attacker instead, and for them hitPos gives just the direction.
            return BattleTools::CircleAttack(target.Place(), hitPos, area.InnerRadius);
        case SkillAreaType::OuterCircle_InnerCub:
            return BattleTools::RectAttackJubge(from, target.Place(), area.OuterRadius, area.CubeWidth / 2);
        case SkillAreaType::OuterCircle_Sector:
            return BattleTools::UmbrellaAttact(from, target.Place(), static_cast<float>(area.Angle),
                                               area.OuterRadius);
    }
    return false;
}

Units TargetsInArea(const BattleSkillModel& skill, BattleUnit& attacker, Vector2 hitPos) {
    return Living(attacker, [&](const BattleUnit& unit) {
        // A technique that is meant for the attacker reaches him wherever he aims, without the
        // test of the area. For others the indicator is dereferenced, so the skill must have one.
        return CheackSkillUseTargetEnable(attacker, skill.UseTargets, unit) &&
               (&unit == &attacker || IsInArea(*skill.Indicator, attacker, hitPos, unit));
    });
}

Units TargetsAround(const BattleSkillModel& skill, BattleUnit& attacker) {
    bool isNear = skill.UseRange == SkillUseRange::SelfRadius;
    return Living(attacker, [&](const BattleUnit& unit) {
        // With a range other than SelfRadius the distance isn't asked, and whoever is meant is
        // reached across the whole field. The edge of the radius still counts as inside.
        return CheackSkillUseTargetEnable(attacker, skill.UseTargets, unit) &&
               (!isNear || attacker.Distance(unit) <= skill.UseRangeValue);
    });
}

}  // namespace Vellmoor
