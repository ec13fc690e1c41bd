/*
 * Lets roles gain experience in skills, rise through the levels and study, and records whom a
 * teacher teaches. A skill's level is part of its trait's key, so a rise replaces the trait, and a
 * trait's experience counts from its present level. Practice and study both go through
 * ChangeSkillExp, which finds the skill whatever its level and raises it step by step; reaching
 * the taught level also ends the study. SetLearningSkill has to come before study experience,
 * because it adds the level 0 trait if the role has none of that skill.
 */
#include "role/traits/skills.h"

#include <algorithm>

#include "base/field_text.h"
#include "base/format.h"
#include "base/numbers.h"
#include "base/utf8.h"
#include "game/config/game_config_system.h"
#include "game/config/running_config.h"
#include "log/game_debug.h"
#include "role/attributes/attribute_names.h"
#include "role/attributes/base_attributes.h"
#include "role/attributes/trigger_machine.h"
#include "role/attributes/xia_ke_attribute.h"
#include "role/memory/learning_report.h"
#include "role/records/role_sp.h"
#include "role/tables/role_trait.h"
#include "role/traits/traits.h"
#include "script/flags/recent_news.h"

namespace Vellmoor {

using namespace XiaKeExtension;

namespace {

constexpr char teaches[] = "skillTeach:";  // before the key of a student

// 锻造L2 without its level.
std::string WithoutLevel(std::string_view skill) {
    return std::string(skill.substr(0, skill.find('L')));
}
int32_t LevelIn(std::string_view skill) {
    // Needs a key with a level: at(1) throws for one without an L.
    return FromText<int32_t>(Split(skill, "L").at(1));
}

// The skill of that kind, if it fits.
template <class Condition>
Shared<RoleTraitSP> FindSkill(const RoleSP& role, Condition fits) {
    for (const auto& trait : role.RoleTraitList) {
        auto row = TraitData(*trait);
        if (row && row->TraitType() == RoleTraitType::Skill && fits(*row)) return trait;
    }
    return nullptr;
}

float MoreExpOf(RoleSP& role, const std::string& skillKey) {
    return XiaKeAttr(role).GetSkillPracticeExpRewardEfficiency(skillKey) +
           XiaKeAttr(role).GetSkillPracticeExpRewardEfficiency("全技能");
}

int32_t ExpTo(int32_t level, const Shared<RoleTraitSP>& skill) {
    // What the skill has gathered in its present level is taken off: from level 1 with 30 to level
    // 3 it is ExpToLeave(1) + ExpToLeave(2) - 30.
    int32_t exp = skill ? -skill->Exp.Get() : 0;
    for (int32_t from = skill ? SkillLevel(*skill) : 0; from < level; ++from) exp += ExpToLeave(from);
    return exp;
}

// A study ends with the level that is taught.
bool EndStudyAt(RoleSP& role, const std::string& skillKey, int32_t level) {
    auto studied = GetLearningSkill(role);
    // Reaching level 2 ends a study of 锻造L2, but not one of 锻造L3.
    bool isTaught = role.BehaviorStateValue.Get() == XiaKeBehaviorState::TraitSkill && !studied.empty() &&
                    WithoutLevel(studied) == skillKey && LevelIn(studied) <= level;
    if (!isTaught) return false;
    SetLearningSkill(role, "");
    role.BehaviorStateValue = XiaKeBehaviorState::None;
    StayOnMind(role, "学成了");
    return true;
}

// Swaps the trait for the one with the higher level in its key, which starts with no experience.
// The caller must go on with the returned trait, as the old one has left the role's list.
Shared<RoleTraitSP> RaiseLevel(RoleSP& role, const Shared<RoleTraitSP>& skill, const std::string& skillKey,
                               int32_t level) {
    auto higher = skillKey + "L" + std::to_string(level);
    RemoveTrait(role, skill->Key);
    AddTrait(role, higher, RoleTraitPermission::Public);
    auto raised = GetRoleTrait(role, higher);
    RememberSkill(role, *raised, EndStudyAt(role, skillKey, level));
    return raised;
}

}  // namespace

Shared<RoleTraitSP> XiaKeExtension::GetSkill(const RoleSP& role, std::string_view key) {
    return FindSkill(role, [&](const RoleTrait& row) { return row.key == key; });
}
Shared<RoleTraitSP> XiaKeExtension::GetSkillMatchSkillKey(const RoleSP& role, std::string_view skillKey) {
    return FindSkill(role, [&](const RoleTrait& row) { return row.SkillKey() == skillKey; });
}
int32_t XiaKeExtension::SkillLevel(const RoleTraitSP& trait) {
    auto row = TraitData(trait);
    return row ? row->Level() : 0;
}

int32_t XiaKeExtension::ExpToLeave(int32_t level) {
    const auto& needs = GameConfigSystem::Instance().GameConfig().TraitSkillLevelRequirement;
    // Levels from 4 up share the entry at index 4, so the highest level, 5, has a threshold too.
    return TruncateToInt(needs.at(static_cast<size_t>(std::min(4, level))).x);
}

// --- Practice ---

int32_t XiaKeExtension::ChangeSkillExp(RoleSP& role, std::string_view skill, int32_t exp) {
    auto skillKey = WithoutLevel(skill);
    auto trait = GetSkillMatchSkillKey(role, skillKey);
    if (skillKey.empty() || !trait) return 0;

    float more = MoreExpOf(role, skillKey);
    // A bonus of 0.5 turns 3 into 4.5, which rounds to the even 4. At least 1 is gained, even
    // where a negative bonus would leave nothing.
    int32_t gained = std::max(1, TruncateToInt(RoundHalfToEven((1 + more) * static_cast<float>(exp))));
    GameDebug::Log(
        Format("【技能经验获取】原获取：{0}，获取加成：{1}%，最终获取：{2}", {exp, more * 100, gained}));

    // The total counts from the start of the present level. If level 1 takes 100 and level 2 takes
    // 200, a skill at level 1 with 80 that gains 50 has 130, rises to level 2 and keeps 30.
    int32_t total = trait->Exp + gained, first = SkillLevel(*trait);
    for (int32_t level = first; total >= ExpToLeave(level); ++level) {
        if (level == highestSkillLevel) return gained;  // what is too much is lost
        total -= ExpToLeave(level);
        trait = RaiseLevel(role, trait, skillKey, level + 1);
        if (level + 1 - first == highestSkillLevel) return gained;  // and also after a single leap to the top
    }
    // After a rise this is the new trait, so the rest goes to the one that the role now has.
    trait->Exp = total;
    return gained;
}

// --- Study ---

std::string XiaKeExtension::GetLearningSkill(RoleSP& role) {
    return role.LearningSkill();
}

void XiaKeExtension::SetLearningSkill(RoleSP& role, std::string_view skill) {
    // Without a trait of that skill ChangeSkillExp would gain nothing. An empty skill adds none
    // and just clears the study below.
    AddLearningSkill(role, skill);
    role.SetLearningSkill(Text(skill));
}

void XiaKeExtension::AddLearningSkill(RoleSP& role, std::string_view skill) {
    auto skillKey = WithoutLevel(skill);
    if (skillKey.empty() || GetSkillMatchSkillKey(role, skillKey)) return;
    AddTrait(role, skillKey + "L0", RoleTraitPermission::Public);
}

bool XiaKeExtension::CanLearningSkill(const RoleSP& role, std::string_view skill) {
    int32_t taught = LevelIn(skill);
    auto known = GetSkillMatchSkillKey(role, WithoutLevel(skill));
    // With level 2 known, 锻造L3 can be learned and 锻造L2 can't.
    return !known || SkillLevel(*known) < taught;
}

int32_t XiaKeExtension::ChangeLearningSkillExp(RoleSP& role, int32_t exp) {
    return ChangeSkillExp(role, GetLearningSkill(role), exp);
}

// Every other day has a lesson. It is worth two, and the attribute that the skill needs grows by it.
int32_t XiaKeExtension::DaysToLearn(RoleSP& role, std::string_view skill) {
    constexpr int32_t longest = 999;
    constexpr float growthByDay = 0.2f;
    auto attribute = ConfigTable::Get<RoleTrait>(skill)->SkillRequirementAttr();
    int32_t taught = LevelIn(skill), aptitude = GetXiaKeBaseAttributeAptitude(role, attribute);
    float more = 1 + MoreExpOf(role, WithoutLevel(skill)),
          grows = growthByDay * static_cast<float>(ComputeCurrentShengWangLevelEveryExectionRewardExp()),
          number = GetXiaKeAttributeNumberForChinese(role, attribute),
          left = static_cast<float>(ExpTo(taught, GetSkillMatchSkillKey(role, WithoutLevel(skill))));
    int32_t days = 0;
    // Plays the days through one by one: with 50 left and a steady 20 a day it goes 30, 10, -10
    // and gives 3. With nothing left it gives 0, and slow progress stops at 999.
    for (; left > 0 && days < longest; ++days) {
        left -= more * static_cast<float>(GameConfigSystem::ComputeLearnSkillRewarExp(taught, number));
        // The attribute grows after the day's reward is counted, so it helps from the next day on.
        number += grows / static_cast<float>(ComputeAptitudelevelUpgradeLevelExp(
                              aptitude, std::max(1, TruncateToInt(number))));
    }
    return days;
}

// --- Students ---

void XiaKeExtension::AddSkillStudent(RoleSP& role, std::string_view skillKey, std::string_view studentKey) {
    // The student is in the key and the skill is the value, so a teacher has at most one skill for
    // each student.
    role.KeyValues->Set(std::string(teaches).append(studentKey), Text(skillKey));
    GameDebug::Log("添加技能学习学生：" + std::string(studentKey) + ":" + std::string(skillKey));
}
void XiaKeExtension::RemoveSkillStudentMatchStudentKey(RoleSP& role, std::string_view studentKey) {
    role.KeyValues->Remove(std::string(teaches).append(studentKey));
}
bool XiaKeExtension::HasSkillStudent(RoleSP& role, std::string_view studentKey) {
    return role.KeyValues->ContainsKey(std::string(teaches).append(studentKey));
}
std::vector<std::string> XiaKeExtension::GetSkillStudent(RoleSP& role, std::string_view skillKey) {
    std::vector<std::string> students;
    for (const auto& [key, taught] : *role.KeyValues) {
        // The prefix picks out the student entries. Its sizeof counts the closing zero, so 12 - 1
        // = 11 characters are cut off to get the student's key.
        if (std::string_view(key).starts_with(teaches) && taught.AsText() == skillKey)
            students.emplace_back(std::string_view(key).substr(sizeof teaches - 1));
    }
    return students;
}

}  // namespace Vellmoor
