/*
 * Builds a technique from its key and its table row. Make finds the row and lets Read turn the
 * text columns into enums, numbers and the action queue. Whatever Read throws is caught in Make,
 * so a bad row gives no model instead of a half-read one.
 */
#include "battle/skills/battle_skill_model.h"

#include "base/errors.h"
#include "base/field_text.h"
#include "base/utf8.h"
#include "log/game_debug.h"

namespace Vellmoor {

namespace {

template <NamedEnum E>
E Member(std::string_view name) {
    auto value = EnumFrom<E>(name);
    if (!value) throw FormatError("there is no " + std::string(name));
    return *value;
}

}  // namespace

std::optional<BattleSkillModel> BattleSkillModel::Make(const std::string& key, BattleWeaponType weapon,
                                                       const Arts& arts, bool isMale) {
    auto parts = Split(key, "#");
    BattleSkillModel model;
    model.Table = WuXueAoYiTable::GetTable(parts[0]);
    if (!model.Table) {
        GameDebug::LogError("奥义配置错误，不存再奥义KEY:" + key);
        return std::nullopt;
    }
    try {
        // Without a weight it stays 0, which WeightOf in EnemyBattleSkillExcute counts as 1.
        if (parts.size() > 1) model.SkillAIWeight = FromText<int32_t>(parts[1]);
        model.Read(weapon, arts, isMale);
    } catch (const std::exception& error) {
        GameDebug::LogError("奥义配置错误：" + key + "，" + error.what());
        return std::nullopt;
    }
    return model;
}

void BattleSkillModel::Read(BattleWeaponType weapon, const Arts& arts, bool isMale) {
    const auto& row = *Table;
    // The kind of art may stand in the row in Chinese or in pinyin; with any other word ComWuXue
    // stays empty.
    if (row.wuxueType == "外功" || row.wuxueType == "WaiGong") ComWuXue = arts.wai;
    if (row.wuxueType == "内功" || row.wuxueType == "NeiGong") ComWuXue = arts.nei;
    if (row.wuxueType == "轻功" || row.wuxueType == "QingGong") ComWuXue = arts.qing;
    SkillType = Member<WuXueAoYiType>(row.skillType);
    TriggerType = Member<SkillTriggerType>(row.mode);
    if (!row.useRange.empty()) {
        // Circle:3 gives Circle and 3; Circle alone leaves UseRangeValue at 0.
        auto range = Split(row.useRange, ":");
        UseRange = Member<SkillUseRange>(range[0]);
        if (range.size() == 2) UseRangeValue = FromText<float>(range[1]);
    }
    if (row.useTarget.empty()) GameDebug::LogWarning("奥义目标配置为空" + std::string(row.key));
    // One target to a line. Blank lines are passed over, so an empty column gives a warning and no
    // targets, but still a model.
    for (const auto& target : Split(row.useTarget, "\n")) {
        if (!target.empty()) UseTargets.push_back(Member<SkillUseTarget>(target));
    }
    Cost = FromText<int32_t>(row.cost);
    MaxCD = FromText<int32_t>(row.cd);
    ActionQueue = BattleSkillActionQueue(isMale ? row.actionQueueMale : row.actionQueueFemale, weapon);
    // Last, because it reads UseRange and UseRangeValue.
    if (TriggerType == SkillTriggerType::Indicator) InitIndicator();
}

// The one number of the range becomes an angle, a radius or a width, depending on its shape. An
// angle loses its fraction: 60.5 becomes 60. Other shapes keep the plain outer circle.
void BattleSkillModel::InitIndicator() {
    auto& indicator = Indicator.emplace();
    indicator.OuterRadius = FromText<float>(Table->useRadius);
    if (UseRange == SkillUseRange::Sector) {
        indicator.AType = SkillAreaType::OuterCircle_Sector;
        indicator.Angle = static_cast<int>(UseRangeValue);
    } else if (UseRange == SkillUseRange::Circle) {
        indicator.AType = SkillAreaType::OuterCircle_InnerCircle;
        indicator.InnerRadius = UseRangeValue;
    } else if (UseRange == SkillUseRange::Rect) {
        indicator.AType = SkillAreaType::OuterCircle_InnerCub;
        indicator.CubeWidth = UseRangeValue;
    }
}

}  // namespace Vellmoor
