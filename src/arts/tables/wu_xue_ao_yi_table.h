// A secret technique: what a hero can do in battle once his martial arts bear the right features together.
#pragma once

#include "game/tables/attribute_lines.h"
#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(WuXueAoYiType, Halo, State, Action);
// Used at once, or aimed first.
NAMED_ENUM(SkillTriggerType, Immediately, Indicator);
NAMED_ENUM(SkillUseRange, Self, SelfRadius, Sector, Circle, Rect);
NAMED_ENUM(SkillUseTarget, Self, SelfSoldier, SelfTeam, Enemy, CurrTargetEnemy);

class WuXueAoYiTable : public KeyedPojo {
  public:
    FIELD(Text, name);
    FIELD(Text, desc);
    FORM_FIELD("{WuXueFeatureTable}#...", Text, featureGroup);
    FORM_FIELD("{WuXueAoYiType}", Text, skillType);
    FORM_FIELD("{text}:{text}\n...", Text, useCondition);
    FIELD(Text, Tags);
    FORM_FIELD("{SkillTriggerType}", Text, mode);
    FORM_FIELD("{real}", Text, useRadius);
    FORM_FIELD("Self|SelfRadius:{real}|Circle:{real}|Rect:{real}|Sector:{SectorAngle}", Text, useRange);
    FORM_FIELD("{SkillUseTarget}\n...", Text, useTarget);
    FORM_FIELD("{int}", Text, cost);
    FORM_FIELD("{int}", Text, cd);
    FORM_FIELD("外功|内功|轻功|WaiGong|NeiGong|QingGong", Text, wuxueType);
    // What the fighter does, in turn.
    FORM_FIELD(
        "((Action|FlyAction|RollAction):{BattleActionConfig}|AttackEffect:{real}|CommandAction:{text}"
        "|GenAttackAnimationEffect:(HitPoint|RolePos),{BattleEffect},{real},{real})\n...",
        Text, actionQueueMale);
    FORM_FIELD(
        "((Action|FlyAction|RollAction):{BattleActionConfig}|AttackEffect:{real}|CommandAction:{text}"
        "|GenAttackAnimationEffect:(HitPoint|RolePos),{BattleEffect},{real},{real})\n...",
        Text, actionQueueFemale);
    FORM_FIELD("{BattleEffect}(#{real}(#{real},{real},{real})?)?", Text, effectAnimation);
    FORM_FIELD(
        "(DamagePer:{int}|AttackEffect:{text}|ShakeCamera:{real},{int}|AttackTriggerEffect:{text},{int}"
        "|AttackEffectBuff:{text},{int},{text},{int}|ChangeHuTi:{text},{real})\n...",
        Text, attackEffect);
    FORM_FIELD("{int}", Text, triggerDurationOrRange);
    FORM_FIELD("{effect}\n...", Text, triggerEffect);

    // One of its conditions; empty when it has none of that name.
    std::optional<MGAttribute> GetAttributes(std::string_view condition) const {
        return AttributeLines(useCondition).Find(condition);
    }

    static Row<WuXueAoYiTable> GetTable(std::string_view key) {
        return ConfigTable::Get<WuXueAoYiTable>(key);
    }
};

}  // namespace Vellmoor
