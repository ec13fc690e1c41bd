// What changes what heroes can do: attributes, skills and martial arts.
#include "app/core/systems/zr_game_system_manager.h"
#include "arts/records/wu_xue_sp.h"
#include "arts/tables/wu_xue_table.h"
#include "base/numbers.h"
#include "game/config/game_config_system.h"
#include "game/leader.h"
#include "role/records/role_sp.h"
#include "role/records/role_trait_sp.h"
#include "role/tables/role_trait.h"
#include "role/xiake_extension.h"
#include "role/xiake_system.h"
#include "script/commands/all_commands.h"
#include "script/commands/rewards.h"
#include "sect/hallvar_system.h"
#include "story/scenes/scene_memory.h"
#include "util/common/vellmoor_game_utility.h"

namespace Vellmoor {

namespace {

using namespace XiaKeExtension;
// How somebody is, in what goes up and down.
using Condition = Written<"心情|侠义|行动力">;

// Changes what heroes are able to do, and tells the player by how much. Experience comes either as
// a fixed amount or by a factor or base, which is first turned into an amount from the hero's
// attribute, the sect's fame or the number of executions. XiaKeExtension then applies it, and what
// it returns is told, which needn't be what the line asked for. Lines about present studies do
// nothing for somebody who isn't learning.
void ChangeBaseAttribute(ScriptCall& call, RoleSP& role, BaseAttributeName attribute, Sign sign,
                         RealAmount number) {
    float current = GetXiaKeBaseAttributeNumber(role, attribute);
    // Worked out from the present value and then set outright. The player reads the number from
    // the line, not the difference between old and new.
    ForceSetXiaKeBaseAttribute(role, attribute,
                               VellmoorGameUtility::ChangeNumber(current, sign, number.number));
    call.Tell({role.Name(), attribute, TextOf(sign), number.number});
}

// Several may learn in a scene: the player reads whose it is, unless the line is about the leader alone.
std::string Whose(const ScriptCall& call, const RoleSP& role) {
    const auto& target = call.Line().TargetValueKey;
    // The main role can be named by leaving the target out or by 主角; in both cases the name is
    // dropped.
    return target.empty() || target == "主角" ? "" : role.Name();
}

void GainExp(ScriptCall& call, RoleSP& role, const BaseAttributeName& attribute, int32_t exp,
             const std::string& whose = "") {
    // Name and attribute go in as one value, so the places in the text stay the same with or
    // without a name. Rounding concerns the telling alone.
    call.Tell({whose + attribute, std::lround(ChangeXiaKeBaseAttributeExp(role, attribute, exp))});
}

// Each level of the sect's fame is worth three tenths more.
int32_t ExpForFame(float base) {
    int level = System<HallvarSystem>().GetShengWangLv();
    // The level counts from 1, where the power is 1 and the base is simply doubled. A base of 10
    // gives 20 at level 1, and at level 3 it gives 20 * 1.69 = 33.8, rounded to 34.
    return TruncateToInt(RoundHalfToEven(base * 2 * std::pow(1.3, level - 1)));
}

void ChangeAttributeOfAll(ScriptCall& call, Condition attribute, Sign sign, Amount number) {
    for (const auto& member : System<XiaKeSystem>().GetXiaKeMembers())
        ChangeXiaKeAdvAttribute(*member, attribute, sign, number);
    // Told once for the whole sect, after the loop, and without names.
    call.Tell({attribute, TextOf(sign), number.number});
}

// --- Skills ---

// What a lesson is worth for this hero: more, where the attribute that the skill needs is high.
int32_t SkillLesson(RoleSP& role, const RoleTrait& skill, int32_t level, float factor) {
    float attribute = GetXiaKeAttributeNumberForChinese(role, skill.SkillRequirementAttr());
    auto exp = System<GameConfigSystem>().ComputeLearnSkillRewarExp(level, attribute);
    // Fractions are cut off: a factor of 1.5 on 7 gives 10.5 and so 10. A small factor can bring a
    // lesson down to 0, unlike ArtLesson, which rounds up.
    return TruncateToInt(factor * static_cast<float>(exp));
}

// 锻造 for 锻造L2, of which the level is only where the lessons end.
std::string SkillNamed(const std::string& studied) {
    return std::string(CutAt(studied, 'L').first);
}

void PractiseOwnSkill(ScriptCall& call, RoleSP& role, RealAmount factor) {
    auto skill = GetLearningSkill(role);
    if (skill.empty()) return;
    // The key of a skill being learnt carries its level behind the L: 锻造L2 gives 2. The table is
    // asked with the whole key, the player reads the part before the L.
    int32_t level = ReadInt(CutAt(skill, 'L').second);
    int32_t exp = SkillLesson(role, *RoleTrait::GetTrait(skill), level, factor);
    call.Tell({SkillNamed(skill), ChangeLearningSkillExp(role, exp)});
}

// Whoever doesn't know it yet begins with it.
Shared<RoleTraitSP> SkillOf(RoleSP& role, const SkillKey& skill) {
    if (!GetSkillMatchSkillKey(role, skill)) AddLearningSkill(role, skill);
    // Looked up again, since what was added has to be found in the hero's own list. If it still
    // isn't there, the key fits no skill and the line fails, so callers get a trait that isn't
    // null.
    auto found = GetSkillMatchSkillKey(role, skill);
    if (!found) FailLine("没有对应的技能：" + skill);
    return found;
}

void PractiseSkill(ScriptCall& call, RoleSP& role, SkillKey skill, std::string /*label*/, Amount exp) {
    // SkillOf comes before the experience is added, so that a beginner has the skill it goes to.
    // The name is taken from the row of the trait he holds, not from the key in the line.
    auto row = RoleTrait::GetTrait(SkillOf(role, skill)->Key);
    call.Tell({row->name, ChangeSkillExp(role, skill, exp)});
}

void TeachSkill(ScriptCall& call, RoleSP& role, SkillKey skill, RealAmount factor) {
    auto trait = SkillOf(role, skill);
    auto row = RoleTrait::GetTrait(trait->Key);
    // The lesson is reckoned before its experience is added, so it goes by the level the hero has
    // until then. For a beginner that is the level at which SkillOf has just started him.
    call.Tell({row->name, ChangeSkillExp(role, skill, SkillLesson(role, *row, SkillLevel(*trait), factor))});
}

// --- Martial arts ---

int32_t ArtLesson(RoleSP& role, const WuXueTable& art, float factor) {
    // The table writes attribute and required value as one text: X#40 means attribute X and a
    // requirement of 40. Both go into the formula, the attribute as the hero's own value of it.
    auto [attribute, required] = CutAt(art.practiceAttribute, '#');
    auto exp = System<GameConfigSystem>().ComputeLearnWuXueRewarExp(
        GetXiaKeAttributeNumberForChinese(role, attribute), static_cast<float>(ReadReal(required)));
    // Rounded up, so a lesson of any worth brings at least 1: a factor of 0.5 on 7 gives 3.5 and
    // so 4.
    return TruncateToInt(std::ceil(factor * static_cast<float>(exp)));
}

void GainArt(ScriptCall& call, RoleSP& role, RowKey<WuXueTable> art, WuXueSPState state) {
    // Told only if the art was really gained.
    if (GainWuXue(role, art, state, -1)) call.Tell({role.Name(), WuXueTable::GetTable(art)->showName});
}

void PractiseOwnArt(ScriptCall& call, RoleSP& role, RealAmount factor) {
    auto art = GetLearningWuXue(role);
    if (art.empty()) return;
    int32_t exp = ArtLesson(role, *WuXueTable::GetTable(art), factor);
    // The key of the art serves as its name here, while lines that name an art show the name from
    // its table.
    call.Tell({art, "+", ChangeLearningWuXueExp(role, exp)});
}

// What the art or the skill that somebody learns asks of him. Empty while he learns nothing.
std::string AttributeOfStudies(RoleSP& role) {
    // An art goes before a skill: while somebody learns both, the attribute of the art is the one
    // that counts.
    if (auto art = GetLearningWuXue(role); !art.empty())
        return std::string(CutAt(WuXueTable::GetTable(art)->practiceAttribute, '#').first);
    auto skill = GetLearningSkill(role);
    return skill.empty() ? "" : RoleTrait::GetTrait(skill)->SkillRequirementAttr();
}

// Stands before the line that may end the studies.
void GrowByStudies(ScriptCall& call, RoleSP& role, float factor) {
    auto attribute = AttributeOfStudies(role);
    // Reckoned as for a single execution. For somebody without studies the attribute is empty, and
    // nothing grows or is told.
    if (!attribute.empty()) GainExp(call, role, {attribute}, RewardExp({1}, factor));
}

}  // namespace

std::vector<Command> GrowthCommands() {
    return {
        Command("ChangeXiaKeBaseAttribute", ChangeBaseAttribute),
        Command(
            "ChangeXiaKeBaseAttributeExp",
            [](ScriptCall& call, RoleSP& role, BaseAttributeName attribute, Amount exp) {
                GainExp(call, role, attribute, exp, Whose(call, role));
            },
            [](ScriptCall& call, RoleSP& role, BaseAttributeName attribute, Executions executions,
               float factor) {
                // This form is told apart by its arguments: a number of executions and a factor,
                // from which RewardExp makes the amount that the other form is given directly.
                GainExp(call, role, attribute, RewardExp(executions, factor), Whose(call, role));
            }),
        Command("ChangeXiaKeBaseAttributeExpG1",
                [](ScriptCall& call, RoleSP& role, BaseAttributeName attribute, RealAmount base) {
                    // No name is passed, so the player reads the attribute alone, even when it
                    // isn't the leader's.
                    GainExp(call, role, attribute, ExpForFame(base));
                }),
        Command("ForceSetXiaKeBaseAttribute",
                [](ScriptCall& call, RoleSP& role, BaseAttributeName attribute, Amount number) {
                    // Replaces the value whatever it was before, so there is no sign here as in
                    // ChangeXiaKeBaseAttribute.
                    ForceSetXiaKeBaseAttribute(role, attribute, static_cast<float>(number));
                    call.Tell({attribute, number.number});
                }),
        Command("ChangeXiaKeResAttribute",
                [](ScriptCall& call, RoleSP& role, std::string attribute, Sign sign, Amount number) {
                    ChangeXiaKeResAttribute(role, attribute, sign, number);
                    call.Tell({attribute, TextOf(sign), number.number});
                }),
        Command("ChangeXiaKeAdvAttribute",
                [](ScriptCall& call, RoleSP& role, Condition attribute, Sign sign, Amount number) {
                    ChangeXiaKeAdvAttribute(role, attribute, sign, number);
                    call.Tell({attribute, TextOf(sign), number.number});
                }),
        // What somebody in a good mood spends of it by himself is no misfortune, and isn't told as one.
        Command("SpendHighSpirits",
                [](ScriptCall& call, RoleSP& role, Amount number) {
                    // The sign is fixed, so the line gives a plain number. It is told without
                    // attribute or sign, and the words around it have to come from the line's
                    // text.
                    ChangeXiaKeAdvAttribute(role, "心情", Sign::Minus, number);
                    call.Tell({number.number});
                }),
        Command("ChangeAllMemberAdvAttribute", ChangeAttributeOfAll),
        Command("GrowByStudies", GrowByStudies),
        Command("ChangeLearningSkillExp",
                [](ScriptCall& call, RoleSP& role, std::string label, Amount exp) {
                    // Read before the experience is added, because that may end the studies, and
                    // the name is still needed for the telling.
                    auto skill = GetLearningSkill(role);
                    if (!skill.empty())
                        call.Tell({SkillNamed(skill), label, ChangeLearningSkillExp(role, exp)});
                }),
        Command("ChangeLearningSkillExpG1", PractiseOwnSkill),
        Command("ChangeSkillExp", PractiseSkill),
        Command("ChangeSkillExpG1", TeachSkill),
        Command("XiaKeGainWuXue", GainArt),
        Command("ChangeLearningWuXueExp",
                [](ScriptCall& call, RoleSP& role, std::string label, Amount exp) {
                    auto art = GetLearningWuXue(role);
                    // The label is passed through from the line to the text, between name and
                    // amount; it doesn't touch the experience.
                    if (!art.empty()) call.Tell({art, label, ChangeLearningWuXueExp(role, exp)});
                }),
        Command("ChangeLearningWuXueExpG1", PractiseOwnArt),
        Command("ChangeLearnWuXueExp",
                [](ScriptCall& call, RoleSP& role, RowKey<WuXueTable> art, std::string label, Amount exp) {
                    // Unlike a skill, an art that the hero doesn't know isn't begun by practice:
                    // nothing changes and nothing is told.
                    if (GetWuXue(role, art))
                        call.Tell(
                            {WuXueTable::GetTable(art)->showName, label, LearnWuXue(role, art, exp).gained});
                }),
        Command("ChangeLearnWuXueExpG1",
                [](ScriptCall& call, RoleSP& role, RowKey<WuXueTable> art, RealAmount factor) {
                    if (!GetWuXue(role, art)) return;
                    auto row = WuXueTable::GetTable(art);
                    // The lesson is worth more or less by the factor, but what is told is the
                    // experience that LearnWuXue reports as gained.
                    call.Tell({row->showName, LearnWuXue(role, art, ArtLesson(role, *row, factor)).gained});
                }),
    };
}

}  // namespace Vellmoor
