// A talent, a skill or a passing state that a role can have.
#pragma once

#include "persist/tables/config_table.h"

namespace Vellmoor {

NAMED_ENUM(RoleTraitType, Talent, Skill, State);
NAMED_ENUM(RoleTraitStateDurationType, None, Constance, DayTime, TravelSteps);

// A trait belongs to a series with a strength; those with the opposite sign are its contrary.
struct RoleTraitSeries {
    std::string name;
    std::string fitneess;
    int32_t strength = 1;
};

class RoleTrait : public KeyedPojo {
  public:
    // A skill's key ends in the letter L and its level.
    FIELD(Text, name);
    FORM_FIELD("{RoleTraitType}", Text, type);
    // Of two traits of one series the stronger one stays. A name, and its strength last.
    FORM_FIELD("{text}#({text}#)?{int}\n...", Text, series);
    FORM_FIELD("1|-1", Text, zhengfu);
    FORM_FIELD("(DurationType:{RoleTraitStateDurationType}(,{int})?|SkillRequirementAttr:{attribute})\n...",
               Text, attri);
    FIELD(Text, desc);
    FORM_FIELD("{script}\n...", Text, dynamicEffect);
    FORM_FIELD("{effect}\n...", Text, effectScripts);
    // What nobody like him would do of his own, nor be there for: it would give him the lie.
    FORM_FIELD("{BehaviorEventTable}\n...", Text, unlike);
    KEY_FIELD(RoleTrait, Text, growTrait1);
    FORM_FIELD("{condition}\n...", Text, growCondition1);
    KEY_FIELD(RoleTrait, Text, growTrait2);
    FORM_FIELD("{condition}\n...", Text, growCondition2);

    RoleTraitType TraitType() const;
    std::vector<RoleTraitSeries> Series() const;

    // Of a skill: 锻造 and 2 for 锻造L2. Empty and 0 for all others.
    std::string SkillKey() const;
    int32_t Level() const;
    std::string SkillRequirementAttr() const;  // the base attribute that its practice depends on

    // Of a state
    RoleTraitStateDurationType DurationType() const;
    int32_t DurationValue() const;

    static Row<RoleTrait> GetTrait(std::string_view key) {
        return ConfigTable::GetOrLog<RoleTrait>(key, GameDebug::LogError, "获取没有配置的特性：");
    }
};

}  // namespace Vellmoor
