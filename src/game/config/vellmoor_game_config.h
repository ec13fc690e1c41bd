// The numbers that balance the whole game, whatever the scenario. The formulas of GameConfigSystem read most
// of them; the rest belongs to the domains that name it.
//
// Where a list goes by level, its first entry is level 1.
#pragma once

#include "engine/geometry.h"
#include "game/config/settings_record.h"
#include "role/records/role_kinds.h"

namespace Vellmoor {

// Which of the game configurations is played.
struct VellmoorGameConfigSetting : SettingsRecord {
    FORM_FIELD("{BuildSource/ScriptObject/VellmoorGameConfig/~.asset}", Text, vellmoorGameCofigFile);
};

// A higher standing in the sect earns so many times the wage.
struct XiaKeWagePostValue : SettingsRecord {
    FIELD(HallvarIdentityLevel, type);
    FIELD(float, value);
};

struct VellmoorGameConfig : SettingsRecord {
    FORM_FIELD("{GameScreenPlayConfig}", Text, defaultTestScreenPly);  // the scenario of a new game

    // Action points of the whole sect in a month, and how fame grows with them
    FIELD(int32_t, S_CONST_EveryMonthExcutionSpend);
    FIELD(float, S_CONST_ShengWangGrowthValue);

    // What one action point brings at fame level 1, and how many times as much at each level above
    FIELD(int32_t, CONFIG_CONST_ExpRewardBase);
    FIELD(int32_t, CONFIG_CONST_ShengWangRewardBase);
    FIELD(int32_t, CONFIG_CONST_MoneyRewardBase);
    FIELD(float, CONFIG_CONST_ExpRewardGrowthValue);
    FIELD(float, CONFIG_CONST_ShengWangRewardGrowthValue);
    FIELD(float, CONFIG_CONST_MoneyRewardGrowthValue);

    // Experience toward the next attribute level: so many times as much for each grade of aptitude, and for
    // all
    FIELD(float, CONFIG_CONST_AptitudeValue);
    FIELD(float, CONFIG_CONST_ExpAdjustValue);
    FIELD(int32_t, CONFIG_CONST_ValidXiaKeNumber);  // members who earn fame at a time

    // Wages: a base, and so much for each attribute point, times the value of the member's standing
    FIELD(int32_t, CONFIG_CONST_XiaKeBaseWage);
    FIELD(float, CONFIG_CONST_XiaKeWageValue);
    FIELD(std::vector<XiaKeWagePostValue>, CONFIG_CONST_XiaKeWagePostValues);

    // What can be done in the sect's own scene in a period, by fame level
    FIELD(std::vector<int32_t>, CONFIG_CONST_LocationInteractionCount);

    // Learning. For a skill: experience to leave the level, and the attribute that its practice wants; the
    // first entry is for a skill that isn't mastered at all
    FIELD(std::vector<engine::Vector2>, TraitSkillLevelRequirement);
    FIELD(std::vector<int32_t>, LearnWuXueLevelRequirementExp);  // by the level of the art
    FIELD(std::vector<int32_t>, WuXueMiJiToExp);                 // what its manual gives
    FIELD(std::vector<float>, WuXueMiJiAffixLvExpChangeValue);   // affixes of level -3, -2, -1, 1, 2, 3

    // What the discipline window offers
    FORM_FIELD("{ElementSets of GlobalActionEvent}", Text, RegulatorExpelCtrActions);
    FORM_FIELD("{ElementSets of GlobalActionEvent}", Text, RegulatorPostCtrActions);

    // Crafts: the skill of each, and the worth of the work by its level
    FORM_FIELD("{RoleTrait ~L1}", Text, BaseCookingSkillKey);
    FORM_FIELD("{RoleTrait ~L1}", Text, BaseSmithingSkillKey);
    FORM_FIELD("{RoleTrait ~L1}", Text, BasePharmacySkillKey);
    FORM_FIELD("{RoleTrait ~L1}", Text, BaseDressmakerSkillKey);
    FIELD(std::vector<int32_t>, ManufactureLevelWorth);

    FIELD(int32_t, collectionClassCount);
    FIELD(int32_t, collectionSkillAddition);
    FIELD(int32_t, territoryRewardExp);

    // Trade: what a shop pays for its own goods, and its prices by the relation to its faction, from x on
    FIELD(float, transactionRecyclePriceVlue);
    FIELD(std::vector<engine::Vector2>, factionRelationTransactionPriceValue);

    // A place of a scale that lies in n of these ranges is of rank n; the lists go by that rank
    FIELD(std::vector<engine::Vector2>, territoryScaleLvRange);
    FIELD(std::vector<int32_t>, teachSkillLv);
    FIELD(std::vector<int32_t>, transactionGoodsCount);
    FIELD(std::vector<int32_t>, transacionRefreshCtrCount);
    FIELD(std::vector<int32_t>, renQingGoodsCount);
    FIELD(std::vector<int32_t>, waSheMovieCount);

    FIELD(std::vector<float>, intelligenceEffects);
    FIELD(std::vector<int32_t>, normalLocationInteractionCount);  // new errands in a period, by fame level
};

}  // namespace Vellmoor
