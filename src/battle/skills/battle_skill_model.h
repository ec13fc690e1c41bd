// A secret technique as one fighter can use it: its row, read once, and how long he has to wait for it.
#pragma once

#include <optional>

#include "arts/tables/wu_xue_ao_yi_table.h"
#include "battle/skills/battle_skill_action.h"

namespace Vellmoor {

// What is shown while it is aimed. Each lies around him, and the circle where it was put.
NAMED_ENUM(SkillAreaType, OuterCircle, OuterCircle_InnerCircle, OuterCircle_InnerCub, OuterCircle_Sector);

struct BattleSkillAreaIndicatorModel {
    SkillAreaType AType = SkillAreaType::OuterCircle;
    float OuterRadius = 0;  // how far he reaches
    float InnerRadius = 0;
    float CubeWidth = 0;
    int Angle = 0;
    float Times = 5;  // seconds to aim
};

struct BattleSkillModel {
    Row<WuXueAoYiTable> Table;
    int32_t SkillAIWeight = 0;
    std::string ComWuXue;  // the art that it belongs to, as it is called
    WuXueAoYiType SkillType = WuXueAoYiType::Action;
    SkillTriggerType TriggerType = SkillTriggerType::Immediately;
    std::optional<BattleSkillAreaIndicatorModel> Indicator;  // for those that are aimed
    SkillUseRange UseRange = SkillUseRange::Self;
    float UseRangeValue = 0;
    std::vector<SkillUseTarget> UseTargets;
    BattleSkillActionQueue ActionQueue;

    int32_t Cost = 0;       // of rage
    int32_t MaxCD = 0;      // seconds between two uses
    int32_t CurrentCD = 0;  // until the next one
    bool Activing = false;  // it is aimed or runs; of an aura: it is on

    // His arts, outer, inner and light, as they are called.
    struct Arts {
        std::string wai, nei, qing;
    };
    // 鹤唳长空#30: the key of a row, and perhaps its weight. A row that can't be read is logged, and he does
    // without it.
    static std::optional<BattleSkillModel> Make(const std::string& key, BattleWeaponType weapon,
                                                const Arts& arts, bool isMale);

    std::string_view SkillKey() const { return Table->key; }
    const Text& SkillName() const { return Table->name; }
    bool IsHalo() const { return SkillType == WuXueAoYiType::Halo; }
    bool Enable() const { return CurrentCD < 1; }
    bool HasTag(std::string_view tag) const { return Table->Tags == tag; }

  private:
    void Read(BattleWeaponType weapon, const Arts& arts, bool isMale);
    void InitIndicator();
};

}  // namespace Vellmoor
